/*
 * Holds the prescribed text and links of each jurisdiction, with a default for codes that have no
 * entry. Small helpers build the links, and the parser later finds each link's words in the text.
 * So the words of a link must match the text letter for letter, unless a placeholder marks the
 * spot, and the links must be listed in the order of the text: the search goes on from the end of
 * the last hit and skips what it doesn't find.
 */
import type { StateCode } from '@varantis/core-buildtime-config';
import { convertPhoneString, publicSites, RG_SLOGAN } from '@varantis/ui/Disclaimer';
import type { RgEntry, RgLink } from './types';

/**
 * The address is derived from the words shown, so the two can't drift apart: '1-800-GAMBLER' gives
 * 'tel:18004262537'.
 */
const call = (linkText: string): RgLink => ({ link: `tel:${convertPhoneString(linkText)}`, linkText });
/**
 * The digits are given apart from the words, because the words may be a name to text: 'HOPENY'
 * goes to 467369.
 */
const text = (linkText: string, digits: string): RgLink => ({ link: `sms:${digits}`, linkText });
/**
 * The site's text becomes the link's words, so an entry has to write the same `text` into its
 * sentence for the link to be found.
 */
const visit = (site: { text: string; url: string }): RgLink => ({ link: site.url, linkText: site.text });

/**
 * Also the answer of getGamblersHotline when an entry has no "tel:" link of its own.
 */
export const GAMBLER_LINK = call('1-800-GAMBLER');

// The state's own body: checked against its current publication before a release, like `publicSites`.
const PLAY_WELL = { text: 'PlayWellMA.com', url: 'https://playwellma.com' };

/**
 * One object shared by the default and by the states at the end of the table. A change here
 * changes the wording for all of them at once; a state that needs other words must get an entry of
 * its own.
 */
const usual: RgEntry = {
  text: '21+ only. Gambling Problem? Call or text 1-800-GAMBLER.',
  links: [GAMBLER_LINK],
};

/**
 * Prescribed texts, by jurisdiction. Other tables of the app name other numbers for one state: each
 * place has a wording of its own that was approved for it, so they are never merged.
 */
export const RG_TEXT_CONFIG: Readonly<Record<StateCode | 'default', RgEntry>> = {
  default: usual,
  ab: {
    text: `Must be 21 or older. ${RG_SLOGAN}. For help, visit ${publicSites.ab.text} or call the Alberta Mental Health Help Line at 1-877-303-2642.`,
    links: [visit(publicSites.ab), call('1-877-303-2642')],
  },
  az: {
    text: '21+ only. Gambling Problem? Call 1-800-NEXT-STEP.',
    links: [call('1-800-NEXT-STEP')],
  },
  in: {
    text: '21+ only. Gambling Problem? Call 1-800-9-WITH-IT (1-800-994-8448).',
    links: [call('1-800-9-WITH-IT'), call('1-800-994-8448')],
  },
  ia: {
    text: `21+ only. Gambling Problem? Call 1-800-BETSOFF or visit ${publicSites.ia.text}.`,
    links: [call('1-800-BETSOFF'), visit(publicSites.ia)],
  },
  ma: {
    text: `21+ only. Gambling Problem? Call 1-800-327-5050 or visit ${publicSites.ma.text}. Play with balance. Play for fun. Play well. Connect with a PlayWell Advisor at ${PLAY_WELL.text}`,
    links: [call('1-800-327-5050'), visit(publicSites.ma), visit(PLAY_WELL)],
  },
  md: {
    text: `21+ only. Gambling Problem? For help, visit ${publicSites.md.text} or call or text 1-800-GAMBLER.`,
    links: [visit(publicSites.md), GAMBLER_LINK],
  },
  nc: {
    text: `21+ only. Gambling Problem? Call 1-877-718-5543 or visit ${publicSites.nc.text}.`,
    links: [call('1-877-718-5543'), visit(publicSites.nc)],
  },
  nj: {
    text: 'Bet With Your Head, Not Over It. If you or someone you know has a gambling problem and wants help, call 1-800-GAMBLER.',
    links: [GAMBLER_LINK],
  },
  ny: {
    text: '21+ only. Gambling Problem? Call 877-8-HOPENY or text %PLACE_HOLDER_HOPENY% (467369).',
    links: [
      call('877-8-HOPENY'),
      // The word stands in the phone number too, so the text needs a mark for it.
      { ...text('HOPENY', '467369'), placeholder: '%PLACE_HOLDER_HOPENY%' },
      text('467369', '467369'),
    ],
  },
  on: {
    text: `21+ only. Gambling Problem? For help, visit ${publicSites.on.text} or call 1-866-531-2600 or text CONNEX to 247247.`,
    links: [visit(publicSites.on), call('1-866-531-2600'), text('247247', '247247')],
  },
  pr: {
    text: '21+ only. If playing causes you financial, family and occupational problems, call 1-800-981-0023. Debe tener 21 años. Si jugar le causa problemas económicos, familiares y ocupacionales, llame 1-800-981-0023.',
    links: [call('1-800-981-0023'), call('1-800-981-0023')],
  },
  tn: {
    text: '21+ only. Gambling Problem? Call or text the Tennessee REDLINE at 1-800-889-9789.',
    links: [call('1-800-889-9789')],
  },
  'wa-ov': {
    text: '21+ only. Gambling Problem? Call the Washington State Problem Gambling Helpline at 1-800-547-6133.',
    links: [call('1-800-547-6133')],
  },
  wv: {
    text: `21+ only. Gambling Problem? Call 1-800-GAMBLER or visit ${publicSites.wv.text}.`,
    links: [GAMBLER_LINK, visit(publicSites.wv)],
  },
  co: usual,
  dc: usual,
  il: usual,
  ks: usual,
  ky: usual,
  la: usual,
  me: usual,
  mi: usual,
  ms: usual,
  mo: usual,
  nv: usual,
  oh: usual,
  pa: usual,
  va: usual,
  wy: usual,
};
