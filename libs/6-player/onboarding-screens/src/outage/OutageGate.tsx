import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useValue } from '@varantis/state';
import { type ReactNode, useEffect } from 'react';
import { getApiRegion } from './getApiRegion';
import { OutageScreen } from './OutageScreen';
import { checkSplashStatus } from './outageService';
import { splashOutageStore } from './splashOutageStore';

/** For a site that asks nothing before it opens: only an outage takes its place. */
export function OutageGate({ children }: { children: ReactNode }) {
  const isSplashed = useValue(splashOutageStore.isSplashed);
  const { jurisdictionCode } = useCurrentJurisdiction();
  useEffect(() => {
    if (jurisdictionCode) void checkSplashStatus(getApiRegion(jurisdictionCode));
  }, [jurisdictionCode]);
  return isSplashed ? <OutageScreen /> : children;
}
