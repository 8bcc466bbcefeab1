export { convertPhoneString, FOOTER_HELPLINES, getHelpline, type Helpline, helpline } from './helplines';
export { publicSites, RG_SLOGAN } from './responsibleGaming';
