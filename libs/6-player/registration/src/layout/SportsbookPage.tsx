import { LoadingOverlay } from '@varantis/sign-up-journey/views';
import { leaveSiteInPlace, webHomepageUrl } from '@varantis/identity/webExits';
import { useGlobalSearchParams, usePathname } from 'expo-router';
import { useEffect } from 'react';
import { searchOf } from './searchOf';

/**
 * Any address that the sign-up's own site doesn't have. The login, the help with it and all the rest stand on the
 * sportsbook's site, under the same path.
 */
export function SportsbookPage() {
  // The router keeps the address that it didn't find as a parameter of its own.
  const { 'not-found': _address, ...params } = useGlobalSearchParams();
  // The home page is asked for by its group, which is no part of an address. Whole segments alone are taken out:
  // what is left must begin with a slash, or it could name another host.
  const path = usePathname().replace(/\/\([^/]*\)(?=\/|$)/g, '');
  const url = webHomepageUrl() + path + searchOf(params);
  useEffect(() => leaveSiteInPlace(url), [url]);
  return <LoadingOverlay visible />;
}
