/*
 * Answers questions about the current state and runtime that decide how a player checks in. The
 * jurisdiction is read anew at each call, so a result kept by a caller can outlive a change of
 * state.
 */
import { getRuntimeEnv } from '@varantis/core-buildtime-config';
import { createTetheredRegistrationService } from '@varantis/core-geolocation/tethered';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { hasStateRule } from '@varantis/core-jurisdiction/states';

const currentCode = (): string | null => getCurrentJurisdiction()?.jurisdictionCode ?? null;

export const isFrontDeskTetheredRegState = (code: string | null | undefined): boolean =>
  hasStateRule(code, 'frontDesk');

/** Everywhere else beacons tell that the player is there. */
export const useIsBeaconFlow = (): boolean => !isFrontDeskTetheredRegState(currentCode());

/**
 * Both names count as production, which shuts off the beacon bypass and the token logging.
 */
export const isProdRuntime = (): boolean => ['prod', 'internalprod'].includes(getRuntimeEnv());

export type TetheredRegistrationService = ReturnType<typeof createTetheredRegistrationService>;

/**
 * Builds a new service at each call, bound to the state of that moment.
 */
export const getTetheredRegistrationService = (): TetheredRegistrationService =>
  createTetheredRegistrationService({ region: { country: 'us', state: currentCode() ?? '' } });
