/** A partner at which players prove who they are in person. */
interface Venue {
  id: string;
  name: string;
  lat: number;
  lng: number;
  address: string;
  city: string;
  state: string;
  /**
   * A string, because some begin with zeros, which a number would lose.
   */
  zip: string;
  /** The edition and state for which editors list it. */
  listedFor: string;
}

/**
 * Takes the edition and the state once and returns a function that builds venues for them, so a
 * whole group shares these two values. Its arguments go by position: latitude comes before
 * longitude, and swapping the two would still compile.
 */
const listed =
  (listedFor: string, state: string) =>
  (id: string, name: string, lat: number, lng: number, address: string, city: string, zip: string): Venue => ({
    id,
    name,
    lat,
    lng,
    address,
    city,
    state,
    zip,
    listedFor,
  });

const mississippi = listed('vrn', 'MS');
const nevada = listed('vrn-nv', 'NV');
/**
 * The same state as the line above under another edition, so the state alone doesn't tell which
 * list a venue is on.
 */
const brockfield = listed('bq', 'NV');
const puertoRico = listed('vrn-pr', 'PR');
const washington = listed('vrn-wa-ov', 'WA');

/**
 * Two entries of different editions share one position, so coordinates don't identify a venue; the
 * id does.
 */
export const VENUES: readonly Venue[] = [
  mississippi('gulfwind', 'Gulfwind Pavilion', 30.401, -88.89, '1400 Shoreline Drive', 'Biloxi', '39530'),
  mississippi('silver-heron', 'Silver Heron Sportsbook', 32.318, -90.171, '215 Foundry Street', 'Jackson', '39201'),
  mississippi('old-ferry', 'Old Ferry House', 32.349, -90.881, '8 Ferry Landing', 'Vicksburg', '39180'),
  mississippi('copper-lantern', 'Copper Lantern Hotel', 31.558, -91.408, '77 Bluff Road', 'Natchez', '39120'),
  mississippi('twin-cedars', 'Twin Cedars Lodge', 32.366, -88.702, '900 Cedar Lane', 'Meridian', '39301'),
  nevada('desert-bell', 'Desert Bell Hotel', 36.131, -115.163, '3900 Paloverde Avenue', 'Las Vegas', '89109'),
  nevada('painted-mesa', 'Painted Mesa Resort', 39.53, -119.814, '260 Juniper Street', 'Reno', '89501'),
  brockfield('silver-spur', 'Silver Spur Casino', 36.17, -115.146, '410 Juniper Street', 'Las Vegas', '89101'),
  brockfield('dry-creek', 'Dry Creek Station', 36.029, -114.973, '75 Quarry Road', 'Henderson', '89015'),
  brockfield('high-sierra', 'High Sierra Hotel', 39.53, -119.814, '12 Ridgeline Drive', 'Reno', '89501'),
  puertoRico('casa-marea', 'Casa Marea', 18.457, -66.075, '12 Calle del Faro', 'San Juan', '00907'),
  washington('orvanic-hall', 'Orvanic Resort', 47.653, -117.43, '1 Orvanic Way', 'Spokane', '99201'),
];
