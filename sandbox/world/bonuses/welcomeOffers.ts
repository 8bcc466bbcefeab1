import { type Home, stateIn } from '../homes';
import type { Account } from '../player';
import type { OpeningRewards } from './Bonuses';

/** From the day on which the account was opened. */
export const DAYS_TO_CLAIM = 7;
export const LEAST_DEPOSIT_DOLLARS = 10;

/** What a new account gets for a promo code, once its first bet is placed. Editors describe it under the same id. */
export interface WelcomeOffer {
  id: string;
  /** The first is the offer's own; the others lead to it too. */
  codes: readonly [string, ...string[]];
  /** Where it runs; "Default" is everywhere else. */
  states: readonly string[];
  rewards: OpeningRewards;
  /** Given to some players only, so no list shows it. */
  isHidden?: boolean;
  hasEnded?: boolean;
  /** In an app that has no sports. It goes with the first game. */
  isForGames?: true;
}

const MANY = ['NJ', 'PA', 'MI', 'WV', 'AZ', 'CO', 'IN', 'NV', 'NY', 'OH', 'TN', 'VA'];

const WELCOME_OFFERS: readonly WelcomeOffer[] = [
  {
    id: 'mississippi-welcome',
    codes: ['WELCOME50', 'MAGNOLIA'],
    states: ['MS'],
    rewards: { freeBetsCents: [1000, 1000, 1000, 1000, 1000] },
  },
  {
    id: 'garden-state-welcome',
    codes: ['JERSEY100'],
    states: ['NJ'],
    rewards: { freeBetsCents: [2500, 2500, 2500, 2500] },
  },
  { id: 'canadian-welcome', codes: ['WELCOME50'], states: ['ON', 'AB'], rewards: { freeBetsCents: [2500, 2500] } },
  { id: 'everyones-welcome', codes: ['WELCOME50'], states: ['Default'], rewards: { freeBetsCents: [2500, 2500] } },
  { id: 'boost-pack', codes: ['BOOST25', 'BOOSTPACK'], states: ['MS', ...MANY], rewards: { boosts: ['profit'] } },
  { id: 'credits-start', codes: ['CREDITS20'], states: ['MS', ...MANY], rewards: { credits: 2000 } },
  {
    id: 'club-invitation',
    codes: ['CLUB250', 'BOXSEAT'],
    states: ['MS', ...MANY],
    rewards: { freeBetsCents: [12_500, 12_500] },
    isHidden: true,
  },
  {
    id: 'games-welcome',
    codes: ['PLAY5000'],
    states: ['Default'],
    rewards: { credits: 5000 },
    isForGames: true,
  },
  // Nobody wrote a word about it.
  { id: 'friends', codes: ['FRIENDS10'], states: ['Default'], rewards: { freeBetsCents: [1000] } },
  { id: 'kick-off', codes: ['KICKOFF25'], states: ['Default'], rewards: { freeBetsCents: [2500] }, hasEnded: true },
];

/** Those of the app that the players have. */
export const offersOf = ({ isCasino }: Home): readonly WelcomeOffer[] =>
  WELCOME_OFFERS.filter(({ isForGames }) => isForGames === isCasino);

/** The offer of a code in a state; the state's own before the one for everywhere. */
export function findWelcomeOffer(code: string, state: string, home: Home): WelcomeOffer | undefined {
  const matching = offersOf(home).filter(({ codes }) => codes.includes(code.toUpperCase()));
  const runsIn = (where: string) => matching.find(({ states }) => states.includes(where));
  return runsIn(state.toUpperCase()) ?? runsIn('Default');
}

export function defaultCodeIn(state: string, { isCasino }: Home): string {
  if (isCasino) return 'PLAY5000';
  return state.toLowerCase() === 'nj' ? 'JERSEY100' : 'WELCOME50';
}

/** Of the account's universe, such as "bq-ms". */
export const stateOf = ({ universe }: Account): string => stateIn(universe);
