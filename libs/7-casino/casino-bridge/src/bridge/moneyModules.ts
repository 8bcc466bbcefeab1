/*
 * Joins the app's balance, deposits, promotions and rewards to the casino through the message bus.
 * Each machine stays small: it observes app state and emits a topic, or hears a topic and calls
 * into the app. The machines share no variables, but they do meet on topics, as when the deposit
 * redirect emits the one on which the wallet machine opens the cashier. Each factory adds its
 * machine when its own setting is on.
 */
import { openDepositImperative } from '@varantis/cashier/open';
import { authState } from '@varantis/core-auth';
import {
  gameClosedTopic,
  messageBus,
  routeStateTopic,
  varantisRewardsFetchRequestedTopic,
  varantisRewardsStateTopic,
} from '@varantis/core-data-stream';
import { invalidateBonuses, invalidateCasinoBonusBalance } from '@varantis/reward-center-data/bonusBalance';
import { invalidateVarantisRewards, varantisRewards$ } from '@varantis/reward-center-data/loyalty';
import { setActivePromotionFilter } from '@varantis/reward-center-data/routes';
import { observe } from '@varantis/state';
import { router } from 'expo-router';
import { createMachine } from 'xstate';

import { attempt, listen } from '../runner/listen';
import type { ModuleFactory } from '../runner/startRun';
import {
  bonusBalanceInvalidatedTopic,
  bonusesInvalidatedTopic,
  promosNavigateToListTopic,
  walletBalanceUpdatedTopic,
  walletDepositOpenTopic,
} from '../topics/money';
import { realtimeBonusTerminatedTopic } from '../topics/notices';
import type { BridgeConfig } from './config';

interface CashierDepositService {
  openDeposit: () => void;
}

const createCashierDepositService = (): CashierDepositService => ({
  // Opening the cashier goes through attempt, which is given the metric for a failure.
  openDeposit: () => attempt('wallet_bridge.deposit_error', () => openDepositImperative('IGAME')),
});

const createWalletBridgeMachine = (cashier: CashierDepositService) =>
  createMachine({
    id: 'casino-bridge-wallet',
    invoke: {
      src: listen(() => {
        // Starts as undefined, not null: a player without a balance serialises to "null", which
        // differs from it, so the first state is published even when there is no balance.
        let previous: string | undefined;
        return [
          observe(() => {
            const user = authState.user.get();
            const cents = user?.playableCashBalanceInCents;
            // Amounts stay in cents: 1250 is sent as 1250. The test is for undefined because 0 is
            // a real balance and must be sent; null means that there is no user or that the
            // balance is not known.
            const balance = user && cents !== undefined ? { balance: cents, currency: user.currency } : null;
            const text = JSON.stringify(balance);
            // The user object also changes for reasons that have nothing to do with money, and
            // those would repeat the same balance.
            if (text === previous) return;
            previous = text;
            messageBus.emit(walletBalanceUpdatedTopic, balance);
          }),
          messageBus.on(walletDepositOpenTopic, cashier.openDeposit),
        ];
      }),
    },
  });

export const WalletModuleFactory: ModuleFactory<BridgeConfig> = async ({ featureConfiguration, addStateMachine }) => {
  if (featureConfiguration.enableWallet) addStateMachine(createWalletBridgeMachine(createCashierDepositService()));
};

export const PromosModuleFactory: ModuleFactory<BridgeConfig> = async ({ featureConfiguration, addStateMachine }) => {
  if (!featureConfiguration.enablePromos) return;
  addStateMachine(
    createMachine({
      id: 'casino-bridge-promos',
      invoke: {
        src: listen(() => [
          messageBus.on(promosNavigateToListTopic, () => setActivePromotionFilter('casino')),
          messageBus.on(bonusBalanceInvalidatedTopic, invalidateCasinoBonusBalance),
          messageBus.on(bonusesInvalidatedTopic, invalidateBonuses),
          messageBus.on(gameClosedTopic, invalidateCasinoBonusBalance),
          // The casino has ended a bonus, and its money is gone with it.
          messageBus.on(realtimeBonusTerminatedTopic, () => {
            // Both are needed: the list of bonuses and the casino's bonus balance are invalidated
            // separately, and either alone would leave the other showing the ended bonus.
            invalidateBonuses();
            invalidateCasinoBonusBalance();
          }),
        ]),
      },
    }),
  );
};

/**
 * The same name is read from the route and cleared from it, so the two places must not drift
 * apart.
 */
const REDIRECT_CAUSE = 'evoRedirectionCause';

/** A supplier sends players without money back to the app with this parameter. Looked at once. */
const createDepositRedirectMachine = () =>
  createMachine({
    id: 'depositRedirect',
    initial: 'idle',
    states: {
      idle: {
        invoke: {
          src: listen<{ type: 'DEPOSIT_REDIRECT_DETECTED' } | { type: 'NO_REDIRECT' }>((send) => [
            messageBus.on(routeStateTopic, ({ params }) =>
              send({ type: params[REDIRECT_CAUSE] === 'balance' ? 'DEPOSIT_REDIRECT_DETECTED' : 'NO_REDIRECT' }),
            ),
          ]),
        },
        on: {
          DEPOSIT_REDIRECT_DETECTED: {
            target: 'handled',
            // The deposit is asked for before the parameter is cleared, so trouble with the router
            // cannot keep the cashier shut. Clearing it keeps a bridge that starts later on the
            // same page from finding "balance" again.
            actions: () => {
              messageBus.emit(walletDepositOpenTopic, {});
              attempt('deposit_redirect.error', () => router.setParams({ [REDIRECT_CAUSE]: undefined }));
            },
          },
          NO_REDIRECT: 'handled',
        },
      },
      handled: { type: 'final' },
    },
  });

export const DepositRedirectModuleFactory: ModuleFactory<BridgeConfig> = async ({
  featureConfiguration,
  addStateMachine,
}) => {
  // The redirect machine merely emits the deposit topic; with the wallet module off, no machine
  // here opens the cashier for it.
  if (featureConfiguration.modules.depositRedirect.enabled) addStateMachine(createDepositRedirectMachine());
};

/**
 * Publishes the loyalty state in three forms. No result yet is "unknown", an opted-in player is
 * "ready" with credits and tier, and everything else is "unavailable" with a reason. A fetch
 * request invalidates the data; the new result then comes back through the observer.
 */
export const createVarantisRewardsBridgeMachine = () =>
  createMachine({
    id: 'casino-bridge-varantis-rewards',
    invoke: {
      src: listen(() => [
        observe(() => {
          // Read inside observe, which makes the observer run again when the rewards change.
          const result = varantisRewards$.get();
          if (!result) {
            messageBus.emit(varantisRewardsStateTopic, { status: 'unknown' });
          } else if (result.status === 'opted-in') {
            const { rewardCreditBalance, tier } = result.data;
            messageBus.emit(varantisRewardsStateTopic, { status: 'ready', rewardCreditBalance, tier });
          } else {
            // A client error tells its own message; the remaining statuses share the fixed text.
            const reason =
              result.status === 'client-error' ? result.error.message : 'User has not opted in to Varantis Rewards';
            messageBus.emit(varantisRewardsStateTopic, { status: 'unavailable', reason });
          }
        }),
        messageBus.on(varantisRewardsFetchRequestedTopic, invalidateVarantisRewards),
      ]),
    },
  });

export const VarantisRewardsModuleFactory: ModuleFactory<BridgeConfig> = async ({
  featureConfiguration,
  addStateMachine,
}) => {
  if (featureConfiguration.enableVarantisRewards) addStateMachine(createVarantisRewardsBridgeMachine());
};
