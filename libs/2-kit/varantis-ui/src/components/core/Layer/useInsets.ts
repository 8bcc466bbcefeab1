import { createContext, useContext } from 'react';
import { SafeAreaInsetsContext, type EdgeInsets } from 'react-native-safe-area-context';

const NONE: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** The safe area of the surroundings, which an owner may override; none where nobody has measured it. */
export function useInsets(): EdgeInsets {
  return useContext(SafeAreaInsetsContext) ?? NONE;
}

/** Given once, at the root: what the system covers of the window. */
export const WindowInsets = createContext<EdgeInsets | null>(null);

/** For what opens in a window of its own, whatever the page that it belongs to has at its foot. */
export function useWindowInsets(): EdgeInsets {
  const own = useInsets();
  return useContext(WindowInsets) ?? own;
}
