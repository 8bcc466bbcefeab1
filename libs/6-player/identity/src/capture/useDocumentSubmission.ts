/*
 * Uploads the captured pictures by one of three routes and turns the answer into store updates and
 * navigation. submit is the entry: it awaits upload, then runs follow on success or tellOf on
 * failure while the player is still on the screen. The capture context in kyc$ picks the route and
 * is read again for reporting once the answer is there.
 */
import { useStillHere } from '@varantis/account-flow';
import { authState } from '@varantis/core-auth';
import { getCurrentApiUniverse, getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import type { KycResult } from '@varantis/core-kyc/store';
import { playerScope } from '@varantis/platform';
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import {
  trackError,
  trackPlayerVerificationStatus,
  trackVerificationDocumentCompleted,
  trackVerificationFlow,
} from '@varantis/sign-up-journey/analytics';
import { flowActions, kyc$, kycActions, restrictedAccountOverlay } from '@varantis/sign-up-journey/flow';
import { buildDocumentFormData } from '../kyc/documentForm';
import { submitAdhocDocuments, submitDocuments } from '../kyc/kycApi';
import { KycProhibitedError } from '../kyc/kycErrors';
import { verificationPath } from '../kyc/kycStatusToRoute';
import { applyKycResultToStore, navigateByKycResult } from '../kyc/navigateByKycResult';
import { getTetheredRegistrationService } from '../venue/places';
import {
  submitTetheredDocuments,
  TetheredOutOfRangeError,
  tetheredRegSelfServiceUniverses,
} from '../venue/submitTetheredDocuments';
import { tetheredRegStatusFormat } from '../verification/statusFormats';
import { currentRegisteredState, verificationEntryPoint } from '../verification/verifyContext';

const FAILED = 'We couldn’t confirm that your pictures arrived. They are still here, so you can send them again.';

async function upload(documentId: string, onLocating: (isLocating: boolean) => void): Promise<KycResult> {
  const { captureContext, capturedImages } = kyc$.peek();
  // Built before the route is chosen, so all three routes send the same form. A failure here ends
  // in submit's catch, like a failed request.
  const formData = await buildDocumentFormData(documentId, capturedImages);
  if (captureContext.type === 'adhoc') return submitAdhocDocuments(captureContext.requestId, documentId, formData);

  const universe = getCurrentApiUniverse();
  // The venue route needs both a tethered context and a universe on the list. A tethered player
  // without a listed universe is sent the ordinary way, with no location step.
  if (captureContext.type !== 'tethered' || !universe || !tetheredRegSelfServiceUniverses.includes(universe)) {
    return submitDocuments(documentId, formData);
  }
  // Cleared by onLocationConfirmed. If that callback never runs, because the location fails,
  // submit's finally clears it.
  onLocating(true);
  const { playerId, sessionToken } = authState.peek();
  return submitTetheredDocuments({
    documentId,
    formData,
    previousGeoToken: captureContext.geoToken,
    universe,
    playerId: playerId ?? '',
    tetheredService: getTetheredRegistrationService(),
    authPlayerId: playerId,
    sessionToken,
    onLocationConfirmed: () => onLocating(false),
  });
}

function reportCompleted({ status, kycResolutionType }: KycResult): void {
  if (kyc$.captureContext.type.peek() === 'tethered') {
    trackVerificationFlow({ verifyStep: 'upload complete' });
    trackPlayerVerificationStatus({ verifyStatus: tetheredRegStatusFormat(status) });
  }
  // Sent whatever the status is: anything but 'approved' counts as a completed upload with
  // verificationSuccess false.
  trackVerificationDocumentCompleted({
    verificationSuccess: status === 'approved',
    kycResolutionType,
    entryPoint: verificationEntryPoint(),
    registeredState: currentRegisteredState(),
  });
}

/**
 * Sends the pictures, once at a time, and goes where the answer leads. What is under way belongs to
 * the screen and not to one of its effects, which may run twice.
 */
export function useDocumentSubmission() {
  const router = useRouter();
  const askStillHere = useStillHere();
  // A ref changes at once. State would still show the old value to a second press that comes
  // before the next render.
  const isRunning = useRef(false);
  const [isLocating, setIsLocating] = useState(false);
  const [isOutOfRange, setIsOutOfRange] = useState(false);

  async function follow(result: KycResult, isStillHere: () => boolean): Promise<void> {
    const jurisdictionCode = getCurrentJurisdiction()?.jurisdictionCode;
    const isAdhoc = kyc$.captureContext.type.peek() === 'adhoc';
    // An ad hoc answer that still lists requests leads back to the intro. With an empty list it is
    // reported and navigated like any other result.
    if (isAdhoc && result.status === 'awaiting-adhoc-docs' && result.adhocDocRequests.length > 0) {
      applyKycResultToStore(result, jurisdictionCode);
      router.replace(verificationPath('adhoc-intro'));
    } else {
      reportCompleted(result);
      // Of a failed device check a sheet tells: the pictures have arrived.
      await navigateByKycResult(router, result, isStillHere).catch(() => {});
    }
    // Runs after a successful upload, even if the navigation above failed. A failed upload never
    // gets here, so the pictures stay for another try, as FAILED promises.
    kycActions.clearCapturedData();
  }

  function tellOf(error: unknown): void {
    // These two errors have a display of their own, so neither sets the common error text.
    if (error instanceof KycProhibitedError) flowActions.showOverlay(restrictedAccountOverlay(error.reason));
    else if (error instanceof TetheredOutOfRangeError) setIsOutOfRange(true);
    else {
      const isAtVenue = kyc$.captureContext.type.peek() === 'tethered';
      // The message goes to tracking, and only at a venue. The player reads FAILED instead.
      const errorMessage = error instanceof Error ? error.message : 'Failed to upload documents';
      if (isAtVenue) trackError({ errorMessage, errorLocation: 'image submission' });
      kycActions.setError(FAILED);
    }
  }

  async function submit(documentId: string): Promise<void> {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsOutOfRange(false);
    kycActions.setError(null);
    kycActions.setUploading(true);
    // Both marks are taken before the first await, so they stand for the screen and the player
    // that started the upload, whatever changes meanwhile.
    const isStillHere = askStillHere();
    const player = playerScope.mark();
    try {
      const result = await upload(documentId, setIsLocating);
      if (isStillHere()) await follow(result, isStillHere);
      // Whoever has left is not called back, but their account says where they stand.
      else if (playerScope.isCurrent(player)) applyKycResultToStore(result, getCurrentJurisdiction()?.jurisdictionCode);
    } catch (error) {
      if (isStillHere()) tellOf(error);
    } finally {
      // The ref and isLocating belong to this hook and are reset in any case. The uploading flag
      // lies in the shared store, so it is left alone once another player is current.
      isRunning.current = false;
      setIsLocating(false);
      if (playerScope.isCurrent(player)) kycActions.setUploading(false);
    }
  }

  return { submit, isLocating, isOutOfRange };
}
