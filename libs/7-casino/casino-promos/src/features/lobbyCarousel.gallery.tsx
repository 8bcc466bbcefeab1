/*
 * Shows the lobby's bonus carousel in the gallery with two chosen promotions, next to the data
 * provider that it needs.
 */
import type { GalleryEntry } from '@varantis/ui/gallery';

import { createPromosLobbyBonusCarousel, createPromosLobbyDataProvider } from './features';

const DataProvider = createPromosLobbyDataProvider()({ region: { countryCode: 'us', stateCode: 'nj' } });
const BonusCarousel = createPromosLobbyBonusCarousel();

export const gallery: GalleryEntry = {
  name: 'PromosLobbyBonusCarousel',
  // Without the provider nothing here would start the list, and the carousel would stay empty.
  component: (props) => (
    <>
      <DataProvider />
      <BonusCarousel {...props} />
    </>
  ),
  states: { 'two chosen ones': { filterConfigIds: ['bc-4102', 'bc-4101'] } },
  width: 375,
};
