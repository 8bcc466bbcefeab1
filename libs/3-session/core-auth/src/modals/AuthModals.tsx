import { useEffect, useState } from 'react';
import { FitToPlayOverlay } from './fitToPlay/FitToPlayOverlay';
import { ForcedLogoutModal } from './forcedLogout/ForcedLogoutModal';
import { LoginErrorModal } from './loginError/LoginErrorModal';
import { ManualLogoutModal } from './manualLogout/ManualLogoutModal';
import { QaMfaIdMarker } from './qa/QaMfaIdMarker';

/** Everything about a session that may show above any page. Mounted once, inside the router. */
export function AuthModals() {
  // The web app is drawn out of sight, without effects, behind the start-up screens. A portal escapes
  // that hiding, so an ended session's cover would lie over an update or outage page for good.
  const [isInSight, setIsInSight] = useState(false);
  useEffect(() => setIsInSight(true), []);
  if (!isInSight) return null;
  return (
    <>
      <QaMfaIdMarker />
      <ForcedLogoutModal />
      <ManualLogoutModal />
      <FitToPlayOverlay />
      <LoginErrorModal />
    </>
  );
}
