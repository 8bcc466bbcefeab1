/** The operator's registered responsible-gaming slogan with its mark; whoever shows it sets the full stop. */
export const RG_SLOGAN = 'Keep the Fun in the Game®';

const site = (name: string) => ({ text: name, url: `https://${name}` });
const address = (url: string) => ({ text: url, url });

/**
 * Sites of the public bodies that regulate gambling and help with it. They are the bodies' own, so
 * they are checked against their current publications before a release.
 */
export const publicSites = {
  generalHelp: address('https://www.ncpgambling.org/'),
  chat: site('ncpgambling.org/chat'),
  canadianHelp: address('https://responsiblegambling.org/for-the-public/problem-gambling-help/help-for-canadians/'),
  ab: site('gamesenseab.ca'),
  ia: site('yourlifeiowa.org/gambling'),
  ma: site('gamblinghelplinema.org'),
  md: site('mdgamblinghelp.org'),
  nc: site('morethanagame.nc.gov'),
  on: site('connexontario.ca'),
  wv: { text: '1800gambler.net', url: 'https://www.1800gambler.net/' },
  maCommission: address('https://massgaming.com/about/sports-wagering-in-massachusetts/sports-wagering-licensees/'),
} as const;

export const stateCouncils: Record<string, { agency: string; link: { text: string; url: string } } | undefined> = {
  wv: { agency: "West Virginia's Problem Gambling Help Network: ", link: address('https://www.1800gambler.net/') },
  nj: { agency: 'Council on Compulsive Gambling of New Jersey: ', link: address('https://800gambler.org/') },
  pa: { agency: 'The Council on Compulsive Gambling of Pennsylvania: ', link: address('https://www.pacouncil.com/') },
};

export interface Helpline {
  display: string;
  phone: string;
}

export const GAMBLER: Helpline = { display: '1-800-GAMBLER', phone: 'tel:18004262537' };

export const FOOTER_HELPLINES: Record<string, Helpline | undefined> & { default: Helpline } = {
  default: GAMBLER,
  // A keypad has no eighth key to press: the word's last letter is not dialled.
  az: { display: '1-800-NEXT-STEP', phone: 'tel:18006398783' },
  dc: { display: '1-800-522-4700', phone: 'tel:18005224700' },
  ks: GAMBLER,
  me: GAMBLER,
  wy: GAMBLER,
  'wa-ov': { display: '1-800-547-6133', phone: 'tel:18005476133' },
};
