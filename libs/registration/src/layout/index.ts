export { default as RegistrationContainer } from './RegistrationContainer';
export type { RegistrationContainerProps } from './RegistrationContainer';
export { RegistrationIndex } from './RegistrationIndex';
export { RegistrationLayout } from './RegistrationLayout';
export { useForcedLogoutOverlay } from './useForcedLogoutOverlay';
export type { StepAction, StepSubmission } from './useStepAction';
export { useSubmit } from './useSubmit';
