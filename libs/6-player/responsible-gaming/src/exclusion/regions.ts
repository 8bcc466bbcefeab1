/*
 * Holds what differs by state or province in self-exclusion: introduction, buttons, regulator
 * address and waiver. The tables are keyed by the code that resolveExclusionJurisdiction returns,
 * in lower case and without "-pam", so callers normalise first and then look up. A region without
 * an entry gets the default introduction, an empty button configuration and no waiver. The
 * introductions are put together once, when the module loads, from brand words and public help
 * sites.
 */
import { getBrandWords, shortBrandName } from '@varantis/core-buildtime-config';
import { getState } from '@varantis/core-jurisdiction/states';
import { FOOTER_HELPLINES, publicSites } from '@varantis/ui/Disclaimer';

/** The brand in the flow's texts, which name the state or province after it. */
export { shortBrandName as SELF_EXCLUSION_BRAND_LABEL } from '@varantis/core-buildtime-config';

interface RegionIntro {
  /** Web addresses in them become links. */
  paragraphs: readonly string[];
  /** Which of them are bold, counted from 0. */
  boldParagraphs?: readonly number[];
}

interface RegionButtons {
  showVarantisButton?: boolean;
  /** Without it the button shows when the step is given the regulator's address. */
  showStateRegulatorButton?: boolean;
  primaryButtonText?: string;
  stateButtonText?: string;
}

const { verb, gerund } = getBrandWords();
const WHAT_IT_DOES = `Self-exclusion keeps you from ${gerund} with us for as long as you choose. You can't log in, deposit or ${verb}, and you get no promotions. It can't be shortened or taken back.`;
/**
 * introWith and the 'wa-ov' entry put this second, which is why their boldParagraphs is [1];
 * moving it means changing that index too.
 */
const BEFORE_YOU_START = 'Withdraw your balance first: you need to log in for that.';

/** Whom the player can turn to stands last. */
const introWith = (help: string): RegionIntro => ({
  paragraphs: [WHAT_IT_DOES, BEFORE_YOU_START, `Free and confidential help is available at any hour: ${help}.`],
  boldParagraphs: [1],
});

const DEFAULT_REGION_INTRO = introWith(publicSites.generalHelp.url);

/**
 * 'ON' is normalised to 'on' and finds its entry; 'nj' has none and gets DEFAULT_REGION_INTRO.
 */
const REGION_INTRO: Readonly<Record<string, RegionIntro | undefined>> = {
  on: introWith(`${publicSites.on.url}, or call ConnexOntario at ${FOOTER_HELPLINES.on.display}`),
  ab: introWith(`${publicSites.ab.url}, or call the Alberta Mental Health Help Line at ${FOOTER_HELPLINES.ab.display}`),
  'wa-ov': {
    paragraphs: [
      WHAT_IT_DOES,
      BEFORE_YOU_START,
      'On the next pages you agree to the terms of the program and to a waiver and release, as the State of Washington asks.',
    ],
    boldParagraphs: [1],
  },
};

/**
 * Sets only the label of the regulator's button; whether it shows still depends on the step having
 * the regulator's address.
 */
const REGION_BUTTON_CONFIG: Readonly<Record<string, RegionButtons | undefined>> = {
  'wa-ov': { stateButtonText: 'Self-Exclude from State of WA' },
};

/**
 * Object.hasOwn keeps inherited names out: with plain indexing the code 'constructor' would yield
 * a function from Object.prototype instead of undefined, and the fallbacks would not apply.
 */
const ofRegion = <Value>(table: Readonly<Record<string, Value | undefined>>, code: string): Value | undefined =>
  Object.hasOwn(table, code) ? table[code] : undefined;

/** "NJ" and "nj-pam" are both New Jersey. */
export const resolveExclusionJurisdiction = (code: string): string => code.toLowerCase().replace(/-pam$/, '');

export const getRegionIntro = (code: string): RegionIntro => ofRegion(REGION_INTRO, code) ?? DEFAULT_REGION_INTRO;
export const getRegulatorUrl = (code: string): string | undefined => getState(code)?.regulatorUrl;
/**
 * An empty object instead of undefined lets callers read its fields without a check.
 */
export const getRegionButtonConfig = (code: string): RegionButtons => ofRegion(REGION_BUTTON_CONFIG, code) ?? {};

/** What players release the state and the operator from. Only Washington asks for it. */
export function getRegionWaivers(code: string): string[] {
  // The match is exact, so 'WA-OV' must be normalised first. An empty list is also what makes
  // SelfExclusionView leave out the waiver step.
  if (code !== 'wa-ov') return [];
  const brand = shortBrandName;
  const rewards = `${brand} Rewards`;
  // AgreementStep numbers these by position, 1 to 7, and uses each text as its React key, so no
  // two may be the same.
  return [
    'I acknowledge that, under RCW 9.46.071(1)(e), the self-exclusion program gives me no cause of action against the State of Washington, the Washington State Gambling Commission or any gambling establishment. I release and will indemnify the State and its Gambling Commission, also for acts or omissions of house-banked card game licensees, Tribes and other gambling activities in Washington.',
    `I ask ${brand} to exclude me from its locations, its betting kiosks, my ${rewards} account and mobile wagering in Washington State.`,
    `I will not enter the gambling areas of ${brand} locations, or use its kiosks or mobile wagering, while I am excluded.`,
    `I understand that ${brand} may remove me from its premises and withhold winnings if I gamble while I am excluded, and that it may share my enrollment with the Gambling Commission.`,
    'My exclusion lasts the greater of 12, 36, 60 or 120 months as the law requires, counted from the acknowledgement of my enrollment, unless a lifetime ban applies. Where the state offers a choice of period, my own choice counts. I am reinstated only by a written Reinstatement Form, which is considered no sooner than thirty (30) days after it is received.',
    `I acknowledge that during my exclusion I can't use ${brand} locations, betting kiosks or my ${rewards} account.`,
    `I have read this waiver and release, understand it, and give it to ${brand} of my own free will.`,
  ];
}
