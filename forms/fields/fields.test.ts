import { parseFieldInfo } from './factory';
import { faultIn, requestParamsOf, type Values } from './fields';

function fieldOf(FieldType: string, Validation: object = {}, more: object = {}) {
  const [field] = parseFieldInfo([{ FieldType, Key: 'K', Name: 'Label', Validation, ...more }]);
  if (!field) throw new Error(`${FieldType} gives no field`);
  return field;
}

const required = { Required: 'REQUIRED' };
const options = { Content: { '2': 'Trade', '5': 'lbl_male', other: 'Other' } };

beforeEach(() => jest.setSystemTime(new Date(2026, 2, 7, 9, 30)));

test.each<[type: string, rules: object, passing: unknown[], failing: unknown[], key?: string]>([
  ['String', { MinLength: '3', RegularExp: '/^a+$/' }, [undefined, '', 'xyz'], ['ab', ' ab ']],
  [
    'String',
    { ...required, RegularExp: '/^a+$/', RegularExpression: '/^b+$/' },
    ['aa'],
    [undefined, ' ', 'bb'],
  ],
  ['String', { ...required, RegularExp: '/^(a$/' }, ['anything'], ['']],
  ['String', { MaxLength: '3' }, ['abc', ' abc '], ['abcd', 'a b c']],
  [
    'Number',
    { MinLength: '100', MaxLength: 5000 },
    ['', '100', '250.5', '5000'],
    ['50', '6000', '250abc', '1e3'],
  ],
  ['Number', { ...required, MinLength: '' }, ['0', '-3', 12], ['', '12abc', '.', '1 2']],
  ['Decimal', {}, ['50', '100', '1.50', '1,50'], ['1x50', '1.5', '10.505', '-1.00']],
  [
    'Decimal',
    { NumberPrecision: '3', MinLength: '10', MaxLength: '20' },
    ['10,500'],
    ['10.50', '5.000', '20,001'],
  ],
  ['Date', { DateValidation: 'only_future_date' }, ['', '2026-03-07'], ['2026-03-06']],
  [
    'Date',
    { DateValidation: 'only_past_date', StartDate: '2020-01-01' },
    ['2020-01-01', '2026-03-07'],
    ['2019-12-31', '2026-03-08'],
  ],
  ['Date', { ...required, StartDate: '2020-01-01' }, ['1950-01-01', '2008-03-07'], ['', '2008-03-08'], 'DOB'],
  [
    'DateTime',
    { DateValidation: 'only_past_date' },
    ['2026-03-07 23', '2026-03-07 23:59:59'],
    ['2026-03-08 00:00'],
  ],
  ['Dropdown', { ...required, ...options }, ['2', 5, 'no longer offered'], [undefined, '']],
  ['Radio', { ...required, ...options }, ['2'], [undefined]],
  ['Checkbox', { ...required, ...options }, ['{"2":"2"}', '2,5,'], [undefined, '', '{}']],
  ['FileUpload', required, ['id.png', { FileName: 'id.png' }], [undefined, '', { FileName: '' }]],
])('%s with %j takes %j and refuses %j', (type, rules, passing, failing, Key = 'K') => {
  const field = fieldOf(type, rules, { Key });
  const refused = [...passing, ...failing].filter((value) => field.checkValidation({ [Key]: value }));
  expect(refused).toEqual(failing);
});

test.each([
  [undefined, 'Invalid Input Label'],
  ['', 'Invalid Input Label'],
  ['msg_invalid_input_in', 'Invalid Input Label'],
  ['msg_invalid_input_in_nowhere', 'Invalid Input Label'],
  ['lbl_first_name', 'First Name Label'],
  ['Say more', 'Say more'],
])('a failed check has a text, where the server words it as %j', (ResponseDescription, text) => {
  const fields = [fieldOf('String'), fieldOf('String', required, { ResponseDescription })];
  expect(faultIn(fields, {})).toBe(text);
});

