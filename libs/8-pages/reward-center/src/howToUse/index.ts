/** How each kind of bonus is used. */
export { getHowToUseDetailsPropsForBonusType, getPromoDetailSecondaryCTAButtonProps, type HowToUse } from './copy';
export { HowToUseBonusIcon, HowToUseDetails, HowToUseDone } from './views';
