import { getSettings } from '@varantis/core-buildtime-config';

/** Whether this build is the registration alone, as a web site of its own. */
export const isStandAlone = (): boolean => getSettings().isRegistrationSite;
