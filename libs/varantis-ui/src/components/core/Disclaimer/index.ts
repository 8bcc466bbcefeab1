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
export { FOOTER_HELPLINES, type Helpline, publicSites, RG_SLOGAN } from './responsibleGaming';
