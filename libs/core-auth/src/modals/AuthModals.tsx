import { FitToPlayOverlay } from './fitToPlay/FitToPlayOverlay';
import { ForcedLogoutModal } from './forcedLogout/ForcedLogoutModal';
import { LoginErrorModal } from './loginError/LoginErrorModal';
import { ManualLogoutModal } from './manualLogout/ManualLogoutModal';
import { QaMfaIdMarker } from './qa/QaMfaIdMarker';

/** Everything about a session that may show above any page. Mounted once, inside the router. */
export const AuthModals = () => (
  <>
    <QaMfaIdMarker />
    <ForcedLogoutModal />
    <ManualLogoutModal />
    <FitToPlayOverlay />
    <LoginErrorModal />
  </>
);
