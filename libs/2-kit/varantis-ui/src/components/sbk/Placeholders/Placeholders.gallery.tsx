/*
 * Shows both placeholder views in one gallery entry, using the inner components, which log no
 * warning.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { EventHeaderComponent, MarketFixtureComponent } from './Placeholders';

const Both = () => (
  <>
    <EventHeaderComponent />
    <MarketFixtureComponent />
  </>
);

export const gallery: GalleryEntry = { name: 'Placeholders', component: Both };
