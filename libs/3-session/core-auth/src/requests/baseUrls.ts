import { getGlobalPamBaseUrl, getRegionPamBaseUrl, requirePamJurisdictionCode } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';

const currentCode = () => requirePamJurisdictionCode(getCurrentJurisdiction()?.jurisdictionCode);

// Asked for at every request, so that a change of state takes effect at once.
export const globalBaseUrl = (): string => getGlobalPamBaseUrl(currentCode());
export const regionBaseUrl = (): string => getRegionPamBaseUrl(currentCode());
