import { Alert } from 'react-native';

export const showAlert = (title: string, message: string): void => Alert.alert(title, message);

/** The system draws its alerts itself. */
export const AlertHost = () => null;
