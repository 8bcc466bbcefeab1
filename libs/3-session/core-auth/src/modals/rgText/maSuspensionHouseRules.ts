/*
 * Supplies the suspension notice for Massachusetts, in either case of the code, and null
 * otherwise.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import type { RgEntry } from './types';

/** Massachusetts wants a suspended player to be told how to dispute the suspension. */
const MA_SUSPENSION_HOUSE_RULES: RgEntry = {
  text: 'Please review our House Rules for more information about your rights as a player as well as how to file a complaint if you believe this suspension was made in error.',
  links: [
    {
      linkText: 'House Rules',
      // A getter, so the origin is read from the settings when the link is used, not once when the
      // module loads.
      get link() {
        return `${getSettings().mainWebOrigin}/sportsbook-and-casino/ma/support/house-rules`;
      },
    },
  ],
};

export const getMaSuspensionHouseRules = (code?: string | null): RgEntry | null =>
  code?.toLowerCase() === 'ma' ? MA_SUSPENSION_HOUSE_RULES : null;
