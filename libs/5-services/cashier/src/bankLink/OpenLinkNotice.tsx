/*
 * Watches the one bank link that bankLinks keeps open under ONE, and tells the player while its
 * outcome is in doubt.
 */
import { useValue } from '@varantis/state';
import { FindingOutNotice } from '../outcomes/OpenRequestNotice';
import { ONE } from '../outcomes/paymentRules';
import { bankLinks } from './bankLinks';

/** While nobody knows yet whether the last link was made. */
export function OpenLinkNotice() {
  const state = useValue(() => bankLinks.open$[ONE]?.get()?.state);
  // A link still being sent isn't in doubt yet.
  if (!state || state === 'sending') return null;
  return (
    <FindingOutNotice
      subject="your bank account was linked"
      whereToLook="Please check your connection."
      isOverdue={state === 'overdue'}
    />
  );
}
