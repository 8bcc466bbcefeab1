import { Platform } from 'react-native';

/** The share of the window's height that a view may take which fills the sheet. */
export const MAX_DRAWER_CONTENT_HEIGHT = Platform.OS === 'web' ? 0.8 : 0.85;
