import { HOUR_MS } from '../clock';
import type { Account } from '../player';
import type { World } from '../world';
import type { Round } from './Casino';
import type { CasinoOffer } from './casinoOffers';

type Status = 'WAITING_DEPOSIT' | 'WAITING_FREESPINS' | 'WAITING_STAKE' | 'ACTIVATED' | 'CLAIMED';

/** A player's own instance of an offer. */
export interface HeldBonus {
  id: string;
  account: Account;
  offer: CasinoOffer;
  status: Status;
  claimedAt: number;
  endsAt: number;
  /** Staked towards the offer's stage. */
  stagedCents: number;
  /** Bonus money that came of it, and how much of what it asks for has been wagered. */
  bonusCents: number;
  wageredCents: number;
  lostCents: number;
  ending?: { as: 'COMPLETED' | 'CANCELLED' | 'EXPIRED'; at: number; lossbackCents?: number };
}

export class BonusConflict extends Error {
  constructor(
    readonly code: 'DEPOSIT_BONUS_LIMIT_REACHED' | 'LOSSBACK_NOT_ALLOWED_GAME_OVERLAP',
    readonly held: HeldBonus,
  ) {
    super(code);
  }
}

/** A round is still open, so its bonus can't be taken away. */
export class RoundIsOpen extends Error {
  constructor(readonly game: string) {
    super(`unfinished game=${game}`);
  }
}

/** Casino bonuses from the claim to their end. They move on with deposits, rounds and bets, never by themselves. */
export class CasinoBonuses {
  private all: HeldBonus[] = [];
  /** Names of games in which a player has left a round open. */
  private readonly openRounds = new Map<Account, string>();

  constructor(private readonly world: World) {
    world.bus.on('ledger.posted', ({ kind, playerId, cents, reference }) => {
      const account = world.accountByPlayerId(playerId);
      if (kind === 'deposit' && account) this.matchDeposit(account, cents.cash ?? 0, reference);
    });
    world.bus.on('casino.round', (round) => this.countRound(round));
    world.bus.on('bet.placed', ({ account, stakeCents, paidBy }) => {
      if (paidBy === 'cash') this.stake(account, 'SPORTSBOOK', stakeCents);
    });
  }

  /** Those that have not ended, oldest first. */
  heldBy = (account: Account): HeldBonus[] => this.all.filter((held) => held.account === account && !held.ending);

  /** Newest first. */
  historyOf = (account: Account): HeldBonus[] =>
    this.all.filter((held) => held.account === account && held.ending).sort((a, b) => b.ending!.at - a.ending!.at);

  find = (account: Account, id: string): HeldBonus | undefined =>
    this.all.find((held) => held.account === account && held.id === id);

  /** How much of a bonus has to be wagered before it is cash. */
  requirementCents = ({ offer, bonusCents }: HeldBonus): number => bonusCents * (offer.timesToWager ?? 0);

  /** The player's own money that a deposit bonus has bound. */
  committedCents = ({ account, offer }: HeldBonus): number =>
    offer.match ? this.world.ledger.balanceCents(account).casinoCommitted : 0;

  /** Claiming twice is claiming once, unless the player is to hold it twice. */
  claim(account: Account, offer: CasinoOffer, isSecond = false): HeldBonus {
    const held = this.heldBy(account);
    const same = held.find((each) => each.offer === offer);
    if (same && !isSecond) return same;
    const rival = held.find((each) => each.offer !== offer && each.offer.match && offer.match);
    if (rival) throw new BonusConflict('DEPOSIT_BONUS_LIMIT_REACHED', rival);
    const overlap = held.find(
      (each) =>
        each.offer !== offer &&
        each.offer.lossback &&
        offer.lossback &&
        each.offer.gameIds.some((id) => offer.gameIds.includes(id)),
    );
    if (overlap) throw new BonusConflict('LOSSBACK_NOT_ALLOWED_GAME_OVERLAP', overlap);
    return this.begin(account, offer);
  }

  /** What was won with it is the player's; the bonus itself is gone, and their own money is free again. */
  cancel(held: HeldBonus): void {
    if (held.ending) return;
    const game = this.openRounds.get(held.account);
    if (game) throw new RoundIsOpen(game);
    this.settle(held, 'CANCELLED', false);
  }

  leaveRoundOpen(account: Account, game: string | null): void {
    if (game === null) this.openRounds.delete(account);
    else this.openRounds.set(account, game);
  }

  /** From before the world began: it moved money that nobody remembers. */
  remember(
    account: Account,
    offer: CasinoOffer,
    daysAgo: number,
    ending: Omit<NonNullable<HeldBonus['ending']>, 'at'>,
  ) {
    const at = this.world.clock.now() - daysAgo * 24 * HOUR_MS;
    this.all.push({ ...this.record(account, offer), claimedAt: at - HOUR_MS, ending: { ...ending, at } });
  }

