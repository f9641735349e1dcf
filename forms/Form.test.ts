import { Form, readStoredValues } from './Form';
import { getKycResponse } from './lookups/parsers';
import { pagesOf, parseFieldInfo } from './pages';

const field = (Key: string, FieldType = 'String', Validation: object = {}, Order = '1') => ({
  Key,
  Name: Key,
  FieldType,
  Validation,
  Order,
});
const listOf = (general: object[], ...ProfileFieldList: object[]) =>
  parseFieldInfo({ GeneralProfileFieldList: [{ Field: general }], ProfileFieldList });
const outcome = (form: Form) => [form.fault(), form.maps().GeneralInfoMap[0]];

test('five general fields make the first page; the rest and the categories follow in their order, none empty', () => {
  const general = ['10', '2', '3', '4', '5', '6'].map((order) => field(order, 'String', {}, order));
  const categories = [
    { CategoryID: 7, Order: '10', Field: [field('late')] },
    { CategoryID: 8, Order: '3' },
    { CategoryID: 9, Order: '2', Field: [field('early')] },
  ];
  const keysOf = (fields: object[]) =>
    pagesOf(listOf(fields, ...categories)).map((page) => page.fields.map(({ fieldKey }) => fieldKey).join());

  expect(keysOf(general)).toEqual(['2,3,4,5,6', '10', 'early', 'late']);
  expect(keysOf([])).toEqual(['early', 'late']);
  expect(new Form(listOf([], ...categories)).maps().AccountInfoMap).toEqual({
    7: { late: '' },
    8: {},
    9: { early: '' },
  });
});

test('stored values are read in whichever form they come', () => {
  const general = { Phone: '770000001', 21: { FileName: 'id.png' } };
  const categories = { 1: { Years: '12' } };
  for (const shape of [[general], { 0: general }, general]) {
    expect(readStoredValues(shape, categories)).toEqual({ general, categories });
    expect(readStoredValues(JSON.stringify(shape), JSON.stringify(categories))).toEqual({
      general,
      categories,
    });
  }
  for (const nothing of ['', undefined, '[]', 'no JSON'])
    expect(readStoredValues(nothing, nothing)).toEqual({ general: {}, categories: {} });
});

test('an empty value of a later group replaces no filled one', () => {
  const filled = { FirstName: 'N100', Phone: '100', 21: { FileName: 'id.png' } };
  const later = { FirstName: '', Phone: ' ', 21: { FileName: '' }, City: 'Kita', Email: '' };
  expect(readStoredValues([{ ...filled, City: 'Dakar' }, later], '').general).toEqual({
    ...later,
    ...filled,
  });
  for (const nothing of [{}, '{}', '"{}"', [], '[]', '"[]"']) {
    const chosen = { Languages: '{"1":"1"}', 21: 'id.png' };
    const emptied = { Languages: nothing, 21: nothing };
    expect(readStoredValues([chosen, emptied], '').general).toEqual(chosen);
  }
});

test.each([
  ['IDNumber', field('IDNumber', 'String', { MaxLength: '3' }), '12345', '1234'],
  ['DOB', field('DOB', 'Date'), '2020-01-01', '2021-01-01'],
  [
    'Last Visit',
    field('Last Visit', 'Date', { DateValidation: 'only_past_date' }),
    '2099-01-01',
    '2098-01-01',
  ],
])('a wrong %s is refused, but not one that was stored so', (key, described, stored, typed) => {
  const list = listOf([described]);
  const form = new Form(list, { general: { [key]: stored }, categories: {} });
  expect(form.fault()).toBeUndefined();
  expect(form.with({ [key]: typed }).fault()).toBe(`Invalid Input ${key}`);
  expect(new Form(list).with({ [key]: stored }).fault()).toBe(`Invalid Input ${key}`);
});

test('a required field that is empty has to be filled, though it was stored so', () => {
  const list = listOf([field('City', 'String', { Required: 'Required' })]);
  expect(new Form(list, { general: { City: ' ' }, categories: {} }).fault()).toBe('Invalid Input City');
});

test('a document that is not editable is checked once it has been changed', () => {
  const documents = [field('21', 'FileUpload', { Required: 'Required', IsEditable: 'No' })];
  const list = listOf(documents, { CategoryID: '1', Field: documents });
  const form = new Form(list, {
    general: { 21: { FileName: 'id.png' } },
    categories: { 1: { 21: 'id.png' } },
  });
  const [removed, replaced] = [{ 21: { FileName: '' } }, { 21: { FileName: 'new.png' } }];

  expect([form.with(removed).fault(), form.with(removed, '1').fault()]).toEqual(
    Array(2).fill('Invalid Input 21'),
  );
  expect(form.with(replaced).fault()).toBeUndefined();
  expect(new Form(list, { general: {}, categories: {} }).fault()).toBeUndefined();
});

test('a new form chooses the first radio option and checks every field; a stored one does neither', () => {
  const list = listOf([
    field('Gender', 'Radio', { Content: { F: 'Female', M: 'Male' } }),
    field('Code', 'String', { Required: 'Required', IsEditable: 'No' }),
  ]);

  expect(outcome(new Form(list))).toEqual(['Invalid Input Code', { Gender: 'F', Code: '' }]);
  expect(outcome(new Form(list, { general: {}, categories: {} }))).toEqual([undefined, { Code: '' }]);
});

test('only documents that are new and still attached are uploaded; stored ones keep their names', () => {
  const documents = ['kept', 'replaced', 'removed'].map((key) => field(key, 'FileUpload'));
  const names = { kept: 'a.png', replaced: 'b.png', removed: 'c.png' };
  const changes = [
    { replaced: { FileName: 'new.png', dataBase64: 'new' }, removed: { FileName: 'x.png', dataBase64: 'x' } },
    { removed: { FileName: '' } },
  ];
  const form = changes.reduce(
    (before, change) => before.with(change).with(change, '1'),
    new Form(listOf(documents, { CategoryID: '1', Field: documents }), {
      general: names,
      categories: { 1: names },
    }),
  );

  expect(form.maps()).toEqual({
    GeneralInfoMap: {
      0: { kept: { FileName: 'a.png' }, replaced: { FileName: 'new.png' }, removed: { FileName: '' } },
    },
    AccountInfoMap: { 1: { kept: 'a.png', replaced: 'new.png', removed: '' } },
    FileDataMap: { 0: { replaced: 'new' }, 1: { replaced: 'new' } },
  });
});

test('an unknown KYC code shifts no name onto another code', () => {
  expect(getKycResponse({ AllowedKYCType: ['0', '5', 1] })).toEqual([
    { id: '0', label: 'Non KYC' },
    { id: '1', label: 'Medium KYC' },
  ]);
});
