import { mergeAccounts$ } from '@varantis/account-flow/merge';
import { useAuthState, useIsAuthFlowInProgress } from '@varantis/core-auth';
import { useGeoCompliance } from '@varantis/core-geolocation/store';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useKycStatus } from '@varantis/core-kyc/store';
import { isForcedLogoutPending, kyc$ } from '@varantis/sign-up-journey/flow';
import { verifiedSuccess$ } from '@varantis/identity/success';
import { useValue } from '@varantis/state';
import { usePathname } from 'expo-router';
import { useEffect, useState, type ComponentType } from 'react';
import { useIsCsaActive } from '../activation/useIsCsaActive';
import { areTermsPending } from './acceptLatestTerms';
import { getAttestedDetails } from './attestation';
import { AttestationOverlay } from './AttestationOverlay';
import { genderEthnicityOptInEnabled, loadGenderEthnicityPrompt } from './demographics';
import { resolvePostLoginOverlay, type PostLoginOverlay } from './resolvePostLoginOverlay';
import { ShareGenderEthnicityOverlay } from './ShareGenderEthnicityOverlay';
import { TermsAcceptanceOverlay } from './TermsAcceptanceOverlay';
import { useHasGoneOn } from './useHasGoneOn';

const SHEETS: Record<PostLoginOverlay, ComponentType | null> = {
  none: null,
  terms: TermsAcceptanceOverlay,
  attestation: AttestationOverlay,
  'gender-ethnicity': ShareGenderEthnicityOverlay,
};

/** Screens that a player has to get through first, the modal about their location among them. */
const COMES_FIRST = /^\/(login|registration|verification)(\/|$)|geo-compliance/;
/** Long enough for what a login opens by itself to be there. */
const SETTLED_MS = 500;

function useDueSheet(): PostLoginOverlay {
  const { user, isAuthenticated } = useAuthState();
  const { jurisdictionCode } = useCurrentJurisdiction();
  const status = useKycStatus();
  const path = usePathname();
  const isLoggingIn = useIsAuthFlowInProgress();
  const isCsaActive = useIsCsaActive();
  const isMerging = useValue(mergeAccounts$.flowOpen);
  const isLoggedOutSoon = useValue(isForcedLogoutPending);
  const termsPending = useValue(areTermsPending);
  const hasQuestions = useValue(() => kyc$.genderEthnicityPrompt.get() !== null);
  const verifiedSuccessActive = useValue(() => verifiedSuccess$.phase.get() !== 'idle');
  const isAsked = genderEthnicityOptInEnabled(jurisdictionCode);

  const playerId = isAuthenticated && status === 'approved' && isAsked ? user?.id : undefined;
  useEffect(() => {
    if (playerId) void loadGenderEthnicityPrompt(playerId);
  }, [playerId]);

  return resolvePostLoginOverlay({
    isHeldBack:
      !isAuthenticated || isLoggingIn || isCsaActive || isMerging || isLoggedOutSoon || COMES_FIRST.test(path),
    termsPending,
    status,
    hasAttestationDetails: getAttestedDetails(user) !== null,
    genderEthnicityEligible: isAsked && hasQuestions,
    verifiedSuccessActive,
  });
}

/** What a player is asked after a login, one sheet at a time. For the root, once. */
export function AfterLoginSheets() {
  const due = useDueSheet();
  const [shown, setShown] = useState<PostLoginOverlay>('none');
  const location = useGeoCompliance().state.status;
  // Every login begins with a check of the location.
  const isLocating = location === 'idle' || location === 'checking';
  const hasGoneOn = useHasGoneOn();
  // A sheet goes at once, and comes when nothing else has.
  if (shown !== 'none' && shown !== due) setShown('none');
  useEffect(() => {
    // A check that fails has a modal of its own. One that begins later leaves the sheet, which may hold what was typed.
    if (isLocating || hasGoneOn) return undefined;
    const timer = setTimeout(() => setShown(due), SETTLED_MS);
    return () => clearTimeout(timer);
  }, [due, isLocating, hasGoneOn]);
  const Sheet = SHEETS[shown];
  return Sheet && <Sheet />;
}
