/** What a card or a page offers for a promotion as it stands. */
export { type CtaDisplay, getDetailCtaDisplay, getListCtaDisplay, isPwtSportsbookPromo } from './callToAction';
export { getWageringProgressConfig, type WageringProgressConfig } from './wageringProgress';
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
