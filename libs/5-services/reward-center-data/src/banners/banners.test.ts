/*
 * Checks the banner rules and the opt-in cache without rendering: which banners are shown, how
 * lookup maps are gathered from their events, how newer records are flattened, and how joining a
 * campaign marks cached banners. The fixtures nest a selection in a market in an event, all open,
 * so that a case need spoil only one part.
 */
import { QueryClient } from '@tanstack/react-query';
import type { PageBanner } from './banner';
import { getMapsFromBanners, shownBanners } from './rules';
import { transformV5Banners, withOptIn } from './useBannersQuery';
import { onOptInMutation } from './useOptInBannerMutation';

const open = { active: true, display: true };
const selection = {
  ...open,
  id: 's',
  marketId: 'm',
  eventId: 'e',
  competitionId: 'cup',
  price: { a: 120, d: 2.2, f: '6/5' },
};
const market = { ...open, id: 'm', phases: ['PreMatch'], selections: [selection] };
const event = { ...open, id: 'e', markets: [market] };
/**
 * Replaces top-level fields of the open event only: a case that changes a market passes a whole
 * new `markets` list.
 */
const about = (changed: object): PageBanner => ({ bannerTypeId: 'event', event: { ...event, ...changed } as never });

const MINUTE = 60_000;
/**
 * Offsets count from the moment the table is built; a minute's margin keeps the cases true while
 * the tests run.
 */
const at = (ms: number) => new Date(Date.now() + ms).toISOString();

// The rest parameter keeps the callback's declared length at three. With a plain fourth parameter,
// Jest would hand its `done` callback to the rows of three values, in place of a competition.
it.each<[string, boolean, PageBanner, string?]>([
  ['a generic banner on any page', true, { bannerTypeId: 'generic' }, 'cup'],
  ['one whose time begins later', false, { displayFrom: at(MINUTE) }],
  ['one whose time is over', false, { displayTo: at(-MINUTE) }],
  ['one within its time', true, { displayFrom: at(-MINUTE), displayTo: at(MINUTE) }],
  ['an event with open prices', true, about({})],
  ['an event that is suspended', false, about({ active: false })],
  ['a pre-match market once play has begun', false, about({ started: true })],
  ['one suspended market among others', false, about({ markets: [market, { ...market, active: false }] })],
  [
    'a selection without a price',
    false,
    about({ markets: [{ ...market, selections: [{ ...selection, price: null }] }] }),
  ],
  ['an event without a list of markets', false, about({ markets: undefined })],
  ['an event banner without its event', false, { bannerTypeId: 'event' }],
  ['an event of this competition', true, about({}), 'cup'],
  ['an event of another competition', false, about({}), 'league'],
])('%s: shown is %s', (_what, isShown, banner, ...[competitionId]) => {
  expect(shownBanners([banner], competitionId)).toHaveLength(isShown ? 1 : 0);
});

it('bears a response that is no list', () => {
  expect(shownBanners({ message: 'down' } as never)).toEqual([]);
});

it('finds the records of a price among the key markets before all others', () => {
  const key = { ...market, id: 'key', selections: [{ ...selection, id: 'k' }] };
  // The second banner repeats market 'm' and selection 's', which still appear once; the empty
  // third adds nothing.
  const maps = getMapsFromBanners([about({ keyMarketGroups: [{ markets: [key] }] }), about({ id: 'f' }), {}]);
  expect(Object.keys(maps.eventMap)).toEqual(['e', 'f']);
  // Object.keys gives these keys in the order they were added, so this also checks that 'key' came
  // before 'm'.
  expect(Object.keys(maps.marketMap)).toEqual(['key', 'm']);
  expect(Object.keys(maps.selectionMap)).toEqual(['k', 's']);
});

it('lifts the campaign of the newer service’s banners out of its record', () => {
  const [banner] = transformV5Banners([{ campaignId: 'old', enrichment: { campaignId: 'new' } }], true);
  expect(banner).toMatchObject({ campaignId: 'new' });
});

it('marks every banner of a joined campaign, and makes no list where there is none', async () => {
  const client = new QueryClient();
  const banners: PageBanner[] = [{ campaignId: 'c1' }, { campaignId: 'c2' }, { campaignId: 'c1' }];
  // With no cached list the call answers false and leaves the query without data, instead of
  // storing an empty list.
  expect(await onOptInMutation('c1', client, ['banners'])).toBe(false);
  expect(client.getQueryData(['banners'])).toBeUndefined();

  client.setQueryData(['banners'], banners);
  expect(await onOptInMutation('c1', client, ['banners'])).toBe(true);
  expect(await onOptInMutation('c2', client, ['banners'])).toBe(true);
  // Campaign c1 stands at positions 0 and 2, c2 at 1: joining both marks all three, and taking c1
  // back clears just the outer two.
  const marked = client.getQueryData<PageBanner[]>(['banners'])!;
  const joined = (list: PageBanner[]) => list.map(({ opt_in_status: status }) => status?.customer_opted_in);
  expect(joined(marked)).toEqual([true, true, true]);
  // What takes back a refused opt-in leaves the other one alone.
  expect(joined(withOptIn(marked, 'c1', false))).toEqual([false, true, false]);
  client.clear();
});
