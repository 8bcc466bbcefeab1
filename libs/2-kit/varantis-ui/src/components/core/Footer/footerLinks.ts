/*
 * Holds the footer's link table, column by column, as plain data. useFooterLinkSections takes the
 * columns by position and groups them, and FooterLinkItem later turns each record into an address.
 * Most entries are constant, but the two store links compute theirs from settings through getters.
 */
import { appsFlyerAppId, getSettings } from '@varantis/core-buildtime-config';
import { FOOTER_LINK_IDS as ids } from './footerLinkIds';

export { FOOTER_LINK_IDS } from './footerLinkIds';

/**
 * A record normally carries either url or helpEndpoint. With both, a non-empty url wins, except
 * for "chat_launch", which is checked first.
 */
export interface FooterLink {
  /**
   * Shown as the text, read out as the accessible name, and used as the list key when there is no
   * id.
   */
  label: string;
  /**
   * The key in a column, and the handle by which useFooterLinkSections finds House Rules and About
   * Us. Changing the label therefore leaves those rules intact.
   */
  id?: string;
  /** A path of the operator's public site, or a whole address. */
  url?: string;
  /** A key of the help path map; "chat_launch" stands for live chat. */
  helpEndpoint?: string;
  /** Leaves the app; it only adds the icon that says so. */
  external?: true;
}

/**
 * The order of the eight columns is a contract: three of odds, then support, company, app links
 * and two of betting guides. A column inserted in the middle would shift the later ones into the
 * wrong groups, and a ninth would not be picked up. Links may move freely within a column.
 */
export const footerLinks: readonly (readonly FooterLink[])[] = [
  [
    { label: 'NFL Odds', id: ids.nflOdds, url: '/odds/nfl' },
    { label: 'NBA Odds', id: ids.nbaOdds, url: '/odds/nba' },
    { label: 'College Football Odds', id: ids.collegeFootballOdds, url: '/odds/ncaaf' },
    { label: 'College Basketball Odds', id: ids.collegeBasketballOdds, url: '/odds/ncaam' },
    { label: 'MLB Odds', id: ids.mlbOdds, url: '/odds/mlb' },
  ],
  [
    { label: 'NHL Odds', id: ids.nhlOdds, url: '/odds/nhl' },
    { label: 'Soccer Odds', id: ids.soccerOdds, url: '/odds/soccer' },
    { label: 'EPL Odds', id: ids.eplOdds, url: '/odds/epl' },
    { label: 'Golf Odds', id: ids.golfOdds, url: '/odds/golf' },
    { label: 'Tennis Odds', id: ids.tennisOdds, url: '/odds/tennis' },
  ],
  [
    { label: 'UFC Odds', id: ids.ufcOdds, url: '/odds/ufcmma' },
    { label: 'Nascar and F1 Odds', id: ids.nascarOdds, url: '/odds/nascar' },
    { label: 'Live Odds', id: ids.liveOdds, url: '/odds/live' },
    { label: 'Super Bowl Odds', id: ids.superBowlOdds, url: '/odds/super-bowl' },
  ],
  [
    { label: 'Live Chat', id: ids.liveChat, helpEndpoint: 'chat_launch' },
    { label: 'Help', id: ids.help, helpEndpoint: 'Help' },
    { label: 'Patron Protection', id: ids.patronProtection, helpEndpoint: 'FAQ.PersonalInfo' },
    { label: 'House Rules', id: ids.houseRules, helpEndpoint: 'HouseRules' },
    { label: 'Terms & Privacy', id: ids.termsAndPrivacy, helpEndpoint: 'TermsOfService' },
  ],
  [
    { label: 'Contact Us', id: ids.contactUs, helpEndpoint: 'Email' },
    { label: 'Join Our Team', id: ids.joinOurTeam, helpEndpoint: 'JoinOurTeam' },
    { label: 'Responsible Gambling', id: ids.responsibleGambling, helpEndpoint: 'FAQ.ResponsibleGaming' },
    { label: 'About Us', id: ids.aboutUs, helpEndpoint: 'FAQ.AboutUs' },
    { label: 'Privacy Policy', id: ids.privacyPolicy, helpEndpoint: 'Privacy' },
  ],
  [
    { label: 'How to Install the App', id: ids.howToInstallApp, url: '/app/how-to-install', external: true },
    // Settings are read when a link is pressed, not while this table loads.
    {
      label: 'Download iOS App',
      id: ids.downloadIosApp,
      // A getter, so loading the module does not touch the settings. Copying the record with a
      // spread would read it at once and freeze the result.
      get url() {
        return getSettings().appStoreUrl;
      },
      external: true,
    },
    {
      label: 'Download Android App',
      id: ids.downloadAndroidApp,
      // Appends "?id=" and the package id, so the configured store address must not carry a query
      // of its own.
      get url() {
        // Attribution knows the app by its package id, as the store does.
        return `${getSettings().playStoreUrl}?id=${appsFlyerAppId}`;
      },
      external: true,
    },
  ],
  [
    { label: 'How to Bet', id: ids.howToBetHub, url: '/how-to-bet' },
    { label: 'How to Bet on Football', id: ids.howToBetFootball, url: '/how-to-bet/football' },
    { label: 'How to Bet on Basketball', id: ids.howToBetBasketball, url: '/how-to-bet/basketball' },
    { label: 'How to Bet on Baseball', id: ids.howToBetBaseball, url: '/how-to-bet/baseball' },
    { label: 'How to Bet on Soccer', id: ids.howToBetSoccer, url: '/how-to-bet/soccer' },
  ],
  [
    { label: 'How to Bet on Hockey', id: ids.howToBetHockey, url: '/how-to-bet/hockey' },
    { label: 'How to Bet on Boxing/MMA', id: ids.howToBetBoxingMma, url: '/how-to-bet/boxing-mma' },
    { label: 'How to Bet on Horse Racing', id: ids.howToBetHorseRacing, url: '/how-to-bet/horse-racing' },
    { label: 'How to Bet on NASCAR', id: ids.howToBetNascar, url: '/how-to-bet/nascar' },
  ],
];
