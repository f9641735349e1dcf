export { Modal as Layer } from 'react-native';
