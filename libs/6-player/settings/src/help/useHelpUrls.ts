import { supportConfig } from '@varantis/core-buildtime-config';
import { useEffectiveJurisdiction } from '@varantis/core-jurisdiction';

/** The help site's pages for the jurisdiction whose offer is shown. */
export function useHelpUrls() {
  const support = `${supportConfig.helpBaseUrl}/${useEffectiveJurisdiction().jurisdictionCode}/support`;
  return {
    help: support,
    contactUs: `${support}/about-us`,
    betting101: `${support}/getting-started#how-to-bet-guide`,
  };
}
