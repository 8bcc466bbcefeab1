/*
 * Builds a ready adapter for a region from three sources: the options of the call, the defaults of
 * the factory and a function that makes the SDK client, storage and location provider. That
 * function is a parameter so that the same wiring can run with scripted parts. Nothing is built
 * until the returned function is called, and a failure there is reported to monitoring and thrown
 * on.
 */
import { getSettings, regionPamBaseUrl, type PamRegion } from '@varantis/core-buildtime-config';
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { DeviceStorageAdapter } from '@varantis/storage';
import { deviceLocationProvider } from '../device/deviceLocationProvider';
import { buildCoreMonitoringLogger } from '../monitoring/logger';
import { createSdkClient } from '../sdk/createSdkClient';
import { PamGeoComplyService } from '../service/PamGeoComplyService';
import { GeoComplyExpirationChallengeMonitor, GeoComplyIpChallengeMonitor } from './challengeMonitors';
import { GeoComplianceGeoComplyAdapter, type AdapterOptions } from './GeoComplianceGeoComplyAdapter';

interface FactoryDefaults {
  monitoringInstance?: string;
  storagePrefix?: string;
  apiPathPrefix?: string;
  cacheKeyPrefix?: string;
}

const geoComplyConfig = {
  // A getter, so the settings are read when an adapter is made and not when the module loads.
  get sdk() {
    const { geolocationWebKey: key, geolocationWebEnv: env } = getSettings();
    return { web: { key, env } };
  },
};

type MakeDependencies = (
  config: { baseUrl: string; sdk: typeof geoComplyConfig.sdk },
  storagePrefix: string,
) => Pick<AdapterOptions, 'sdkClient' | 'storage' | 'deviceLocationProvider'>;

export function createGeoComplianceGeoComplyAdapterFactory(
  makeDependencies: MakeDependencies,
  defaults: FactoryDefaults = {},
) {
  return (options: FactoryDefaults & { region: PamRegion }): GeoComplianceGeoComplyAdapter => {
    // Options win over defaults. An empty string counts as given; only null and undefined fall
    // through.
    const resolve = (name: keyof FactoryDefaults) => options[name] ?? defaults[name];
    // Resolved outside the try, because the error report needs it as well.
    const instance = resolve('monitoringInstance') ?? 'sportsbook';
    try {
      const { region } = options;
      const baseUrl = regionPamBaseUrl(region);
      const dependencies = makeDependencies(
        { baseUrl, sdk: geoComplyConfig.sdk },
        resolve('storagePrefix') ?? 'geocomply_',
      );
      // The IP monitor gets the same SDK client as the adapter, so both work on one client's
      // state. The two prefixes without a fallback here may be passed on as undefined.
      const adapter = new GeoComplianceGeoComplyAdapter({
        ...dependencies,
        region,
        geoComplyService: new PamGeoComplyService({ baseUrl, pathPrefix: resolve('apiPathPrefix') }),
        challengeMonitors: [
          new GeoComplyIpChallengeMonitor(dependencies.sdkClient),
          new GeoComplyExpirationChallengeMonitor(),
        ],
        cacheKeyPrefix: resolve('cacheKeyPrefix'),
      });
      adapter.setLogger(buildCoreMonitoringLogger(instance));
      return adapter;
    } catch (error) {
      monitoring.captureError(error, {
        domain: DOMAIN.GEOLOCATION,
        metric: 'geocomply.adapter_init_error',
        result: 'Failed-UnexpectedError',
        context: createEventContext({ instance }),
      });
      // Thrown again after the report, so the caller never gets an undefined adapter.
      throw error;
    }
  };
}

/**
 * Makes a new SDK client and storage for each adapter, while the location provider is one object
 * shared by all of them.
 */
export const deviceDependencies: MakeDependencies = ({ sdk }, storagePrefix) => ({
  sdkClient: createSdkClient(sdk),
  storage: new DeviceStorageAdapter(storagePrefix),
  deviceLocationProvider,
});

export const createGeoComplianceGeoComplyAdapter = createGeoComplianceGeoComplyAdapterFactory(deviceDependencies);
