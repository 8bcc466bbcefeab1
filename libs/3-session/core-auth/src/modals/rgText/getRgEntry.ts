import type { StateCode } from '@varantis/core-buildtime-config';
import { GAMBLER_LINK, RG_TEXT_CONFIG } from './rgTextConfig';
import type { RgEntry, RgLink } from './types';

export const getRgEntry = (code?: string | null): RgEntry =>
  RG_TEXT_CONFIG[code && Object.hasOwn(RG_TEXT_CONFIG, code) ? (code as StateCode) : 'default'];

/** The number to call, also where the text names a web site first. */
export const getGamblersHotline = (code?: string | null): RgLink =>
  getRgEntry(code).links.find(({ link }) => link.startsWith('tel:')) ?? GAMBLER_LINK;
