import { useEffect, useRef } from 'react';
import {
  trackCtaClick,
  trackFormNext,
  trackFormSubmit,
  trackLandingPageStart,
  trackNavigation,
  trackSessionPageViewRecovery,
} from './nationalDomainAnalytics';

const trackers = { trackCtaClick, trackFormSubmit, trackNavigation, trackFormNext };

/** Reports the landing page once for as long as the page that uses it is mounted. */
export function useNationalDomainAnalytics({ hasExistingSession = false }: { hasExistingSession?: boolean } = {}) {
  const isReported = useRef(false);
  useEffect(() => {
    if (isReported.current) return;
    isReported.current = true;
    trackLandingPageStart();
    if (hasExistingSession) trackSessionPageViewRecovery();
  }, [hasExistingSession]);
  return trackers;
}
