import { SlideInDown } from 'react-native-reanimated';

/** The browser's navigator shows screens without motion. */
export const sheetEntrance = SlideInDown.duration(300);
