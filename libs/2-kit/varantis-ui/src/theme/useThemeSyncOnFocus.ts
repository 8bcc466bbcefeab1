import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { syncTheme } from './setTheme';

/** For a screen that may be returned to from one that forced a theme on the whole app. */
export const useThemeSyncOnFocus = (): void => {
  useFocusEffect(useCallback(() => syncTheme(), []));
};
