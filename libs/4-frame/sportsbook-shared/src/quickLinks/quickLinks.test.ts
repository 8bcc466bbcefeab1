/*
 * Runs the quick-link rules through tables: which links are shown under which switches, where each
 * one leads, and which icon and badge it gets. These rules are called directly with small
 * hand-made links, so a new case is usually one more row. The last test replaces the system's URL
 * opener and the monitoring call with spies, because it looks at a failure that arrives
 * asynchronously.
 */
import { monitoring } from '@varantis/core-monitoring';
import { Linking } from 'react-native';
import type { QuickLink } from '../api';
import { openExternalUrl } from './openExternalUrl';
import { getBadgeProps, getQuickLinkIcon } from './quickLinkItems';
import {
  filterInvalidQuickLinks,
  getQuickLinkRedirectPath,
  rewriteFreeToPlayLinks,
  type QuickLinkSwitches,
} from './quickLinkRules';

const link = (type: string, path?: string, rest?: Partial<QuickLink>): QuickLink => ({
  type,
  path,
  displayName: 'Link',
  ...rest,
});

// A switch left out of a row counts as off. The pairs of rows pin which switch belongs to which
// link: an internal racebook link needs the internal switch and an external racebook URL the
// external one, while "live" needs the web and a tab that is not hidden. The last row has no URL
// scheme and is refused.
it.each<[string, string | undefined, QuickLinkSwitches, boolean]>([
  ['SPORT', undefined, {}, false],
  ['SPORT', 'tennis', {}, true],
  ['', 'tennis', {}, false],
  ['INTERNAL', 'boost', {}, true],
  ['INTERNAL', 'boost', { isOnBreak: true }, false],
  ['INTERNAL', 'live', {}, false],
  ['INTERNAL', 'live', { isWeb: true }, true],
  ['INTERNAL', 'live', { isWeb: true, hiddenTabs: ['(inplay)'] }, false],
  ['INTERNAL', 'all_sports_menu', {}, false],
  ['INTERNAL', 'all_sports_menu', { isCasinoEnabled: true }, true],
  ['INTERNAL', 'all_sports_menu', { isCasinoEnabled: true, isDesktopWeb: true }, false],
  ['INTERNAL', 'casino', { isBlackjackEnabled: true }, false],
  ['INTERNAL', 'blackjack', { isCasinoEnabled: true }, false],
  ['INTERNAL', 'racebook', { isExternalRacebookEnabled: true }, false],
  ['INTERNAL', 'racebook', { isInternalRacebookEnabled: true }, true],
  ['EXTERNAL', 'https://a.example/racebook', { isInternalRacebookEnabled: true }, false],
  ['EXTERNAL', 'https://a.example/racebook', { isExternalRacebookEnabled: true }, true],
  ['EXTERNAL', 'https://a.example/?from=zktr', {}, false],
  ['EXTERNAL', 'https://a.example/?from=zktr', { isZktrEnabled: true }, true],
  ['EXTERNAL', 'a.example/news', {}, false],
])('a %s link to %s with %j is shown: %s', (type, path, switches, shown) => {
  expect(filterInvalidQuickLinks(switches)(link(type, path))).toBe(shown);
});

const GAMES = 'https://free-to-play.varantis.example/';

// Of several type ids the first is used, so ['7', '8'] leads to competitionId=7. "constructor" and
// "toString" are names that plain objects inherit, so these rows fail if a lookup table answers
// with an inherited member. The slug "a%26b" has to stay encoded, since a bare "&" would begin
// another parameter.
it.each<[QuickLink, string]>([
  [link('COMPETITIONS', 'x', { sportId: 'tennis', typeIds: ['7', '8'] }), 'sport/tennis?competitionId=7'],
  [link('COMPETITIONS', 'x', { sportId: 'tennis' }), 'sport/tennis'],
  [link('EVENT', 'x', { sportId: 'tennis', typeIds: ['9'] }), 'sport/tennis/event/9'],
  [link('INTERNAL', 'quick_pick_hub'), '/(home)/quickpickshub'],
  [link('INTERNAL', 'constructor'), '/constructor'],
  [link('EXTERNAL', 'https://a.example/?game_provider=low6'), 'https://a.example/?game_provider=low6'],
  [link('EXTERNAL', `${GAMES}?game_provider=low6&slug_url=spin_to_win`), '/low6_game?slug_url=spin_to_win'],
  [link('EXTERNAL', `${GAMES}?game_provider=low_6&slug_url=a%26b`), '/low6_game?slug_url=a%26b'],
  [link('EXTERNAL', `${GAMES}?game_provider=toString`), '/promos/games'],
  [link('NEW_KIND', 'x'), ''],
])('%j leads to "%s"', (received, target) => {
  // Rewriting comes before the path is worked out, in the same order as in the hook. Comparing
  // with a list of one also shows that no link is lost or added.
  expect(rewriteFreeToPlayLinks([received]).map(getQuickLinkRedirectPath)).toEqual([target]);
});

// One team gives its bare name, whereas two teams joined by "@" keep the whole text. An empty icon
// id falls back to the sport's icon.
it.each([
  ['x', '', 'sports_tennis'],
  ['x', 'team###Harbor Owls###nba', 'Harbor Owls'],
  ['live', 'icon###ui_live###none', { name: 'ui_live', color: 'fg-global-white' }],
  ['live', 'team###A###nba@team###B###nba', 'team###A###nba@team###B###nba'],
])('the icon of the link "%s" with the icon id "%s"', (path, iconId, icon) => {
  expect(getQuickLinkIcon(path, iconId, 'tennis', 'Tennis')).toEqual(icon);
});

it('only the live and the boost link carry a badge, and only with a text', () => {
  expect(getBadgeProps('boost', '4')).toMatchObject({ text: '4', bgColor: 'status-notification' });
  expect([getBadgeProps('live', ''), getBadgeProps('casino', 'New')]).toEqual([undefined, undefined]);
});

// The opener's promise is not returned to the caller, so advancing the timers by 0 ms gives the
// rejection time to reach its handler before the checks. Comparing the whole list of calls also
// demands exactly one report.
it('a URL that the system does not open is reported', async () => {
  jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No handler'));
  const reported = jest.spyOn(monitoring, 'captureError').mockImplementation(() => {});
  openExternalUrl('https://a.example');
  await jest.advanceTimersByTimeAsync(0);
  expect(Linking.openURL).toHaveBeenCalledWith('https://a.example');
  expect(reported.mock.calls).toEqual([
    [expect.any(Error), { domain: 'navigation', metric: 'navigation.open_external', context: 'openExternalUrl' }],
  ]);
});
