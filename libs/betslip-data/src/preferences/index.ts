export { userPreferences$ } from '@varantis/sportsbook-shared';
export { HomeDefaultSchema, OddsChangeBehaviorSchema, OddsFormatSchema } from './schemas';
export {
  initUserPreferences,
  resetPreferences,
  setHomeDefault,
  setOddsChangeBehavior,
  setOddsFormat,
} from './userPreferences';
export { followPreferences } from './followPreferences';
export { getPersistedHomeDefault, getPersistedOddsChangeBehavior, getPersistedOddsFormat } from './preferenceStorage';
export { setAutoAcceptReminderDismissDate, shouldShowAutoAcceptReminder } from './autoAcceptReminder';
export {
  patchBettingPreferences,
  postHomeDefault,
  syncHomeDefaultFromServer,
  syncOddsChangeBehaviorFromServer,
} from './preferencesApi';
export { DefaultHomeScreenView } from './DefaultHomeScreenView';
export {
  clearOddsPreferences,
  getOddsPreference,
  setPersistedOddsFormat,
  setPersistedOddsPreference,
} from './oddsPreferenceStorage';
export { dismissFlexSliderTooltip, isFlexSliderTooltipDismissed, resetFlexSliderTooltip } from './flexSliderTooltip';
export { isWagerTaxEnabled } from './isWagerTaxEnabled';
export { useBettingPreferenceMutation, useOddsFormatMutation } from './preferenceMutations';
