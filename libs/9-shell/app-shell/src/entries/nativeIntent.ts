import { redirectSystemPath as redirect } from '@varantis/core-deeplinking';
import { wireDeeplinks } from '../startup/wiring';

type Intent = Parameters<typeof redirect>[0];

/** The router asks for every address that the system hands over. */
export function redirectSystemPath(intent: Intent) {
  wireDeeplinks();
  // A dropped link at a cold start would open whatever page stands first among the routes.
  return redirect(intent) ?? (intent.initial ? '/' : null);
}
