import { checkRecord, messageFor } from './tagRecord';
import * as bridge from '@/core/wire/bridge';
import { Byte2String, MD5, String2Bytes } from '@/core/wire/encoding';

const id = '04A1B2C3';
const textRecord = (text: number[], start = [2, 101, 110]) => ({
  tnf: 1,
  type: [84],
  payload: [...start, ...text],
});
const sealedFor = (serialNumber: string) => messageFor(serialNumber)?.slice(7) ?? [];
const ours = () => textRecord(sealedFor(id));

test('a message is one short Text record with the sealed digest', () => {
  const message = messageFor(id) ?? [];
  expect(message.slice(0, 7)).toEqual([0xd1, 0x01, 110, 0x54, 0x02, 0x65, 0x6e]);
  expect(message).toHaveLength(7 + 107);
  expect(bridge.makeDecryptDataForQR(Byte2String(message.slice(7)))).toBe(MD5(id));
});

test('there is none where the sealing fails or outgrows a short record', () => {
  const sealing = jest.spyOn(bridge, 'EncryptedDataForQR_AND_NFCData');
  sealing.mockReturnValue('x'.repeat(252));
  expect(messageFor(id)?.[2]).toBe(255);
  sealing.mockReturnValue('x'.repeat(253));
  expect(messageFor(id)).toBeUndefined();
  sealing.mockImplementation(() => {
    throw new Error('No keys');
  });
  expect(messageFor(id)).toBeUndefined();
});

test.each([
  ['its own record', 'genuine', () => [ours()]],
  [
    'the same with another language',
    'genuine',
    () => [textRecord(sealedFor(id), [5, ...String2Bytes('fr-SN')])],
  ],
  ['nothing', 'blank', () => []],
  ['an address before its own record', 'blank', () => [{ ...ours(), type: [85] }, ours()]],
  ["another tag's record", 'foreign', () => [textRecord(sealedFor('04A1B2C4'))]],
  ['that of its identifier in lower case', 'foreign', () => [textRecord(sealedFor(id.toLowerCase()))]],
  ['its digest, unsealed', 'foreign', () => [textRecord(String2Bytes(MD5(id)))]],
  ['any text', 'foreign', () => [textRecord([72, 195, 169, 33])]],
])('a tag that holds %s is %s', (_, verdict, records) => {
  expect(checkRecord(id, records())).toBe(verdict);
});
