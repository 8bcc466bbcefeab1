import { getSettings } from '@varantis/core-buildtime-config';
import { fetchedOnUse } from '@varantis/platform';
import type { VenueMapProps } from './mapTypes';
import { PlainMap } from './PlainMap';

// Without a key the provider's view ends the app.
const ProviderMap = fetchedOnUse(async () => (await import('./ProviderMap')).default);

export const VenueMap = (props: VenueMapProps) =>
  getSettings().googleMapsApiKey ? <ProviderMap {...props} /> : <PlainMap {...props} />;
