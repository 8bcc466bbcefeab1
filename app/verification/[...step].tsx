/*
 * Takes the paths under `verification` that have no more specific route, and shows `ComingScreen`
 * with the route's pattern as its page.
 */
import { ComingScreen } from '@varantis/app-shell/ComingScreen';

export default function Page() {
  return <ComingScreen page="verification/[...step]" />;
}
