/*
 * Words the question that comes before stored credentials are removed. It removes nothing itself:
 * both answers go to the caller, which also has to set open to false.
 */
import { BiometricPromptOverlay } from './BiometricPromptOverlay';

interface RemoveCredentialsOverlayProps {
  open: boolean;
  onRemove: () => void;
  onKeep: () => void;
}

export const RemoveCredentialsOverlay = ({ open, onRemove, onKeep }: RemoveCredentialsOverlayProps) => (
  <BiometricPromptOverlay
    open={open}
    title="Remove Stored Credentials"
    body="This will remove your saved login credentials. You'll need to enter your password next time you enable biometric login."
    primaryCta="Remove"
    primaryStatus="destructive"
    onPrimaryPress={onRemove}
    secondaryCta="Keep"
    onSecondaryPress={onKeep}
  />
);
