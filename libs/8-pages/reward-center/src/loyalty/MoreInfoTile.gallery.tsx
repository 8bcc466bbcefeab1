/*
 * Registers MoreInfoTile in the gallery with one sample promotion, whose slug is what a press
 * navigates by.
 */
import type { GalleryEntry } from '@varantis/ui/gallery';

import { MoreInfoTile } from './MoreInfoTile';

const item = {
  uid: 'cb-905',
  slug: 'game-of-the-month',
  title: 'Game of the Month',
  // The sandbox draws it.
  bannerImage: '/casino/pictures/promotions/nj/cb-905/banner',
};

export const gallery: GalleryEntry = { name: 'MoreInfoTile', component: MoreInfoTile, props: { item } };
