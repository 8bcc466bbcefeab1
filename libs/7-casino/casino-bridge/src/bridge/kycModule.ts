/*
 * Translates the app's identity verification for the casino. Results from Kyc are mapped to the
 * casino's words and published when they differ from the last one, and a request from the casino
 * opens the verification.
 */
import { messageBus } from '@varantis/core-data-stream';
import { Kyc, type KycStatus } from '@varantis/core-kyc/store';
import { createMachine } from 'xstate';

import { attempt, listen } from '../runner/listen';
import type { ModuleFactory } from '../runner/startRun';
import { kycCheckRequiredTopic, kycStatusUpdatedTopic } from '../topics/session';
import type { BridgeConfig } from './config';

/**
 * A status that is not listed here is told as "required", so a new one asks the player to verify
 * until it is given an entry.
 */
const STATUSES: Partial<Record<KycStatus, 'verified' | 'pending' | 'blocked'>> = {
  approved: 'verified',
  'awaiting-review': 'pending',
  rejected: 'blocked',
};

export const createKycBridgeMachine = () =>
  createMachine({
    id: 'kycBridge',
    invoke: {
      src: listen(() => {
        // Equals none of the texts built below, so the first result is published whatever it is.
        let previous = '';
        return [
          Kyc.subscribe((result) => {
            // Also told when a player leaves: the topic keeps the last status, which is not the next player's.
            const status = result ? (STATUSES[result.status] ?? 'required') : 'unknown';
            const hasAdHocDocRequests = (result?.adhocDocRequests?.length ?? 0) > 0;
            // Both values form the key: "verified false" followed by "verified true" is a change,
            // although the status stayed the same.
            const text = `${status} ${hasAdHocDocRequests}`;
            if (text === previous) return;
            previous = text;
            messageBus.emit(kycStatusUpdatedTopic, { status, hasAdHocDocRequests });
          }),
          messageBus.on(kycCheckRequiredTopic, () => attempt('kyc_bridge.open_error', () => Kyc.openVerification())),
        ];
      }),
    },
  });

export const KycModuleFactory: ModuleFactory<BridgeConfig> = async ({ featureConfiguration, addStateMachine }) => {
  if (featureConfiguration.enableKyc) addStateMachine(createKycBridgeMachine());
};
