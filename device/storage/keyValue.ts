export { default as keyValue } from '@react-native-async-storage/async-storage';
