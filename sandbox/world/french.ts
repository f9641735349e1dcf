/*
 * Gives rows of the catalogue their French service and module names by looking up the English text
 * in a fixed table. The rows passed in stay as they are, since a French request gets new objects.
 */
import type { Reply } from '../operation.ts';

/**
 * The keys must match the English names letter for letter: a name without an entry here stays in
 * English, and nothing reports it.
 */
const french: Readonly<Record<string, string>> = {
  'Cash In': 'Dépôt',
  'Agent Transfer': 'Transfert entre agents',
  Withdrawal: 'Retrait bancaire',
  'Enterprise Payment': "Paiement d'entreprise",
  'Wallet Top Up': 'Approvisionnement',
  'Money Transfer': "Transfert d'argent",
  'Cash Out': 'Retrait',
  'Merchant Payment': 'Paiement marchand',
  'Merchant Transfer': 'Transfert entre marchands',
  Settlement: 'Règlement',
  'Branch Transfer': 'Transfert entre agences',
  'Payment to an Enterprise': 'Paiement à une entreprise',
  Disbursement: 'Versement',
  'Bank Transfer': 'Virement bancaire',
  'Redeem Token': 'Retrait par code',
  Airtime: 'Crédit téléphonique',
  'Mobile Internet': 'Internet mobile',
  Electricity: 'Électricité',
  Water: 'Eau',
  'Prepaid Codes': 'Codes prépayés',
  'To Bank': 'Vers la banque',
  'From Bank': 'Depuis la banque',
  'Shop Vouchers': "Bons d'achat",
  'Top Up': 'Recharge',
  'Bill Payment': 'Paiement de factures',
  'PIN Sale': 'Vente de codes',
  Wallet: 'Portefeuille',
  Goods: 'Marchandises',
};

/**
 * Only the end of the column name counts, so "ServiceName" is translated and "ProductName" is not.
 */
const isName = (column: string) => /(Service|Module)Name$/.test(column);

/** Rows of the catalogue, with their services and modules named in the language of a request. */
export function namedIn(language: string, rows: readonly Reply[]): readonly Reply[] {
  // Here the caller gets the same array back, not a copy.
  if (language !== 'fr') return rows;
  return rows.map((row) =>
    Object.fromEntries(
      Object.entries(row).map(([column, value]) => [
        column,
        isName(column) ? (french[String(value)] ?? value) : value,
      ]),
    ),
  );
}
