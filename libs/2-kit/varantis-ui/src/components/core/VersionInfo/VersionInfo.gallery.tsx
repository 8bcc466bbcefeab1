/*
 * Shows the version line in the gallery in a released state.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { VersionInfo } from '.';

export const gallery: GalleryEntry = {
  name: 'VersionInfo',
  component: VersionInfo,
  states: { released: { version: '7.12.0', buildNumber: '' } },
};
