/*
 * Shows a live camera for the current phase of the chosen document and leads on to the review
 * after each picture. Document and phase come from the shared kyc$ state and decide title, hint,
 * frame and camera side. The camera is mounted only while the screen has focus, and the shutter
 * waits until it reports ready. A failed shot leaves a message here, whereas a camera that can't
 * be used gives way to a help view with a retry.
 */
import { useStillHere } from '@varantis/account-flow';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import { useFocusEffect, useIsFocused } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';
import {
  DOC_UPLOAD_COMPONENT,
  DocUploadSteps,
  idTypeSelected,
  photoType,
  trackCTAClick,
  trackVerificationDocumentPhotoTaken,
} from '@varantis/sign-up-journey/analytics';
import {
  PATHS,
  flowActions,
  kyc$,
  kycActions,
  resolveScreenName,
  setCurrentScreenName,
} from '@varantis/sign-up-journey/flow';
import { currentRegisteredState, verificationEntryPoint } from '../verification/verifyContext';
import { SheetOverlay, useStepAction } from '@varantis/sign-up-journey/views';
import { Camera } from './Camera';
import { CameraFrame, CameraWarmup } from './CameraFrame';
import { CameraHelp } from './CameraHelp';
import type { CameraHandle, CameraProblem } from './cameraTypes';
import { PrivacyCallout, ShutterButton } from './captureControls';
import { captureRoute, consumeResumeTarget } from './captureRoute';
import { CaptureScreen } from './CaptureScreen';
import { getShot } from './shots';

/** In percent: legible, and small enough for a phone's line. */
const kycCameraCompression = 80;

/**
 * The last tip concerns the selfie, yet the list is the same in each phase.
 */
const TIPS = [
  'Take the original out of its cover.',
  'Put it on a dark, even surface.',
  'Avoid flash and reflections.',
  'For the selfie, take off hat and sunglasses.',
];

/**
 * The attempt is counted while the event is put together, so failed shots raise the same counter
 * as good ones.
 */
function reportFailure(error: unknown): void {
  console.error('[DocumentCapture] takePictureAsync failed:', error);
  const { capturePhase, selectedDocumentId } = kyc$.peek();
  trackVerificationDocumentPhotoTaken({
    photoType: photoType(capturePhase),
    attemptNumber: kycActions.countCaptureAttempt(capturePhase),
    result: 'error',
    idTypeSelected: idTypeSelected(selectedDocumentId),
    entryPoint: verificationEntryPoint(),
    registeredState: currentRegisteredState(),
  });
  kycActions.setError('Failed to capture photo. Please try again.');
}

/** The camera, for one picture after the other. */
export function DocumentCaptureScreen() {
  const isShown = useIsFocused();
  const askStillHere = useStillHere();
  const camera = useRef<CameraHandle>(null);
  // Serves as the camera's key: going from 0 to 1 on a retry makes React mount a new camera
  // instead of keeping the old one.
  const [attempt, setAttempt] = useState(0);
  const [isReady, setIsReady] = useState(false);
  const [problem, setProblem] = useState<CameraProblem | null>(null);
  const [hasTips, setHasTips] = useState(false);
  const phase = useValue(kyc$.capturePhase);
  const documentId = useValue(kyc$.selectedDocumentId);
  // Only somebody who is signing up may put the pictures off; in verification the help view gets
  // no handler for that.
  const isSigningUp = useValue(kyc$.captureGroup) === 'registration';
  const error = useValue(kyc$.error);
  const shot = getShot(documentId, phase);

  useFocusEffect(
    useCallback(() => {
      // An error left in the shared state by an earlier visit would otherwise greet the player on
      // each return.
      kycActions.setError(null);
      // The camera starts anew each time.
      return () => setIsReady(false);
    }, []),
  );
  useEffect(() => {
    // The screen can stay mounted beneath the next one, so the name is set only while it has
    // focus, and again when the phase changes.
    if (isShown) setCurrentScreenName(resolveScreenName({ captureStep: 'capture', capturePhase: phase }));
  }, [isShown, phase]);

  const { submit: handleCapture, isSubmitting } = useStepAction(async () => {
    // The button is disabled in this state too, but the handler checks for itself because the ref
    // is empty whenever no camera is mounted.
    if (!camera.current || !isReady) return null;
    const isStillHere = askStillHere();
    trackCTAClick({ ctaText: 'take photo', location: DocUploadSteps.CAPTURE, component: DOC_UPLOAD_COMPONENT });
    kycActions.setError(null);
    try {
      // The constant is in percent and takePicture expects 0 to 1, so 80 becomes 0.8.
      const uri = await camera.current.takePicture(kycCameraCompression / 100);
      // A picture that arrives after the player has left is neither counted nor stored.
      if (!isStillHere()) return null;
      kycActions.countCaptureAttempt(phase);
      kycActions.captureImage(uri);
    } catch (failure) {
      if (isStillHere()) reportFailure(failure);
      return null;
    }
    flowActions.setNavDirection('forward');
    // The phase travels in the address, so that after going back the review of the front,
    // review?phase=front, still finds its own picture while the shared phase is already at the
    // back.
    return captureRoute(`review?phase=${phase}`);
  });

  // A remembered target wins and is used up by reading it; without one the flow names the screen
  // after the capture step.
  const { submit: goOnWithout } = useStepAction(
    () => consumeResumeTarget() ?? flowActions.screenAfter(PATHS.DOC_UPLOAD_CAPTURE),
  );

  if (problem) {
    return (
      <CameraHelp
        problem={problem}
        onRetry={() => {
          setProblem(null);
          setAttempt(attempt + 1);
        }}
        onLater={isSigningUp ? () => void goOnWithout() : undefined}
      />
    );
  }
  return (
    <CaptureScreen
      title={shot.title}
      subtitle={shot.hint}
      actions={<ShutterButton disabled={!isReady || isSubmitting} onPress={() => void handleCapture()} />}
    >
      <CameraFrame shape={shot.shape}>
        {isShown && (
          <Camera
            key={attempt}
            ref={camera}
            facing={shot.facing}
            onReady={() => setIsReady(true)}
            onProblem={(found) => {
              // Readiness belongs to the camera that failed. The next one has to report its own
              // before the shutter works again.
              setIsReady(false);
              setProblem(found);
            }}
          />
        )}
        {!isReady && <CameraWarmup />}
      </CameraFrame>
      {error ? (
        <Body size="md" color="status-negative" role="alert" className="text-center" testID="kyc-capture-error">
          {error}
        </Body>
      ) : null}
      <Button
        type="minimal"
        size="sm"
        className="self-center"
        text="Tips for a good picture"
        onPress={() => setHasTips(true)}
      />
      <PrivacyCallout />
      <SheetOverlay
        open={hasTips}
        showClose
        textAlign="left"
        onOpenChange={setHasTips}
        content={{ title: 'Tips for a good picture', list: TIPS }}
      />
    </CaptureScreen>
  );
}
