/*
 * Supplies the site's name and its web origin, which is read from the settings at each call.
 */
import { getSettings } from '@varantis/core-buildtime-config';

export const SITE_NAME = 'Varantis Sportsbook';

export const sportsbookWebHome = (): string => getSettings().sportsbookWebOrigin;
