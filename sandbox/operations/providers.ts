import { providerOperation, text, type Operation, type World } from '../operation.ts';

/** The outside providers' operations, by the address, the context and the type of the request. */
export const providers: Readonly<Record<string, Operation<{ world: World }>>> = {
  '/bank-codes Afripay getListCountry': providerOperation(
    { SystemModuleID: text, SystemServiceID: text, WalletData: text },
    () => ({
      ResponseDescription: {
        message: 'Success',
        country: [
          { name: 'Ghana', countryIsoCode: 'GH' },
          { name: 'Mali', countryIsoCode: 'ML' },
          { name: 'Senegal', countryIsoCode: 'SN' },
        ],
      },
    }),
  ),
};
