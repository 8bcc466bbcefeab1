import { GAMBLER_LINK, RG_TEXT_CONFIG } from './rgTextConfig';
import type { RgEntry, RgLink } from './types';

export const getRgEntry = (code?: string | null): RgEntry =>
  (code && Object.hasOwn(RG_TEXT_CONFIG, code) && RG_TEXT_CONFIG[code]) || RG_TEXT_CONFIG.default;

/** The number to call, also where the text names a web site first. */
export const getGamblersHotline = (code?: string | null): RgLink =>
  getRgEntry(code).links.find(({ link }) => link.startsWith('tel:')) ?? GAMBLER_LINK;
