import { vuiForceDarkTheme } from '@varantis/core-buildtime-config';
import { VUITheme, type ThemeKey } from '@varantis/ui/theme';
import type { ReactNode } from 'react';

/** For what stands on the teams' colours or on video, whatever the app's mode. */
export const ForcedDark = ({ children }: { children: ReactNode }) => (
  <VUITheme theme={vuiForceDarkTheme as ThemeKey}>{children}</VUITheme>
);
