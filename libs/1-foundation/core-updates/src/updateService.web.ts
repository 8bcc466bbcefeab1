import type { UpdateService } from './types';

/** A browser gets the newest code with each visit. */
export const getUpdateService = (): UpdateService | null => null;
