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
