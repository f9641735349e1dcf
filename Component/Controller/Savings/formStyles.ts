import { StyleSheet } from 'react-native';

export const formStyles = StyleSheet.create({
  // Wider than the usual column, so that seven days stand side by side and can still be hit.
  form: { gap: 12, paddingTop: 8, paddingHorizontal: 20 },
  heading: { marginTop: 8 },
});
