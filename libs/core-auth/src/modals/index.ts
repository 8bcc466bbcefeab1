export { AuthModals } from './AuthModals';
export { registerAuthModalParts, type AuthModalParts, type SupportChatLinkProps } from './authModalParts';

export { ForcedLogoutModal } from './forcedLogout/ForcedLogoutModal';
export { FORCED_LOGOUT_CONFIG, type ForcedLogoutEntry } from './forcedLogout/forcedLogoutConfig';

export { manualLogout$, manualLogoutActions, type ManualLogoutState } from './manualLogout/manualLogout';
export { MANUAL_LOGOUT_HELPLINES, type ManualLogoutHelpline } from './manualLogout/manualLogoutHelplines';
export { ManualLogoutModal } from './manualLogout/ManualLogoutModal';

export { fitToPlay$, fitToPlayActions, type FitToPlayOptions } from './fitToPlay/fitToPlay';
export { FitToPlayOverlay } from './fitToPlay/FitToPlayOverlay';
export { useFitToPlayGate } from './fitToPlay/useFitToPlayGate';

export { LoginErrorModal } from './loginError/LoginErrorModal';
export { LOGIN_ERROR_MODAL_CONTENT, type LoginErrorModalContent } from './loginError/loginErrorModalContent';

export { QA_MARKER_TEXT_STYLE, QA_MARKER_VIEW_STYLE, QaMarkerShell } from './qa/QaMarkerShell';
export { QaMfaIdMarker } from './qa/QaMfaIdMarker';

export { getAccessibilityHint } from './rgText/getAccessibilityHint';
export { getGamblersHotline, getRgEntry } from './rgText/getRgEntry';
export { getMaSuspensionHouseRules, MA_SUSPENSION_HOUSE_RULES } from './rgText/maSuspensionHouseRules';
export { MaHouseRulesParagraph, type MaHouseRulesParagraphProps } from './rgText/MaHouseRulesParagraph';
export { parseRgTextSegments } from './rgText/parseRgTextSegments';
export { RgDisclaimerText, type RgDisclaimerTextProps } from './rgText/RgDisclaimerText';
export { RG_TEXT_CONFIG } from './rgText/rgTextConfig';
export type { RgEntry, RgLink, RgTextSegment } from './rgText/types';
