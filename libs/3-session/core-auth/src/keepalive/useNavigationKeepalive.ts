import { usePathname } from 'expo-router';
import { useEffect } from 'react';
import { sessionKeepalive } from './sessionKeepalive';

/** Mounted once, inside the router: moving about in the app is activity. */
export function useNavigationKeepalive(): void {
  const pathname = usePathname();
  useEffect(() => sessionKeepalive.ping(), [pathname]);
}
