/*
 * Turns the raw text of a game's message into an action of the app: fill the betslip, open a
 * competition or close the game. Both strategies parse the text against a schema and choose a
 * handler by its type; the handlers log an event and then navigate. A message that can't be parsed
 * is reported to monitoring and leads to no navigation. The two strategies differ in when they
 * close the game.
 */
import { logEvent } from '@varantis/core-analytics';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { ROUTES } from '@varantis/sportsbook-shared';
import { z } from 'zod';

const LOW6_GAME_EVENTS = { addToBetSlip: 'AddToSlip', closeGame: 'CloseGame', navigate: 'Navigate' } as const;

/** Opened by a game that names no competition. */
export const WORLD_CUP_COMPETITION_ID = '35517176-f8db-42c5-9e31-7952269da3f1';

const DEFAULT_SOURCE = 'low6-spin_to_win';

/**
 * A wrong type, say a number, becomes undefined here instead of failing the whole message.
 */
const text = z.string().optional().catch(undefined);

/** A field that is not what it should be counts as missing. */
const MessageSchema = z.object({
  type: z.string().min(1),
  payload: z
    .object({
      selectionIds: z.array(z.string()).catch([]),
      sport: text,
      competition_name: text,
      competition_id: text,
    })
    .partial()
    .optional()
    .catch(undefined),
  source: text,
});

/**
 * After parsing only the type is certain to be there; payload and its fields may each be missing,
 * so the handlers bring their own defaults.
 */
type Low6Message = z.output<typeof MessageSchema>;

export interface GameRouter {
  navigate: (href: string) => void;
  /** Closes the game. */
  dismiss: () => void;
}

interface Handled {
  data: Low6Message;
  router: Pick<GameRouter, 'navigate'>;
}

/**
 * Doesn't throw: broken JSON and a missing or empty type both land in the catch, are reported with
 * the raw text, and come back as undefined.
 */
function parseLow6Message(raw: string): Low6Message | undefined {
  try {
    const parsed = MessageSchema.safeParse(JSON.parse(raw));
    if (!parsed.success) throw new Error('Missing Message Type');
    return parsed.data;
  } catch (error) {
    monitoring.captureError(error, { domain: DOMAIN.REWARDS, metric: 'FreeToPlay:handleMessage', context: raw });
    return undefined;
  }
}

/** The betslip's link fills the slip and shows the home page, which closes the game too. */
function handleAddToBetslip({ data: { payload, source }, router }: Handled): void {
  // The schema replaces a list holding anything but strings by an empty one, so ["a", 1] selects
  // nothing rather than just "a". The betslip is opened even then, with an empty selectionIds.
  const selectionIds = payload?.selectionIds ?? [];
  const context = { section: source ?? DEFAULT_SOURCE };
  logEvent({ name: 'add_to_betslip', parameters: { selectionIds, context } });
  router.navigate(`/(modal)/betslip?${new URLSearchParams({ selectionIds: selectionIds.join(',') })}`);
}

function handleNavigate({ data: { payload, source }, router }: Handled): void {
  // These use || so that an empty string from the game also takes the default. The name goes only
  // into the event; the route is built from the sport and the id.
  const competition_name = payload?.competition_name || 'FIFA World Cup';
  const sport = payload?.sport || 'football';
  const competitionId = payload?.competition_id || WORLD_CUP_COMPETITION_ID;
  logEvent({
    name: 'ftp_view_all',
    parameters: { game: source ?? DEFAULT_SOURCE, competition_name, is_live: true },
  });
  // The values come from the game, so they are encoded: a slash or an ampersand in them can't
  // change the shape of the route.
  router.navigate(ROUTES.SPORT.path(encodeURIComponent(sport), '(home)', encodeURIComponent(competitionId)));
}

const handleCloseGame = ({ dismiss }: Pick<GameRouter, 'dismiss'>): void => dismiss();

interface RawMessage {
  data: string;
  router: GameRouter;
}

/** Acts on what a game says on a phone. */
export function low6GameMessageStrategy({ data: raw, router }: RawMessage): void {
  // An unreadable message is undefined here and matches no branch; a type that isn't listed is
  // ignored without a report.
  const data = parseLow6Message(raw);
  if (data?.type === LOW6_GAME_EVENTS.addToBetSlip) handleAddToBetslip({ data, router });
  else if (data?.type === LOW6_GAME_EVENTS.navigate) handleNavigate({ data, router });
  else if (data?.type === LOW6_GAME_EVENTS.closeGame) handleCloseGame(router);
}

/** In a browser every word of the game closes it. */
export function low6GameMessageStrategyWeb({ data: raw, router }: RawMessage): void {
  // Closing comes before parsing, so even an unreadable message closes the game, and before
  // navigating, so that it can't dismiss the page just opened. CloseGame needs no branch below for
  // the same reason.
  router.dismiss();
  const data = parseLow6Message(raw);
  if (data?.type === LOW6_GAME_EVENTS.addToBetSlip) handleAddToBetslip({ data, router });
  else if (data?.type === LOW6_GAME_EVENTS.navigate) handleNavigate({ data, router });
}
