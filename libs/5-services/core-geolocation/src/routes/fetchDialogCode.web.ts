import { ctx as routeFiles } from 'expo-router/_ctx';

/**
 * Fetches a dialog route's code ahead of its use. A location modal often opens because the network
 * is gone, and a route that can't be fetched then would replace the app with the error page.
 */
export async function fetchDialogCode(routePath: string): Promise<void> {
  await Promise.all([routeFiles('./(dialog)/_layout.tsx'), routeFiles(`.${routePath}.tsx`)]);
}
