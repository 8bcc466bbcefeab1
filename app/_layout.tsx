import '../global.css';
import { DRAWS_HOME_AHEAD } from '@varantis/onboarding-screens';

export { PageFailedScreen as ErrorBoundary, RootLayout as default, unstable_settings } from '@varantis/app-shell';

// Fetched only when its turn comes, the page would be late for the splash's end. A failure shows then.
if (DRAWS_HOME_AHEAD) import('./(tabs)/(home)/index').catch(() => {});
