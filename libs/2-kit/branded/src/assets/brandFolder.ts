/*
 * Finds the folder of pictures for the brand that the build settings name. The brand is read at
 * each call, so a change of settings takes effect at once. Callers choose between two ways to meet
 * a brand without a folder: undefined or an error.
 */
import { type BrandId, getBrand } from '@varantis/core-buildtime-config';
import { folder as brockfield } from '../../assets/brockfield-nevada';
import { folder as mississippi } from '../../assets/varantis-mississippi';
import { folder as quenmark } from '../../assets/quenmark-online-casino';
import { folder as orlenza } from '../../assets/varantis-orlenza-online';
import { folder as sportsbook } from '../../assets/varantis-sportsbook';
import type { BrandFolder } from './types';

const folders: Partial<Record<BrandId, BrandFolder>> = {
  'varantis-mississippi': mississippi,
  // One brand, one look: nothing in the pictures names a state.
  'varantis-washington-orvanic': mississippi,
  'brockfield-nevada': brockfield,
  'varantis-sportsbook': sportsbook,
  'varantis-orlenza-online': orlenza,
  'quenmark-online-casino': quenmark,
};

export const findBrandFolder = (): BrandFolder | undefined => folders[getBrand()];

/**
 * For readBrandedAssets, which catches the error and falls back to empty pictures.
 */
export function loadBrandFolder(): BrandFolder {
  const folder = findBrandFolder();
  if (!folder) throw new Error(`There is no folder of pictures for "${getBrand()}".`);
  return folder;
}
