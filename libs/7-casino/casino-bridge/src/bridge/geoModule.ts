/*
 * Carries location checks between the casino's libraries and the app's compliance service. Changes
 * in the compliance store go out as geo statuses, and a request from the casino starts a check. A
 * request that comes too early is kept in module state, outside the machine, until the service
 * reports an adapter.
 */
import { messageBus } from '@varantis/core-data-stream';
import { GeoCompliance, type GeoComplianceCheckReason, geoComplianceStore } from '@varantis/core-geolocation/store';
import { observe } from '@varantis/state';
import { createMachine } from 'xstate';

import { attempt, listen } from '../runner/listen';
import type { ModuleFactory } from '../runner/startRun';
import { geoCheckRequiredTopic, geoStatusTopic } from '../topics/session';
import type { BridgeConfig } from './config';

const STATUSES = {
  idle: undefined,
  checking: 'checking',
  'in-bounds': 'in-bounds',
  'out-of-bounds': 'out-of-bounds',
  // To the casino a check that failed is a place where nobody may play.
  error: 'out-of-bounds',
} as const;

/** A check that was asked for before the service had its adapter, and runs once it has. */
let early: GeoComplianceCheckReason | undefined;
let isWaiting = false;

/**
 * The service throws when it cannot check yet. A second early request replaces the reason of the
 * first, so one check runs later, with the newest reason.
 */
function checkLocation(reason: GeoComplianceCheckReason): void {
  try {
    GeoCompliance.checkLocation(reason);
  } catch {
    early = reason;
    if (isWaiting) return;
    // Set once and never reset, so that repeated early requests do not add a second callback.
    isWaiting = true;
    // Called for each later adapter as well.
    GeoCompliance.onInit(() => {
      const wanted = early;
      // Emptied before the check runs, so that a later adapter finds nothing left to repeat.
      early = undefined;
      if (wanted) attempt('geo_bridge.check_error', () => GeoCompliance.checkLocation(wanted));
    });
  }
}

const createGeoBridgeMachine = () =>
  createMachine({
    id: 'geoBridge',
    invoke: {
      src: listen(() => {
        let previousStatus: string | undefined;
        return [
          observe(() => {
            const status = STATUSES[geoComplianceStore.get().status];
            // Idle is skipped without touching previousStatus: checking, idle, checking is told
            // once.
            if (!status || status === previousStatus) return;
            previousStatus = status;
            messageBus.emit(geoStatusTopic, { status });
          }),
          messageBus.on(geoCheckRequiredTopic, ({ reason }) => checkLocation(reason as GeoComplianceCheckReason)),
        ];
      }),
    },
  });

export const GeoModuleFactory: ModuleFactory<BridgeConfig> = async ({ featureConfiguration, addStateMachine }) => {
  if (featureConfiguration.enableGeo) addStateMachine(createGeoBridgeMachine());
};
