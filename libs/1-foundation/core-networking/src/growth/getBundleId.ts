/*
 * Reads the bundle id from the branding at each call.
 */
import { branding } from '@varantis/core-buildtime-config';

export const getBundleId = (): string => branding.bundleId;
