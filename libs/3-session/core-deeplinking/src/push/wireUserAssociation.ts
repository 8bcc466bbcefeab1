import { authService, AuthStatus, parseSessionToken } from '@varantis/core-auth';
import { getBrand } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { buildUserId } from './buildUserId';
import { pushSdk } from './pushSdk';
import { reportFailure } from './reportFailure';

/** Unknown at the start, when the service may still know a player whose session ended while the app was closed. */
let associated: string | null | undefined;

function associate(): void {
  try {
    const { status, user, sessionToken } = authService.authState.peek();
    if (status === AuthStatus.AUTHENTICATED && user?.id) {
      const { externalId } = parseSessionToken(sessionToken);
      const id = buildUserId(externalId, getCurrentJurisdiction()?.jurisdictionCode, getBrand());
      if (!id || !user.email || id === associated) return;
      pushSdk.registerUser(id, user.email);
      associated = id;
      void pushSdk.pushRequestDeviceToken();
    } else if (status === AuthStatus.UNAUTHENTICATED && associated !== null) {
      pushSdk.signOutUser();
      associated = null;
    }
  } catch (error) {
    reportFailure('optimove.user_association_failure', error);
  }
}

/** Tells the push service who the player is, so that messages for one never reach the next. */
export function wireUserAssociation(): void {
  authService.authState.onChange(associate);
  // The session may have been restored before the app was idle enough to get here.
  associate();
}
