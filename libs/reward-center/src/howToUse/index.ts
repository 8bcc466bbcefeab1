/** How each kind of bonus is used. */
export {
  getBonusIconText,
  getDetailPageAssetPath,
  getHowToUseDetailsHeader,
  getHowToUseDetailsPageCopy,
  getHowToUseDetailsPropsForBonusType,
  getPromoDetailSecondaryCTAButtonProps,
  type HowToUse,
} from './copy';
export { HowToUseBonusIcon, HowToUseDetails, HowToUseDone } from './views';
