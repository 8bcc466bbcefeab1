/*
 * Decides which terms a player must accept in a jurisdiction, and where the legal pages for it
 * are. Codes are normalized first, then looked up in the tables here. The functions for a region
 * take the code from the current jurisdiction and otherwise work like those that are given one.
 * The terms carry only flags for the legal pages, so the addresses travel apart from them, as
 * RegistrationLinks.
 */
import { getHelpTopicUrl } from '@varantis/account-flow/support';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';

export interface Term {
  text: string;
  /**
   * TermItem and CheckList use the first entry only.
   */
  links?: readonly { placeholder: string; linkText: string; link: string }[];
  /** The link leads to the state's terms and conditions. */
  isTOS?: boolean;
  /** The link leads to the state's privacy policy. */
  isPrivacyPolicy?: boolean;
}

export interface RegistrationLinks {
  privacyPolicy: string;
  termsAndConditions: string;
}

/**
 * The address stays empty because it depends on the jurisdiction: the flag in kind tells TermItem
 * which of the RegistrationLinks to take.
 */
const linked = (text: string, linkText: string, kind: Pick<Term, 'isTOS' | 'isPrivacyPolicy'>): Term => ({
  text,
  links: [{ placeholder: '%LINK%', linkText, link: '' }],
  ...kind,
});

/**
 * The texts serve as React keys in the lists, so no two terms shown together may read the same.
 */
const common: readonly Term[] = [
  linked('I have read and accept the %LINK%.', 'Terms & Conditions', { isTOS: true }),
  linked('I have read and understand the %LINK%.', 'Privacy Policy', { isPrivacyPolicy: true }),
  { text: 'I am at least 21 years old, my details are correct, and I play only for myself.' },
];

/**
 * Keys are normalized codes: lower case, without "-pam".
 */
const own: Partial<Record<string, readonly Term[]>> = {
  ma: [
    {
      text: 'I am not prohibited from sports wagering in Massachusetts, and not on its voluntary self-exclusion list.',
    },
  ],
  ny: [{ text: 'I am not prohibited from sports wagering in New York, and not on its voluntary self-exclusion list.' }],
  pr: [{ text: 'I understand that income tax may be withheld from my winnings under the laws of Puerto Rico.' }],
  on: [
    linked('I have read and accept the %LINK%.', 'Terms & Conditions', { isTOS: true }),
    linked('I have read and understand the %LINK%.', 'Privacy Policy', { isPrivacyPolicy: true }),
    { text: 'I am at least 21 years old, I am in Ontario when I play, and I play only for myself.' },
  ],
  ab: [
    linked('I have read and accept the %LINK%.', 'Terms & Conditions', { isTOS: true }),
    linked('I have read and understand the %LINK%.', 'Privacy Policy', { isPrivacyPolicy: true }),
    { text: 'I am at least 21 years old, I am in Alberta when I play, and I play only for myself.' },
  ],
};

/** Their own terms take the place of the common ones. */
const replacing: readonly string[] = ['on', 'ab'];

/** "NY" and "on-pam" are "ny" and "on". */
const normalizeJurisdiction = (code: string): string => code.trim().toLowerCase().replace(/-pam$/, '');

export function getTermsOfServiceForJurisdiction(code: string): readonly Term[] {
  const normalized = normalizeJurisdiction(code);
  // hasOwn keeps a code such as "constructor" from finding what every object inherits.
  const terms = (Object.hasOwn(own, normalized) && own[normalized]) || [];
  // "ny" gives the three common terms and then its own, four in all; "on" gives just its own
  // three. An unknown or empty code gives the common three.
  return replacing.includes(normalized) ? terms : [...common, ...terms];
}

const currentCode = () => getCurrentJurisdiction()?.jurisdictionCode;

/**
 * Without a current jurisdiction the empty code leads to the common terms.
 */
export const getRegionTermsOfService = (): readonly Term[] => getTermsOfServiceForJurisdiction(currentCode() ?? '');

/**
 * Both addresses are on one page: the privacy policy is a section of the terms, reached by its
 * fragment.
 */
function getRegistrationLinks(code?: string): RegistrationLinks {
  const termsAndConditions = getHelpTopicUrl('terms-and-conditions-privacy', code);
  return { termsAndConditions, privacyPolicy: `${termsAndConditions}#privacy-policy` };
}
export const getRegistrationLinksForJurisdiction = (code: string): RegistrationLinks =>
  getRegistrationLinks(normalizeJurisdiction(code));
/**
 * Without a current code nothing is normalized, and the help topic is asked for without a
 * jurisdiction.
 */
export const getRegionRegistrationLinks = (): RegistrationLinks =>
  getRegistrationLinks(currentCode() && normalizeJurisdiction(currentCode()!));
