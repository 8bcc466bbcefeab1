import { Platform } from 'react-native';

/**
 * In a browser the home page is drawn out of sight while the splash has its second: without effects,
 * so it asks for nothing yet. Only that page: one with a frame would miss what the frame says before
 * anybody listens, and a link may still lead elsewhere. A phone draws fast enough to do without.
 */
export const DRAWS_HOME_AHEAD =
  Platform.OS === 'web' && globalThis.location?.pathname === '/' && !globalThis.location.search;
