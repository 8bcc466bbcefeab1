export { createScope, jurisdictionScope, playerScope } from './playerScope';
export type { PlayerMark, ScopedFeature } from './playerScope';
export { centsToDollars, dollarsToCents } from './money';
export { createRecorder, recorder } from './recorder';
export type { RecorderEntry } from './recorder';
export { useNow } from './useNow';
export { openUrl, registerWebOrigin } from './openUrl/openUrl';
export type { OpenUrlOptions } from './openUrl/openUrl';
export { PageView } from './pageView/PageView';
export type { PageMessage, PageViewHandle, PageViewProps } from './pageView/types';
export { UrlBuilder } from './urlBuilder';
export { runWhenRouterReady, setRouterReady, waitForRouterReady } from './routerReady';
export { permissions, setPermissionsForTests } from './permissions/permissions';
export type { PermissionKind, PermissionState } from './permissions/types';
export {
  getAndroidBluetoothPermissions,
  requestAndroid31Permissions,
} from './permissions/androidBluetooth';
export { hideSplash, keepSplash } from './splash/splash';
export { whenIdle } from './whenIdle';
export { biometrics, setBiometricsForTests } from './biometrics/biometrics';
export type { BiometricAnswer, BiometricSensor, DeviceBiometrics } from './biometrics/types';
