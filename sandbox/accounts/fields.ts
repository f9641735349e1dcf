/*
 * Builds the form fields that `forms.ts` arranges into pages. `field` merges a field's own rules
 * over common defaults, and `withRules` derives a stricter or looser copy for one kind of account.
 * The constants are shared by many forms, so they are never changed in place. The keys matter
 * beyond the form: `records.ts` compares them with the members of a filled page before it keeps
 * the values.
 */
import type { Names } from './lists.ts';

/** A field of a form, as the platform describes it. */
export type Field = {
  /**
   * The member under which the value is sent and kept. A free text beside a choice goes under the
   * same key with `other_` before it, such as `other_Income` beside `Income`.
   */
  readonly Key: string;
  readonly Name: string;
  readonly FieldType: string;
  /** What the app says of a wrong value: the name of one of its texts, or a text. */
  readonly ResponseDescription?: string;
  readonly TxReference?: 'Yes';
  /**
   * The choices by identifier. Some fields, such as `Languages`, carry theirs as `Content` in
   * `Validation` instead.
   */
  readonly Values?: Names;
  /**
   * `Show` matters to the sandbox too: on a change, `store` in `records.ts` clears the unsent
   * values of fields with "Yes" and keeps the others.
   */
  readonly Validation: Readonly<Record<string, unknown>>;
};

type More = Partial<Pick<Field, 'ResponseDescription' | 'TxReference' | 'Values'>>;

/**
 * The order of the spreads matters. `rules` come after the default rules and `more` after the
 * default complaint, so a caller's value wins: `required` turns "Optional" into "Required" and
 * leaves `Show` at "Yes".
 */
export const field = (
  Key: string,
  Name: string,
  FieldType: string,
  rules: Field['Validation'] = {},
  more: More = {},
): Field => ({
  Key,
  Name,
  FieldType,
  ResponseDescription: 'msg_invalid_input_in',
  Validation: { Required: 'Optional', Show: 'Yes', IsEditable: 'Yes', ...rules },
  ...more,
});

/**
 * Copies both the field and its rules. A change to `plain.Validation` itself would reach every
 * form that uses the same constant.
 */
export const withRules = (plain: Field, rules: Field['Validation']): Field => ({
  ...plain,
  Validation: { ...plain.Validation, ...rules },
});

export const required = { Required: 'Required' };
const aName = { MinLength: '2', MaxLength: '40' };
export const nameField = (key: string, name: string) => field(key, name, 'String', { ...aName, ...required });

const document = (key: string, name: string, Fileext: string[]) =>
  field(key, name, 'FileUpload', { Fileext }, { ResponseDescription: `Please attach the ${name}` });

// The general page

export const firstName = nameField('FirstName', 'lbl_first_name');
export const lastName = field('LastName', 'lbl_last_name', 'String', aName);
/**
 * The pattern takes 8 to 10 digits, so its upper bound and `MaxLength` have to change together.
 * `childForm` lifts `IsEditable` for a parent.
 */
export const phone = field('Phone', 'lbl_phone_number', 'String', {
  ...required,
  IsEditable: 'No',
  MaxLength: '10',
  RegularExp: '/^[0-9]{8,10}$/',
});
export const birthday = field('DOB', 'lbl_date_of_birth', 'Date');
export const email = field('Email', 'lbl_email', 'String', { MinLength: '5', MaxLength: '60' });
export const address = field('Address1', 'lbl_address_1', 'String', { MaxLength: '80' });
export const mapCode = field('MapCodeID', 'lbl_map_code', 'Dropdown', required);
export const segment = field('CategoryID', 'lbl_retail_segment', 'Dropdown');
export const idProof = field('IDProofTypeID', 'lbl_id_proof_type', 'Dropdown', required);
export const idNumber = field('IDNumber', 'lbl_id_number', 'String', { MinLength: '6', MaxLength: '20' });
/**
 * The key is also the one under which `FileData` must carry the file; `register` refuses a file
 * under any other key.
 */
export const idPhoto = document('21', 'ID Photo', ['jpg', 'png']);
export const father = field('41', "Father's Name", 'String', aName);
export const mother = field('31', "Mother's Name", 'String', aName);
export const gender = field(
  'Gender',
  'lbl_gender',
  'Radio',
  {},
  { Values: { F: 'lbl_female', M: 'lbl_male' } },
);

// The categories. Between them they have every type of field, and every way to word a complaint.

export const livelihood = [
  field(
    'Income',
    'Source of Income',
    'Dropdown',
    {},
    { Values: { '1': 'Salary', '2': 'Trade', '3': 'Farming', other: 'Other' } },
  ),
  field(
    'Turnover',
    'Monthly Turnover',
    'Decimal',
    { MinLength: '0', MaxLength: '1000000', NumberPrecision: '2' },
    { ResponseDescription: 'Write the turnover with two decimals, or none' },
  ),
  field(
    'Years',
    'Years in Business',
    'Number',
    { MinLength: '0', MaxLength: '80' },
    { ResponseDescription: 'msg_invalid_input_in_years' },
  ),
  field('Languages', 'Languages', 'MultiSelect', {
    Content: { '1': 'English', '2': 'French', '3': 'Wolof', '5': 'Bambara' },
  }),
  field('Statements', 'Statements', 'Radio', { Content: { '1': 'Monthly', '2': 'Yearly' } }),
];

/**
 * `formOf` adds this page only at KYC status "2", while `livelihood` is there from "1" on.
 */
export const verification = [
  field('IssuedOn', 'ID Issued On', 'Date', { DateValidation: 'only_past_date', StartDate: '1990-01-01' }),
  field(
    'VisitedAt',
    'Last Visit',
    'DateTime',
    { DateValidation: 'only_past_date', AllowTime: 'hour_minute' },
    { ResponseDescription: '' },
  ),
  field(
    'Referrer',
    'Referrer',
    'String',
    { MinLength: '4', MaxLength: '12' },
    { ResponseDescription: 'lbl_code', TxReference: 'Yes' },
  ),
  field('Notices', 'Notices By', 'Checkbox', { Content: { '1': 'SMS', '2': 'E-mail' } }),
  document('22', 'Proof of Address', ['pdf']),
  // Only the platform's own staff see these two.
  field('RiskClass', 'Risk Class', 'Number', { Show: 'No' }),
  field('WebPin', 'Web PIN', 'Pin'),
];
