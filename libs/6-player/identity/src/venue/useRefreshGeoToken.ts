import { useState } from 'react';
import { takeGeoPacket } from './runBeaconCheck';
import { tetheredRegActions } from './tetheredReg';

const NO_PACKET = 'No geo packet available in result';

/** For another try at sending documents from a venue: the last packet may have grown too old. */
export function useRefreshGeoToken() {
  const [isRefreshing, setIsRefreshing] = useState(false);
  async function refresh(): Promise<string> {
    setIsRefreshing(true);
    try {
      return await takeGeoPacket(NO_PACKET);
    } catch (error) {
      if (error instanceof Error && error.message === NO_PACKET) {
        tetheredRegActions.setGeoComplyEncodedToken({ data: null, error: NO_PACKET });
      }
      throw error;
    } finally {
      setIsRefreshing(false);
    }
  }
  return { refresh, isRefreshing };
}
