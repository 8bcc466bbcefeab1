/*
 * Finds the folder of pictures for the brand this build is made for. One lookup returns undefined
 * for a brand without a folder, the other builds on it and throws.
 */
import { type BrandId, getBrand } from '@varantis/core-buildtime-config';
import { folder as mississippi } from '../../assets/varantis-mississippi';
import { folder as sportsbook } from '../../assets/varantis-sportsbook';
import type { BrandFolder } from './types';

const folders: Partial<Record<BrandId, BrandFolder>> = {
  'varantis-mississippi': mississippi,
  'varantis-sportsbook': sportsbook,
};

export const findBrandFolder = (): BrandFolder | undefined => folders[getBrand()];

/**
 * Gives callers a folder without a check for undefined; the error names the brand that is missing
 * from `folders`.
 */
export function loadBrandFolder(): BrandFolder {
  const folder = findBrandFolder();
  if (!folder) throw new Error(`There is no folder of pictures for "${getBrand()}".`);
  return folder;
}
