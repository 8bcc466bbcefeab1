export { fetchDialogCode } from './fetchDialogCode';
export {
  GEO_ROUTE_PATH,
  RACEBOOK_GEO_ERROR_ROUTE_PATH,
  RACEBOOK_GEO_ROUTE_PATH,
  RACEBOOK_ROUTE_PATH,
  RACEBOOK_ROUTE_SEGMENT,
  useIsOnRacebookRoute,
} from './paths';
export { useGeoComplianceRoute } from './useGeoComplianceRoute';
