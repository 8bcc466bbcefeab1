export { KycCheckScreen } from './KycCheckScreen';
export { useExitVerification } from './useExitVerification';
export { useKycGuard } from './useKycGuard';
export { VerificationLayout } from './VerificationLayout';
