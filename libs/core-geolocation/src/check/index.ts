export {
  createGeoComplianceGeoComplyAdapter,
  createGeoComplianceGeoComplyAdapterFactory,
  geoComplyConfig,
} from '../adapter/adapterFactory';
export { useGeoComplianceLifecycle } from './useGeoLifecycle';
