export * from './disclaimers';
export { getDisclaimerComponent } from './getDisclaimerComponent';
export { GoogleRequiredRGDisclaimer } from './GoogleRequiredRGDisclaimer';
export { InlineText, LinkText } from './LinkText';
export { FOOTER_HELPLINES, type Helpline, publicSites, RG_SLOGAN } from './responsibleGaming';
