/*
 * Lets loyalty members spend reward credits on free spins for a choice of casino games, or on
 * picks, which are granted as free spins of the treasure vault game. Both ways of buying first go
 * through pay, which takes the credits from the ledger, and grant only when it says that this
 * purchase is new. The ledger entry is thus the record of what was bought; the shop itself
 * remembers only who has visited it.
 */
import { findGame, GAMES, TREASURE_VAULT, type Game } from '../casino/games';
import type { FreeSpin } from '../casino/Casino';
import type { Account } from '../player';
import type { World } from '../world';
import { CreditsRefused } from './Loyalty';

/**
 * The value is that of one spin, the credits are the price of the whole pack.
 */
export interface SpinsOffer {
  spins: number;
  valueCents: number;
  credits: number;
}

interface PicksOffer {
  picks: number;
  name: string;
  credits: number;
}

/**
 * Larger packs cost less per spin: at 25 cents, ten spins are 60 credits each and fifty are 50
 * each.
 */
export const SPINS_OFFERS: readonly SpinsOffer[] = [
  { spins: 10, valueCents: 10, credits: 250 },
  { spins: 20, valueCents: 10, credits: 450 },
  { spins: 50, valueCents: 10, credits: 1_000 },
  { spins: 10, valueCents: 25, credits: 600 },
  { spins: 20, valueCents: 25, credits: 1_100 },
  { spins: 50, valueCents: 25, credits: 2_500 },
  { spins: 10, valueCents: 50, credits: 1_150 },
  { spins: 20, valueCents: 50, credits: 2_200 },
];

export const PICKS_OFFERS: readonly PicksOffer[] = [
  { picks: 1, name: 'One Bonus Pick', credits: 500 },
  { picks: 3, name: 'Three Bonus Picks', credits: 1_200 },
  { picks: 5, name: 'Five Bonus Picks', credits: 1_800 },
];

/**
 * Takes the place of a game id in the ledger reference when picks are bought.
 */
export const PICKS_LISTING = 'treasure-vault';
const PICK_CENTS = 100;

/** Whose spins are on sale, in the order of the shop. */
const ON_SALE = ['Lucky Reef', 'Moonlit Orchard', 'Crown of Embers', 'Gem Cartel', 'Dragon Post Office']
  .concat(['Solar Sevens', 'Frozen Assets', 'Harbor Lights', 'Rocket Garden', 'Coin Carousel'])
  .concat(['Owls of Fortune', 'Five Star Diner']);

interface Purchase {
  /** Of the listing, and of the press that confirmed it: the same one again is the same purchase. */
  listing: string;
  timestamp: string;
  credits: number;
}

/** Sells spins and picks for reward credits. */
export class CreditShop {
  private visitors = new Set<Account>();

  constructor(private readonly world: Pick<World, 'ledger' | 'casino' | 'loyalty'>) {}

  /**
   * Keeps the order of ON_SALE, not that of GAMES. A name that no game bears is left out without
   * an error, so a renamed game vanishes from the shop.
   */
  readonly games: readonly Game[] = ON_SALE.flatMap((name) => GAMES.find((game) => game.name === name) ?? []);

  /** Those that are left, the next to end first. */
  picksOf = (account: Account | undefined): FreeSpin[] =>
    account ? this.world.casino.freeSpinsOf(account, TREASURE_VAULT.id) : [];

  /** Whether this is the member's first look at the shop. */
  isFirstVisit(account: Account): boolean {
    // Asking is what marks the visit: a second call for the same account gives false until the
    // shop is reset.
    if (this.visitors.has(account)) return false;
    this.visitors.add(account);
    return true;
  }

  buySpins(account: Account, gameId: string, timestamp: string, { spins, valueCents, credits }: SpinsOffer): void {
    const game = findGame(gameId);
    // Checked before paying, so that a refused game costs no credits.
    if (!game || !this.games.includes(game)) throw new CreditsRefused('This game is not on sale');
    // Credits go first: if pay throws, nothing is granted, and if it gives false, the spins were
    // granted for the earlier request.
    if (this.pay(account, { listing: gameId, timestamp, credits })) {
      this.world.casino.grantFreeSpins(account, game.id, spins, valueCents);
    }
  }

  buyPicks(account: Account, timestamp: string, { picks, credits }: PicksOffer): void {
    if (this.pay(account, { listing: PICKS_LISTING, timestamp, credits })) {
      this.world.casino.grantFreeSpins(account, TREASURE_VAULT.id, picks, PICK_CENTS);
    }
  }

  reset(): void {
    this.visitors = new Set();
  }

  /** False for a purchase that was paid before. */
  private pay(account: Account, { listing, timestamp, credits }: Purchase): boolean {
    const { ledger, loyalty } = this.world;
    if (!loyalty.isMember(account)) throw new CreditsRefused('Only members have reward credits');
    // Listing and timestamp make the key, so a confirmation sent twice finds its first entry and
    // is not charged again.
    const reference = `credits:shop:${listing}:${timestamp}`;
    if (ledger.find(account, reference)) return false;
    // The ledger throws when there are too few credits, which leaves the purchase unpaid and its
    // reference free.
    ledger.post(account, { reference, kind: 'reward', cents: { credits: -credits } });
    return true;
  }
}
