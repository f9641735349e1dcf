/*
 * Fills in the sample accounts from one common set of answers. Each account's own form picks the
 * answers that it has fields for, and the files are kept afterwards.
 */
import type { World } from '../operation.ts';
import { keepDocuments } from '../world/documents.ts';
import { type Person, userTypeOf, type Values } from '../world/people.ts';
import { formFor } from './forms.ts';
import { segments } from './lists.ts';
import { idCard, waterBill } from './sampleFiles.ts';

/** One account of each kind is filled in completely. The others have a name and an address, and no more. */
const complete = [
  'awa',
  'ibra',
  'demba',
  'pape',
  'khady',
  'cheikh',
  'malick',
  'aliou',
  'modou',
  'abdou',
] as const;

/**
 * Answers with several choices are JSON texts that repeat each identifier: "2" and "5" are French
 * and Bambara in `Languages`.
 */
const answers: Values = {
  StaffNumber: 'S-204',
  Counter: '3',
  MapCodeID: '112',
  IDProofTypeID: '2',
  IDNumber: 'A1234567',
  '21': { FileName: 'id-card.png' },
  '41': 'Ibrahima',
  '31': 'Aminata',
  Gender: 'F',
  Income: 'other',
  other_Income: 'Boat hire',
  Turnover: '1250.50',
  Years: '12',
  Languages: '{"2":"2","5":"5"}',
  Statements: '2',
  IssuedOn: '2021-03-09',
  VisitedAt: '2025-11-04 14:30',
  Referrer: 'PA-0042',
  Notices: '{"1":"1"}',
  '22': 'water-bill.pdf',
};

function fillIn(account: Person) {
  const form = formFor(account);
  // The second segment of the account's type, "102" for an agent. Customers have only one, so
  // theirs is undefined.
  const [, CategoryID] = Object.keys(segments[userTypeOf(account)]);
  function page(category: string): Values {
    const keys = (form[category] ?? []).flatMap(({ Key }) => [Key, `other_${Key}`]);
    return Object.fromEntries(
      Object.entries({ ...answers, CategoryID }).filter(([key]) => keys.includes(key)),
    );
  }
  // Merging keeps the name and number already there. The categories are replaced, and one that the
  // form lacks becomes an empty page.
  Object.assign(account.general, page('0'));
  account.categories = { '1': page('1'), '2': page('2') };
}

/**
 * By category, then by field key, as in `FileData`.
 */
const files = { '0': { '21': idCard() }, '2': { '22': waterBill() } };

export function addSamples(world: World) {
  for (const name of complete) {
    fillIn(world.people[name]);
    keepDocuments(world, world.people[name], files);
  }
}
