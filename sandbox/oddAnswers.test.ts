/*
 * Checks that the app's schemas can still read the sandbox's answers when a single field comes in
 * an odd form. All cases share one operator, one session and the limits and report prepared before
 * them. Each case fetches an answer, makes sure that its schema accepts it unchanged, and then
 * compares the fields that can't vary with those listed.
 */
import { LobbyResponseSchema } from '@varantis/casino-lobby/schemas';
import { ClosureReasonsSchema } from '@varantis/my-account/closure';
import { TransactionListSchema } from '@varantis/my-account/history';
import { YearEndSummaryReportSchema } from '@varantis/my-account/yearEnd';
import { CoolOffStatusSchema, ExclusionConfigSchema } from '@varantis/responsible-gaming/coolOff';
import { DepositLimitsSchema, LoginLimitsSchema, WalletLimitsSchema } from '@varantis/responsible-gaming/limits';
import { Hono } from 'hono';
import type { z } from 'zod';
import { area as account } from './areas/account';
import { area as casino } from './areas/casino';
import { area as identity } from './areas/identity';
import { openSession } from './areas/identity/sessions';
import { area as responsibleGaming } from './areas/responsible-gaming';
import { createOperator } from './operator';
import { neededFields } from './oddVersions';
import { HOUR_MS } from './world/clock';

// Jest lifts this above the imports, so whatever they load gets an empty object in place of the
// Android module.
jest.mock('expo-intent-launcher', () => ({}));

const PLACE = '/regions/us/locations/ms/brands/vrn';
const PAM = `${PLACE}/pam`;

/**
 * Frozen, so that time moves only when the test advances it.
 */
const operator = createOperator({ frozen: true });
const app = new Hono();
for (const area of [account, casino, identity, responsibleGaming]) area.routes(app, operator);
/**
 * Opened while the module loads and not in beforeAll, because the table of paths needs the
 * player's id before any hook runs.
 */
const session = openSession(operator, operator.world.accountByUsername('hazel@sandbox.test')!);
const { playerId, universe } = session.account;
// Each kind gets a limit and then a higher one, so that the answers have entries to vary: inside
// an empty list there is no field to change.
for (const kind of ['deposit', 'wager', 'loss', 'time'] as const) {
  operator.world.limits.change(session.account, kind, 'daily', 1000);
  operator.world.limits.change(session.account, kind, 'daily', 2000);
}

const YEAR_END = `/pam/win-loss/1/${universe}/${playerId}`;
beforeAll(async () => {
  const headers = { Authorization: session.token, 'Content-Type': 'application/json' };
  // The report is requested first, and the clock then moves on an hour, before a case reads it.
  await app.request(YEAR_END, { method: 'POST', headers, body: JSON.stringify({ year: 2025 }) });
  operator.world.clock.advance(HOUR_MS);
});

/** By path: what reads the answer, and which of its fields no page can do without. */
const ANSWERS: [path: string, schema: z.ZodType, needed: string[]][] = [
  [
    `/pam/exclusion-api/v1/excluded-players/universe/${universe}/player-id/${playerId}`,
    CoolOffStatusSchema,
    ['status'],
  ],
  [`/pam/exclusion-api/v1/configs/universe/${universe}`, ExclusionConfigSchema, []],
  [
    `${PAM}/payments/v1/${universe}/${playerId}/deposit-limits`,
    DepositLimitsSchema,
    ['[]', '[].limit', '[].limit.name', '[].limit.type'],
  ],
  [
    `${PAM}/v2/session-limits/${universe}/customer/account-settings/${playerId}/login-limits`,
    LoginLimitsSchema,
    ['limits', 'limits[]', 'limits[].name', 'limits[].type'],
  ],
  [`${PAM}/wallet-limits/2/${universe}/${playerId}`, WalletLimitsSchema, []],
  [`${PAM}/ui-gateway/transaction-history/api/v0/${universe}/player/${playerId}`, TransactionListSchema, []],
  ['/pam/global-accounts/account/closure-reasons', ClosureReasonsSchema, []],
  [`${YEAR_END}/2025`, YearEndSummaryReportSchema, ['status']],
  [`${PLACE}/igaming/casino-content/api/v3/ms/web/lobby`, LobbyResponseSchema, ['collections']],
];

it.each(ANSWERS)('%s is read with any odd field but those that decide', async (path, schema, needed) => {
  const response = await app.request(path, { headers: { Authorization: session.token } });
  expect(response.status).toBe(200);
  const answer: unknown = await response.json();
  // Comes first, because a schema that refuses the plain answer would make nearly every field look
  // needed.
  expect(schema.safeParse(answer).error).toBeUndefined();
  // The order counts: a field is listed before those inside it, as in "limits", "limits[]",
  // "limits[].name". An empty list means that no single odd field stops the reading.
  expect(neededFields(answer, (version) => schema.safeParse(version).success)).toEqual(needed);
});
