import { CASINO_STATES } from '../casino/Casino';
import { calendarPeriod, HOUR_MS, isoTime } from '../clock';
import { stateIn } from '../homes';
import type { Tier } from '../loyalty/Loyalty';
import type { Account } from '../player';
import type { World } from '../world';

export interface StageReward {
  kind: 'boost' | 'bonus-bet' | 'credits' | 'casino-bonus';
  title: string;
  /** A boost is a share, credits are credits, and the others are cents. */
  value: number;
  /** Players of other states can't claim it. */
  isForCasinoStates?: boolean;
}

interface Stage {
  /** In points, counted from the stage before. */
  target: number;
  /** One of the four boosts of the player's tier. */
  boost?: 0 | 1 | 2 | 3;
  reward?: StageReward;
}

/** How much more reward credits each tier earns, step by step. */
const BOOSTS: Record<Tier['name'], readonly [number, number, number, number]> = {
  Gold: [5, 10, 15, 20],
  Platinum: [10, 15, 20, 25],
  Diamond: [15, 20, 30, 40],
  Auren: [20, 25, 40, 50],
  Virelle: [25, 30, 50, 75],
  'Zenith Crest': [30, 50, 75, 100],
};

/** The first is where everybody begins. */
const STAGES: readonly Stage[] = [
  { target: 0 },
  { target: 50, boost: 0 },
  { target: 100, reward: { kind: 'bonus-bet', title: '$5 Bonus Bet', value: 500 } },
  { target: 150, boost: 1 },
  { target: 200, reward: { kind: 'credits', title: '500 Reward Credits', value: 500 } },
  { target: 250, boost: 2 },
  {
    target: 250,
    reward: { kind: 'casino-bonus', title: '$10 Casino Bonus', value: 1000, isForCasinoStates: true },
  },
  { target: 500, boost: 3 },
  { target: 1000, reward: { kind: 'bonus-bet', title: '$50 Bonus Bet', value: 5000 } },
];

const CLAIMABLE = 15;
const CLAIMED = 55;
/** What earns one point, in the casino and everywhere else. */
const CENTS_PER_POINT = { casino: 500, sports: 100 };
const CREDITS_PER_POINT = 5;

export interface TierAward {
  id: string;
  stageId: string;
  statusCode: number;
  value: number;
  at: number;
}

export interface StageProgress extends Stage {
  id: string;
  points: number;
}

interface Membership {
  joinedAt: number;
  /** Given by a switch, for one month like all others. */
  extra: { month: string; points: number };
  /** How many points the member last heard of. */
  toldPoints: number;
}

declare module '../bus' {
  interface SandboxEvents {
    /** A member has come further, or an award has changed. */
    'tierGame.changed': { account: Account; stages: StageProgress[]; awards: TierAward[] };
  }
}

/** A mission that begins anew each month. Its points follow from what members stake. */
export class TierGame {
  private members = new Map<Account, Membership>();
  private awards = new Map<Account, TierAward[]>();

  constructor(private readonly world: Pick<World, 'bus' | 'clock' | 'ledger' | 'bonuses' | 'loyalty' | 'home'>) {
    world.bus.on('ledger.posted', ({ playerId, kind }) => {
      if (kind !== 'stake' && kind !== 'refund') return;
      const account = [...this.members.keys()].find((member) => member.playerId === playerId);
      if (account) this.follow(account);
    });
  }

  month(): { id: string; startsAt: number; endsAt: number } {
    const period = calendarPeriod(this.world.clock.now(), 'monthly', 'America/Chicago');
    return { id: `mission-${isoTime(period.endsAt - HOUR_MS * 12).slice(0, 7)}`, ...period };
  }

  /** Its app has no sports. */
  get isCasino(): boolean {
    return this.world.home().isCasino === true;
  }

  isMember = (account: Account): boolean => this.members.has(account);

  /** Points from before are for players who are in the middle of it when the world begins. */
  join(account: Account, extraPoints = 0): void {
    if (this.isMember(account)) return;
    const extra = { month: this.month().id, points: extraPoints };
    this.members.set(account, { joinedAt: this.world.clock.now(), extra, toldPoints: 0 });
    this.follow(account);
  }

