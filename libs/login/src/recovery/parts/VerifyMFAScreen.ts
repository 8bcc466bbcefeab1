import { registerCodeScreenParts } from '@varantis/core-auth/mfa';
import { NeedHelpLink } from '../need-help/NeedHelpLink';

// The code screen lies far below the help that it shows under its field.
registerCodeScreenParts({ NeedHelpLink });

export { VerifyMFAScreen } from '@varantis/account-flow';
