/*
 * Drives the payment service over its HTTP routes and checks the replies against the wallet and
 * ledger underneath. Each test builds its own platform through start, so balances and references
 * do not carry over from one to the next. The switches in next and the permissions are set
 * directly on the wallet, without the sandbox endpoints. Amounts are in cents, and the expected
 * balances build on an opening cash of 123,450.
 */
import { createTestPlatform } from '../../testPlatform';
import { openSession } from '../identity/sessions';

/**
 * Opens a session without going through a login, and fixes the location verdict so that deposits
 * are not refused for where the player is.
 */
function start(name = 'vera') {
  const { operator, fetch } = createTestPlatform();
  const { world } = operator;
  const account = world.accountByUsername(`${name}@sandbox.test`)!;
  const { token } = openSession(operator, account);
  const base = `http://localhost/regions/us/locations/ms/brands/vrn/pam/payments/v2/bq-ms/${account.playerId}`;
  // A body makes the request a POST and its absence a GET, so a DELETE has to be named, with
  // undefined in the body's place.
  const call = async (path: string, body?: object, method = body ? 'POST' : 'GET') => {
    const response = await fetch(base + path, {
      method,
      headers: { authorization: token },
      body: JSON.stringify(body),
    });
    // Read as text first, because a 204 has an empty body and JSON.parse would throw on it.
    const text = await response.text();
    return { status: response.status, body: text ? JSON.parse(text) : undefined };
  };
  jest.spyOn(world.locations, 'verdictOn').mockReturnValue({
    isAccepted: true,
    detectedState: 'ms',
    expiresAt: Infinity,
    coordinates: null,
  });
  return { world, account, call, cash: () => world.ledger.balanceCents(account).cash };
}

/**
 * The value is in cents: usd(2500) stands for $25.00.
 */
const usd = (value: number) => ({ value, currency: 'USD' });
/**
 * The last assertion on saved options expects the label "Visa ending in 9999" for this token.
 */
const newCard = { method: 'Cards', ccTempToken: 'tmp-visa-9999', billingZip: '39201', save: true };

it('answers whatever is sent again under a reference as it did first, a refusal too', async () => {
  const { world, account, call, cash } = start();
  const send = (reference: string, value = 2500) =>
    call('/deposits', { amount: usd(value), reference, instrument: newCard });
  // The switch is not cleared by hand, yet r3 is approved further down, so it no longer applies by
  // then.
  world.payments.of(account).next.deposit = 'declined';
  for (let time = 0; time < 2; time += 1) {
    expect((await send('r1')).body).toMatchObject({ status: 'declined', newBalance: 123_450 });
  }
  world.payments.of(account).canDeposit = false;
  expect((await send('r2')).body).toMatchObject({ code: 'deposits-disabled' });
  // Giving the permission back must not change the answer for r2, which was settled by its first
  // attempt.
  world.payments.of(account).canDeposit = true;
  expect((await send('r2')).body).toMatchObject({ code: 'deposits-disabled' });
  expect((await call('/deposits/r2')).body).toMatchObject({ status: 'declined' });

  // Credited once for two sends: 123,450 + 2,500 = 125,950.
  for (let time = 0; time < 2; time += 1) {
    expect((await send('r3')).body).toMatchObject({ status: 'approved', newBalance: 125_950 });
  }
  // A known reference with another amount is a conflict, not a repeat, and leaves the cash as it
  // was.
  expect((await send('r3', 5000)).body).toMatchObject({ code: 'reference-taken' });
  expect(cash()).toBe(125_950);
  const { body } = await call('/deposit-methods');
  expect(body.paymentOptions.at(-1)).toMatchObject({ upoName: 'Visa ending in 9999', hiddenReasons: [] });

  // The id handed out by /deposit-methods can serve as a reference, but after sixteen minutes it
  // is refused as lapsed.
  world.clock.advance(16 * 60_000);
  expect((await send(body.deviceTransactionId)).body).toMatchObject({ code: 'session-lapsed' });
});

it("moves nothing before the player has approved on the provider's page, and once then", async () => {
  const { world, account, call, cash } = start();
  const redirectUrls = { success: 'http://x/?status=success', failure: 'http://x', pending: 'http://x' };
  const instrument = { method: 'PayPal', signed: true, save: true };
  const saved = world.payments.of(account).options;
  // Emptied in place, since saved is the wallet's own array and its length is what the checks
  // below count.
  saved.length = 0;
  const { body } = await call('/deposits', { amount: usd(2500), reference: 'r1', instrument, redirectUrls });
  expect(body).toMatchObject({
    status: 'pending',
    redirectUrl: expect.stringContaining('http://paypal.localhost/pay?'),
  });
  expect([cash(), saved.length]).toEqual([123_450, 0]);
  // Settled twice on purpose: the second call must neither credit again nor save a second option.
  world.payments.settle(account, 'r1', 'approved');
  world.payments.settle(account, 'r1', 'approved');
  expect([cash(), saved.length]).toEqual([125_950, 1]);
  expect((await call('/deposits/r1', undefined, 'DELETE')).status).toBe(409);

  await call('/deposits', { amount: usd(2500), reference: 'r2', instrument, redirectUrls });
  expect((await call('/deposits/r2')).body).toMatchObject({ status: 'pending', isAwaitingPlayer: true });
  expect((await call('/deposits/r2', undefined, 'DELETE')).status).toBe(204);
  // A deposit that the player cancelled can no longer be settled, so a late approval finds nothing
  // and the cash stays put.
  expect(world.payments.settle(account, 'r2', 'approved')).toBeUndefined();
  expect(cash()).toBe(125_950);
});

it('holds a withdrawal until its code is verified, pays it once, and returns a cancelled one', async () => {
  const { world, account, call, cash } = start();
  world.payments.of(account).next.withdrawal = 'requiresMfa';
  const order = { amount: usd(2500), paymentInstrumentId: 'upo', reference: 'w1' };
  expect((await call('/withdrawals', order)).body).toMatchObject({ status: 'requiresMfa' });
  expect(cash()).toBe(123_450);
  // Removing the switch lets the same order through without a code. Sent twice, it takes 2,500
  // once: 123,450 - 2,500 = 120,950.
  delete world.payments.of(account).next.withdrawal;
  await call('/withdrawals', order);
  await call('/withdrawals', order);
  expect(cash()).toBe(120_950);
  expect((await call('/pending-withdrawals/w1', undefined, 'DELETE')).status).toBe(204);
  expect((await call('/pending-withdrawals/w1', undefined, 'DELETE')).status).toBe(409);
  // The cancelled one, once more.
  expect((await call('/withdrawals', order)).body.status).toBe('accepted');
  // The resent order was answered as accepted, but its state is still cancelled and the returned
  // money is not taken again.
  expect((await call('/withdrawals/w1')).body.status).toBe('cancelled');
  expect(cash()).toBe(123_450);
  // 200,000 is more than the 123,450 in cash.
  expect((await call('/withdrawals', { ...order, amount: usd(200_000), reference: 'w2' })).body.status).toBe(
    'rejected',
  );
});

it('refuses a deposit from where the player may not play', async () => {
  const { world, call, cash } = start();
  // Replaces the verdict that start set up, as the method is already a spy and the latest return
  // value counts.
  jest.spyOn(world.locations, 'verdictOn').mockReturnValue(undefined);
  const { status, body } = await call('/deposits', { amount: usd(2500), reference: 'r1', instrument: newCard });
  expect([status, body.code, cash()]).toEqual([403, 'location-missing', 123_450]);
});