  points(account: Account): number {
    const member = this.members.get(account);
    if (!member) return 0;
    const from = Math.max(member.joinedAt, this.month().startsAt);
    let [casino, sports] = [0, 0];
    for (const { at, kind, reference, cents } of this.world.ledger.entries(account)) {
      if (at < from || (kind !== 'stake' && kind !== 'refund') || reference.startsWith('payment:')) continue;
      if (reference.startsWith('round:')) casino -= cents.cash ?? 0;
      else sports -= cents.cash ?? 0;
    }
    const earned =
      Math.floor(casino / CENTS_PER_POINT.casino) + Math.floor(Math.max(0, sports) / CENTS_PER_POINT.sports);
    return earned + this.extraPoints(member);
  }

  private extraPoints = ({ extra }: Membership) => (extra.month === this.month().id ? extra.points : 0);

  creditsEarned = (account: Account): number => this.points(account) * CREDITS_PER_POINT;

  stages(account: Account, total = this.points(account)): StageProgress[] {
    let left = total;
    return STAGES.map((stage, index) => {
      const points = Math.min(left, stage.target);
      left -= points;
      const reward = stage.boost === undefined ? this.rewardOf(stage) : this.boostOf(account, stage.boost);
      return { ...stage, reward, id: `${this.month().id}-stage-${index}`, points };
    });
  }

  /** Where there is nothing to bet on, the same amount is for games. */
  private rewardOf({ reward }: Stage): StageReward | undefined {
    if (reward?.kind !== 'bonus-bet' || !this.isCasino) return reward;
    return { ...reward, kind: 'casino-bonus', title: reward.title.replace('Bonus Bet', 'Casino Bonus') };
  }

  /** Newest first. */
  awardsOf = (account: Account): TierAward[] => this.awards.get(account) ?? [];

  /** Pays once. False when there is nothing to claim. */
  claim(account: Account, awardId: string): boolean {
    const award = this.awardsOf(account).find(({ id }) => id === awardId);
    const reward = this.stages(account).find(({ id }) => id === award?.stageId)?.reward;
    if (award?.statusCode !== CLAIMABLE || !reward) return false;
    const state = stateIn(account.universe);
    if (reward.isForCasinoStates && !CASINO_STATES.includes(state)) return false;
    award.statusCode = CLAIMED;
    if (reward.kind === 'bonus-bet') this.world.bonuses.grantFreeBet(account, reward.value);
    else {
      const purse = reward.kind === 'credits' ? 'credits' : 'casinoBonus';
      this.world.ledger.post(account, { reference: awardId, kind: 'reward', cents: { [purse]: reward.value } });
    }
    this.world.bus.emit('tierGame.changed', { account, stages: [], awards: [award] });
    return true;
  }

  /** For tests and switches. */
  addPoints(account: Account, points: number): void {
    const member = this.members.get(account);
    if (!member) return;
    member.extra = { month: this.month().id, points: this.extraPoints(member) + points };
    this.follow(account);
  }

  reset(): void {
    this.members = new Map();
    this.awards = new Map();
  }

  private boostOf(account: Account, step: 0 | 1 | 2 | 3): StageReward {
    const percentage = BOOSTS[this.world.loyalty.standing(account)?.tier.name ?? 'Gold'][step];
    return { kind: 'boost', title: `${percentage}% Reward Credit Boost`, value: percentage / 100 };
  }

  /** Gives an award for every stage that has been reached. */
  private follow(account: Account): void {
    const stages = this.stages(account);
    const known = this.awardsOf(account);
    const issued = stages.flatMap(({ id, points, target, reward }): TierAward[] => {
      if (!reward || reward.kind === 'boost' || points < target) return [];
      if (known.some(({ stageId }) => stageId === id)) return [];
      const award = { id: `award-${account.playerId}-${id}`, stageId: id, statusCode: CLAIMABLE, value: reward.value };
      return [{ ...award, at: this.world.clock.now() }];
    });
    this.awards.set(account, [...issued.toReversed(), ...known]);
    const member = this.members.get(account)!;
    const before = this.stages(account, member.toldPoints);
    member.toldPoints = this.points(account);
    const changed = stages.filter(({ points }, index) => points !== before[index]!.points);
    this.world.bus.emit('tierGame.changed', { account, stages: changed, awards: issued });
  }
}
