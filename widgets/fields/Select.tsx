import { useState } from 'react';

import { type Option, OptionSheet } from './OptionSheet';
import { PickField } from './PickField';
import { useEntry } from './useEntry';
import type { Label } from '@/widgets/text';

interface Props {
  title: Label;
  options: readonly Option[];
  /** The `id` of the chosen option; the empty text while there is none. */
  value: string;
  onChange: (id: string) => void;
  /** The option that is in force has been picked again. */
  onSame?: () => void;
  isDisabled?: boolean;
  /** The options are still on their way. */
  isLoading?: boolean;
  /** Given while the options have failed to come: a press asks for them again. */
  onRetry?: () => void;
}

/** A field that one fills from a list. */
export function Select({ title, options, value, onChange, onSame, isDisabled, isLoading, onRetry }: Props) {
  const [isOpen, setOpen] = useState(false);
  const enter = useEntry(onChange);
  // A list that has failed would stay empty under its warning.
  if (isOpen && onRetry) setOpen(false);
  return (
    <>
      <PickField
        title={title}
        value={options.find(({ id }) => id === value)?.label ?? ''}
        icon="ic_keyboard_arrow_down_24px"
        isOpen={isOpen}
        isDisabled={isDisabled}
        onPress={() => {
          onRetry?.();
          setOpen(true);
        }}
      />
      {isOpen && (
        <OptionSheet
          title={title}
          options={options}
          value={value}
          isLoading={isLoading}
          onClose={(id) => {
            setOpen(false);
            if (id === value) onSame?.();
            else if (id !== undefined) enter(id);
          }}
        />
      )}
    </>
  );
}
