import { getSettings, supportConfig } from '@varantis/core-buildtime-config';

export type HelpPathMap = Readonly<Record<string, string>>;

/** Help key to a path below the help base; an empty path is the base itself. */
const defaultHelpPathMap: HelpPathMap = {
  Help: '',
  'Terms.Registration': 'terms-and-conditions-privacy#general-terms-of-service',
  TermsOfService: 'terms-and-conditions-privacy#general-terms-of-service',
  Privacy: 'terms-and-conditions-privacy#privacy-policy',
  'FAQ.Default': '',
  'FAQ.ResponsibleGaming': 'responsible-gaming',
  'FAQ.HouseRules': 'house-rules',
  HouseRules: 'house-rules',
  'FAQ.PersonalInfo': 'terms-and-conditions-privacy#patron-protection',
  'FAQ.MyAccount': 'my-account',
  'FAQ.AboutUs': 'about-us#about-varantis-sportsbook',
  Email: 'about-us#contact-us',
  get JoinOurTeam() {
    return `${getSettings().careersUrl}/hcmUI/CandidateExperience/en/sites/CX_6001/`;
  },
};

/** The support site without a jurisdiction. A function, since settings are read when they are used. */
export const HELP_BASE_URL = (): string => `${supportConfig.helpBaseUrl}/sportsbook-and-casino/support`;
export const LIVE_CHAT_URL = (): string => `${HELP_BASE_URL()}/chat`;

/** The address of a help page. A map of one's own replaces the default whole. */
export function getHelpEndpoint(key: string, baseUrl?: string, pathMap: HelpPathMap = defaultHelpPathMap): string {
  const base = baseUrl || HELP_BASE_URL();
  const entry = Object.hasOwn(pathMap, key) ? pathMap[key] : undefined;
  if (entry === undefined) return `${base}/${key}`;
  if (/^https?:\/\//.test(entry)) return entry;
  return entry ? `${base}/${entry}` : base;
}
