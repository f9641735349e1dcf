import type { Creation } from './chains';
import { phoneNumberChanged, store } from '@/core/data/store';
import { useMoves } from '@/core/navigation';
import { callPlatform } from '@/core/wire/calls';
import { makeCreationRequest } from '@/forms/accounts/requests';
import type { FormMaps } from '@/forms/Form';
import { FormWizard } from '@/forms/FormWizard';
import { useNewForm } from '@/forms/useNewForm';
import type { TextKey } from '@/strings';
import { FixedField } from '@/widgets/fields/FieldFrame';
import { usePlatform } from '@/widgets/platform';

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
  const { change } = usePlatform();
  const { chosen, ...wizard } = useNewForm(plan);

  async function create(maps: FormMaps) {
    const { Phone } = maps.GeneralInfoMap[0];
    const request = makeCreationRequest(
      kind,
      parent,
      { ...members(chosen), ...(isTreeless && { Phone }) },
      maps,
    );
    if (await change(() => callPlatform(request), { refusal: 'warning', success: created })) leave();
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
