/*
 * Checks that the schema for a day keeps unknown amounts and rejects the whole day over one
 * unreadable prize.
 */
import { TrwByDateSchema } from './taxReportableWinningsApi';

/**
 * An unknown amount (null) and a known zero stand side by side, and have to come out as different
 * as they went in.
 */
const prize = {
  id: 'W2G-1',
  timestamp: { time: '7:05 PM' },
  gameName: 'Lucky Sevens',
  walletTransactionId: 't1',
  winnings: { gross: 700_000, net: null },
  withholdings: { federal: null, state: 0 },
  status: 'Paid',
};
/**
 * The casino part is left out, which the schema allows.
 */
const read = (...trws: object[]) => TrwByDateSchema.safeParse({ sports: { trws } });

it('keeps a prize of which an amount is unknown, and takes a day with one that it cannot read for no empty day', () => {
  expect(read(prize).data?.sports?.trws).toEqual([prize]);
  expect(read(prize, { ...prize, walletTransactionId: null }).success).toBe(false);
});
