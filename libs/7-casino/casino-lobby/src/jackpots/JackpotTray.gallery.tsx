import type { GalleryEntry } from '@varantis/ui/gallery';

import { JackpotTray, JackpotTraySkeleton } from './JackpotTray';

const game = (title: string, color: string) => ({
  id: title,
  title,
  imageUrl: `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 80"><path fill="${color}" d="M0 0h120v80H0z"/><circle cx="60" cy="40" r="24" fill="#fff" opacity=".25"/></svg>`,
  )}`,
});

const tiles = [
  game('Lucky Reef', '#0B4A6F'),
  game('Golden Harbor', '#86620B'),
  game('Night Market', '#56107F'),
  game('Copper Canyon', '#7A1F2E'),
];

export const gallery: GalleryEntry = {
  name: 'JackpotTray',
  component: ({ title }: { title?: string }) =>
    title ? <JackpotTray title={title} jackpotId="1" tiles={tiles} onTilePress={() => {}} /> : <JackpotTraySkeleton />,
  props: { title: 'Harbor Jackpot' },
  states: { loading: { title: undefined } },
  width: 300,
};
