import { useValue } from '@varantis/state';
import { useFocusEffect, useLocalSearchParams, useNavigation, useRouter } from 'expo-router';
import { useCallback } from 'react';
import { Image, Platform, StyleSheet } from 'react-native';
import { type CapturePhase, kyc$, kycActions } from '@varantis/sign-up-journey/flow';
import { useStepAction } from '@varantis/sign-up-journey/views';
import { CameraFrame } from './CameraFrame';
import { ReviewActions } from './captureControls';
import { captureRoute } from './captureRoute';
import { CaptureScreen } from './CaptureScreen';
import { getShot } from './shots';

const PHASES: readonly string[] = ['front', 'back', 'selfie'] satisfies CapturePhase[];
const isPhase = (text: string | undefined): text is CapturePhase => PHASES.includes(text ?? '');

/** The picture just taken, or the one before it for whoever goes back. */
export function DocumentReviewScreen() {
  const router = useRouter();
  const navigation = useNavigation();
  const { phase } = useLocalSearchParams<{ phase?: string }>();
  const { capturePhase: currentPhase, latestCaptureUri, capturedImages, selectedDocumentId } = useValue(kyc$);
  // On the way to the next picture this one stays in view.
  const shownPhase = isPhase(phase) ? phase : currentPhase;
  const picture = (shownPhase === currentPhase && latestCaptureUri) || capturedImages[shownPhase];
  const shot = getShot(selectedDocumentId, shownPhase);

  const goBack = useCallback(() => {
    // The second of two quick presses.
    if (!navigation.isFocused()) return;
    if (router.canGoBack()) router.back();
    else router.replace(captureRoute('capture'));
  }, [navigation, router]);

  useFocusEffect(
    useCallback(() => {
      // A picture that waits to be confirmed belongs to the phase that the player comes back from.
      if (isPhase(phase) && phase !== kyc$.capturePhase.peek()) kycActions.setCapturePhase(phase);
      const { selectedDocumentId, capturePhase, capturedImages, latestCaptureUri, captureGroup } = kyc$.peek();
      if (selectedDocumentId && (latestCaptureUri ?? capturedImages[capturePhase])) return;
      // The browser's back brought it up, and the frame around it leads on from there.
      if (Platform.OS === 'web' && captureGroup === 'verification') return;
      goBack();
    }, [phase, goBack]),
  );

  const { submit, isSubmitting } = useStepAction(() => {
    if (!picture) return null;
    kycActions.confirmImage();
    const next = kycActions.getNextCapturePhase();
    if (!next) return captureRoute('submitting');
    kycActions.setCapturePhase(next);
    return captureRoute('capture');
  });
  return (
    <CaptureScreen
      title="Check your picture"
      subtitle={shot.question}
      actions={
        <ReviewActions
          disabled={!picture || isSubmitting}
          onConfirm={() => void submit()}
          onRetake={() => {
            kycActions.retakeImage();
            goBack();
          }}
        />
      }
    >
      <CameraFrame shape={shot.shape}>
        {picture ? (
          <Image
            source={{ uri: picture }}
            resizeMode="cover"
            accessibilityLabel={shot.title}
            testID="kyc-review-picture"
            style={StyleSheet.absoluteFill}
          />
        ) : null}
      </CameraFrame>
    </CaptureScreen>
  );
}
