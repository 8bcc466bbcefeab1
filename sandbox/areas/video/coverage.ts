import { Dice } from '../../world/sports/dice';
import { EVENTS } from '../../world/sports/fixtures';
import type { SportEvent } from '../../world/sports/SportEvent';

export type StreamProvider = 'genius' | 'bet_radar' | 'img';

/** Each of these sports has a clip. */
const PROVIDERS: Record<string, StreamProvider> = {
  americanfootball: 'genius',
  basketball: 'genius',
  football: 'bet_radar',
  tennis: 'img',
};

/** Who films the event now, if anybody does. */
export function streamProviderOf(event: SportEvent): StreamProvider | undefined {
  const isFilmed = Object.values<string>(EVENTS).includes(event.id) || new Dice(event.id, 'stream').happens(0.4);
  return event.phase === 'live' && isFilmed ? PROVIDERS[event.format] : undefined;
}

/** The vendors know an event under ids of their own, so the app can't get by with the sportsbook's. */
const vendorId = (kind: 'match' | 'stream', event: SportEvent): string => `${kind}-${event.id}`;
export const eventIdOfVendorId = (kind: 'match' | 'stream', id = ''): string =>
  id.startsWith(`${kind}-`) ? id.slice(kind.length + 1) : '';

const WITHOUT_WIDGET = ['golf', 'ufcmma', 'boxing'];

export function mappingOf(event: SportEvent) {
  const provider = streamProviderOf(event);
  const streams = provider ? [{ provider, id: vendorId('stream', event) }] : [];
  if (event.listing.title || WITHOUT_WIDGET.includes(event.league.sportId)) return { streams };
  if (event.format === 'americanfootball' && provider) return { ...streams[0], streams };
  return { provider: 'bet_radar', id: vendorId('match', event), streams };
}
