/*
 * Names the reasons for refusing to open or change an account, each as a code with an English and
 * a French text.
 */
import type { Refusal } from '../operation.ts';

export const unknownTree: Refusal = ['301', 'There is no such tree.', "Cet arbre n'existe pas."];
export const unknownProfile: Refusal = ['302', 'There is no such profile.', "Ce profil n'existe pas."];
export const wrongKycStatus: Refusal = [
  '303',
  'The account cannot have this KYC status.',
  'Ce statut KYC est impossible.',
];
export const unknownParent: Refusal = [
  '304',
  'There is no such parent account.',
  "Ce compte parent n'existe pas.",
];
export const wrongLevel: Refusal = [
  '305',
  'The account cannot stand at this level.',
  'Ce niveau est impossible.',
];
/**
 * The texts end in a colon because `mustFit` passes the category or the unknown keys along with
 * this refusal.
 */
export const unknownField: Refusal = [
  '306',
  'The form has no such field:',
  "Le formulaire n'a pas ce champ :",
];
export const knownEmail: Refusal = [
  '307',
  'Another account has this e-mail address.',
  'Un autre compte a cette adresse e-mail.',
];
