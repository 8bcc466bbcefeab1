/*
 * Exercises the functions that prepare the match widget: the team order by event name and sport,
 * the details shown for a sport and mode, and the escaping of values written into the page's
 * script.
 */
import { getWidgetConfig, shouldInvertTeams, widgetPage } from './widgetPage';

test.each([
  ['Gulls at Pikes', 'icehockey', true],
  ['Gulls at Pikes', 'baseball', false],
  ['Gulls at Pikes', 'americanfootball', false],
  ['Wildcats vs Pikes', 'football', false],
])('"%s" in %s is inverted: %s', (name, sportId, isInverted) => {
  expect(shouldInvertTeams(name, sportId)).toBe(isInverted);
});

test.each([
  ['football', 'tracker', 'disable', 'compact'],
  ['basketball', 'tracker', 'scoreDetails', 'disable'],
  ['cricket', 'tracker', 'disable', 'disable'],
  ['football', 'scoreboard', 'disable', 'disable'],
] as const)('%s as a %s has the details "%s" and the momentum "%s"', (sportId, mode, detailedScoreboard, momentum) => {
  expect(getWidgetConfig({ matchId: 'm', sportId, mode })).toMatchObject({ detailedScoreboard, momentum });
});

test("a match id can't close the page's script", () => {
  const config = getWidgetConfig({ matchId: '</script><img>', sportId: 'cricket', mode: 'scoreboard' });
  // The single match is the page's own closing tag, so neither tag from the id may reach the page
  // unescaped.
  expect(widgetPage('https://widgets.test/', config, 'dark').match(/<\/script|<img/g)).toEqual(['</script']);
});
