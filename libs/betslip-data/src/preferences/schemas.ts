import { z } from 'zod';

export const OddsFormatSchema = z.enum(['american', 'decimal', 'fractional']);
export const OddsChangeBehaviorSchema = z.enum(['acceptAll', 'acceptAllLongerOdds', 'default']);
export const HomeDefaultSchema = z.enum(['sportsbook', 'casino']);

export type OddsFormat = z.infer<typeof OddsFormatSchema>;
export type OddsChangeBehavior = z.infer<typeof OddsChangeBehaviorSchema>;
export type HomeDefault = z.infer<typeof HomeDefaultSchema>;

export interface UserPreferences {
  /** How prices are shown throughout the app. */
  oddsFormat: OddsFormat;
  /** What happens when a price changes between building and placing a bet. */
  oddsChangeBehavior: OddsChangeBehavior;
  /** The screen that the app opens to. */
  homeDefault: HomeDefault;
}

export const defaultPreferences: UserPreferences = {
  oddsFormat: 'american',
  oddsChangeBehavior: 'default',
  homeDefault: 'sportsbook',
};

/** An exact match or nothing: the platform and older versions of the app know other texts. */
export const preferenceSchemas = {
  oddsFormat: OddsFormatSchema,
  oddsChangeBehavior: OddsChangeBehaviorSchema,
  homeDefault: HomeDefaultSchema,
} as const;
