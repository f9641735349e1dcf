/*
 * Opens and changes accounts through a fresh platform for each case, and checks the refusal codes
 * as well as what is left in the accounts afterwards.
 */
import { callAs } from '../../tests/sandbox';
import { createPlatform } from '../platform';

const form = (general: object, more: object = {}) => ({
  KycStatus: '2',
  GeneralInfo: { '0': general },
  FileData: {},
  IsActive: '1',
  TerminalType: '002',
  ...more,
});

/**
 * A form that passes every check, so that each case below can spoil one thing in it.
 */
const newAgent = form(
  { FirstName: 'Issa', Phone: '771000099' },
  {
    TreeID: '1',
    TreeNodeLevel: '2',
    TreeProfileID: '11',
    ResellerAccountInfo: {},
    ParentResellerID: '1771000001',
  },
);

test.each([
  ['a known number', { GeneralInfo: { '0': { Phone: '770000001' } } }, '202'],
  ["another kind's tree", { TreeID: '3' }, '301'],
  ["another level's profile", { TreeProfileID: '10' }, '302'],
  ['a KYC status that the profile lacks', { TreeProfileID: '9', KycStatus: '0' }, '303'],
  ['an unknown parent', { ParentResellerID: '3773000001' }, '304'],
  ["the parent's own level", { ParentResellerID: '1771000002' }, '305'],
  ['a lower level without a parent', { ParentResellerID: undefined }, '305'],
  ['a value of another form', { ResellerAccountInfo: { '1': { School: 'Lycee' } } }, '306'],
  ['a document of another form', { KycStatus: '0', FileData: { '0': { '21': 'AA==' } } }, '306'],
])('opens no account with %s', (_, wrong, code) => {
  const platform = createPlatform();
  const asOmar = callAs(platform, platform.people.omar);
  expect(asOmar('ResellerCreation', { ...newAgent, ...wrong }).ResponseCode).toBe(code);
  // The untouched form must still pass. This shows that the one change caused the refusal, and
  // that the refused attempt did not leave an account under this number.
  expect(asOmar('ResellerCreation', newAgent).ResponseCode).toBe('000');
});

test('an update changes the account that it names, and keeps what its form does not ask for', () => {
  const platform = createPlatform();
  const { astou, malick, dior } = platform.people;
  // Copies, since the platform changes its people in place.
  const others = structuredClone([astou, dior]);
  const change = (general: object) =>
    callAs(platform, astou)('CocUserUpdation', form(general, { RootBranchID: astou.id, BranchUserInfo: {} }));

  // CocUserUpdation reaches assistants only, and not the owner of the branch.
  expect(change({ Phone: astou.phone }).ResponseCode).toBe('201');
  expect(change({ Phone: malick.phone, Email: dior.general.Email }).ResponseCode).toBe('307');
  expect(change({ Phone: malick.phone, MapCodeID: '221' }).ResponseCode).toBe('000');

  // The form held only Phone and MapCodeID, yet the name and the city are still there.
  expect(callAs(platform, malick)('GetCocPersonalInfo').GeneralInfo).toEqual({
    '0': {
      Phone: malick.phone,
      BranchName: 'Seck Services',
      City: 'Port Amara',
      MapCodeID: '221',
      MapCodeName: 'Kita',
      CountryStateID: '22',
      CountryID: '2',
    },
  });
  // Neither the account that sent the changes nor the one whose email was tried may differ.
  expect([astou, dior]).toEqual(others);
});
