import { findWariTransfer, WariTransactionResponseEntity } from './providerCalls';
import type { Counter } from '@/Component/Controller/Payments/shop/useShop';
import { useWhileChosen } from '@/Component/Controller/Payments/shop/whileChosen';
import type { Members } from '@/core/wire/replies';
import { isTextOrNumber } from '@/forms/fields/fields';
import { AppTextField } from '@/widgets/fields/AppTextField';
import { passes } from '@/widgets/fields/formChecks';
import { usePlatform } from '@/widgets/platform';

const enterCode = 'FromAndToBankScreenStrings.lbl_Enter_Code';
const nothingYet: { waricode: string; found?: Members } = { waricode: '' };

/** Finds the transfer that waits under a code, and fills the form with it. `found` is what collects it. */
export function useWariCode({ offer: { choice, product }, form }: Counter) {
  const [{ waricode, found }, change] = useWhileChosen(choice, nothingYet);
  const { ask } = usePlatform();

  async function go() {
    if (!product || !passes([[waricode === '', enterCode]])) return;
    change({ found: undefined });
    const reply = await ask(() => findWariTransfer(product, waricode));
    if (!reply) return;
    const { amount, people, proof } = WariTransactionResponseEntity(reply);
    const known = form.fields.filter(isTextOrNumber).map(({ fieldKey }) => [fieldKey, people.get(fieldKey)]);
    form.fill(Object.fromEntries(known));
    if (amount !== '') form.change({ amount });
    change({ found: { waricode, ...proof } });
  }

  const field = (
    <AppTextField
      title={enterCode}
      value={waricode}
      onChangeText={(text) => change({ waricode: text.replace(/\D/g, ''), found: undefined })}
      type="numeric"
      maximumLength={20}
      right={{ link: 'FromAndToBankScreenStrings.lbl_GO', onPress: () => void go() }}
      onSubmit={go}
    />
  );
  return { field, found };
}
