import { vuiForceDarkTheme, vuiTheme } from '@varantis/core-buildtime-config';
import type { ThemeKey } from '@varantis/ui/theme';

/** A theme of the edition, or "system": whatever the device has. */
type AppearanceChoice = string;

export const hasTwoThemes = (): boolean => vuiTheme !== vuiForceDarkTheme;

export function appearanceOptions(): { value: AppearanceChoice; label: string }[] {
  const dark = { value: vuiForceDarkTheme, label: 'Dark Theme' };
  if (!hasTwoThemes()) return [dark];
  return [{ value: vuiTheme, label: 'Light Theme' }, dark, { value: 'system', label: 'Use System Preference' }];
}

/** What a stored text stands for; undefined when it names nothing and there is nothing to choose. */
export function readChoice(stored: string | undefined): AppearanceChoice | undefined {
  if (stored !== undefined && ['system', vuiTheme, vuiForceDarkTheme].includes(stored)) return stored;
  return hasTwoThemes() ? 'system' : undefined;
}

export function themeOf(choice: AppearanceChoice, systemScheme: string | null | undefined): ThemeKey {
  const theme = choice === 'system' ? (systemScheme === 'dark' ? vuiForceDarkTheme : vuiTheme) : choice;
  return theme as ThemeKey;
}
