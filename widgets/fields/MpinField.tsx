import { type ComponentRef, useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { AppTextField } from './AppTextField';
import { type FieldEnd, leavesMiddle } from './FieldFrame';
import { MPINLength } from '@/core/config';
import { secretCompletion, writeOn } from '@/device/window/keys';
import type { Glyph } from '@/widgets/look/icons';
import type { Label } from '@/widgets/text';

interface Props {
  title: Label;
  value: string;
  onChangeText: (digits: string) => void;
  length?: number;
  toggle?: Toggle;
  /** What the toggle calls the digits. */
  secret?: keyof typeof toggleNames;
  onSubmit?: () => void;
}

/** What shows and hides the digits: a picture for each state, or a link where its words are short enough. */
type Toggle = 'link' | keyof typeof pictures;

const pictures = {
  eye: { hidden: 'ic_visibility_off_24px', shown: 'ic_remove_red_eye_24px' },
  /** An eye that says what a press does, not how it is. */
  invitingEye: { hidden: 'ic_remove_red_eye_24px', shown: 'ic_visibility_off_24px' },
  lock: { hidden: 'ic_lock_24px', shown: 'ic_lock_open_24px' },
} as const satisfies Record<string, { hidden: Glyph; shown: Glyph }>;

const toggleNames = {
  mpin: { hidden: 'globalStrings.lbl_show_mpin', shown: 'globalStrings.lbl_hide_mpin' },
  password: { hidden: 'globalStrings.lbl_show_password', shown: 'globalStrings.lbl_hide_password' },
} as const;

/** An MPIN or another secret of digits, hidden until the user wants to see it. */
export function MpinField({
  title,
  value,
  onChangeText,
  length = MPINLength,
  toggle = 'eye',
  secret = 'mpin',
  onSubmit,
}: Props) {
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  const [isHidden, setHidden] = useState(true);
  const [typed, setTyped] = useState(value);
  // A field that was emptied after an attempt is for the next one, perhaps with somebody else looking.
  if (typed !== value) {
    setTyped(value);
    setHidden(true);
  }

  function change(text: string) {
    const digits = text.replace(/\D/g, '');
    setTyped(digits);
    onChangeText(digits);
  }

  const state = isHidden ? 'hidden' : 'shown';
  const label = toggleNames[secret][state];
  function onPress() {
    setHidden(!isHidden);
    // The focus may be in another field, where the rest of the digits would be typed for all to read.
    if (input.current && (value.length < length || input.current.isFocused())) writeOn(input.current);
  }

  const isLink = toggle === 'link' && Object.values(toggleNames[secret]).every(leavesMiddle);
  const picture = pictures[toggle === 'link' ? 'eye' : toggle][state];
  const right: FieldEnd = isLink ? { link: label, onPress } : { icon: picture, label, onPress };
  return (
    <AppTextField
      ref={input}
      title={title}
      value={value}
      onChangeText={change}
      type="numeric"
      autoComplete={secretCompletion}
      secureTextEntry={isHidden}
      maximumLength={length}
      right={right}
      onSubmit={onSubmit}
    />
  );
}
