/*
 * Sets up a second, separate location check for the racebook out of the parts that the
 * sportsbook's check uses. One instance supplies the service, the store and the hook; the adapter
 * factory gets its own path and storage prefixes. The lifecycle drives that service, and the bar,
 * routes and screens below are the shared ones bound to the racebook's hook. The one link to the
 * sportsbook is its status, which decides when this check may run.
 */
import { useValue } from '@varantis/state';
import { createGeoComplianceGeoComplyAdapterFactory, deviceDependencies } from '../check/adapterFactory';
import { GeoLifecycle, useGeoLifecycle, type AdapterFactory } from '../lifecycle/useGeoLifecycle';
import { GeoComplianceInfoBar, type GeoComplianceInfoBarProps } from '../infoBar/GeoComplianceInfoBar';
import { RACEBOOK_GEO_ERROR_ROUTE_PATH, RACEBOOK_GEO_ROUTE_PATH } from '../routes/paths';
import { useGeoComplianceRoute, type GeoComplianceRouteOptions } from '../routes/useGeoComplianceRoute';
import { GeoComplianceErrorScreen } from '../screens/GeoComplianceErrorScreen';
import { GeoComplianceScreen } from '../screens/GeoComplianceScreen';
import type { ModalCopyOverrides } from '../screens/modalCopy';
import { createGeoCompliance } from '../store/createGeoCompliance';
import { geoComplianceStore } from '../store/defaultInstance';

/** The racebook's own location check: its licence, packets and verdicts never mix with the sportsbook's. */
const racebookGeoInstance = createGeoCompliance();
export const { service: RacebookGeo, store: racebookGeoStore, useGeoCompliance: useRacebookGeo } = racebookGeoInstance;

/**
 * These three prefixes keep requests, cached values and stored values of this check apart from
 * those of the sportsbook. Changing a storage or cache prefix would orphan what is already saved
 * under it.
 */
const RACEBOOK_API_PATH_PREFIX = '/geocomply-racebook';
const RACEBOOK_CACHE_KEY_PREFIX = 'geocomply_racebook';
const RACEBOOK_STORAGE_PREFIX = 'geocomply_racebook_';

export const createRacebookGeoAdapter = createGeoComplianceGeoComplyAdapterFactory(deviceDependencies, {
  apiPathPrefix: RACEBOOK_API_PATH_PREFIX,
  cacheKeyPrefix: RACEBOOK_CACHE_KEY_PREFIX,
  storagePrefix: RACEBOOK_STORAGE_PREFIX,
});

/**
 * Created once for the module, so each use of the hook below works with the same lifecycle.
 */
const lifecycle = new GeoLifecycle('racebook location check', RacebookGeo);

/** Runs the racebook's check while the sportsbook's has a result, whichever that is. */
export function useRacebookLifecycle(factory: AdapterFactory): void {
  // For example, `out-of-bounds` gives true, while `idle` and `checking` give false, also when the
  // sportsbook checks anew.
  const isSportsbookSettled = useValue(() => !['idle', 'checking'].includes(geoComplianceStore.status.get()));
  useGeoLifecycle(lifecycle, factory, isSportsbookSettled);
}

const ROUTES = {
  useGeo: useRacebookGeo,
  routePath: RACEBOOK_GEO_ROUTE_PATH,
  errorRoutePath: RACEBOOK_GEO_ERROR_ROUTE_PATH,
};

/**
 * `ROUTES` is spread last, so options can't lead this check to other paths or another store.
 */
export const useRacebookGeoRoute = (options?: Pick<GeoComplianceRouteOptions, 'enabled' | 'deferToCsa'>) =>
  useGeoComplianceRoute({ ...options, ...ROUTES });

export const RacebookGeoInfoBar = (props: GeoComplianceInfoBarProps) => (
  <GeoComplianceInfoBar {...props} useGeo={useRacebookGeo} />
);

const UNVERIFIED = 'We cannot verify your location for Racebook.';
/**
 * Replaces single texts of the dialog. The network error changes its title alone and names no body
 * of its own.
 */
const MODAL_COPY: ModalCopyOverrides = {
  unknown: {
    title: UNVERIFIED,
    body: 'Ensure that your Precise Location setting is enabled in the settings of your device.',
  },
  'network-error': { title: UNVERIFIED },
  'out-of-bounds': { title: 'You are located outside of your racebook region.' },
};

export const RacebookGeoComplianceScreen = () => (
  <GeoComplianceScreen
    useGeo={useRacebookGeo}
    copy={{ modal: MODAL_COPY }}
    retryReason="RACEBOOK_RETRY"
    errorRoutePath={RACEBOOK_GEO_ERROR_ROUTE_PATH}
  />
);

export const RacebookGeoComplianceErrorScreen = () => <GeoComplianceErrorScreen useGeo={useRacebookGeo} />;
