import { observable } from '@varantis/state';

export type OddsFormat = 'american' | 'decimal' | 'fractional';
export type OddsChangeBehavior = 'acceptAll' | 'acceptAllLongerOdds' | 'default';
export type HomeDefault = 'sportsbook' | 'casino';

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

/** For reading. The setters of `@varantis/betslip-data/preferences` check and save a choice. */
export const userPreferences$ = observable<UserPreferences>({ ...defaultPreferences });
