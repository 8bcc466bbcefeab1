/*
 * Checks what the tracking functions hand to the analytics library, from a press on a selection to
 * a page view. The two logging calls are mocked and the code in between runs for real, so the
 * expectations describe the reported events themselves. The shared selection, market and group
 * feed several tests, and the home helper builds page details through the real
 * createPageTrackingDetails. The mocks' calls are cleared before each test, on which the helper
 * that lists the logged events depends.
 */
import { renderHook } from '@testing-library/react-native';
import { logEvent, logScreen } from '@varantis/core-analytics';
import { monitoring } from '@varantis/core-monitoring';

import type { SelectionInput } from '../selections';
import {
  createFSTrackingMetadata,
  trackQuickLinksClick,
  trackQuickPickClicked,
  trackSelectionClicked,
  useFSPageTracking,
  type PageTrackingDetails,
} from '.';
import { trackSelectionExpanderClick } from './clicks';
import { createPageTrackingDetails } from './pageTracking';

// The rest of the module stays real, because the tracking code also takes constants such as
// BettingFullstoryEvents from it.
jest.mock('@varantis/core-analytics', () => ({
  ...jest.requireActual('@varantis/core-analytics'),
  logEvent: jest.fn(),
  logScreen: jest.fn(),
}));

/**
 * Takes the first argument of every logEvent call, in the order of the calls.
 */
const logged = () => jest.mocked(logEvent).mock.calls.map(([event]) => event);

/**
 * Holds what the report has to change: ids in capitals, names wrapped in pipes, and two prices.
 * The requested line's 135 is expected to win over the -110 in the odds.
 */
const selection: SelectionInput = {
  selectionId: 'S1',
  marketId: 'M1',
  eventId: 'E1',
  selectionType: 'away',
  odds: { a: -110 },
  requestedLinePrice: { a: 135 },
  line: 3.5,
  eventName: '|Owls| at |Foxes|',
  marketName: '|Spread|',
  selectionName: '|Owls|',
  sportId: 'Basketball',
  competitionId: 'c2',
};
/**
 * The template name has pipes and differs from the market's name, so the report shows which of the
 * two went where.
 */
const market = { id: 'M1', name: 'Spread', templateName: '|Point Spread|', type: 'two-way-handicap' };
const group = { sportsbook: { marketMap: { M1: market } }, marketTemplateProps: { type: 'sixpack', hasSGP: true } };

// Clears the recorded calls but leaves the mocked implementations as they are.
beforeEach(() => jest.clearAllMocks());

test('a press is reported with its place, its selection and the price at the chosen line', () => {
  // The second tab has a label and is found at position 1. The secondary tab has no list to be
  // found in, so its id serves as the name and no position is expected.
  const details = createPageTrackingDetails({
    section: 'sport',
    primaryTabId: 'b',
    primaryTabs: [{ id: 'a' }, { id: 'b', label: 'Futures' }],
    secondaryTabId: 'Unlisted',
  });
  // The start lies 180 seconds back, which is expected as -3 minutes to the start.
  const event = { started: true, competitionName: 'Coast League', startTime: new Date(Date.now() - 180_000).toJSON() };
  // The third argument tells adding from removing: true is expected to give add_to_betslip.
  trackSelectionClicked(selection, details, true, event, group, 'id-1', 'slider view');

  // The flags that the details leave unset are expected as false, whereas an unknown secondary tab
  // position has no key at all.
  const context = {
    section: 'sport',
    is_banner: false,
    is_parlay_builder: false,
    is_marquee: false,
    is_quick_pick: false,
    is_promoted_boost: false,
    primary_tab: 'futures',
    primary_tab_position: 1,
    secondary_tab: 'unlisted',
    market_display_group_type_id: 'sixpack',
    template_view: 'slider view',
  };
  const reported = {
    event_id: 'e1',
    market_id: 'm1',
    selection_id: 's1',
    event_name: 'owls at foxes',
    sport_name: 'basketball',
    competition_name: 'coast league',
    time_to_event_start: -3,
    market_name: 'spread',
    selection_name: 'owls',
    line: 3.5,
    selection_type: 'away',
    price: 135,
    is_live: true,
    is_sgp_eligible: true,
    is_micromarket: false,
    is_contextual_micro: false,
    market_display_name: 'spread',
    market_template_name: 'point spread',
    market_type: 'two-way-handicap',
  };
  // The strict comparison also fails on a key whose value is undefined, so it proves that unset
  // values are left out of the report.
  expect(logged()).toStrictEqual([
    { name: 'add_to_betslip', parameters: { properties: { id: 'id-1', context, selection: reported } } },
  ]);
});

/**
 * The metadata has a personalised position whether or not the page is personalised, so a missing
 * position in the report is due to the flag alone.
 */
const home = (homepagePersonalized: boolean) =>
  createPageTrackingDetails({
    section: 'home',
    eventDisplayGroup: {
      type: 'MARQUEE_EVENT',
      personalizationMetadata: { summary: { homepagePersonalized }, personalizedPosition: 2 },
    },
  });

