import { useRouter } from 'expo-router';
import { useEffect, useState, type ReactNode } from 'react';
import { kyc$ } from '@varantis/sign-up-journey/flow';
import { verificationPath } from '../kyc/kycStatusToRoute';
import { useKycGuard } from '../verification/useKycGuard';
import { Waiting } from '../verification/Waiting';

interface VerificationCaptureProps {
  /** The screen is about one document. */
  needsDocument?: boolean;
  children: ReactNode;
}

/**
 * Around the capture of documents in verification. Pictures live in memory alone: after a reload in
 * the middle, or opened by its address, the player is led to where they stand.
 */
export function VerificationCapture({ needsDocument = false, children }: VerificationCaptureProps) {
  const router = useRouter();
  const isAllowed = useKycGuard();
  // Looked at once: an answer to the pictures ends the capture before it brings the next screen.
  const [isLost] = useState(() => {
    const { captureInProgress, selectedDocumentId } = kyc$.peek();
    return !captureInProgress || (needsDocument && !selectedDocumentId);
  });
  useEffect(() => {
    if (isAllowed && isLost) router.replace(verificationPath('check'));
  }, [isAllowed, isLost, router]);
  return isAllowed && !isLost ? children : <Waiting />;
}
