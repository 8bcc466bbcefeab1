import { vuiTheme } from '@varantis/core-buildtime-config';
import { setTheme } from '@varantis/ui/theme';
import { Appearance } from 'react-native';
import { readChoice, themeOf } from './appearanceChoice';
import { readStoredAppearance, writeStoredAppearance } from './appearanceStorage';
import { getCurrentSystemScheme } from './getCurrentSystemScheme';

/** For start-up: draw nothing before it has settled, or a dark app flashes light. Never rejects. */
export async function applyStoredAppearance(): Promise<void> {
  const stored = readChoice(await readStoredAppearance());
  // Where there is nothing to choose, the entry still tells the next first paint (public/index.html).
  if (!stored) void writeStoredAppearance(vuiTheme);
  const choice = stored ?? vuiTheme;
  setTheme(themeOf(choice, getCurrentSystemScheme()));
}

/** Once per app start. Whoever leaves the choice to the device is followed into the evening. */
export function followAppearance(): void {
  void applyStoredAppearance();
  Appearance.addChangeListener(() => void applyStoredAppearance());
}
