export {
  type DisclaimerProps,
  WVDisclaimer,
  NJDisclaimer,
  PADisclaimer,
  NVDisclaimer,
  MDDisclaimer,
  NCDisclaimer,
  MADisclaimer,
  AZDisclaimer,
  CODisclaimer,
  WYDisclaimer,
  ONDisclaimer,
  ABDisclaimer,
  LADisclaimer,
  KSDisclaimer,
  MEDisclaimer,
  INDisclaimer,
  IADisclaimer,
  TNDisclaimer,
  NYDisclaimer,
  ILDisclaimer,
  MODisclaimer,
  MSDisclaimer,
  PRDisclaimer,
  WAOVDisclaimer,
  DefaultDisclaimer,
  CasinoStateSpecificDisclaimer,
} from './disclaimers';
export { getDisclaimerComponent } from './getDisclaimerComponent';
export { GoogleRequiredRGDisclaimer } from './GoogleRequiredRGDisclaimer';
export { InlineText, LinkText } from './LinkText';
export { convertPhoneString, FOOTER_HELPLINES, getHelpline, type Helpline, helpline } from './helplines';
export { publicSites, RG_SLOGAN } from './responsibleGaming';
