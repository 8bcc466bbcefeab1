/*
 * Gives an account the bonus of each campaign whose terms it has met. Joining, a cash-desk deposit
 * and a placed bet all lead to the same check, which works out the account's progress anew for
 * every campaign. Only the time of joining and the grant are kept here, per account and campaign
 * id, and a kept grant stops a second one until the next reset.
 */
import type { Account } from '../player';
import type { World } from '../world';
import { CAMPAIGNS, type Campaign } from './campaigns';

/** A bonus that a campaign has given. */
interface Grant {
  bonusId: string;
  kind: 'free-bet' | 'boost' | 'credits';
}

interface CampaignProgress {
  hasJoined: boolean;
  hasDeposited: boolean;
  betsPlaced: number;
  grant?: Grant;
}

/** Who takes part in which campaign. What they have done since is read from ledger and book. */
export class Promotions {
  private joined = new Map<Account, Map<string, number>>();
  private grants = new Map<Account, Map<string, Grant>>();
  /**
   * Campaigns without opt-in count from this time on. It is 0 until reset() sets it, so before
   * that the whole history counts.
   */
  private startedAt = 0;

  constructor(private readonly world: World) {
    world.bus.on('ledger.posted', ({ kind, playerId }) => {
      if (kind === 'deposit') this.reward(world.accountByPlayerId(playerId));
    });
    world.bus.on('bet.placed', ({ account }) => this.reward(account));
  }

  /** Joining twice is joining once. */
  join(account: Account, campaign: Campaign): void {
    // The first time of joining stays, so bets and deposits made since then still count after a
    // second call.
    const own = this.joined.get(account) ?? new Map<string, number>();
    if (!own.has(campaign.id)) own.set(campaign.id, this.world.clock.now());
    this.joined.set(account, own);
    this.reward(account);
  }

  progress(account: Account, campaign: Campaign): CampaignProgress {
    const since = this.joined.get(account)?.get(campaign.id) ?? (campaign.needsOptIn ? undefined : this.startedAt);
    const grant = this.grants.get(account)?.get(campaign.id);
    if (since === undefined) return { hasJoined: false, hasDeposited: false, betsPlaced: 0 };
    const deposits = this.world.ledger.entries(account).filter(({ kind, at }) => kind === 'deposit' && at >= since);
    // With a minimum of 1,000 cents a cash stake of 1,000 counts and one of 999 doesn't. For a
    // campaign tied to a sport, one leg on another sport rules out the whole bet.
    const bets = this.world.bets
      .betsOf(account)
      .filter(
        ({ placedAt, stakeCents, paidBy, legs }) =>
          placedAt >= since &&
          paidBy === 'cash' &&
          stakeCents >= (campaign.bets?.minimumCents ?? 0) &&
          (!campaign.sportId || legs.every(({ event }) => event.league.sportId === campaign.sportId)),
      );
    // One deposit has to reach the minimum by itself: $30 and $20 don't make $50. Bets stop at the
    // number asked for, so five of three show as 3.
    return {
      hasJoined: true,
      hasDeposited: deposits.some(({ cents }) => (cents.cash ?? 0) >= (campaign.minimumDepositCents ?? 0)),
      betsPlaced: Math.min(bets.length, campaign.bets?.count ?? 0),
      grant,
    };
  }

  private reward(account: Account | undefined): void {
    if (!account) return;
    for (const campaign of CAMPAIGNS) {
      const { hasJoined, hasDeposited, betsPlaced, grant } = this.progress(account, campaign);
      // A campaign that asks for neither deposit nor bets is done by joining alone.
      const isDone =
        hasJoined &&
        (campaign.minimumDepositCents === undefined || hasDeposited) &&
        betsPlaced >= (campaign.bets?.count ?? 0);
      if (!isDone || grant) continue;
      // Noted first: what the bonus posts to the ledger leads back here.
      const own = this.grants.get(account) ?? new Map<string, Grant>();
      this.grants.set(account, own);
      const note: Grant = { bonusId: '', kind: 'credits' };
      own.set(campaign.id, note);
      // Fills in the note that the map already holds, so a nested check finds a grant there
      // throughout.
      Object.assign(note, this.give(account, campaign));
    }
  }

  private give(account: Account, { reward }: Campaign): Grant {
    const { bonuses } = this.world;
    if ('freeBetCents' in reward)
      return { kind: 'free-bet', bonusId: bonuses.grantFreeBet(account, reward.freeBetCents).id };
    if ('boost' in reward) return { kind: 'boost', bonusId: bonuses.grantBoost(account, reward.boost).id };
    bonuses.grantCredits(account, reward.credits);
    return { kind: 'credits', bonusId: '' };
  }

  /** Whether the bonus that came of it can still be used. */
  isActive(account: Account, { bonusId }: Grant): boolean {
    const { bonuses } = this.world;
    return (
      bonuses.freeBetsOf(account).some(({ id }) => id === bonusId) ||
      bonuses.boostsOf(account).some(({ id }) => id === bonusId)
    );
  }

  reset(): void {
    this.joined = new Map();
    this.grants = new Map();
    this.startedAt = this.world.clock.now();
  }
}
