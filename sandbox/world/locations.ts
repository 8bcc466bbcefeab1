import { MINUTE_MS, type Clock } from './clock';

export type Product = 'sportsbook' | 'racebook';

interface Coordinates {
  lat: number;
  lon: number;
}

/** Where every device is said to be. Whatever is left out is as a player in the right state would have it. */
interface Whereabouts {
  /** A state's code, or empty for a place that can't be told. */
  detectedState?: string;
  /** Inside the state, but where betting is not allowed. */
  isOutsideFence?: boolean;
  /** How long a location counts from when it was taken; negative: it arrives expired. */
  validityMs?: number;
  /** Null: the verdict has none. */
  coordinates?: Coordinates | null;
  hints?: string[];
  /** The name of the retail venue whose beacon is in reach. */
  venue?: string;
  /** The rest holds for this product only. */
  product?: Product;
}

type LocationVerdict =
  | { isAccepted: true; detectedState: string; expiresAt: number; coordinates: Coordinates | null }
  | { isAccepted: false; detectedState: string; hints: string[] };

const VALIDITY_MS = 30 * MINUTE_MS;

const JACKSON = { lat: 32.3, lon: -90.2 };
const PLACES: Record<string, Coordinates> = {
  nj: { lat: 40.2, lon: -74.5 },
  pa: { lat: 40, lon: -75.4 },
  mi: { lat: 42.7, lon: -84.5 },
  wv: { lat: 38.6, lon: -80.9 },
  on: { lat: 43.7, lon: -79.4 },
  ab: { lat: 51, lon: -114.1 },
  me: { lat: 43.7, lon: -70.3 },
  nv: { lat: 36.2, lon: -115.1 },
  'wa-ov': { lat: 47.7, lon: -117.4 },
};

/** The last verdict on each session's location. A new login begins without one. */
export class Locations {
  whereabouts: Whereabouts = {};
  private readonly verdicts = new Map<string, LocationVerdict>();

  constructor(private readonly clock: Clock) {}

  reset(): void {
    this.whereabouts = {};
    this.verdicts.clear();
  }

  /** Judges a location that was taken at `takenAt`, for play in `state`. */
  judge(sessionId: string, product: Product, state: string, takenAt: number): LocationVerdict {
    const given = (this.whereabouts.product ?? product) === product ? this.whereabouts : {};
    const { validityMs = VALIDITY_MS, coordinates = PLACES[state] ?? JACKSON, hints = [] } = given;
    const isStale = this.clock.now() - takenAt >= Math.max(validityMs, VALIDITY_MS);
    const detectedState = isStale ? '' : (given.detectedState ?? state);
    const verdict: LocationVerdict =
      detectedState === state && !given.isOutsideFence
        ? { isAccepted: true, detectedState, expiresAt: takenAt + validityMs, coordinates }
        : { isAccepted: false, detectedState, hints };
    this.verdicts.set(`${product}/${sessionId}`, verdict);
    return verdict;
  }

  verdictOn(sessionId: string, product: Product): LocationVerdict | undefined {
    return this.verdicts.get(`${product}/${sessionId}`);
  }
}
