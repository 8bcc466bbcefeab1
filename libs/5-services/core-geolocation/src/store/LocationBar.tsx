import { authState, AuthStatus } from '@varantis/core-auth';
import { useValue } from '@varantis/state';
import { useEffect, useState, type ComponentType } from 'react';
import { geoComplianceStore } from './defaultInstance';

const loadBar = () => import('../infoBar/HeaderInfoBar');

/** The info bar as it stands under the sportsbook's header. Its code is fetched at the first login. */
export function LocationBar() {
  const isAuthenticated = useValue(() => authState.status.get() === AuthStatus.AUTHENTICATED);
  const status = useValue(geoComplianceStore.status);
  const [loaded, setLoaded] = useState<{ HeaderInfoBar: ComponentType }>();

  // A failed download is tried again whenever there is something new to show.
  useEffect(() => {
    if (isAuthenticated && !loaded) loadBar().then(setLoaded, () => {});
  }, [isAuthenticated, status, loaded]);

  return loaded ? <loaded.HeaderInfoBar /> : null;
}