test.each<[type: string, values: Values, shown: string, sent: object]>([
  ['String', { K: ' as typed ' }, 'as typed', { K: ' as typed ' }],
  ['String', {}, '', { K: '' }],
  ['Number', { K: 12 }, '12', { K: 12 }],
  ['Date', { K: '1985-07-14 00:00:00' }, '1985-07-14', { K: '1985-07-14' }],
  ['Date', { K: '1985-07-14T00:00:00.000Z' }, '1985-07-14', { K: '1985-07-14' }],
  ['DateTime', { K: '2021-03-09T00:00:00Z' }, '2021-03-08 19:00:00', { K: '2021-03-08 19:00' }],
  ['Date', { K: '14-07-1985' }, '14-07-1985', { K: '14-07-1985' }],
  ['DateTime', { K: '2021-03-09 14' }, '2021-03-09 14:00:00', { K: '2021-03-09 14:00' }],
  ['Radio', {}, '', {}],
  ['Radio', { K: 5 }, 'Male', { K: 5 }],
  ['Dropdown', { K: 'Trade' }, 'Trade', { K: 'Trade' }],
  ['Dropdown', { K: '9', other_K: 'Boats' }, '9', { K: '9' }],
  ['Dropdown', { K: 'other', other_K: 'Boats' }, 'Other', { K: 'other', other_K: 'Boats' }],
  ['MultiSelect', {}, '', { K: '{}' }],
  ['MultiSelect', { K: '' }, '', { K: '{}' }],
  ['Checkbox', { K: true }, 'true', { K: true }],
  ['MultiSelect', { K: '1|2' }, '1|2', { K: '1|2' }],
  ['MultiSelect', { K: '"[8,9]"' }, '8, 9', { K: '{"8":"8","9":"9"}' }],
  ['FileUpload', { K: { FileName: 'a.pdf', dataBase64: 'AA==' } }, 'a.pdf', { K: 'a.pdf' }],
])('%s holding %j reads %j and sends %j', (type, values, shown, sent) => {
  const field = fieldOf(type, { ...options, AllowTime: 'hour_minute' });
  expect([field.shown(values), field.createRequestParams(values)]).toEqual([shown, sent]);
});

test.each(['{"2":"Trade","9":"Boats"}', { 2: '2', 9: '9' }, [2, '9'], '["2","9"]', '"[2,9]"', '2, 9,'])(
  'several choices that are stored as %j go out as JSON text, with what is no longer on offer',
  (K) => {
    const field = fieldOf('MultiSelect', options);
    expect([field.shown({ K }), field.createRequestParams({ K })]).toEqual([
      'Trade, 9',
      { K: '{"2":"2","9":"9"}' },
    ]);
  },
);

test('of the two names of a member the filled one counts, with "nothing" as replies have it', () => {
  const fields = ['String', 'FileUpload'].map((type) =>
    fieldOf(
      type,
      { ...required, RegularExp: '', RegularExpression: '/^a+$/' },
      { Key: '', FieldKey: 'meter', Name: ' ', FieldName: 'Meter' },
    ),
  );
  for (const field of fields) expect(field).toMatchObject({ fieldKey: 'meter', fieldName: 'Meter' });
  expect(faultIn(fields, { meter: 'b' })).toBe('Invalid Input Meter');
});

test('the last reference stays, with the label of a chosen option', () => {
  const fields = [
    fieldOf('String', {}, { Key: 'Meter', TxReference: 'Yes' }),
    fieldOf('Dropdown', options, { TxReference: 'YES' }),
  ];
  expect(requestParamsOf(fields, { Meter: '17', K: '2' })).toEqual({
    Meter: '17',
    K: '2',
    txReference: { Key: 'Label', Value: 'Trade' },
  });
});

test('hidden fields and unknown types are dropped, but never a document', () => {
  const hidden = { Validation: { Show: 'No' } };
  const fields = parseFieldInfo(
    JSON.stringify({
      10: { FieldType: 'FileUpload', Key: 'photo', Name: 'Photo', ...hidden },
      2: { FieldType: 'String', FieldKey: 'meter', FieldName: 'Meter', Validation: { IsEditable: 'NO' } },
      3: { FieldType: 'String', Key: 'risk', ...hidden },
      4: { FieldType: 'Pin', Key: 'pin' },
      x: { FieldType: 'Number', FieldKey: 'loses', Key: 'age', Name: 'lbl_first_name' },
    }),
  );
  expect(fields).toMatchObject([
    { fieldKey: 'meter', fieldName: 'Meter', isEditable: false },
    { fieldKey: 'photo', fieldName: 'Photo', isEditable: true },
    { fieldKey: 'age', fieldName: 'First Name', isEditable: true },
  ]);
});
