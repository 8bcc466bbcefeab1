import type { Position } from './tetheredReg';

interface MapMarker {
  id: string;
  title: string;
  position: Position;
  description?: string;
}

export interface VenueMapProps {
  center: Position;
  /** Otherwise the centre is that of the state. */
  isPlayerAtCenter: boolean;
  markers: readonly MapMarker[];
  selectedId?: string;
  onPressMarker: (id: string) => void;
}
