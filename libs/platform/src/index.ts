export { jurisdictionScope, playerScope } from './playerScope';
export type { PlayerMark } from './playerScope';
export { centsToDollars, dollarsToCents } from './money';
export { readTypedAmount } from './typedAmount';
export type { TypedAmount } from './typedAmount';
export { toAsciiDigits } from './asciiDigits';
export { CURRENCY_SYMBOLS, formatCentsAsCurrency, formatCurrency, formatCurrencyCompact } from './formatCurrency';
export { forgetPlatformTimeForTests, learnPlatformTime, platformNow } from './platformClock';
export { steadyNow } from './steadyNow';
export { recorder } from './recorder';
export { useNow } from './useNow';
export { middayOf, useToday } from './useToday';
export { canOpenUrl, openUrl, registerWebOrigin } from './openUrl/openUrl';
export { openAuthSession } from './authSession/openAuthSession';
export { PageView } from './pageView/PageView';
export { literal as scriptLiteral } from './pageView/pageRules';
export type { PageMessage, PageViewHandle } from './pageView/types';
export { isSecureAddress } from './isSecureAddress';
export { UrlBuilder } from './urlBuilder';
export { runWhenRouterReady, setRouterReady, waitForRouterReady } from './routerReady';
export { permissions, setPermissionsForTests } from './permissions/permissions';
export type { PermissionKind, PermissionState } from './permissions/types';
export {
  getAndroidBluetoothPermissions,
  requestAndroid31Permissions,
  requestAndroidBluetooth,
} from './permissions/androidBluetooth';
export { hideSplash, keepSplash } from './splash/splash';
export { generateSecureUUID, generateUUID } from './generateUUID';
export { whenIdle } from './whenIdle';
export { biometrics, setBiometricsForTests } from './biometrics/biometrics';
export type { BiometricSensor } from './biometrics/types';
export { onSystemBack, watchSystemBack } from './systemBack/onSystemBack';
export { enterPart, focusHolder, onEscape, openDialog, rememberPlace, steerFocus } from './focusPlace/focusPlace';
export { settleWithin, withTimeout } from './withTimeout';
export { areSafeguardsRunning, setSafeguardRunning } from './safeguards';
