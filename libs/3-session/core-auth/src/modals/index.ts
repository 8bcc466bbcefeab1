export { AuthModals } from './AuthModals';
export { registerAuthModalParts } from './authModalParts';

export { manualLogoutActions } from './manualLogout/manualLogout';

export { fitToPlayActions } from './fitToPlay/fitToPlay';
export { useFitToPlayGate } from './fitToPlay/useFitToPlayGate';

export { getRgEntry } from './rgText/getRgEntry';
export { RgDisclaimerText } from './rgText/RgDisclaimerText';
