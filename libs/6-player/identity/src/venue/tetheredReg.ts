import { playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';
import { synced } from '@varantis/state/synced';
import { createObservablePersistPlugin, createPersistentStorage } from '@varantis/storage';

/** A venue at which players can prove who they are. */
export interface TetheredRegLocation {
  uid: string;
  title: string;
  latitude: number;
  longitude: number;
  address: string;
  city: string;
  state: string;
  zipCode: string;
}

export interface Position {
  lat: number;
  lng: number;
}

/** What the page of the venues shows beside its map. */
export type VenueView =
  | 'map'
  | 'mapAndLearnMore'
  | 'mapAndLocationsList'
  | 'mapAndHelp'
  | 'mapAndFaq'
  | 'mapAndDirections'
  | 'mapAndBeaconDetection';

interface TetheredRegState {
  view: VenueView | null;
  deviceLocation: Position | null;
  /** The venue chosen last, to which directions lead. */
  focusedLocationOnMap: (Position & { name: string }) | null;
  /** The last location packet that proves where the player is, or why there is none. */
  geoComplyEncodedToken: { data: string | null; error: string | null };
  bluetoothState: { permission: 'unknown' | 'granted' | 'denied'; enabled: boolean };
  /** A developer's switch, without effect in production. */
  devBypassBeacon: boolean;
}

const newVisit = (): TetheredRegState => ({
  view: null,
  deviceLocation: null,
  focusedLocationOnMap: null,
  geoComplyEncodedToken: { data: null, error: null },
  bluetoothState: { permission: 'unknown', enabled: false },
  devBypassBeacon: false,
});

/** The venues are there at once on the next visit, and without a network. */
export const regLocations$ = observable(
  synced<TetheredRegLocation[]>({
    initial: [],
    persist: {
      name: 'tethered_reg_locations_v1',
      plugin: createObservablePersistPlugin(createPersistentStorage()),
    },
  }),
);

/** What the parts of the venues' page share. */
export const tetheredReg$ = observable<TetheredRegState>(newVisit());

const setter =
  <Field extends keyof TetheredRegState>(field: Field) =>
  (value: TetheredRegState[Field]): void => {
    tetheredReg$.assign({ [field]: value });
  };

export const tetheredRegActions = {
  reset: (): void => tetheredReg$.set(newVisit()),
  setRegLocations: (venues: TetheredRegLocation[]): void => regLocations$.set(venues),
  setView: setter('view'),
  setDeviceLocation: setter('deviceLocation'),
  setFocusedLocationOnMap: setter('focusedLocationOnMap'),
  setDevBypassBeacon: setter('devBypassBeacon'),
  setGeoComplyEncodedToken: (token: Partial<TetheredRegState['geoComplyEncodedToken']>): void => {
    tetheredReg$.geoComplyEncodedToken.assign(token);
  },
  setBluetoothState: (state: Partial<TetheredRegState['bluetoothState']>): void => {
    tetheredReg$.bluetoothState.assign(state);
  },
};

playerScope.register({ name: 'visit to a venue', reset: tetheredRegActions.reset });
