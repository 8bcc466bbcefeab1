import { getSettings } from '../settings/settings';
import type { BrandId, RuntimeEnv } from '../settings/types';
import { editions } from './editions';
import type { CasinoState } from './jurisdictionCodes';

interface BuildContext {
  brand: BrandId;
  runtimeEnv: RuntimeEnv;
  defaultJurisdiction: string | null;
}

export const getBrand = (): BrandId => getSettings().edition;
export const getRuntimeEnv = (): RuntimeEnv => getSettings().runtimeEnv;
/** The test flavour that addresses the sportsbook back-end as brand "nft". */
export const isNftBuild = (): boolean => getSettings().nftBuild;
/** The app runs on an in-venue device. */
export const isRetailMode = (): boolean => getSettings().retailMode;
export const getEdition = () => editions[getBrand()];

/** Whether this edition has a casino in a state. Whether it is open there today, `useCasinoFlag` of feature-flags tells. */
export const isCasinoSupportedState = (code: string | null | undefined): code is CasinoState =>
  (getEdition().casinoJurisdictions as readonly (string | null | undefined)[]).includes(code);

export const createContext = (): BuildContext => ({
  brand: getBrand(),
  runtimeEnv: getRuntimeEnv(),
  defaultJurisdiction: getEdition().defaultJurisdiction,
});
