/** What a bonus gives and asks for. What editors say about it stands in the area that serves it. */
export interface CasinoOffer {
  /** The bonus engine's configuration id. */
  id: string;
  bonusType: 'DEPOSIT' | 'CASH' | 'FREESPIN' | 'NO_REWARD';
  /** Of several, the higher stands first. */
  priority: number;
  /** What a deposit is matched by. */
  match?: { minimumCents: number; share: number; upToCents: number };
  /** Bonus money, at once or when the stage is passed. */
  rewardCents?: number;
  /** How often bonus money is wagered before it becomes cash. */
  timesToWager?: number;
  /** What is to be staked first, and on what. */
  stage?: { type: 'SPORTSBOOK' | 'CASINO' | 'LOSSBACK'; cents: number };
  /** A share of what was lost comes back when the time is up. */
  lossback?: { share: number; upToCents: number };
  freeSpins?: number;
  /** The games that count. The first is the one that "Play" opens. */
  gameIds: readonly string[];
  daysToUse: number;
}

const SLOTS = ['101', '106', '119', '125'];
const TABLES = ['201', '202', '203', '207'];

export const CASINO_OFFERS: readonly CasinoOffer[] = [
  {
    id: 'bc-4101',
    bonusType: 'DEPOSIT',
    priority: 90,
    match: { minimumCents: 1_000, share: 1, upToCents: 10_000 },
    timesToWager: 5,
    gameIds: SLOTS,
    daysToUse: 14,
  },
  {
    id: 'bc-4102',
    bonusType: 'DEPOSIT',
    priority: 60,
    match: { minimumCents: 2_000, share: 0.5, upToCents: 5_000 },
    timesToWager: 3,
    gameIds: ['103', '110', '117'],
    daysToUse: 7,
  },
  {
    id: 'bc-4103',
    bonusType: 'CASH',
    priority: 80,
    stage: { type: 'CASINO', cents: 5_000 },
    rewardCents: 1_000,
    timesToWager: 1,
    gameIds: ['102', '105', '113', '126'],
    daysToUse: 7,
  },
  {
    id: 'bc-4104',
    bonusType: 'CASH',
    priority: 70,
    stage: { type: 'LOSSBACK', cents: 10_000 },
    lossback: { share: 0.2, upToCents: 5_000 },
    gameIds: TABLES,
    daysToUse: 3,
  },
  {
    id: 'bc-4105',
    bonusType: 'CASH',
    priority: 40,
    stage: { type: 'LOSSBACK', cents: 5_000 },
    lossback: { share: 0.1, upToCents: 2_500 },
    gameIds: ['201', '205'],
    daysToUse: 2,
  },
  {
    id: 'bc-4106',
    bonusType: 'CASH',
    priority: 50,
    stage: { type: 'SPORTSBOOK', cents: 2_000 },
    rewardCents: 1_000,
    timesToWager: 1,
    gameIds: ['104', '115'],
    daysToUse: 7,
  },
  { id: 'bc-4107', bonusType: 'FREESPIN', priority: 75, freeSpins: 20, gameIds: ['101'], daysToUse: 7 },
  { id: 'bc-4108', bonusType: 'CASH', priority: 65, rewardCents: 500, timesToWager: 2, gameIds: SLOTS, daysToUse: 5 },
  { id: 'bc-4109', bonusType: 'NO_REWARD', priority: 30, gameIds: ['307', '304'], daysToUse: 10 },
];

export const findCasinoOffer = (id: string): CasinoOffer | undefined => CASINO_OFFERS.find((offer) => offer.id === id);
