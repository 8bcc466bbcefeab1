import { onSystemBack } from '@varantis/platform';
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';
import { Platform } from 'react-native';

interface SystemBackOptions {
  /** The browser's back does the same. Where it doesn't, it shows the page before. */
  inBrowser?: boolean;
}

/** The phone's own back does what the screen says instead of showing the step before; undefined leaves it alone. */
export function useSystemBack(onBack: (() => void) | undefined, { inBrowser = false }: SystemBackOptions = {}): void {
  const latest = useRef(onBack);
  useEffect(() => {
    latest.current = onBack;
  });
  const isActive = onBack !== undefined && (inBrowser || Platform.OS !== 'web');
  useFocusEffect(useCallback(() => (isActive ? onSystemBack(() => latest.current?.()) : undefined), [isActive]));
}
