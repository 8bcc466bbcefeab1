export { fetchDialogCode } from './fetchDialogCode';
export { GEO_ROUTE_PATH, RACEBOOK_ROUTE_PATH, useIsOnRacebookRoute } from './paths';
export { useGeoComplianceRoute } from './useGeoComplianceRoute';
