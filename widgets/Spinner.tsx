import { ActivityIndicator, StyleSheet } from 'react-native';

import { AppColors } from '@/widgets/look/palette';

/** Stands where something is still on its way, and holds nobody up. */
export const Spinner = () => <ActivityIndicator color={AppColors.primary_color} style={styles.spinner} />;

const styles = StyleSheet.create({ spinner: { margin: 16 } });