  /** Ends it as time or the player's rounds would. */
  settle(held: HeldBonus, as: NonNullable<HeldBonus['ending']>['as'], isWon = as === 'COMPLETED'): void {
    if (held.ending) return;
    const { account, offer, id } = held;
    // Noted first: what the ledger posts leads back here.
    held.ending = { as, at: this.world.clock.now() };
    if (offer.lossback && as !== 'CANCELLED') held.ending.lossbackCents = this.payLossback(held);
    const { ledger, casino } = this.world;
    const balances = ledger.balanceCents(account);
    const committed = offer.match ? balances.casinoCommitted : 0;
    const bonus = Math.min(held.bonusCents, balances.casinoBonus);
    if (committed > 0 || bonus > 0) {
      const cash = committed + (isWon ? bonus : 0);
      const cents = { cash, casinoCommitted: -committed, casinoBonus: -bonus };
      ledger.post(account, { reference: `casino-bonus:${id}:end`, kind: 'transfer', cents });
    }
    if (offer.freeSpins && as !== 'COMPLETED') casino.takeFreeSpins(account, offer.gameIds[0]!);
  }

  reset(): void {
    this.all = [];
    this.openRounds.clear();
  }

  private record(account: Account, offer: CasinoOffer): HeldBonus {
    const claimedAt = this.world.clock.now();
    return {
      id: `bi-${70_001 + this.all.length * 7}`,
      account,
      offer,
      status: 'CLAIMED',
      claimedAt,
      endsAt: claimedAt + offer.daysToUse * 24 * HOUR_MS,
      stagedCents: 0,
      bonusCents: 0,
      wageredCents: 0,
      lostCents: 0,
    };
  }

  private begin(account: Account, offer: CasinoOffer): HeldBonus {
    const held = this.record(account, offer);
    this.all.push(held);
    if (offer.match) held.status = 'WAITING_DEPOSIT';
    else if (offer.freeSpins) {
      held.status = 'WAITING_FREESPINS';
      this.world.casino.grantFreeSpins(account, offer.gameIds[0]!, offer.freeSpins);
    } else if (offer.stage) held.status = 'WAITING_STAKE';
    else if (offer.rewardCents) this.pay(held, offer.rewardCents);
    this.world.clock.after(held.endsAt - held.claimedAt, () => {
      if (this.all.includes(held)) this.settle(held, offer.lossback ? 'COMPLETED' : 'EXPIRED');
    });
    return held;
  }

  private pay(held: HeldBonus, cents: number): void {
    held.status = 'ACTIVATED';
    held.bonusCents = cents;
    const { account, id } = held;
    this.world.ledger.post(account, {
      reference: `casino-bonus:${id}:reward`,
      kind: 'reward',
      cents: { casinoBonus: cents },
    });
  }

  private matchDeposit(account: Account, cashCents: number, deposit: string): void {
    const held = this.heldBy(account).find(({ status }) => status === 'WAITING_DEPOSIT');
    const match = held?.offer.match;
    if (!held || !match || cashCents < match.minimumCents) return;
    held.status = 'ACTIVATED';
    const bound = Math.min(cashCents, Math.round(match.upToCents / match.share));
    const cents = { cash: -bound, casinoCommitted: bound };
    this.world.ledger.post(account, { reference: `casino-bonus:${held.id}:${deposit}`, kind: 'transfer', cents });
    this.pay(held, Math.round(bound * match.share));
  }

  private countRound({ account, game, stakeCents, winCents }: Round): void {
    for (const held of this.heldBy(account)) {
      const { offer, status } = held;
      if (offer.lossback && offer.gameIds.includes(game.id)) {
        held.stagedCents += stakeCents;
        held.lostCents += stakeCents - winCents;
      }
      if (status === 'WAITING_FREESPINS' && this.world.casino.freeSpinsIn(account, offer.gameIds[0]!) === 0) {
        this.settle(held, 'COMPLETED');
      }
      if (status !== 'ACTIVATED') continue;
      held.wageredCents += stakeCents;
      if (held.wageredCents >= this.requirementCents(held)) this.settle(held, 'COMPLETED');
    }
    // Last: the stake that wins a reward doesn't count towards wagering it.
    this.stake(account, 'CASINO', stakeCents);
  }

  private stake(account: Account, type: 'CASINO' | 'SPORTSBOOK', stakeCents: number): void {
    for (const held of this.heldBy(account)) {
      const { stage, rewardCents } = held.offer;
      if (held.status !== 'WAITING_STAKE' || stage?.type !== type) continue;
      held.stagedCents = Math.min(stage.cents, held.stagedCents + stakeCents);
      if (held.stagedCents === stage.cents && rewardCents) this.pay(held, rewardCents);
    }
  }

  /** Nothing unless enough was staked. */
  private payLossback({ account, offer, id, stagedCents, lostCents }: HeldBonus): number {
    const { share, upToCents } = offer.lossback!;
    const hasQualified = stagedCents >= (offer.stage?.cents ?? 0);
    const cents = hasQualified ? Math.min(upToCents, Math.round(Math.max(0, lostCents) * share)) : 0;
    if (cents > 0) {
      this.world.ledger.post(account, {
        reference: `casino-bonus:${id}:lossback`,
        kind: 'reward',
        cents: { cash: cents },
      });
    }
    return cents;
  }
}
