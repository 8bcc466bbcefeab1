import { publicSites } from '@varantis/ui/Disclaimer';

export interface RgLink {
  /** "tel:", "sms:" or a web address. */
  link: string;
  linkText: string;
  /** The mark in the text whose place the link takes, where its words stand in the text more than once. */
  placeholder?: string;
}

export interface RgEntry {
  text: string;
  links: readonly RgLink[];
}

const call = (linkText: string, digits: string): RgLink => ({ link: `tel:${digits}`, linkText });
const visit = ({ text, url }: { text: string; url: string }): RgLink => ({ link: url, linkText: text });

const GAMBLER = call('1-800-GAMBLER', '18004262537');
const PLAY_WELL = { text: 'PlayWellMA.com', url: 'https://playwellma.com' };
const HOPENY = '%PLACE_HOLDER_HOPENY%';

/**
 * Prescribed texts for whoever registers, by jurisdiction. Other tables of the app name other numbers
 * for one state: each wording was approved for its own place, so they are never merged.
 */
export const RG_TEXT_CONFIG: Readonly<Record<string, RgEntry>> & { readonly default: RgEntry } = {
  default: { text: '21+ only. Gambling Problem? Call or text 1-800-GAMBLER.', links: [GAMBLER] },
  az: {
    text: '21+ only. Gambling Problem? Call 1-800-NEXT-STEP.',
    // The word has one letter more than a number has digits: the last one is not dialled.
    links: [call('1-800-NEXT-STEP', '18006398783')],
  },
  in: {
    text: '21+ only. Gambling Problem? Call 1-800-9-WITH-IT (1-800-994-8448).',
    links: [call('1-800-9-WITH-IT', '18009948448'), call('1-800-994-8448', '18009948448')],
  },
  ia: {
    text: `21+ only. Gambling Problem? Call 1-800-BETSOFF or visit ${publicSites.ia.text}.`,
    links: [call('1-800-BETSOFF', '18002387633'), visit(publicSites.ia)],
  },
  md: {
    text: `21+ only. Gambling Problem? For help, visit ${publicSites.md.text} or call or text 1-800-GAMBLER.`,
    links: [GAMBLER, visit(publicSites.md)],
  },
  ma: {
    text: `21+ only. Gambling Problem? Call 1-800-327-5050 or visit ${publicSites.ma.text}. Play with balance. Play for fun. Play well. Connect with a PlayWell Advisor at ${PLAY_WELL.text}`,
    links: [call('1-800-327-5050', '18003275050'), visit(publicSites.ma), visit(PLAY_WELL)],
  },
  ny: {
    text: `21+ only. Gambling Problem? Call 877-8-HOPENY or text ${HOPENY} (467369).`,
    links: [
      { link: 'sms:467369', linkText: '467369' },
      call('877-8-HOPENY', '8778467369'),
      { link: 'sms:467369', linkText: 'HOPENY', placeholder: HOPENY },
    ],
  },
  nc: {
    text: `21+ only. Gambling Problem? Call 1-877-718-5543 or visit ${publicSites.nc.text}.`,
    links: [call('1-877-718-5543', '18777185543'), visit(publicSites.nc)],
  },
  on: {
    text: `21+ only. Gambling Problem? For help, visit ${publicSites.on.text} or call 1-866-531-2600 or text CONNEX to 247247.`,
    links: [call('1-866-531-2600', '18665312600'), visit(publicSites.on), { link: 'sms:247247', linkText: '247247' }],
  },
  pr: {
    text: '21+ only. If playing causes you financial, family and occupational problems, call 1-800-981-0023. Debe tener 21 años. Si jugar le causa problemas económicos, familiares y ocupacionales, llame 1-800-981-0023.',
    links: [call('1-800-981-0023', '18009810023')],
  },
  tn: {
    text: '21+ only. Gambling Problem? Call or text the Tennessee REDLINE at 1-800-889-9789.',
    links: [call('1-800-889-9789', '18008899789')],
  },
  'wa-ov': {
    text: '21+ only. Gambling Problem? Call the Washington State Problem Gambling Helpline at 1-800-547-6133.',
    links: [call('1-800-547-6133', '18005476133')],
  },
  wv: {
    text: `21+ only. Gambling Problem? Call 1-800-GAMBLER or visit ${publicSites.wv.text}.`,
    links: [GAMBLER, visit(publicSites.wv)],
  },
};

export const getRgEntry = (code?: string | null): RgEntry =>
  (code && Object.hasOwn(RG_TEXT_CONFIG, code) && RG_TEXT_CONFIG[code]) || RG_TEXT_CONFIG.default;
