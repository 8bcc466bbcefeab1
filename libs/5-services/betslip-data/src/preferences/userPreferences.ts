import { defaultPreferences, userPreferences$, type UserPreferences } from '@varantis/sportsbook-shared';
import {
  clearPersisted,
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

async function forget(field: 'homeDefault' | 'oddsChangeBehavior'): Promise<void> {
  choices[field] += 1;
  userPreferences$.assign({ [field]: defaultPreferences[field] });
  await clearPersisted(field);
}

/** Kept, it would accept changed odds on behalf of the next player. */
export const resetOddsChangeBehavior = (): Promise<void> => forget('oddsChangeBehavior');

/** On logout: only the odds format stays with the device. */
export async function resetPreferences(): Promise<void> {
  await Promise.all([forget('homeDefault'), resetOddsChangeBehavior()]);
}
