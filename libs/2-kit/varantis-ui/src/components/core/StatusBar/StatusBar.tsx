import { StatusBar as SystemStatusBar } from 'react-native';
import type { ThemeMode } from '../../../theme/themeKeys';
import { useVUITheme } from '../../../theme/useVUITheme';

interface StatusBarProps {
  /** What lies under the bar, where that is not the background of the theme in force. */
  over?: ThemeMode;
}

/** Keeps the phone's clock and icons legible. Of several, the one mounted last holds. A browser has no such bar. */
export function StatusBar({ over }: StatusBarProps) {
  const { mode } = useVUITheme();
  return <SystemStatusBar barStyle={(over ?? mode) === 'dark' ? 'light-content' : 'dark-content'} />;
}
