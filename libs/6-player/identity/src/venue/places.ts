import { getRuntimeEnv } from '@varantis/core-buildtime-config';
import { createTetheredRegistrationService } from '@varantis/core-geolocation/tethered';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';

/** There an employee checks the player's papers, and the app only shows the way. */
const frontDeskTetheredRegStates: readonly string[] = ['wa-ov'];

const currentCode = (): string | null => getCurrentJurisdiction()?.jurisdictionCode ?? null;

export const isFrontDeskTetheredRegState = (code: string | null | undefined): boolean =>
  frontDeskTetheredRegStates.includes(code ?? '');

/** Everywhere else beacons tell that the player is there. */
export const useIsBeaconFlow = (): boolean => !isFrontDeskTetheredRegState(currentCode());

export const isProdRuntime = (): boolean => ['prod', 'internalprod'].includes(getRuntimeEnv());

export type TetheredRegistrationService = ReturnType<typeof createTetheredRegistrationService>;

export const getTetheredRegistrationService = (): TetheredRegistrationService =>
  createTetheredRegistrationService({ region: { country: 'us', state: currentCode() ?? '' } });
