import { Fragment, useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';

import { useReentry } from './useReentry';
import { strings } from '@/strings';
import { AppColors } from '@/widgets/look/palette';

interface Props {
  boxes?: 1;
  code: string;
  onChange: (code: string) => void;
  onSubmit: () => void;
}

/** One field behind the boxes takes what is typed, pasted or filled in by the phone. They show it. */
export function CodeField({ boxes, code, onChange, onSubmit }: Props) {
  const [isFocused, setFocused] = useState(false);
  const characters = Array.from({ length: 6 }, (_, index) => code[index] ?? '');
  const shown = boxes === 1 ? [code] : characters;
  const next = Math.min(code.length, shown.length - 1);
  const reentry = useReentry(code, boxes === 1 ? 10 : 6);
  return (
    <View style={styles.boxes}>
      <TextInput
        aria-label={strings('otpStrings.lbl_otpscreen_enter_otp')}
        autoFocus
        autoComplete="one-time-code"
        keyboardType="numeric"
        value={code}
        onChangeText={(text) => onChange(reentry.entered(text.replace(/\s/g, '')))}
        onSubmitEditing={onSubmit}
        onFocus={() => {
          setFocused(true);
          reentry.comeBack(code);
        }}
        onBlur={() => setFocused(false)}
        caretHidden
        allowFontScaling={false}
        style={styles.input}
      />
      <View aria-hidden style={styles.shown}>
        {shown.map((text, index) => (
          <Fragment key={index}>
            {index > 0 && <View style={styles.dash} />}
            <Text
              allowFontScaling={false}
              style={[
                styles.box,
                boxes === 1 && styles.wideBox,
                isFocused && index === next && styles.nextBox,
              ]}
            >
              {text}
            </Text>
          </Fragment>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  boxes: { maxWidth: '100%', marginTop: 16 },
  shown: { flexDirection: 'row', alignItems: 'center', pointerEvents: 'none' },
  // It reaches far to the left of the boxes, so that whoever touches these writes on at the end.
  input: {
    ...StyleSheet.absoluteFill,
    left: -120,
    borderWidth: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    fontSize: 16,
    opacity: 0.02,
  },
  box: {
    width: 32,
    flexShrink: 1,
    height: 44,
    lineHeight: 44,
    borderBottomWidth: 2,
    borderColor: AppColors.gray_color,
    fontSize: 24,
    fontWeight: 'bold',
    textAlign: 'center',
    color: AppColors.dark_gray_color,
  },
  wideBox: { width: 220 },
  nextBox: { borderColor: AppColors.primary_color },
  dash: { width: 6, height: 2, flexShrink: 1, marginHorizontal: 5, backgroundColor: AppColors.gray_color },
});
