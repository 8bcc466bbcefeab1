/*
 * Checks the history in three ways. The filter table, the paging and the schemas are called
 * directly with small rows. The requests for transactions run after a real login against a test
 * platform whose `fetch` replaces the global one, and the records of casino rounds are read with
 * `ApiGatewayClient.get` mocked.
 */
import { authService, authState, PamAuthAdapter } from '@varantis/core-auth';
import { hydratePersistedJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, ResponseNotOKError } from '@varantis/core-networking';
import { createTestPlatform, type TestPlatform } from '../../../../../sandbox/testPlatform';
import {
  filterLabelOf,
  getDefaultActionString,
  getFilterTypesForTab,
  withToggledType,
  type FilterTypes,
} from './filterTypes';
import { fetchTransactionDetail, getBaseUrl, getDetailUrl } from './roundRecall';
import {
  CasinoTransactionsSchema,
  fetchTransactionHistory,
  toHistoryTime,
  TransactionListSchema,
  type Transaction,
} from './transactionHistoryApi';
import { nextPageOf, rowsOf } from './useTransactionHistory';

// Jest lifts this call above the imports, so the factory cannot use an imported module and gets
// Node's crypto by itself.
jest.mock('expo-crypto', () => ({ randomUUID: () => jest.requireActual('node:crypto').randomUUID() }));

describe('the type filter', () => {
  // Each key stands for one press, starting from a fresh Sports map, so naming a key twice ticks
  // it and takes the tick away.
  const ticked = (...keys: string[]) =>
    keys.reduce<FilterTypes>((filters, key) => withToggledType(filters, key), getFilterTypesForTab('Sports'));

  // "BetTax" shows that the label is the display name and not the key. After "BetPlaced" twice no
  // tick is left, "ALL" becomes active again and the chip returns to its first text.
  it.each([
    [[], 'Transaction Type'],
    [['BetTax'], 'Bet Fee'],
    [['BetPlaced', 'BetSettled'], 'Multiple Selected'],
    [['BetPlaced', 'BetPlaced'], 'Transaction Type'],
  ])('%j reads "%s"', (keys, label) => expect(filterLabelOf(ticked(...keys))).toBe(label));

  it('leaves the table as it was, and is never sent', () => {
    // The result is dropped on purpose: if toggling changed the table's own entry, the fresh map
    // below would read "Bet Placed".
    ticked('BetPlaced');
    expect(filterLabelOf(getFilterTypesForTab('Sports'))).toBe('Transaction Type');
    expect(getDefaultActionString('Sports')).toBe(
      'BetCancelled,BetPlaced,BetSettled,BetUnsettled,BetVoidedByOperator,BetCredit,BetTax,BetTaxCancelled,BetSettledInjuryProtection,InjuryProtection',
    );
  });
});

describe('pages', () => {
  // The array has a length but no elements, which is enough where only the number of rows matters.
  // The page is fixed at 2, so a following one by number is 3.
  const page = (rows: number, paginationDateTime: string | null = null) => ({
    transactions: Array<Transaction>(rows),
    paginationDateTime,
    page: 2,
  });
  // Wallet pages go on until an empty one comes, so even 7 rows lead to page 3. Casino pages go by
  // `paginationDateTime`: 25 rows without it are the end, while 3 rows with it lead on, with the
  // page number back at 1.
  it.each([
    ['Wallet', page(7), { page: 3 }],
    ['Wallet', page(0), undefined],
    ['Casino', page(25), undefined],
    ['Casino', page(3, '2025-03-01'), { page: 1, transactionDateTime: '2025-03-01' }],
  ] as const)('%s: what follows %j', (tab, last, next) => expect(nextPageOf(tab, last)).toEqual(next));

  it('drops a row that moved to the next page, but none that shares its id and time with another', () => {
    // Id and time are the same in all of these rows, so type and amount are all that can tell them
    // apart.
    const row = (transactionType: string, amountCents = -500) =>
      ({ transactionId: '7', transactionType, transactionDateTime: '2025-03-01', amountCents }) as const;
    const [pending, paid, stake, raise] = [row('WithdrawalPending'), row('Withdrawal'), row('Bet'), row('Bet', -700)];
    // `pending` closes the first page and opens the second, as happens when a newer row pushes it
    // down between two requests. The two equal stakes stand within one page and are separate
    // transactions.
    const pages = [
      [paid, stake, stake, pending],
      [pending, raise],
    ].map((transactions) => ({ ...page(0), transactions }));
    // Six rows go in and five come out. The five keys must differ even for the two equal stakes,
    // because the list uses them to identify its rows.
    const rows = rowsOf({ pages });
    expect(rows).toMatchObject([paid, stake, stake, pending, raise]);
    expect(new Set(rows.map(({ key }) => key)).size).toBe(5);
  });
});

it('keeps a transaction whose id is a number, and one whose text cannot be read', () => {
  const row = { transactionType: 'Deposit', transactionDateTime: '2025-03-01', amount: 2500 };
  // The description is a number here. It becomes null while the rest of the row survives, and the
  // id 7 becomes the text "7".
  const rows = [7, 'a'].map((transactionId) => ({ ...row, transactionId, description: 7 }));
  expect(TransactionListSchema.parse(rows)).toEqual(
    ['7', 'a'].map((transactionId) => ({ ...row, transactionId, description: null })),
  );
});

