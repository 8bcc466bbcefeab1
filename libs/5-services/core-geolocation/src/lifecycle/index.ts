export { useGeoComplianceLifecycle } from './useGeoLifecycle';
