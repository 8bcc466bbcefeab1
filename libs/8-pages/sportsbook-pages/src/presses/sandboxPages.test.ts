/*
 * Loads pages from the sandbox's test platform, runs them through the same transformers whose
 * market groups feed the buttons, and converts each priced button into a betslip input. Every
 * loader returns events with their key market groups, so one test body serves all the pages. The
 * expected values come from the raw records in the group's maps, not from the button, so a mix-up
 * between the two is noticed.
 */
import { monitoring } from '@varantis/core-monitoring';
import {
  buildApiEndpoint,
  type EventDetailPage,
  type HomePage,
  type LivePage,
  type SportsMenu,
} from '@varantis/sportsbook-shared/api';
import {
  oddsBoostResponseTransformer,
  transformEventDetailResponse,
  transformHomeEventToVuiEvent,
  transformLivePageData,
  transformSportResponse,
  type MarketGroupProps,
  type ViewCompetition,
} from '@varantis/sportsbook-shared/markets';

import { createTestPlatform } from '../../../../../sandbox/testPlatform';
import { transformStandardToSelectionInput } from './selectionInputs';

type Events = { keyMarketGroups?: MarketGroupProps[] }[];

const platform = createTestPlatform();
/**
 * A body of type `never` fits every parameter, so a response can go straight into a transformer
 * without its type being named.
 */
const get = async <Body = never>(path: string) =>
  (await (await platform.fetch(buildApiEndpoint('ms', path))).json()) as Body;
const eventsOf = ({ competitions }: { competitions: ViewCompetition[] }) =>
  competitions.flatMap(({ events }) => events);

async function sportPages(): Promise<Events> {
  const sports = await get<SportsMenu>('v3/sports-menu');
  const pages = await Promise.all(sports.map(({ sportId }) => get(`v4/sports/${sportId}/tabs`)));
  return pages.flatMap((page) => eventsOf(transformSportResponse(page)));
}

/** Every tab of one live event of each sport. */
async function eventPages(): Promise<Events> {
  const { sports = [] } = await get<LivePage>('v4/live/tabs');
  const pages = await Promise.all(
    sports.map(({ competitions }) => get<EventDetailPage>(`v4/events/${competitions[0]?.events[0]?.id}`)),
  );
  // An event page only lists its tabs; the market groups come from each tab's own path.
  const tabs = await Promise.all(pages.flatMap((page) => page.tabs ?? []).map(({ dataPath }) => get(dataPath!)));
  return tabs.map((page) => transformEventDetailResponse(page).event);
}

test.each<[string, () => Promise<Events>]>([
  [
    'home page',
    async () =>
      (await get<HomePage>('v4/home')).eventDisplayGroups.flatMap(({ events }) =>
        events.map((event) => transformHomeEventToVuiEvent(event)),
      ),
  ],
  ['live page', async () => transformLivePageData(await get('v4/live/tabs')).sports.flatMap(eventsOf)],
  ['boosts page', async () => eventsOf(oddsBoostResponseTransformer(await get('v4/boosts')))],
  ['sport pages', sportPages],
  ['event pages', eventPages],
])(
  "every button of the sandbox's %s gives the betslip its selection at its own price and line",
  async (_name, load) => {
    const captureError = jest.spyOn(monitoring, 'captureError');
    const groups = (await load()).flatMap(({ keyMarketGroups = [] }) => keyMarketGroups);
    // An error that was only reported to monitoring fails the page too, even when groups came
    // back.
    expect(captureError).not.toHaveBeenCalled();
    // Without this and the same check on the buttons, an empty page would pass, as the loops would
    // have nothing to test.
    expect(groups).not.toEqual([]);

    for (const { marketTemplateProps, sportsbook } of groups) {
      const buttons = marketTemplateProps.markets.flatMap(({ selections = [] }) =>
        selections.filter(({ price }) => price),
      );
      expect(buttons).not.toEqual([]);
      for (const button of buttons) {
        const { id, type, price, marketId } = sportsbook.selectionMap[button.id]!;
        const { line } = sportsbook.marketMap[marketId]!;
        // Lines are stored for the home side, so -3.5 is expected as 3.5 on an away button. The
        // `|| 0` turns the -0 of a negated zero into 0, which Jest tells apart.
        expect(transformStandardToSelectionInput(button, sportsbook)).toMatchObject({
          selectionId: id,
          odds: { decimal: price?.d },
          line: line == null ? undefined : line * (type === 'away' ? -1 : 1) || 0,
        });
      }
    }
  },
);
