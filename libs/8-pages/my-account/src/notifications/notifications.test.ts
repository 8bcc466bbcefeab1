/*
 * Runs the three switches through cascadeReducer as a table of action, asked value, record before
 * and record after.
 */
import { cascadeReducer } from './cascadeReducer';

const record = { emailMarketingActivated: true, emailLoginActivated: true, hasOptedOutAllMarketing: false };
/**
 * The two linked fields are both flipped, so the rows can go from record to none and back again.
 */
const none = { ...record, emailMarketingActivated: false, hasOptedOutAllMarketing: true };

it.each([
  ['TAP_MASTER_OPT_OUT', true, record, none],
  ['TAP_MASTER_OPT_OUT', false, none, { ...none, hasOptedOutAllMarketing: false }],
  ['TAP_MARKETING', true, none, record],
  ['TAP_MARKETING', false, record, { ...record, emailMarketingActivated: false }],
  ['TAP_ACCOUNT_ACCESS', false, none, { ...none, emailLoginActivated: false }],
] as const)('%s to %s', (type, next, before, after) => {
  expect(cascadeReducer(before, { type, next })).toEqual(after);
});
