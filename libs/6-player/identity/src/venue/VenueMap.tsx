import { getSettings } from '@varantis/core-buildtime-config';
import { lazy, Suspense } from 'react';
import type { VenueMapProps } from './mapTypes';
import { PlainMap } from './PlainMap';

// Without a key the provider's view ends the app.
const ProviderMap = lazy(() => import('./ProviderMap'));

export const VenueMap = (props: VenueMapProps) =>
  getSettings().googleMapsApiKey ? (
    <Suspense fallback={null}>
      <ProviderMap {...props} />
    </Suspense>
  ) : (
    <PlainMap {...props} />
  );
