/*
 * On its first render the screen takes one of two paths. Pictures cached by this same player
 * during sign-up are submitted at once behind the waiting view; otherwise the cache is emptied and
 * the instructions appear. Once the submission has been answered or has failed, the pictures are
 * forgotten, and the player is led on, stopped by an overlay, or shown the instructions with a
 * notice.
 */
import { useStillHere } from '@varantis/account-flow';
import { authState } from '@varantis/core-auth';
import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { reportJourneyError, reportJourneyEvent } from '@varantis/sign-up-journey/analytics';
import {
  clearCachedDocuments,
  flowActions,
  getCachedDocuments,
  kyc$,
  kycActions,
  restrictedAccountOverlay,
} from '@varantis/sign-up-journey/flow';
import { submitCachedDocuments } from '../kyc/kycApi';
import { KycProhibitedError } from '../kyc/kycErrors';
import { navigateByKycResult } from '../kyc/navigateByKycResult';
import { useKycGuard } from '../verification/useKycGuard';
import { Waiting } from '../verification/Waiting';
import type { KycPromo } from '@varantis/sign-up-journey/views';
import { DocUploadInstructions } from './DocUploadInstructions';

const metric = 'registration_cached_doc_submit';

/** Pictures from a sign-up are those of whoever signed up, and not of the next player on this device. */
function hasOwnCachedDocuments(): boolean {
  const owner = getCachedDocuments()?.playerId;
  // A missing owner must not count as a match: without the Boolean check, two absent ids could be
  // equal.
  return kyc$.entryContext.peek() === 'registration' && Boolean(owner) && owner === authState.playerId.peek();
}

/** Sends the pictures that the player took while signing up. Without them it says what they need. */
export function DocUploadIntroScreen({ promo }: { promo?: KycPromo }) {
  const router = useRouter();
  const isAllowed = useKycGuard();
  const askStillHere = useStillHere();
  // Keeps the sending to one run, even if React runs the mount effect twice, as Strict Mode does
  // in development.
  const isSent = useRef(false);
  const [isSending, setIsSending] = useState(hasOwnCachedDocuments);
  const [notice, setNotice] = useState<string>();

  async function send(): Promise<void> {
    const isStillHere = askStillHere();
    const forgetPictures = () => {
      clearCachedDocuments();
      kycActions.clearCapturedData();
    };
    try {
      const result = await submitCachedDocuments();
      // Comes before the check below, so the pictures go even when the player has left in the
      // meantime.
      forgetPictures();
      if (!isStillHere()) return;
      if (result.status === 'awaiting-docs') {
        setNotice('We couldn’t read your pictures. Please take them again.');
        return setIsSending(false);
      }
      reportJourneyEvent({ metric, result: 'Success' });
      // Of a failed device check a sheet tells: the pictures have arrived.
      await navigateByKycResult(router, result, isStillHere).catch(() => {});
    } catch (error) {
      forgetPictures();
      const failure = error instanceof Error ? error : new Error('cached doc submit failed');
      reportJourneyError(failure, { metric, screen: 'doc-upload-intro' });
      if (!isStillHere()) return;
      // isSending stays true here, so the waiting view remains under the overlay and no
      // instructions invite another try.
      if (error instanceof KycProhibitedError) {
        return flowActions.showOverlay(restrictedAccountOverlay(error.reason));
      }
      setNotice('We couldn’t send the pictures from your sign-up. Please take them again.');
      setIsSending(false);
    }
  }

  const start = useEffectEvent(() => {
    if (isSent.current) return;
    isSent.current = true;
    if (isSending) void send();
    else clearCachedDocuments();
  });
  useEffect(() => start(), []);

  if (!isAllowed || isSending) return <Waiting />;
  return <DocUploadInstructions promo={promo} notice={notice} />;
}
