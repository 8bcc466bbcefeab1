import { Platform } from 'react-native';

/** Of the app's own page; a phone has none. */
export const webOrigin = (): string => (Platform.OS === 'web' ? globalThis.location.origin : '');
