import { flowActions } from '@varantis/sign-up-journey/flow';

const exitVerification = { confirmExit: (): void => flowActions.showOverlay({ kind: 'exit-verification' }) };

/** The question whether the player really wants to leave before they are verified. */
export const useExitVerification = (): { confirmExit: () => void } => exitVerification;
