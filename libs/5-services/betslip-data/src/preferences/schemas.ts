import type { UserPreferences } from '@varantis/sportsbook-shared';
import { z } from 'zod';

const OddsFormatSchema = z.enum(['american', 'decimal', 'fractional']);
export const OddsChangeBehaviorSchema = z.enum(['acceptAll', 'acceptAllLongerOdds', 'default']);
export const HomeDefaultSchema = z.enum(['sportsbook', 'casino']);

/** An exact match or nothing: the platform and older versions of the app know other texts. */
export const preferenceSchemas = {
  oddsFormat: OddsFormatSchema,
  oddsChangeBehavior: OddsChangeBehaviorSchema,
  homeDefault: HomeDefaultSchema,
} as const satisfies { [Field in keyof UserPreferences]: z.ZodType<UserPreferences[Field]> };
