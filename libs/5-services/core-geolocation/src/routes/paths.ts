/*
 * Names the location and racebook routes and tells from the current path whether the player is in
 * the racebook.
 */
import { usePathname } from 'expo-router';

export const GEO_ROUTE_PATH = '/(dialog)/geo-compliance';
export const GEO_ERROR_ROUTE_PATH = '/(dialog)/geo-compliance-error';

export const RACEBOOK_ROUTE_PATH = '/(modal)/racebook';
/**
 * The pathname leaves out groups such as (modal).
 */
const RACEBOOK_ROUTE_SEGMENT = 'racebook';
export const RACEBOOK_GEO_ROUTE_PATH = '/(dialog)/racebook-geo-compliance';
export const RACEBOOK_GEO_ERROR_ROUTE_PATH = '/(dialog)/racebook-geo-compliance-error';

/** Its location dialogs included. */
export const useIsOnRacebookRoute = (): boolean => usePathname().includes(RACEBOOK_ROUTE_SEGMENT);
