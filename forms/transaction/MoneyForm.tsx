import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { styles } from '@/widgets/look/styles';
import { Screen } from '@/widgets/Screen';

type Props = Omit<ComponentProps<typeof Screen>, 'onButton'> & { onSubmit: () => void };

/** The frame of a screen that moves money: a column of fields over SUBMIT. */
export const MoneyForm = ({ children, onSubmit, ...frame }: Props) => (
  <Screen button="globalStrings.btn_global_submit" onButton={onSubmit} {...frame}>
    <View style={styles.form}>{children}</View>
  </Screen>
);
