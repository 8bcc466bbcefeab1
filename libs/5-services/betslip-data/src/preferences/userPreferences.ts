import { defaultPreferences, userPreferences$, type UserPreferences } from '@varantis/sportsbook-shared';
import {
  clearPersistedPreferences,
  getPersistedHomeDefault,
  getPersistedOddsChangeBehavior,
  getPersistedOddsFormat,
  persistHomeDefault,
  persistOddsChangeBehavior,
  persistOddsFormat,
} from './preferenceStorage';
import { preferenceSchemas } from './schemas';

type Field = keyof UserPreferences;

/** How often each field was chosen: a choice made while the saved ones are being read is the newer one. */
const choices: Record<Field, number> = { oddsFormat: 0, oddsChangeBehavior: 0, homeDefault: 0 };

function choose<F extends Field>(
  field: F,
  value: unknown,
  persist: (value: UserPreferences[F]) => Promise<void>,
  what: string,
) {
  const parsed = preferenceSchemas[field].safeParse(value);
  if (!parsed.success) {
    console.warn(`[user-preferences] Invalid ${what}:`, value);
    return;
  }
  const chosen = parsed.data as UserPreferences[F];
  choices[field] += 1;
  userPreferences$.assign({ [field]: chosen });
  void persist(chosen);
}

export const setOddsFormat = (value: unknown): void => choose('oddsFormat', value, persistOddsFormat, 'odds format');
export const setOddsChangeBehavior = (value: unknown): void =>
  choose('oddsChangeBehavior', value, persistOddsChangeBehavior, 'odds change behavior');
export const setHomeDefault = (value: unknown): void =>
  choose('homeDefault', value, persistHomeDefault, 'home default');

/** For whoever reads a value that is older than the player's next choice: tells whether there was none. */
export function watchChoice(field: Field): () => boolean {
  const before = choices[field];
  return () => choices[field] === before;
}

/** Loads what the device keeps. */
export async function initUserPreferences(): Promise<void> {
  const isFormatUnchanged = watchChoice('oddsFormat');
  const isBehaviorUnchanged = watchChoice('oddsChangeBehavior');
  const isHomeUnchanged = watchChoice('homeDefault');
  const [oddsFormat, oddsChangeBehavior, homeDefault] = await Promise.all([
    getPersistedOddsFormat(),
    getPersistedOddsChangeBehavior(),
    getPersistedHomeDefault(),
  ]);
  if (isFormatUnchanged()) userPreferences$.oddsFormat.set(oddsFormat);
  if (isBehaviorUnchanged()) userPreferences$.oddsChangeBehavior.set(oddsChangeBehavior);
  if (isHomeUnchanged()) userPreferences$.homeDefault.set(homeDefault);
}

/** On logout: the home default was the player's, the rest stays with the device. */
export async function resetPreferences(): Promise<void> {
  choices.homeDefault += 1;
  userPreferences$.homeDefault.set(defaultPreferences.homeDefault);
  await clearPersistedPreferences();
}
