export { AuthModals } from './AuthModals';
export { registerAuthModalParts } from './authModalParts';

export { ForcedLogoutModal } from './forcedLogout/ForcedLogoutModal';
export { FORCED_LOGOUT_CONFIG } from './forcedLogout/forcedLogoutConfig';

export { manualLogout$, manualLogoutActions } from './manualLogout/manualLogout';
export { MANUAL_LOGOUT_HELPLINES } from './manualLogout/manualLogoutHelplines';
export { ManualLogoutModal } from './manualLogout/ManualLogoutModal';

export { fitToPlay$, fitToPlayActions } from './fitToPlay/fitToPlay';
export { FitToPlayOverlay } from './fitToPlay/FitToPlayOverlay';
export { useFitToPlayGate } from './fitToPlay/useFitToPlayGate';

export { LoginErrorModal } from './loginError/LoginErrorModal';
export { LOGIN_ERROR_MODAL_CONTENT } from './loginError/loginErrorModalContent';

export { QA_MARKER_TEXT_STYLE, QA_MARKER_VIEW_STYLE, QaMarkerShell } from './qa/QaMarkerShell';
export { QaMfaIdMarker } from './qa/QaMfaIdMarker';

export { getAccessibilityHint } from './rgText/getAccessibilityHint';
export { getGamblersHotline, getRgEntry } from './rgText/getRgEntry';
export { getMaSuspensionHouseRules, MA_SUSPENSION_HOUSE_RULES } from './rgText/maSuspensionHouseRules';
export { MaHouseRulesParagraph } from './rgText/MaHouseRulesParagraph';
export { parseRgTextSegments } from './rgText/parseRgTextSegments';
export { RgDisclaimerText } from './rgText/RgDisclaimerText';
export { RG_TEXT_CONFIG } from './rgText/rgTextConfig';
