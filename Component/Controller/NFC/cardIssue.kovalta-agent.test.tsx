import { screen } from '@testing-library/react-native';

import type { NextAnswer } from '@/sandbox/platform';
import { findTag, sampleTags } from '@/sandbox/world/tags';
import {
  arriveAt,
  backWhileWaiting,
  dismiss,
  enterOtp,
  openHome,
  press,
  settle,
  type,
  where,
} from '@/tests/app';
import { isReaderFree, setReader, tap } from '@/tests/phone/tags';
import { holdAnswerTo, holdNextAnswer, type Platform, startPhone } from '@/tests/platform';

const [tag, otherTag] = sampleTags.activated;
const [awa, moussa] = ['770000001', '770000002'];
const issued = 'Tag Issued Successfully';
const undone = 'Card is unpaired and card is not issued successfully';
let platform: Platform;

beforeEach(async () => {
  platform = await startPhone();
  await openHome(platform, platform.people.ibra);
  await press(/CardIssue/);
});
afterEach(() => setReader('on'));

function stateOf(id: string) {
  const { stage, owner } = findTag(platform.world, id) ?? {};
  return [stage, owner];
}

async function submit(field: string, text: string) {
  await type(field, text);
  await press('SUBMIT');
}

async function goToSecondTap(phone: string) {
  await tap(tag);
  await submit('Customer Phone Number', phone);
  await enterOtp(platform, phone);
  await submit('Customer MPIN', '1357');
}

test('a wrong one-time password and a wrong MPIN can be tried again', async () => {
  await tap(tag);
  await submit('Customer Phone Number', `${moussa}0000`);
  await dismiss('Enter Customer Phone Number');
  await submit('Customer Phone Number', moussa);
  expect(await screen.findByLabelText('Enter OTP')).toHaveDisplayValue('');
  await enterOtp(platform, moussa, '000000');
  await dismiss(/password is wrong/);
  await press('SUBMIT');
  await enterOtp(platform, moussa);
  await press('Show MPIN');
  await submit('Customer MPIN', '0000');
  await dismiss(/MPIN is wrong/);
  expect(screen.getByLabelText('Customer MPIN')).toHaveDisplayValue('');
  expect(screen.getByLabelText('Customer MPIN').props.secureTextEntry).toBe(true);
  await submit('Customer MPIN', '1357');
  await tap(tag);
  await dismiss(issued);
  await arriveAt('HomeScreen');
  expect(stateOf(tag)).toEqual(['4', moussa]);

  await press(/CardIssue/);
  await tap(tag);
  await dismiss('NFC Tag is already issued');
  await arriveAt('HomeScreen');
});

interface Trouble {
  name: string;
  /** Whom the tag is paired with beforehand. */
  owner?: string;
  answers?: Record<string, NextAnswer>;
  second?: string;
  alert: string | RegExp;
  /** The stage and the owner of the second tag. */
  after: [stage: string, owner?: string];
}

const neverArrived = { code: '500', lost: true };

test.each<Trouble>([
  {
    name: 'her own card',
    second: sampleTags.awasCard,
    alert: 'NFC Tag is already issued',
    after: ['4', awa],
  },
  { name: 'another activated tag', second: otherTag, alert: issued, after: ['4', awa] },
  { name: 'a copy', second: sampleTags.copyOfAwasCard, alert: 'Wrong card is tapped', after: ['3'] },
  { name: 'a tag that is paired with her', owner: awa, alert: issued, after: ['4', awa] },
  { name: "somebody else's tag", owner: moussa, alert: /^260/, after: ['3', moussa] },
  {
    name: 'a pairing that only an unsealed reply tells of',
    answers: { CardPair: { code: '259', plain: true } },
    alert: /^259 Answer 259/,
    after: ['3'],
  },
  { name: 'a refused change', answers: { ChangeStage: { code: '301' } }, alert: undone, after: ['3'] },
  {
    name: 'a change whose answer is lost',
    answers: { ChangeStage: { lost: true } },
    alert: issued,
    after: ['4', awa],
  },
  {
    name: 'a change that never arrived',
    answers: { ChangeStage: neverArrived },
    alert: undone,
    after: ['3'],
  },
  {
    name: 'a change whose fate cannot be asked',
    answers: { ChangeStage: { lost: true }, GetCurrentStage: { code: '302' } },
    alert: /^302/,
    after: ['4', awa],
  },
  {
    name: 'a refused undoing',
    answers: { ChangeStage: { code: '301' }, CardUnPair: { code: '303' } },
    alert: /^303/,
    after: ['3', awa],
  },
])(
  'the second tap meets $name',
  async ({ owner, answers = {}, second = tag, alert, after: [stage, holder] }) => {
    Object.assign(findTag(platform.world, tag) ?? {}, { owner });
    await goToSecondTap(awa);
    for (const [operation, how] of Object.entries(answers)) platform.next(operation, how);
    await tap(second);
    await dismiss(alert);
    await arriveAt('HomeScreen');
    expect(stateOf(second)).toEqual([stage, holder]);
  },
);

test('a session that expires at the change leads to the login', async () => {
  await goToSecondTap(awa);
  platform.next('ChangeStage', { code: '625' });
  await tap(tag);
  await dismiss(/^625/);
  await arriveAt('LoginScreen');
  expect(platform.received('CardUnPair')).toEqual([]);
});

test('the back key does not close the waiting page of the pairing', async () => {
  await goToSecondTap(awa);
  const arrive = holdAnswerTo(platform, 'CardPair');
  await tap(tag);
  await backWhileWaiting();
  expect(screen.getByText(/^Please Wait/)).toBeOnTheScreen();
  arrive();
  await dismiss(issued);
});

test('nobody can type another number while the consent of the first is checked', async () => {
  await tap(tag);
  await submit('Customer Phone Number', moussa);
  await screen.findByLabelText('Enter OTP');
  const arrive = holdNextAnswer();
  await enterOtp(platform, moussa);
  await backWhileWaiting();
  screen.getByText(/^Please Wait/);
  arrive();
  await submit('Customer MPIN', '1357');
  await tap(tag);
  await dismiss(issued);
  expect(stateOf(tag)).toEqual(['4', moussa]);
});

test('after a blank second tag the screen stays, and reads no more', async () => {
  await goToSecondTap(awa);
  await tap(sampleTags.available[0]);
  await dismiss('Wrong card is tapped');
  await settle();
  expect([where(), isReaderFree()]).toEqual(['NFCCardIssue', true]);
});

test('NFC that is switched off ends the issue', async () => {
  await setReader('off');
  await dismiss('NFC is not enabled');
  await arriveAt('HomeScreen');
  expect(isReaderFree()).toBe(true);
});
