import { feeRows } from './rows';
import { sendWords } from './words';
import { getTransactionWalletDetailsResponse } from '@/core/wire/replies';

test.each([
  [{ FromSurcharge: 1, ToSurcharge: '1.5', ToCommission: '2' }, ['1.00', '1.50']],
  [{ ToSurcharge: '0.001', ToCommission: '2' }, [false, '2.00']],
  [{ FromSurcharge: '0', ToSurcharge: '0', ToCommission: '' }, [false, false]],
  [{ FromSurcharge: '1,500', ToSurcharge: '-1', ToCommission: '0,00' }, ['1,500', false]],
])("the other side's share of %j is its surcharge, or else its commission", (reply, fees) => {
  const rows = feeRows(getTransactionWalletDetailsResponse(reply), sendWords);
  expect(rows.map((row) => row && row.fieldValue)).toEqual(fees);
});
