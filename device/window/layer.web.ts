export { Modal as Layer } from 'react-native';

export const coversSystemSheets: boolean = false;
