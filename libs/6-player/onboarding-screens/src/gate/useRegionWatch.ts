import { useEffect, useRef } from 'react';
import { getApiRegion } from '../outage/getApiRegion';
import { checkSplashStatus } from '../outage/outageService';

/** A state chosen while the app runs may be down although the one before was up. */
export function useRegionWatch(jurisdictionCode: string | null | undefined): void {
  const last = useRef(jurisdictionCode);
  useEffect(() => {
    if (jurisdictionCode && jurisdictionCode !== last.current) void checkSplashStatus(getApiRegion(jurisdictionCode));
    last.current = jurisdictionCode;
  }, [jurisdictionCode]);
}
