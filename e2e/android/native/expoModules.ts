/*
 * Puts the `expo` global into the app's realm, with plain objects in the place of Expo's native
 * modules. Permissions and secure values live in the `Device`, so they outlast a restart, while
 * the list of loaded fonts begins anew with each installation. `moduleRegistry` builds a module
 * when the app first asks for it and fills in methods that the table leaves out. The global has to
 * be there before the app's code looks up its modules.
 */
import { randomFillSync, randomUUID } from 'node:crypto';
import type { Realm } from '../Realm';
import { EventEmitter, moduleRegistry, type Device } from './fakeModule';
import type { Network } from './network';

/** A player who allows whatever the app asks for. */
function permission({ permissions }: Device, kind: 'location' | 'notifications') {
  // Looks at the device on each call, so an answer given in an earlier run counts. Before a
  // request the status is "undetermined", and "denied" never occurs.
  const read = async () => {
    const granted = permissions.has(kind);
    return { granted, canAskAgain: true, status: granted ? 'granted' : 'undetermined' };
  };
  const request = () => {
    permissions.add(kind);
    return read();
  };
  return { read, request };
}

/**
 * The synchronous and the asynchronous methods work on the same map, so a value written by one is
 * seen at once by the other. The setters take the value first and the key second.
 */
function secureStore({ secureStore: values }: Device) {
  // A missing key gives `null`, not `undefined`; an empty string is kept as it is.
  const get = (key: string) => values.get(key) ?? null;
  const set = (value: string, key: string) => void values.set(key, value);
  return {
    getValueWithKeySync: get,
    setValueWithKeySync: set,
    getValueWithKeyAsync: async (key: string) => get(key),
    setValueWithKeyAsync: async (value: string, key: string) => set(value, key),
    deleteValueWithKeyAsync: async (key: string) => void values.delete(key),
  };
}

/** The `expo` global with its base classes and the native modules of Expo's packages. */
export function installExpoModules(realm: Realm, device: Device, network: Network, appConfig: object): void {
  const location = permission(device, 'location');
  const notifications = permission(device, 'notifications');
  // The module returns this very array, so a font shows up as loaded as soon as `loadAsync` has
  // added its name.
  const fonts: string[] = [];

  // `null` and a missing entry differ: `null` makes the lookup give `undefined`, as for a module
  // that isn't installed, while a name that isn't listed still gets a module whose methods do
  // nothing. A module that the app must find absent therefore needs its `null` here.
  const table: Record<string, object | null> = {
    ExpoFetchModule: network.ExpoFetchModule,
    ExponentConstants: { manifest: JSON.stringify(appConfig), executionEnvironment: 'bare' },
    ExpoLinking: { getLinkingURL: () => null },
    ExpoFontLoader: { getLoadedFonts: () => fonts, loadAsync: async (name: string) => void fonts.push(name) },
    ExpoAsset: { downloadAsync: async (path: string) => `file://${path}` },
    ExpoImage: { Image: class {} },
    ExpoCrypto: { randomUUID, getRandomValues: randomFillSync },
    ExpoCryptoAES: { EncryptionKey: class {}, SealedData: class {} },
    ExpoDevice: {
      osName: 'Android',
      osVersion: '15',
      deviceType: 1,
      isDevice: true,
      manufacturer: 'Maker',
      brand: 'maker',
      modelName: 'Model 9',
      // Not ASCII on purpose: it may never end up in a header as it is.
      deviceName: 'Vera’s phone',
    },
    ExpoApplication: {
      applicationId: 'example.app',
      nativeApplicationVersion: '1.0.0',
      nativeBuildVersion: '1',
      androidId: '9774d56d682e549c',
    },
    ExpoSecureStore: secureStore(device),
    ExpoLocation: {
      getForegroundPermissionsAsync: location.read,
      requestForegroundPermissionsAsync: location.request,
      hasServicesEnabledAsync: async () => true,
    },
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: notifications.read,
      requestPermissionsAsync: notifications.request,
    },
    // A build without the push service's file, as every developer's is.
    ExpoPushTokenManager: {
      // Uses the realm's own `Error`, because `instanceof Error` in the app's code is false for an
      // error of Node's realm.
      getDevicePushTokenAsync: () => Promise.reject(new realm.global.Error('The push service is not initialized')),
    },
    ExpoNetwork: { getNetworkStateAsync: async () => ({ isConnected: true, isInternetReachable: true, type: 'WIFI' }) },
    ExpoLocalAuthentication: {
      // Hardware, an enrolled finger and a successful check belong together: the login by
      // fingerprint in the tests needs all three.
      hasHardwareAsync: async () => true,
      isEnrolledAsync: async () => true,
      // A fingerprint.
      supportedAuthenticationTypesAsync: async () => [1],
      authenticateAsync: async () => ({ success: true }),
    },
    ExpoWebBrowser: { openBrowserAsync: async () => ({ type: 'opened' }) },
    ExpoVideo: {
      VideoPlayer: class extends EventEmitter {
        /**
         * Only the module gets its missing methods filled in, not the instances of this class, so
         * a method that the app calls on a player has to be written out. Playing emits no event.
         */
        play() {}
        release() {}
      },
    },
    BluetoothState: { isOn: async () => true },
    SteadyClock: { now: () => performance.now() },
    ExpoScreenCapture: { preventScreenCapture: async () => {}, allowScreenCapture: async () => {} },
    ExpoScreenOrientation: {},
    ExpoSpeechRecognition: { isRecognitionAvailable: () => true },
    ReactNativePasskeys: { isSupported: () => true },
    // As in a build whose settings name no update address.
    ExpoUpdates: { isEnabled: false, isEmbeddedLaunch: true, manifest: null, manifestString: null, localAssets: {} },

    // Not in the build.
    EXDevLauncher: null,
    ExpoAppMetrics: null,
    ExpoDevLauncher: null,
    ExpoGo: null,
    ExpoObserve: null,
    LocationCompliance: null,
  };
  // One emitter serves as base for all four classes. Each module is an emitter of its own with the
  // table's members copied onto it, so listeners of one module don't hear another.
  const expo = {
    EventEmitter,
    NativeModule: EventEmitter,
    SharedObject: EventEmitter,
    SharedRef: EventEmitter,
    uuidv4: randomUUID,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    modules: moduleRegistry(table, (members) => Object.assign(new EventEmitter(), members)),
  };
  Object.assign(realm.global, { expo });
}
