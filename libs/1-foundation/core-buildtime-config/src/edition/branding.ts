import { getEdition } from './context';

/** The app's name and its store bundle id. */
export const branding = {
  get appName(): string {
    return getEdition().appName;
  },
  get bundleId(): string {
    return getEdition().bundleId;
  },
};
