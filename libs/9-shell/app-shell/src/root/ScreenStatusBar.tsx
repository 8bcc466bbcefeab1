import { StatusBar } from '@varantis/ui/StatusBar';
import { useIsFocused } from 'expo-router';

interface ScreenStatusBarProps {
  routeName: string;
  presentation?: string;
}

/** The status bar of one screen of the root stack. Covered screens stay mounted, so only the focused one has a say. */
export function ScreenStatusBar({ routeName, presentation }: ScreenStatusBarProps) {
  // The tabs' header is dark in every theme, and so is the backdrop of a dialog or a sheet.
  const isDark = routeName === '(tabs)' || presentation === 'transparentModal';
  return useIsFocused() ? <StatusBar over={isDark ? 'dark' : undefined} /> : null;
}
