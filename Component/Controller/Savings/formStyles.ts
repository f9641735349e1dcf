import { StyleSheet } from 'react-native';

import { formTop } from '@/widgets/look/styles';

export const formStyles = StyleSheet.create({
  // Wider than the usual column, so that seven days stand side by side and can still be hit.
  form: { gap: 12, paddingTop: formTop, paddingHorizontal: 20 },
  heading: { marginTop: 8 },
});
