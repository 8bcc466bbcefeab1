/*
 * Starts its work on mount, without a further press. It reads the shared kyc$ state and then sends
 * the player to consent, caches the pictures for the sign-up, or submits them. Meanwhile it shows
 * a loading overlay, or the one for players out of range, whose retry runs the same start again.
 * An error in kyc$ takes the place of both.
 */
import { useIsShown } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Body, Heading } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { PATHS, flowActions, kyc$, kycActions, setCachedDocuments } from '@varantis/sign-up-journey/flow';
import { verificationPath } from '../kyc/kycStatusToRoute';
import { OutOfRangeOverlay } from '../venue/OutOfRangeOverlay';
import { tetheredRegActions } from '../venue/tetheredReg';
import { useRefreshGeoToken } from '../venue/useRefreshGeoToken';
import { LoadingOverlay, ResponsibleGamingFooter } from '@varantis/sign-up-journey/views';
import { captureRoute, consumeResumeTarget } from './captureRoute';
import { KycScreenBackground } from './KycScreenBackground';
import { useDocumentSubmission } from './useDocumentSubmission';

/** Hands the pictures over: to the operator, or to the sign-up, which keeps them until there is an account. */
export function SubmittingScreen() {
  const router = useRouter();
  const error = useValue(kyc$.error);
  const { submit, isLocating, isOutOfRange } = useDocumentSubmission();
  const { refresh, isRefreshing } = useRefreshGeoToken();
  const isShown = useIsShown();

  function start() {
    const { selectedDocumentId, capturedImages, entryContext, captureGroup } = kyc$.peek();
    // Without a document there is nothing to hand over. Replacing the route keeps this screen out
    // of the history, where going back would start it again.
    if (!selectedDocumentId) {
      router.replace(captureRoute('consent'));
    } else if (entryContext === 'registration' && captureGroup === 'registration') {
      setCachedDocuments(selectedDocumentId, capturedImages);
      // The pictures are cached before this leads on. The remembered target is cleared by reading
      // it, so it can't steer a later capture.
      router.replace(consumeResumeTarget() ?? flowActions.screenAfter(PATHS.DOC_UPLOAD_CAPTURE));
    } else {
      // Also reached by a player who came from registration but now takes the pictures in the
      // verification group.
      void submit(selectedDocumentId);
    }
  }
  // The effect below has no dependencies and so runs on mount only; as an effect event, start can
  // change between renders without causing a second submission.
  const begin = useEffectEvent(start);
  useEffect(() => begin(), []);

  /** Back to the last picture: nothing is sent before the player says so. */
  async function tryAgain() {
    const context = kyc$.captureContext.peek();
    if (context.type === 'tethered') {
      // A failed refresh counts as no token: the context keeps the one it has, and the player
      // still gets back to the picture.
      const geoToken = await refresh().catch(() => null);
      // The way out is open meanwhile.
      if (!isShown.current) return;
      if (geoToken) kycActions.setCaptureContext({ type: 'tethered', geoToken });
    }
    // Cleared only after the refresh, so the message and its pending button stay in view until
    // then.
    kycActions.setError(null);
    if (router.canGoBack()) router.back();
    else router.replace(captureRoute('consent'));
  }

  function viewLocations() {
    // Set ahead of the route, so that the tethered screen can open on the map and the list.
    tetheredRegActions.setView('mapAndLocationsList');
    router.replace(verificationPath('tethered'));
    kycActions.clearCapturedData();
  }

  if (error) {
    return (
      <KycScreenBackground>
        <View className="w-full max-w-[477px] flex-1 self-center px-lg pb-lg">
          <View className="flex-1 items-center justify-center gap-md" role="alert">
            <Heading
              size="2xl-bold"
              role="heading"
              aria-level={1}
              className="text-center"
              testID="kyc-submitting-error-title"
            >
              Something went wrong
            </Heading>
            <Body size="lg" color="fg-moderate" className="text-center">
              {error}
            </Body>
            <Button
              fluid
              size="lg"
              text="Try Again"
              testID="kyc-submitting-try-again"
              disabled={isRefreshing}
              status={isRefreshing ? 'pending' : undefined}
              onPress={() => void tryAgain()}
            />
          </View>
          <ResponsibleGamingFooter />
        </View>
      </KycScreenBackground>
    );
  }
  return (
    <KycScreenBackground>
      {isOutOfRange ? (
        <OutOfRangeOverlay open onTryAgain={start} onViewLocations={viewLocations} />
      ) : (
        <LoadingOverlay visible text={isLocating ? 'Checking your location' : undefined} />
      )}
    </KycScreenBackground>
  );
}