// A row holds its title, the details, the properties the context must have, and one it must not
// have. The absent ones show that properties of one section stay out of another: the banner's, for
// instance, does not get homepage_personalized.
test.each<[string, PageTrackingDetails, object, string]>([
  [
    'a ranked home group',
    home(true),
    { homepage_personalized: true, personalized_position: 2 },
    'is_banners_personalized',
  ],
  [
    'an unranked one',
    home(false),
    { homepage_personalized: false, show_marquee_header: true, is_marquee: false, primary_tab: 'default' },
    'personalized_position',
  ],
  [
    'a home banner',
    { section: 'home', isBanner: true, isBannerPersonalizationEligible: true, isPinned: true },
    { is_banners_personalized: false, is_pinned: true },
    'homepage_personalized',
  ],
  [
    'a listed live competition',
    { section: 'live', competitionIds: ['c1', 'c2'], isInjectedSport: true },
    { competition_position: 1 },
    'is_injected_sport',
  ],
  [
    'an unlisted one',
    { section: 'live', competitionIds: ['c1'], isSpotlightTab: false },
    { is_spotlight_tab: false },
    'competition_position',
  ],
])('the context of %s', (_name, details, present, absent) => {
  // The selection's competition is c2, second in the listed case, hence position 1 counted from 0.
  // The other live case lists only c1, so no position is expected.
  const { context } = createFSTrackingMetadata('id', selection, details, undefined);
  expect(context).toMatchObject(present);
  expect(context).not.toHaveProperty(absent);
});

test("a quick pick's legs are reported one by one under one id", () => {
  // The price is a string here and is expected as the number 450.
  const pick = {
    title: 'Hot Hands',
    price: '+450',
    badge: 'none',
    isLive: false,
    events: [{ id: 'E1', markets: [market] }],
  };
  // The legs differ in their selection id alone, and the closing false makes this a removal.
  trackQuickPickClicked(
    pick,
    0,
    'carousel',
    { section: 'home' },
    [selection, { ...selection, selectionId: 'S2' }],
    false,
  );

  // The first report supplies the id, which the test does not choose, for the comparison with the
  // second.
  const [first, second] = logged().map(({ parameters }) => parameters?.properties as { id: string });
  expect(logged().map(({ name }) => name)).toEqual(['remove_from_betslip', 'remove_from_betslip']);
  // The quick pick's market type comes from the markets in the pick's events, as no group is
  // passed. Its position stays at 0 here, unlike that of a quick link.
  expect(second).toEqual({
    id: first?.id,
    context: expect.anything(),
    selection: expect.objectContaining({ selection_id: 's2', is_quick_pick: true, market_type: 'two-way-handicap' }),
    quick_pick: {
      quick_pick_context: 'carousel',
      quick_pick_name: 'hot hands',
      quick_pick_position: 0,
      quick_pick_price: 450,
      is_edited: false,
      is_edit_flow: false,
    },
  });
});

test('a report that fails is captured and does not reach the press', () => {
  // Keeps the expected failure out of the test output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const captureError = jest.spyOn(monitoring, 'captureError');
  // The cast hides from the compiler that the details lack even their section. The press must
  // return normally all the same, or this call would fail the test.
  trackSelectionClicked(selection, {} as PageTrackingDetails, true, undefined, group);
  expect(captureError).toHaveBeenCalledWith(expect.any(Error), {
    domain: 'betting',
    metric: 'fullstory.tracking_error',
    context: 'trackAddToSlip:S1',
  });
});

test('a click is logged as its caller describes it', () => {
  trackSelectionExpanderClick({ section: 'home' });
  expect(logged()).toEqual([{ name: 'selection_expander_click', parameters: { section: 'home' } }]);
});

test('a quick link counts from 1, and is eligible for personalisation only for a player', () => {
  // Nothing is said about the player being signed in, which counts as not signed in and outweighs
  // the eligible flag.
  trackQuickLinksClick({ item: { type: 'SPORT' }, index: 0, name: 'Tennis', isPersonalizationEligible: true });
  expect(logged()[0]?.parameters).toStrictEqual({
    button_name: 'tennis',
    button_position: 1,
    type: 'sport',
    is_personalization_eligible: false,
    is_quicklink_personalized: false,
  });
});

test('a page is logged when it is enabled, and again only with new properties', () => {
  const page = { pageName: 'live', properties: { tab: 'a' }, enabled: false };
  const { rerender } = renderHook(useFSPageTracking, { initialProps: page });
  expect(logScreen).not.toHaveBeenCalled();
  // Only the first of these renders logs: the page name and the properties object stay the same
  // while the flag goes off and on.
  for (const enabled of [true, false, true]) rerender({ ...page, enabled });
  // The new object counts as a new view by its identity; equal contents would be logged again too.
  rerender({ ...page, enabled: true, properties: { tab: 'b' } });
  expect(jest.mocked(logScreen).mock.calls).toEqual([
    ['live', { tab: 'a' }],
    ['live', { tab: 'b' }],
  ]);
});
