/** What a card or a page offers for a promotion as it stands. */
export { getDetailCtaDisplay, getListCtaDisplay, isPwtSportsbookPromo } from './callToAction';
export { getWageringProgressConfig } from './wageringProgress';
export {
  getAwardedDescription,
  getHowItWorksDescriptionParts,
  getLossbackState,
  getStepMainText,
  getStepSubtitleText,
  getTrackingStatusText,
  LOSSBACK_STRINGS,
  LossbackState,
} from './lossback';
