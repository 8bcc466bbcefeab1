import { Kyc } from '@varantis/core-kyc/store';
import {
  useDormancyReactivationRedirect,
  usePostLoginKycCheck,
  useVerifiedSuccessRedirect,
} from '@varantis/identity/kyc';
import { setSafeguardRunning } from '@varantis/platform';
import { useEffect } from 'react';

/** Nothing that costs money starts before the status is known: an unknown one would pass as verified. */
export function IdentityCheck(): null {
  useEffect(() => Kyc.subscribe((result) => setSafeguardRunning('known identity status', result !== null)), []);
  usePostLoginKycCheck();
  useVerifiedSuccessRedirect();
  useDormancyReactivationRedirect();
  return null;
}
