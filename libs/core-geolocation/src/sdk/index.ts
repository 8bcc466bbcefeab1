export { GeoComplyExpirationChallengeMonitor, GeoComplyIpChallengeMonitor } from '../adapter/challengeMonitors';
export { GeoComplianceGeoComplyAdapter } from '../adapter/GeoComplianceGeoComplyAdapter';
export { createGeoComplyApi, PamGeoComplyService } from '../service/PamGeoComplyService';
export { GeoComplyNativePluginSdk } from './GeoComplyNativePluginSdk';
export { GeoComplyWebPluginSdk } from './GeoComplyWebPluginSdk';
export { GeoComplyErrorCodes, GeoComplySDKError, IPChangeDetectionErrorCodes } from './sdkErrors';
