/*
 * Offers to keep the credentials for a biometric login and turns the two buttons into one answer.
 * The first button means "save"; wasAskedBefore switches the second one's text and answer
 * together, from "not-now" to "never".
 */
import { getBiometricLabel } from '../../biometrics/biometricLabels';
import type { BiometricType } from '../../biometrics/biometricTypes';
import type { SaveAnswer } from '../useSaveOffer';
import { BiometricPromptOverlay } from './BiometricPromptOverlay';

interface SaveCredentialsPromptProps {
  open: boolean;
  biometricType: BiometricType | null;
  /** Who has seen the offer before may end it for good. */
  wasAskedBefore: boolean;
  /**
   * The result is thrown away, so an async handler has to deal with its own failures.
   */
  onAnswer: (answer: SaveAnswer) => unknown;
}

export function SaveCredentialsPrompt({ open, biometricType, wasAskedBefore, onAnswer }: SaveCredentialsPromptProps) {
  const label = getBiometricLabel(biometricType);
  return (
    <BiometricPromptOverlay
      open={open}
      title={`Log in with ${label} next time?`}
      body="We'll keep your email and password encrypted on this device. You can turn this off at any time in your account settings."
      primaryCta={`Use ${label}`}
      onPrimaryPress={() => void onAnswer('save')}
      secondaryCta={wasAskedBefore ? "Don't Ask Again" : 'Not Now'}
      onSecondaryPress={() => void onAnswer(wasAskedBefore ? 'never' : 'not-now')}
    />
  );
}
