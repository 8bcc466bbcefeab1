/*
 * Names what is said about money: the wallet's balance and its deposit request, and three
 * promotion signals whose payload is an empty object. The balance may be null, so whoever listens
 * must cope with having none.
 */
import { createChannel, Topic } from '@varantis/core-data-stream';
import { z } from 'zod';

const wallet = createChannel('wallet');

export const walletBalanceUpdatedTopic = wallet.topic('balanceUpdated', {
  sticky: true,
  /** In cents. */
  schema: z.object({ balance: z.number(), currency: z.string() }).nullable(),
});
export const walletDepositOpenTopic = wallet.topic('deposit.open', { schema: z.object({}) });

const empty = (name: string) => new Topic({ name, schema: z.object({}) });

export const promosNavigateToListTopic = empty('promos.navigate-to-list');
export const bonusBalanceInvalidatedTopic = empty('promos.bonus-balance.invalidated');
export const bonusesInvalidatedTopic = empty('promos.bonuses.invalidated');
