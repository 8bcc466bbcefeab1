import { Book } from './betting/Book';
import { Bonuses } from './bonuses/Bonuses';
import { createBus } from './bus';
import { Boards } from './casino/boards';
import { Casino } from './casino/Casino';
import { CasinoBonuses } from './casino/CasinoBonuses';
import { Clock, type ClockOptions } from './clock';
import { type Home, MISSISSIPPI } from './homes';
import { Ledger } from './ledger';
import { Limits } from './limits/Limits';
import { Locations } from './locations';
import { CreditShop } from './loyalty/CreditShop';
import { Loyalty } from './loyalty/Loyalty';
import { Payments } from './payments/Payments';
import { createPlayer, inventPlayers, type Account, type Player, type PlayerSeed } from './player';
import { Promotions } from './promotions/Promotions';
import { Referrals } from './referrals/Referrals';
import { Catalogue } from './sports/Catalogue';
import { TierGame } from './tierGame/TierGame';

/** A login that has not ended. Areas that check a player's rights look it up here. */
export interface PlayerSession {
  /** The token's `sid` claim. */
  id: string;
  token: string;
  player: Player;
  /** The player's account in the state of this login. */
  account: Account;
  startedAt: number;
  endedAt?: number;
}

export class World {
  readonly bus = createBus();
  readonly clock: Clock;
  readonly ledger: Ledger;
  readonly locations: Locations;
  readonly bonuses: Bonuses;
  /** The book: quotes, bets, cash-outs and referrals. */
  readonly bets: Book;
  /** Deposits, withdrawals and refunds, and the ways to pay that players have saved. */
  readonly payments: Payments;
  /** What players allow themselves: deposits, stakes, losses, hours. */
  readonly limits: Limits;
  /** The casino's games and every round played for money. */
  readonly casino: Casino;
  /** Competitions among the casino's players. */
  readonly boards: Boards;
  /** What players hold of the casino's offers. */
  readonly casinoBonuses: CasinoBonuses;
  /** Campaigns that players join, and the bonuses that come of them. */
  readonly promotions: Promotions;
  /** Who is a member of the loyalty programme, and how far they have come. */
  readonly loyalty: Loyalty;
  readonly creditShop: CreditShop;
  /** Which players invited which. */
  readonly referrals: Referrals;
  /** The month's mission, and how far its members have come. */
  readonly tierGame: TierGame;
  /** Those that have not ended. */
  readonly sessions = new Map<string, PlayerSession>();
  /** What the platform told of each session that it ended itself, by token. */
  readonly endings = new Map<string, object>();
  players: Player[] = [];
  catalogue!: Catalogue;
  private accounts: Account[] = [];

  constructor(
    clock?: ClockOptions,
    /** Read at each reset: whoever steers may have chosen another edition. */
    readonly home: () => Home = () => MISSISSIPPI,
  ) {
    this.clock = new Clock(clock);
    this.ledger = new Ledger(this.clock, this.bus);
    this.locations = new Locations(this.clock);
    this.bonuses = new Bonuses(this.clock, this.ledger, this.bus, this.home);
    this.bets = new Book(this);
    this.limits = new Limits(this.clock, this.ledger, this.bus, () => this.sessions.values());
    this.casino = new Casino(this.clock, this.ledger, this.bus);
    this.boards = new Boards(this.clock, this.bus);
    this.loyalty = new Loyalty(this);
    this.creditShop = new CreditShop(this);
    this.payments = new Payments(this.clock, this.ledger, this.limits);
    this.promotions = new Promotions(this);
    this.casinoBonuses = new CasinoBonuses(this);
    this.referrals = new Referrals(this);
    this.tierGame = new TierGame(this);
    this.reset();
  }

