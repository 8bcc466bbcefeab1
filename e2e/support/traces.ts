import type { Sandbox } from '../../sandbox/server';
import { CASINO_OFFERS } from '../../sandbox/world/casino/casinoOffers';
import { CAMPAIGNS } from '../../sandbox/world/promotions/campaigns';
import { EVENTS, linesOf } from '../../sandbox/world/sports/fixtures';
import { bettingOf } from './betting';

export const ZEPHYRINE = 'zephyrine@quillfeather.test';

/** The odd cents make each amount a trace of its own. */
const CENTS = {
  cash: 1_739_117,
  freeBet: 17_431,
  lastDayFreeBet: 19_477,
  credits: 83_179,
  depositLimit: 731_300,
  wagerLimit: 713_900,
  lossLimit: 793_100,
  withdrawal: 37_179,
  bet: 27_193,
  jackpot: 219_733,
};

/** In a page, in a request, and as cents. */
const written = (cents: number) => [
  (cents / 100).toLocaleString('en-US', { minimumFractionDigits: cents % 100 && 2 }),
  (cents / 100).toFixed(2),
  String(cents),
];

/** A player who has some of everything, and by what each of it is known wherever it appears. */
export function addZephyrine(sandbox: Sandbox, universe: string) {
  const { world } = sandbox.operator;
  const player = world.addPlayer(
    {
      username: ZEPHYRINE,
      // As long as a real one, which monitoring takes out of the paths that it reports.
      globalId: '5f0c1a52-9713-4c7e-8a11-2b9d64e0a713',
      openingCashCents: CENTS.cash,
      openingRewards: {
        freeBetsCents: [CENTS.freeBet],
        lastDayFreeBetCents: CENTS.lastDayFreeBet,
        boosts: ['gridiron', 'hoops', 'profit', 'tiered', 'reset'],
        multipliers: ['reward', 'tier'],
        credits: CENTS.credits,
      },
      tierCredits: 27_139,
      tierGamePoints: 560,
      hasInvitedFriends: true,
      hasPastYears: true,
      openingLimits: {
        deposit: { weekly: CENTS.depositLimit },
        wager: { daily: CENTS.wagerLimit },
        loss: { monthly: CENTS.lossLimit },
      },
    },
    universe,
  );
  const profile = { lastName: 'Quillfeather', mobileNumber: '6625559713', street: '9713 Wisteria Bend' };
  Object.assign(player.profile, profile, { city: 'Yazoo City', postCode: '39194', dateOfBirth: '1971-02-03' });

  const account = world.accountByUsername(ZEPHYRINE)!;
  const { payments, casino, casinoBonuses, promotions, boards } = world;
  const card = { brand: 'Amex', lastFour: '9713', kind: 'DEBIT' as const, isPrepaid: false, isGiftCard: false };
  const saved = { id: 'upo-quill', identifier: 'token-quill', method: 'Cards', label: 'Amex ending in 9713' };
  payments.of(account).options.push({ ...saved, card, zip: '39194', hiddenReasons: [] });
  payments.withdraw(account, payments.openOrder(account, 'withdrawal'), CENTS.withdrawal, saved.id);
  const bet = bettingOf(sandbox).placeStraight(linesOf(EVENTS.liveBasketball).moneyline.home, CENTS.bet, ZEPHYRINE);
  for (const campaign of CAMPAIGNS) promotions.join(account, campaign);
  // A deposit bonus, one for bets, free spins: those that go together.
  for (const offer of CASINO_OFFERS.filter(({ match, lossback }) => !match && !lossback)) {
    casinoBonuses.claim(account, offer);
  }
  for (const board of boards.list()) boards.join(board, account);
  const round = casino.playFor(account, '101', 1137, CENTS.jackpot)!;

  const { playerId, externalId } = account;
  const balances = world.ledger.balanceCents(account);
  return {
    name: ['Zephyrine', 'Quillfeather'],
    phone: ['555-9713', '6625559713'],
    address: ['Wisteria', 'Yazoo', '39194'],
    'date of birth': ['1971-02-03', '02/03/1971'],
    ids: [playerId, externalId, player.globalId],
    card: ['ending in 9713', saved.id, saved.identifier],
    bet: [bet.id, bet.shortCode, ...written(CENTS.bet)],
    // The header adds the casino's bonuses as soon as they are known.
    balance: [balances.cash, balances.cash + balances.casinoBonus + balances.casinoCommitted].flatMap(written),
    limits: [CENTS.depositLimit, CENTS.wagerLimit, CENTS.lossLimit].flatMap(written),
    withdrawal: written(CENTS.withdrawal),
    'free bets': [CENTS.freeBet, CENTS.lastDayFreeBet].flatMap(written),
    credits: [balances.credits, world.loyalty.standing(account)!.tierCredits].flatMap((credits) => [
      String(credits),
      credits.toLocaleString('en-US'),
    ]),
    'casino bonuses': casinoBonuses.heldBy(account).map(({ id }) => id),
    'game round': [round.id, ...written(CENTS.jackpot)],
    'code for friends': [world.referrals.codeOf(account)],
  };
}

/** Each place of a text where one of these stands, with the words around it. It runs in pages too. */
export function tracesIn(text: string, traces: readonly string[]): string[] {
  const found: string[] = [];
  for (const trace of traces) {
    for (let at = text.indexOf(trace); at >= 0; at = text.indexOf(trace, at + 1)) {
      // A number that is part of a longer one is another number.
      const isPart = /\d[.,]?$/.test(text.slice(0, at).slice(-2)) || /^\d/.test(text.slice(at + trace.length));
      if (!isPart) found.push(text.slice(Math.max(0, at - 80), at + 40));
    }
  }
  return found;
}
