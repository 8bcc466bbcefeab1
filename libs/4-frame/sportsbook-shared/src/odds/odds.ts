import { ODDS_TYPE, type OddsType } from '../api/marketTypes';
import { userPreferences$ } from '../preferences/userPreferences';

/** The player's preference says "fractional" where the sportsbook says "fraction". */
export function toSportsbookOddsType(preference?: string | null): OddsType {
  if (preference === 'fractional' || preference === ODDS_TYPE.FRACTION) return ODDS_TYPE.FRACTION;
  return preference === ODDS_TYPE.DECIMAL ? ODDS_TYPE.DECIMAL : ODDS_TYPE.AMERICAN;
}

/** The player's format as of now, for a fetch. A view follows `userPreferences$` instead. */
export const currentOddsType = (): OddsType => toSportsbookOddsType(userPreferences$.oddsFormat.peek());
