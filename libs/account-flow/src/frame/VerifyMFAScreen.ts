import { registerCodeScreenParts, VerifyMFALayout } from '@varantis/core-auth/mfa';
import {
  FLOW_SCREEN_CONTENT_CLASS,
  FLOW_SCREEN_SHELL_CLASS,
  ModalContentHeader,
  useModalShellScreen,
} from '@varantis/modal-shell';

// The code screen lies below the modal shell and takes the shell's components from whoever shows it.
registerCodeScreenParts({
  ModalContentHeader,
  useModalShellScreen,
  FLOW_SCREEN_CONTENT_CLASS,
  FLOW_SCREEN_SHELL_CLASS,
});

/** The code step of every flow. It stands inside a `VerifyDeviceProvider`. */
export const VerifyMFAScreen = VerifyMFALayout;
