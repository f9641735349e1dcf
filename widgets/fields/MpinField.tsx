import { useState } from 'react';

import { AppTextField } from './AppTextField';
import type { FieldEnd } from './FieldFrame';
import { MPINLength } from '@/core/config';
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

/** What shows and hides the digits: a link, or a picture for each state. */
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

  const label = toggleNames[secret][isHidden ? 'hidden' : 'shown'];
  const onPress = () => setHidden(!isHidden);
  const right: FieldEnd =
    toggle === 'link'
      ? { link: label, onPress }
      : { icon: pictures[toggle][isHidden ? 'hidden' : 'shown'], label, onPress };
  return (
    <AppTextField
      title={title}
      value={value}
      onChangeText={change}
      type="numeric"
      secureTextEntry={isHidden}
      maximumLength={length}
      right={right}
      onSubmit={onSubmit}
    />
  );
}
