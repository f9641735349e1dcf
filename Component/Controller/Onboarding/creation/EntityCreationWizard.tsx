import type { Creation } from './chains';
import { phoneNumberChanged, store } from '@/core/data/store';
import { useMoves } from '@/core/navigation';
import { callPlatform } from '@/core/wire/calls';
import { makeCreationRequest } from '@/forms/accounts/requests';
import type { FormMaps } from '@/forms/Form';
import { FormWizard } from '@/forms/FormWizard';
import { useNewForm } from '@/forms/useNewForm';
import { strings, type TextKey } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { FixedField } from '@/widgets/fields/FieldFrame';
import { useOperation } from '@/widgets/useOperation';

export interface CreationRow extends Creation {
  title: TextKey;
  created: TextKey;
}

/** Opens an account of any kind: a few choices, the platform's form, one request. */
export function EntityCreationWizard({
  title,
  created,
  kind,
  parent,
  givens,
  isTreeless,
  members,
  ...plan
}: CreationRow) {
  const { leave } = useMoves();
  const run = useOperation();
  const { chosen, ...wizard } = useNewForm(plan);

  async function create(maps: FormMaps) {
    const { Phone } = maps.GeneralInfoMap[0];
    const request = makeCreationRequest(
      kind,
      parent,
      { ...members(chosen), ...(isTreeless && { Phone }) },
      maps,
    );
    const reply = await run(() => callPlatform(request), {
      refusal: 'warning',
      // Whoever left the waiting page would never learn that the account exists.
      holds: true,
    });
    if (!reply) return;
    await tell(strings(created), 'success');
    leave();
  }

  function goBack() {
    if (isTreeless) store.dispatch(phoneNumberChanged(''));
    leave();
  }

  return (
    <FormWizard
      {...wizard}
      title={title}
      above={givens?.map(([label, value]) => (
        <FixedField key={label} title={label} value={value} />
      ))}
      onFinish={create}
      onBack={goBack}
    />
  );
}
