import { useId } from 'react';
import { SvgXml } from 'react-native-svg';

import { TIERS } from './tiers';

const BOOSTS = [...new Set<number>(TIERS.flatMap(({ boosts }) => [...boosts]))].sort((one, other) => one - other);

/** A medal with a tower that has a floor for each boost up to this one. "@" stands for an id of each drawing's own. */
function draw(boost: number, floors: number): string {
  const tower = Array.from({ length: floors }, (_, floor) => {
    const width = 26 - floor * 2;
    return `<rect x="${32 - width / 2}" y="${36 - floor * 3}" width="${width}" height="2.2" rx=".6"/>`;
  }).join('');
  return `<svg viewBox="0 0 64 64"><defs><linearGradient id="@" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FFEB85"/><stop offset=".5" stop-color="#E1A229"/><stop offset="1" stop-color="#A5671E"/></linearGradient></defs><circle cx="32" cy="32" r="30" fill="#2B0A10" stroke="url(#@)" stroke-width="3"/><g fill="url(#@)">${tower}<path d="M3.400 41h57.200a30 30 0 0 1-57.200 0z"/></g><text x="32" y="53" font-size="12" font-family="sans-serif" font-weight="bold" text-anchor="middle" fill="#2B0A10">${boost}%</text></svg>`;
}

/** The picture of each boost that a tier has. There is none for any other percentage. */
export const BOOST_ICON_MAP: Readonly<Record<number, string>> = Object.fromEntries(
  BOOSTS.map((boost, index) => [boost, draw(boost, index + 1)]),
);

interface BoostPictureProps {
  boost: number;
  size?: number;
  isReached?: boolean;
}

export function BoostPicture({ boost, size = 56, isReached = true }: BoostPictureProps) {
  const id = `boost${useId().replace(/\W/g, '')}`;
  const xml = BOOST_ICON_MAP[boost];
  return xml ? (
    <SvgXml xml={xml.replaceAll('@', id)} width={size} height={size} opacity={isReached ? 1 : 0.45} />
  ) : null;
}
