/*
 * Shows the tray with four sample tiles, enough for two rows of two, and, as its loading state,
 * the skeleton that takes over when there is no title.
 */
import type { GalleryEntry } from '@varantis/ui/gallery';

import { JackpotTray, JackpotTraySkeleton } from './JackpotTray';

const tiles = ['Lucky Reef', 'Golden Harbor', 'Night Market', 'Copper Canyon'].map((title, index) => ({
  id: String(index),
  title,
  imageUrl: '',
}));

export const gallery: GalleryEntry = {
  name: 'JackpotTray',
  component: ({ title }: { title?: string }) =>
    title ? <JackpotTray title={title} jackpotId="1" tiles={tiles} onTilePress={() => {}} /> : <JackpotTraySkeleton />,
  props: { title: 'Harbor Jackpot' },
  states: { loading: { title: undefined } },
  width: 300,
};
