/*
 * Shows the promotion carousel in the gallery with four made-up offers. Their banners are drawn
 * inline as SVG, so the entry loads no pictures over the network.
 */
import type { GalleryEntry } from '@varantis/ui/gallery';

import { PromotionCarouselComponent } from './PromotionCarousel';

/**
 * Encoding the whole drawing is what keeps the data URI intact: a bare "#" in a colour would start
 * a fragment, and the "%" in "100% Deposit Match" would read as an escape. Each banner is its own
 * document, so the gradient id "a" can repeat.
 */
const promotion = (id: string, title: string, from: string, to: string) => ({
  id,
  title,
  banner: `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 540 200"><defs><linearGradient id="a"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs><path fill="url(#a)" d="M0 0h540v200H0z"/><circle cx="450" cy="100" r="130" fill="#fff" opacity=".12"/><text x="32" y="115" font-family="sans-serif" font-weight="700" font-size="40" fill="#fff">${title}</text></svg>`,
  )}`,
});

/**
 * Four slides of 307 with gaps of 8 come to 1252, well past the width of 700, so there is
 * something to scroll.
 */
export const gallery: GalleryEntry = {
  name: 'PromotionCarousel',
  component: PromotionCarouselComponent,
  props: {
    items: [
      promotion('spins', '50 Free Spins', '#56107F', '#D734A4'),
      promotion('match', '100% Deposit Match', '#0B4A6F', '#2BBFCA'),
      promotion('lossback', 'Lossback Weekend', '#7A1F2E', '#F59337'),
      promotion('reels', 'Bet $10, Get $20', '#0E774A', '#8BD25F'),
    ],
    onItemPress: () => undefined,
  },
  width: 700,
};
