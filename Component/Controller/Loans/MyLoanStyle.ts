import { StyleSheet } from 'react-native';

/** What the forms of a loan and of a repayment share. */
export const MyLoanStyle = StyleSheet.create({
  heading: { marginTop: 16, marginBottom: 6 },
});
