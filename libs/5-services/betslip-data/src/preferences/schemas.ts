import type { UserPreferences } from '@varantis/sportsbook-shared';
import { z } from 'zod';

import { ODDS_FORMAT_VALUES, ODDS_PREFERENCE_VALUES } from '../api/values';

const OddsFormatSchema = z.enum(ODDS_FORMAT_VALUES);
export const OddsChangeBehaviorSchema = z.enum(ODDS_PREFERENCE_VALUES).exclude(['notYetSelected']);
export const HomeDefaultSchema = z.enum(['sportsbook', 'casino']);

/** An exact match or nothing: the platform and older versions of the app know other texts. */
export const preferenceSchemas = {
  oddsFormat: OddsFormatSchema,
  oddsChangeBehavior: OddsChangeBehaviorSchema,
  homeDefault: HomeDefaultSchema,
} as const satisfies { [Field in keyof UserPreferences]: z.ZodType<UserPreferences[Field]> };
