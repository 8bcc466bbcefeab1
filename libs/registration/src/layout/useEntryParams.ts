import { useGlobalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import {
  beginAttributionCapture,
  captureGlobalParams,
  captureMarketingParams,
  hydrateGlobalParams,
} from '../attribution/attribution';

/** Takes in what the link brought. True once an earlier link, kept on the device, is read as well. */
export function useEntryParams(): boolean {
  const params = useGlobalSearchParams();
  const [isKnown, setKnown] = useState(false);
  // The router gives a new record at each render.
  const key = JSON.stringify(params);

  useEffect(() => beginAttributionCapture(), []);
  useEffect(() => {
    const given = JSON.parse(key) as typeof params;
    captureGlobalParams(given)?.catch(() => {});
    captureMarketingParams(given);
  }, [key]);
  useEffect(() => {
    hydrateGlobalParams()
      .catch(() => {})
      .finally(() => setKnown(true));
  }, []);
  return isKnown;
}