  /** Back to the first morning: tests begin with it. */
  reset(): void {
    this.clock.reset();
    this.ledger.reset();
    this.locations.reset();
    this.bonuses.reset();
    this.bets.reset();
    this.payments.reset();
    this.limits.reset();
    this.casino.reset();
    this.boards.reset();
    this.casinoBonuses.reset();
    this.promotions.reset();
    this.loyalty.reset();
    this.creditShop.reset();
    this.referrals.reset();
    this.tierGame.reset();
    this.sessions.clear();
    this.endings.clear();
    this.players = [];
    this.accounts = [];
    inventPlayers((seed, universe) => this.addPlayer(seed, universe), this.clock.now());
    this.catalogue = new Catalogue(this.clock, this.bus);
    this.bus.emit('world.reset', undefined);
  }

  /** A new person, with an account in one state. */
  addPlayer(seed: PlayerSeed, universe = this.home().universe): Player {
    const player = createPlayer(seed, this.players.length + 1, this.home());
    this.players.push(player);
    const home = this.openAccount(player, universe);
    if (player.openingHeldCents) {
      const cents = { cash: -player.openingHeldCents, heldCash: player.openingHeldCents };
      this.ledger.post(home, { reference: 'opening:held', kind: 'transfer', cents });
    }
    for (const other of player.otherUniverses ?? []) this.openAccount(player, other);
    return player;
  }

  accountIn(player: Player, universe: string): Account | undefined {
    return this.accountsOf(player).find((account) => account.universe === universe);
  }

  /** The player's account in a state, which is opened unless they have one. */
  openAccount(player: Player, universe: string, openingCashCents = player.openingCashCents): Account {
    const known = this.accountIn(player, universe);
    if (known) return known;
    const number = String(this.accounts.length + 1).padStart(4, '0');
    const account = { playerId: `10${number}`, externalId: `ext-20${number}`, universe, player };
    this.accounts.push(account);
    if (openingCashCents > 0) {
      const kind = player.hasPaidIn ? 'deposit' : 'adjustment';
      this.ledger.post(account, { reference: 'opening', kind, cents: { cash: openingCashCents } });
    }
    this.limits.open(account);
    if (player.tierCredits !== undefined) this.loyalty.join(account, player.tierCredits);
    if (player.openingRewards) this.bonuses.open(account, player.openingRewards);
    this.referrals.codeOf(account);
    if (player.hasInvitedFriends) this.referrals.recallFriends(account);
    if (player.tierGamePoints) this.tierGame.join(account, player.tierGamePoints);
    if (player.welcomeCode) this.bonuses.claimWelcomeOffer(account, player.welcomeCode);
    return account;
  }

  /** Oldest first. */
  accountsOf(player: Player): Account[] {
    return this.accounts.filter((account) => account.player === player);
  }

  // Each look-up takes one kind of id, so that the app fails when it sends another.

  playerByUsername(username: string): Player | undefined {
    const wanted = username.trim().toLowerCase();
    return this.players.find((player) => player.username === wanted);
  }

  playerByGlobalId(globalId: string | undefined): Player | undefined {
    return this.players.find((player) => player.globalId === globalId);
  }

  accountByPlayerId(playerId: string | undefined): Account | undefined {
    return this.accounts.find((account) => account.playerId === playerId);
  }

  accountByExternalId(externalId: string | undefined): Account | undefined {
    return this.accounts.find((account) => account.externalId === externalId);
  }

  /** For tests and switches: the account that the player is logged in to, or else their first. */
  accountByUsername(username: string): Account | undefined {
    const wanted = this.playerByUsername(username);
    const session = [...this.sessions.values()].findLast(({ player }) => player === wanted);
    return session?.account ?? this.accounts.find(({ player }) => player === wanted);
  }

  beginSession(session: PlayerSession): void {
    this.sessions.set(session.id, session);
    this.limits.sessionBegan();
  }

  endSession(session: PlayerSession): void {
    if (this.sessions.delete(session.id)) this.limits.sessionEnded(session);
  }

  /** The session behind a bearer token, or behind the header "Authorization" as it came. */
  sessionOf(token: string | undefined | null): PlayerSession | undefined {
    const bare = (token ?? '').replace(/^Bearer /i, '');
    return [...this.sessions.values()].find((session) => session.token === bare);
  }
}
