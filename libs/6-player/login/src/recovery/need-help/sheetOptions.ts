import type { NativeStackNavigationOptions } from 'expo-router';

/** Half the screen, at rest from the start. */
export const sheetOptions: NativeStackNavigationOptions = {
  presentation: 'formSheet',
  headerShown: false,
  sheetAllowedDetents: [0.5],
  sheetInitialDetentIndex: 0,
  sheetCornerRadius: 16,
  contentStyle: { flex: 1 },
};

/** For the screen inside the sheet. */
export const sheetScreenOptions = { headerShown: false, animation: 'slide_from_right' } as const;
