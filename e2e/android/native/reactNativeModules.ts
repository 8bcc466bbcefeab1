import { version as nitroVersion } from 'react-native-nitro-modules/package.json';
import { version as reactNativeVersion } from 'react-native/package.json';
import type { Callback, Realm } from '../Realm';
import { fakeModule, hostObject, moduleRegistry, safeArea, screen, type Device } from './fakeModule';
import type { Network } from './network';

/**
 * The values can be read as plain properties and through getConstants() alike.
 */
const constants = (values: object) => ({ ...values, getConstants: () => values });

/**
 * Permissions are held by kind: granting BLUETOOTH_SCAN also makes a check of BLUETOOTH_CONNECT
 * succeed. Whatever matches neither word counts as location.
 */
function kindOf(permission: string) {
  if (permission.includes('BLUETOOTH')) return 'bluetooth';
  return permission.includes('NOTIFICATIONS') ? 'notifications' : 'location';
}

/**
 * The map belongs to the device under its id, so two stores opened with the same id share their
 * entries.
 */
function keyValueStore({ stores }: Device, id: string) {
  const values = stores.get(id) ?? new Map<string, unknown>();
  stores.set(id, values);
  return fakeModule({
    getString: (key: string) => values.get(key),
    getAllKeys: () => [...values.keys()],
    set(key: string, value: unknown) {
      // Only null and undefined are refused as values: 0, false and an empty string are stored.
      if (!key || value === null || value === undefined) throw new Error('MMKV: a key and a value are required');
      values.set(key, value);
    },
    remove: (key: string) => values.delete(key),
    contains: (key: string) => values.has(key),
    clearAll: () => values.clear(),
  });
}

/** No animation thread runs: what is sent to it is dropped, and what is made for it is an empty reference. */
function workletsProxy(realm: Realm) {
  // Built with the realm's own Object, so its prototype is the one that code in there knows.
  const reference = () => Object.assign(new realm.global.Object(), { __serializableRef: true });
  const method = (name: string) => {
    // The name alone decides: the two getters answer false, runOn… and schedule… do nothing, and
    // any other method returns a reference.
    if (/^(getStaticFeatureFlag|synchronizableGet)/.test(name)) return () => false;
    return /^(runOn|schedule)/.test(name) ? () => {} : reference;
  };
  return new Proxy({}, { get: (_, name) => method(String(name)) });
}

/** The native modules of React Native itself and of the packages that are not Expo modules. */
export function installReactNativeModules(
  realm: Realm,
  device: Device,
  network: Network,
  firstLink: string | null,
): void {
  const [major, minor, patch] = reactNativeVersion.split('.').map(Number);
  // Called in two steps: the value is made while the table is built, but the global appears only
  // when the returned function runs.
  const install = (name: string, value: object) => () => {
    realm.global[name] = value;
    return true;
  };
  // No request is ever denied, and the kind is remembered for later checks.
  const grant = (permission: string) => {
    device.permissions.add(kindOf(permission));
    return 'granted';
  };

  const table: Record<string, object | null> = {
    PlatformConstants: constants({
      reactNativeVersion: { major, minor, patch },
      Version: 35,
      Release: '15',
      uiMode: 'normal',
      isTesting: false,
    }),
    DeviceInfo: constants({ Dimensions: { window: screen, screen }, isEdgeToEdge: true }),
    SourceCode: constants({ scriptURL: 'assets://index.android.bundle' }),
    AppState: constants({ initialAppState: 'active' }),
    I18nManager: constants({ isRTL: false }),
    StatusBarManager: {
      ...constants({ HEIGHT: safeArea.insets.top }),
      setStyle: (style: string) => void (device.statusBarStyle = style),
    },
    RNCSafeAreaContext: constants({ initialWindowMetrics: safeArea }),
    Appearance: { getColorScheme: () => 'light' },
    AccessibilityInfo: {
      isReduceMotionEnabled: (answer: Callback) => answer(false),
      isTouchExplorationEnabled: (answer: Callback) => answer(false),
    },
    ExceptionsManager: {
      reportException({ message, isFatal }: { message: string; isFatal: boolean }) {
        // Noted instead of thrown: a fatal "x" becomes "Crash: x".
        realm.problems.add(`${isFatal ? 'Crash' : 'Exception'}: ${message}`);
      },
    },
    NativeMicrotasksCxx: { queueMicrotask: (callback: Callback) => queueMicrotask(realm.guard(callback)) },
    NativeIdleCallbacksCxx: {
      // The time left never shrinks, so work that checks it is not cut short.
      requestIdleCallback: (callback: Callback) => realm.after(5, () => callback({ timeRemaining: () => 50 })),
      cancelIdleCallback: realm.cancel,
    },
    IntentAndroid: { getInitialURL: async () => firstLink, openURL: async () => {} },
    PermissionsAndroid: {
      checkPermission: async (permission: string) => device.permissions.has(kindOf(permission)),
      shouldShowRequestPermissionRationale: async () => false,
      requestPermission: async (permission: string) => grant(permission),
      requestMultiplePermissions: async (permissions: string[]) =>
        Object.fromEntries(permissions.map((permission) => [permission, grant(permission)])),
    },
    WebSocketModule: network.WebSocketModule,
    NitroModules: {
      install: () =>
        void install(
          'NitroModulesProxy',
          fakeModule({
            version: nitroVersion,
            // Unboxing gives back the very value that was boxed.
            box: (value: unknown) => hostObject({ unbox: () => value }),
            // The requested name is ignored: every hybrid object is a factory for key-value
            // stores.
            createHybridObject: () => fakeModule({ createMMKV: ({ id }: { id: string }) => keyValueStore(device, id) }),
          }),
        )(),
    },
    WorkletsModule: { installTurboModule: install('__workletsModuleProxy', workletsProxy(realm)) },
    ReanimatedModule: { installTurboModule: install('__reanimatedModuleProxy', fakeModule({})) },
    RNGestureHandlerModule: { install: () => true },

    // Not in a release build, or optional and replaced by JavaScript defaults.
    DevLoadingView: null,
    EXDevLauncher: null,
    ExponentConstants: null,
    ExpoObserve: null,
    LocationCompliance: null,
    NativePerformanceCxx: null,
    NativeUnimoduleProxy: null,
    Perf: null,
    RedBox: null,
    UIManager: null,
  };
  // Members are spread last, so a module's own getConstants replaces the empty default.
  realm.global.nativeModuleProxy = moduleRegistry(table, (members) => ({ getConstants: () => ({}), ...members }));
}
