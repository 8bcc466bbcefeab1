export { userPreferences$ } from '@varantis/sportsbook-shared';
export { setOddsFormat } from './userPreferences';
export { followPreferences } from './followPreferences';
export { setAutoAcceptReminderDismissDate, shouldShowAutoAcceptReminder } from './autoAcceptReminder';
export { DefaultHomeScreenView } from './DefaultHomeScreenView';
export { dismissFlexSliderTooltip, isFlexSliderTooltipDismissed } from './flexSliderTooltip';
export { isWagerTaxEnabled } from './isWagerTaxEnabled';
export { useBettingPreferenceMutation } from './preferenceMutations';
