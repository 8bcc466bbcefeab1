import type { ReactNode } from 'react';
import { ScopedTheme } from 'uniwind';
import type { ThemeKey } from './themeKeys';

/** Gives everything below it a theme of its own, whatever the app's is. */
export const VUITheme = ({ theme, children }: { theme: ThemeKey; children?: ReactNode }) => (
  <ScopedTheme theme={theme}>{children}</ScopedTheme>
);
