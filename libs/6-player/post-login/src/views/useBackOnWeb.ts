import { onSystemBack } from '@varantis/platform';
import { useEffect, useEffectEvent } from 'react';
import { Platform } from 'react-native';

/** The browser's "back" calls `back` in place of leaving the page, for as long as the overlay is open. A phone's reaches an overlay by itself. */
export function useBackOnWeb(isOpen: boolean, back: () => void = () => {}): void {
  const latest = useEffectEvent(back);
  useEffect(() => (isOpen && Platform.OS === 'web' ? onSystemBack(() => latest()) : undefined), [isOpen]);
}
