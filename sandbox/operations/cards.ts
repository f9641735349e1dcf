import { filled, must, oneOf, operation, text, type Refusal, type World } from '../operation.ts';
import { confirmOtp, sendOtp, spendOtp } from '../world/oneTimePasswords.ts';
import { findPerson } from '../world/people.ts';
import { addSampleTags, findTag, stages } from '../world/tags.ts';

const unknownTag: Refusal = ['256', 'There is no such tag.', "Ce tag n'existe pas."];
const wrongStage: Refusal = [
  '257',
  'The tag cannot move to this stage.',
  'Le tag ne peut pas passer à cette étape.',
];
const notTheirs: Refusal = [
  '258',
  'The card is not paired with this number.',
  "La carte n'est pas associée à ce numéro.",
];
const theirsAlready: Refusal = ['259', 'The card is paired already.', 'La carte est déjà associée.'];
const somebodyElses: Refusal = [
  '260',
  'The card is paired with another customer.',
  'La carte est associée à un autre client.',
];

const purpose = 'card';
const pairing = { Phone: filled, SerialNo: filled };

function knownTag(world: World, SerialNo: string) {
  const tag = findTag(world, SerialNo);
  must(tag, unknownTag);
  return tag;
}

export const signedIn = {
  GetCurrentStage: operation({ SerialNo: filled }, ({ SerialNo }, { world }) => ({
    CurrentStageID: knownTag(world, SerialNo).stage,
  })),
  ChangeStage: operation(
    { SerialNo: filled, NewStatus: oneOf(stages.activated, stages.issued) },
    ({ SerialNo, NewStatus }, { world }) => {
      const tag = knownTag(world, SerialNo);
      if (NewStatus === stages.activated) must(tag.stage === stages.available, wrongStage);
      else must(tag.stage === stages.activated && tag.owner, wrongStage);
      tag.stage = NewStatus;
    },
  ),

  GenerateDeviceOTP: operation({ Phone: filled }, ({ Phone }, { world }) => {
    must(findPerson(world, Phone), 'unknownPhone');
    return sendOtp(world, Phone, purpose);
  }),
  ValidateDeviceOTP: operation(
    { OTP: text, OTPRequestID: filled },
    (asked, { world }) => void confirmOtp(world, purpose, asked),
  ),

  CardPair: operation(pairing, ({ Phone, SerialNo }, { world }) => {
    const tag = knownTag(world, SerialNo);
    const consent = world.oneTimePasswords.find((sent) => sent.phone === Phone && sent.purpose === purpose);
    spendOtp(world, purpose, Phone, consent?.requestID ?? '');
    must(!tag.owner, tag.owner === Phone ? theirsAlready : somebodyElses);
    tag.owner = Phone;
  }),
  CardUnPair: operation(pairing, ({ Phone, SerialNo }, { world }) => {
    const tag = knownTag(world, SerialNo);
    must(tag.owner === Phone, notTheirs);
    delete tag.owner;
  }),
};

export const addSamples = addSampleTags;
