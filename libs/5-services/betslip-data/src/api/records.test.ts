/*
 * Checks schemas and value lists with one table of cases. Each row has a valid record and a fault,
 * and the fault is spread over the record, so the refused value differs from the accepted one in a
 * single field.
 */
import { z } from 'zod';

import { GenerateCodeResponseSchema } from '../betAhead';
import { CashoutQuoteSchema } from '../cashout/records';
import { FlexBetLegSchema } from './betDetails';
import { BetslipAccountSchema, BetslipDeviceIdentifierSchema, RemarkSchema } from './placement';
import { BET_TYPE_VALUES, CASHOUT_STATUS_VALUES } from './values';

/**
 * Two of three legs have to win; the empty `prices` shows that a group without bands is still
 * valid.
 */
const flexGroup = { type: 'flex-group', legRefs: ['a', 'b', 'c'], minWinLegs: 2, totalLegs: 3, prices: [] };

// `name: undefined` overwrites the name, which tests a missing field. The amount 2.5 must fail
// because 250 is in whole units, and "SuperParlay" because enums compare letter case.
test.each<[string, z.ZodType, object, object]>([
  ['a flex group', FlexBetLegSchema, flexGroup, { type: 'leg-group' }],
  ['an account', BetslipAccountSchema, { id: '1', type: 'retail', name: 'Shop' }, { name: undefined }],
  [
    'a device',
    BetslipDeviceIdentifierSchema,
    { venueId: '1', deviceType: 'kiosk', slotNumber: 3 },
    { slotNumber: '3' },
  ],
  ['a remark', RemarkSchema, { errorStatus: 'INFO', parlayStatus: 'ACTIVE' }, { parlayStatus: 'INFO' }],
  ['a code for a shop', GenerateCodeResponseSchema, { code: 'X1' }, { code: 1 }],
  ['a quote of a cash-out', CashoutQuoteSchema, { betId: 'b1', cashoutAmount: 250 }, { cashoutAmount: 2.5 }],
  ['a type of bet', z.object({ type: z.enum(BET_TYPE_VALUES) }), { type: 'superparlay' }, { type: 'SuperParlay' }],
  [
    'the state of a cash-out',
    z.object({ status: z.enum(CASHOUT_STATUS_VALUES) }),
    { status: 'partiallyAvailable' },
    { status: 'Suspended' },
  ],
])('%s is told from a faulty one', (_what, schema, record, fault) =>
  expect([record, { ...record, ...fault }].map((value) => schema.safeParse(value).success)).toEqual([true, false]),
);
