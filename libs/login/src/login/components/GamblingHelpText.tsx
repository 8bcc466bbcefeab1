import { getRgEntry, RgDisclaimerText } from '@varantis/core-auth/modals';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';

/** The jurisdiction's prescribed text. Start-up registers the footer that has its marks as well. */
export function GamblingHelpText() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  return <RgDisclaimerText entry={getRgEntry(jurisdictionCode)} className="text-center" />;
}