it('reads amounts that come as digits, and takes a page of unreadable ones for a failure', () => {
  const row = (amount: unknown) => ({ transactionId: 'a', transactionType: 'Bet', transactionDateTime: null, amount });
  const amounts = (rows?: { amount: number }[] | null) => rows?.map(({ amount }) => amount);
  // Gives undefined when the whole answer is refused, since `safeParse` then has no data.
  const cents = (...all: unknown[]) => amounts(TransactionListSchema.safeParse(all.map(row)).data);
  const dollars = (...all: unknown[]) =>
    amounts(CasinoTransactionsSchema.safeParse({ dataset: all.map(row) }).data?.dataset);
  // "-500" is read as a number, while "5.00" is not a whole number of cents and its row is left
  // out. When it is the only row, nothing readable remains and the parse fails. Dollars behave
  // alike: "-19.99" is read and "C$5" is not.
  expect([cents('-500', '5.00', 250), cents('5.00')]).toEqual([[-500, 250], undefined]);
  expect([dollars('-19.99', 'C$5', 2), dollars('C$5')]).toEqual([[-19.99, 2], undefined]);
});

describe('at the platform', () => {
  let platform: TestPlatform;
  // From a day ago to an hour ahead. `toHistoryTime` cuts off the milliseconds, so a range ending
  // right now could miss what is posted within the same second.
  const range = {
    from: toHistoryTime(new Date(Date.now() - 86_400_000)),
    to: toHistoryTime(new Date(Date.now() + 3_600_000)),
  };

  beforeEach(async () => {
    jest.useRealTimers();
    platform = createTestPlatform();
    // Replaced before the first await, so that the login below already reaches this test's
    // platform.
    jest.spyOn(globalThis, 'fetch').mockImplementation(platform.fetch);
    jest.spyOn(console, 'log').mockImplementation(() => undefined);
    await hydratePersistedJurisdiction();
    authService.reset();
    await authService.init(new PamAuthAdapter({ clearSessionOnInit: true }));
    await authService.login({ username: 'vera@sandbox.test', password: 'Sandbox1!' });
  });

  it('reads payments in cents and casino rounds, which come in dollars', async () => {
    const { world } = platform.operator;
    const account = world.accountByUsername('vera@sandbox.test')!;
    // The stake is posted in cents but answered in dollars, as -19.99. Multiplied by 100 in
    // floating point that falls just short of 1999, so the expected -1999 also shows that the
    // conversion rounds.
    world.ledger.post(account, { reference: 'round:netent:r1:bet', kind: 'stake', cents: { cash: -1999 } });
    const request = { jurisdictionCode: 'ms', universe: 'bq-ms', playerId: authState.playerId.peek()!, ...range };
    const payments = await fetchTransactionHistory({ ...request, tab: 'Wallet' });
    expect(payments.transactions).toEqual([
      expect.objectContaining({ transactionType: 'Credit', amountCents: 123_450 }),
    ]);
    const rounds = await fetchTransactionHistory({ ...request, tab: 'Casino' });
    expect(rounds.transactions).toEqual([expect.objectContaining({ transactionType: 'BET', amountCents: -1999 })]);
  });
});

describe('the record of a casino round', () => {
  // Must contain "/api/v1/", the part that `getBaseUrl` exchanges for the second version.
  const BASE = 'https://op.example/round-recall/api/v1/rounds';
  const round = { transactionId: 'a/b', supplier: 'Evolution' };

  // A text becomes a successful response and an error is thrown, which is how a redirect reaches
  // `fetchTransactionDetail`.
  const answerWith = (answer: string | ResponseNotOKError) =>
    jest.spyOn(ApiGatewayClient, 'get').mockImplementation(async () => {
      if (typeof answer !== 'string') throw answer;
      return new Response(answer);
    });
  const redirect = (location: string) =>
    new ResponseNotOKError(new Response(null, { status: 302, headers: { Location: location } }));

  // An expected object is the result, and an expected text is the message of the error. Text from
  // the service is trimmed first, then taken as a page unless it is a web address. A redirect
  // counts only if it leads to a web address outside "/rgs/" and "/game-launch/"; otherwise the
  // original 302 is thrown on.
  it.each([
    ['<p>round</p>', { type: 'html', content: '<p>round</p>' }],
    [' https://studio.example/r/1 ', { type: 'uri', content: 'https://studio.example/r/1' }],
    ['https://studio.example/LOBBY', 'Round recall not supported'],
    ['  ', 'Empty response'],
    [redirect('https://studio.example/r/2'), { type: 'uri', content: 'https://studio.example/r/2' }],
    [redirect('https://studio.example/rgs/2'), 'HTTP 302'],
    [redirect('javascript:alert(1)'), 'HTTP 302'],
  ])('answered with %p', async (answer, expected) => {
    answerWith(answer);
    const detail = fetchTransactionDetail(BASE, '7', round);
    await (typeof expected === 'string'
      ? expect(detail).rejects.toThrow(expected)
      : expect(detail).resolves.toEqual(expected));
  });

  // Suppliers are compared in lower case, and a missing one counts as "netent", hence the second
  // version for both. The slash in "a/b" is encoded, as it would otherwise split the id into two
  // segments.
  it('asks the version and by the way that the studio needs, with ids as single segments', () => {
    expect(getBaseUrl(BASE, round)).toBe('https://op.example/round-recall/api/v2/rounds');
    expect(getBaseUrl(BASE, { transactionId: '1' })).toContain('/api/v2/');
    expect(getBaseUrl(BASE, { transactionId: '1', supplier: 'konami' })).toBe(BASE);
    expect(getDetailUrl('7', round)).toBe('platform/evolution/7/round/a%2Fb');
    expect(getDetailUrl('7', { transactionId: '1', supplier: 'ygg-direct' })).toBe('direct/ygg-direct/7/round/1');
    expect(getDetailUrl('7', { transactionId: '' })).toBe('');
  });
});
