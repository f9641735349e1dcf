/*
 * Shows the label of the chosen option in a field frame and, while `isOpen` is true, draws a sheet
 * with all the options. The choice itself belongs to the owner: it comes in as `value` and goes
 * out through `onChange`, so a new label appears only once the owner passes the new `id` back.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import { FieldFrame, fieldInput } from './FieldFrame';
import { type Option, OptionSheet } from './OptionSheet';
import { type Label, textOf } from './text';

interface Props {
  title: Label;
  options: readonly Option[];
  /** The `id` of the chosen option; the empty text while there is none. */
  value: string;
  onChange: (id: string) => void;
}

/** A field that one fills from a list. */
export function Select({ title, options, value, onChange }: Props) {
  const [isOpen, setOpen] = useState(false);
  // An `id` that no option has gives the empty text too, and the field then counts as unfilled.
  const chosen = options.find(({ id }) => id === value)?.label ?? '';
  return (
    <FieldFrame
      title={title}
      isFilled={chosen !== ''}
      isFocused={isOpen}
      right={{ icon: 'ic_keyboard_arrow_down_24px' }}
    >
      <Pressable
        role="combobox"
        aria-label={textOf(title)}
        aria-expanded={isOpen}
        aria-valuetext={chosen}
        onPress={() => setOpen(true)}
        style={StyleSheet.absoluteFill}
      >
        <Text numberOfLines={1} style={fieldInput}>
          {chosen}
        </Text>
      </Pressable>
      {isOpen && (
        <OptionSheet
          title={title}
          options={options}
          value={value}
          onClose={(id) => {
            setOpen(false);
            // An undefined `id`, or the one already chosen, only closes the sheet.
            if (id !== undefined && id !== value) onChange(id);
          }}
        />
      )}
    </FieldFrame>
  );
}
