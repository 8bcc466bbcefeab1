/*
 * Decides who may watch which event, and serves the video and scoreboards that the answers point
 * to. Rules put in through the sandbox route are weighed by `verdictOn`; a call that passes gets a
 * video URL with a new ticket, which the clip route turns back into an event. The IMG stream takes
 * two calls, first for a token and then for the stream with that token. Rules, tickets and tokens
 * live in memory until the world is reset.
 */
import { join } from 'node:path';
import type { Context } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import { siteUrl } from '../../pages/siteAddresses';
import { isoTime } from '../../world/clock';
import type { Player } from '../../world/player';
import type { SportEvent } from '../../world/sports/SportEvent';
import { eventIdOfVendorId, mappingOf, streamProviderOf, type StreamProvider } from './coverage';
import { livePlayerScript, scoreBug } from './livePlayer';
import { scoreboard, scoreboardScript, tracker } from './scoreboardWidget';
import { sendClip } from './sendClip';

const SB = '/regions/:country/locations/:code/brands/:brand/sb/v3';
/**
 * The player's location is reported with this area, and the availability check accepts no other.
 */
const HOME_AREA = '718';

/**
 * A rule without `username` or `eventId` holds for any player or any event.
 */
const Rule = z.strictObject({
  username: z.string().optional(),
  eventId: z.string().optional(),
  verdict: z.enum(['allowed', 'bet-required', 'event-bet-required', 'unavailable', 'broken', 'wrong-area']),
});
type Verdict = z.infer<typeof Rule>['verdict'];

/**
 * 'allowed' and 'broken' have no entry: a broken stream is not refused but fails later, in a way
 * that depends on the provider.
 */
const REFUSALS: Partial<Record<Verdict, { code: string; message: string }>> = {
  'bet-required': { code: 'BG-00001', message: 'A bet is required' },
  'event-bet-required': { code: 'BG-00002', message: 'A bet on this event is required' },
  unavailable: { code: 'BG-00003', message: 'The stream is not being delivered' },
  'wrong-area': { code: 'BG-00003', message: 'The stream is not delivered to this area' },
};

const refuse = (c: Context, status: 401 | 403 | 404, message: string) => c.json({ errors: [{ message }] }, status);

/** Scoreboard mappings and stream tokens of the gateway, and the three vendors' sites behind them. */
export const area: Area = {
  name: 'video',
  routes(app, operator) {
    const { world } = operator;
    let rules: z.infer<typeof Rule>[] = [];
    // Tells a ticket to its event. A ticket for a broken stream is kept with `undefined`.
    const eventByTicket = new Map<string, SportEvent | undefined>();
    const viewerByImgToken = new Map<string, { player: Player; timestamp: string }>();
    operator.on('world.reset', () => {
      rules = [];
      eventByTicket.clear();
      viewerByImgToken.clear();
    });
    app.put('/sandbox/video/verdict', async (c) => {
      rules.push(await checkedBody(c, Rule));
      return c.body(null, 204);
    });

    // A removed event counts as unknown, so callers need only one check.
    const eventOf = (id: string | undefined) => {
      const event = world.catalogue.find(id ?? '');
      return event?.isRemoved ? undefined : event;
    };
    const streamed = (streamId: string | undefined) => eventOf(eventIdOfVendorId('stream', streamId));

    function verdictOn(event: SportEvent, provider: StreamProvider, player: Player | undefined): Verdict {
      // Comes before the rules, so 'allowed' can't open a stream that is not live or belongs to
      // another provider.
      if (streamProviderOf(event) !== provider) return 'unavailable';
      // A missing field defaults to the value it is compared with, and so always fits. With a
      // first rule of only 'broken' and a later 'allowed' for one event, that event plays and the
      // others break, since the last fitting rule wins.
      const fits = ({ username = player?.username, eventId = event.id }: (typeof rules)[number]) =>
        username === player?.username && eventId === event.id;
      return rules.findLast(fits)?.verdict ?? 'allowed';
    }

    /** The player of the header "SessionId", if "PlayerId" is the kind of id that this call takes. */
    function viewerOf(c: Context, kind: 'externalId' | 'playerId'): Player | undefined {
      // The id must belong to the session's own account. Calls differ in the kind they take, so a
      // mixed-up id is treated as an unknown viewer.
      const session = world.sessionOf(c.req.header('SessionId'));
      return session && session.account[kind] === c.req.header('PlayerId') ? session.player : undefined;
    }

    /** The URL of a broken stream leads nowhere. */
    function videoUrl(c: Context, event: SportEvent, verdict: Verdict): string {
      // Counting from the map's size gives new numbers only because entries are never removed
      // singly.
      const ticket = `${event.id}-${eventByTicket.size + 1}`;
      eventByTicket.set(ticket, verdict === 'broken' ? undefined : event);
      return `${siteUrl(c.req.url, 'live-video')}/live/${ticket}/stream.webm`;
    }

    app.get(`${SB}/scoreboards/tokens/streaming/img`, (c) => {
      const player = viewerOf(c, 'playerId');
      if (!player) return refuse(c, 403, 'Unknown viewer');
      // The timestamp is stored beside the token, since the stream call has to bring back both.
      const grant = { token: `viewer-${viewerByImgToken.size + 1}`, timestamp: String(world.clock.now()) };
      viewerByImgToken.set(grant.token, { player, timestamp: grant.timestamp });
      return c.json(grant);
    });
    app.get(`${SB}/scoreboards/tokens/streaming/genius/dma/:sportId/:brandCode/:eventId/:dma`, (c) => {
      const event = eventOf(c.req.param('eventId'));
      if (!event) return refuse(c, 404, 'Not found');
      // An unknown viewer is not refused here; then only rules without a `username` can fit. Of
      // the verdicts, just 'wrong-area' matters, and the others show when the stream is asked for.
      const verdict = verdictOn(event, 'genius', viewerOf(c, 'playerId'));
      return c.json({ streamingAvailable: c.req.param('dma') === HOME_AREA && verdict !== 'wrong-area' });
    });
    app.get(`${SB}/scoreboards/tokens/streaming/genius/:eventId/:fixtureId/hls/0`, (c) => {
      const player = viewerOf(c, 'externalId');
      const event = streamed(c.req.param('fixtureId'));
      if (!player) return refuse(c, 403, 'Unknown viewer');
      // Also catches a fixture id that leads to no event, as `undefined` never equals the path's
      // id.
      if (event?.id !== c.req.param('eventId')) return refuse(c, 404, 'Not found');
      const verdict = verdictOn(event, 'genius', player);
      // A refusal has status 200 and is told in the body, and a broken feed has a body of another
      // form.
      if (REFUSALS[verdict]) return c.json({ errors: [REFUSALS[verdict]] });
      if (verdict === 'broken') return c.json({ ErrorMessage: 'The feed is down', ErrorCode: '503' });
      return c.json({ url: videoUrl(c, event, verdict), issuedAt: isoTime(world.clock.now()) });
    });
    app.get(`${SB}/streaming/sportradar/:streamId/hls`, (c) => {
      const player = viewerOf(c, 'externalId');
      const event = streamed(c.req.param('streamId'));
      if (!player) return refuse(c, 403, 'Unknown viewer');
      if (!event) return refuse(c, 404, 'Not found');
      const verdict = verdictOn(event, 'bet_radar', player);
      // This provider's refusal is an empty object without a reason. A broken stream still gets a
      // URL, whose ticket leads nowhere.
      return c.json(REFUSALS[verdict] ? {} : { url: videoUrl(c, event, verdict) });
    });
    app.get(`${SB}/scoreboards/:sportId/competitions/:competitionId`, (c) => {
      const { sportId, competitionId } = c.req.param();
      // A competition is known while at least one listed event belongs to it under the same sport.
      const isKnown = world.catalogue
        .listed()
        .some(({ league }) => league.id === competitionId && league.sportId === sportId);
      return isKnown
        ? c.json({ provider: 'bet_radar', id: `tournament-${competitionId}` })
        : refuse(c, 404, 'Not found');
    });
    // Both paths look the event up by id alone; the sport in the second is not compared.
    for (const path of ['provider/streaming/:eventId', ':sportId/:eventId']) {
      app.get(`${SB}/scoreboards/${path}`, (c) => {
        const event = eventOf(c.req.param('eventId'));
        return event ? c.json(mappingOf(event)) : refuse(c, 404, 'Not found');
      });
    }

    app.get('/sites/live-video/api/v2/streaming/events/:streamId/stream', (c) => {
      const viewer = viewerByImgToken.get(c.req.query('auth') ?? '');
      const event = streamed(c.req.param('streamId'));
      // The token counts only with the timestamp it was issued with. This check comes before the
      // event's, so a caller without a grant gets 401 even for an unknown event.
      const isSigned = viewer && viewer.timestamp === c.req.query('timestamp') && c.req.query('operatorId') === '1010';
      if (!isSigned) return refuse(c, 401, 'Unknown token');
      if (!event) return refuse(c, 404, 'Not found');
      const verdict = verdictOn(event, 'img', viewer.player);
      return REFUSALS[verdict] ? refuse(c, 403, 'Not available') : c.json({ hlsUrl: videoUrl(c, event, verdict) });
    });
    app.get('/sites/live-video/live/:ticket/stream.webm', (c) => {
      const event = eventByTicket.get(c.req.param('ticket'));
      // The clip is chosen by the event's format, so the file names must match the sports that the
      // recorder draws. Unknown and broken tickets both end in 404.
      return event ? sendClip(c, join(__dirname, 'clips', `${event.format}.webm`)) : c.body(null, 404);
    });

    const script = (c: Context, source: string) =>
      c.body(source, 200, { 'content-type': 'text/javascript; charset=utf-8' });
    // The widgets run in frames without an origin, which may read only what is open to everybody.
    const fragment = (c: Context, markup: string | Promise<string> | undefined) => {
      // Set before the branch, so that a 404 carries it too and the widget can read the status.
      c.header('access-control-allow-origin', '*');
      return markup ? c.html(markup) : c.body(null, 404);
    };
    app.get('/sites/live-player/location', (c) => c.json({ dma: HOME_AREA, device: 'mobile', region: 'US-MS' }));
    app.get('/sites/live-player/widgetLoader', (c) => script(c, livePlayerScript));
    app.get('/sites/live-player/fixtures/:fixtureId', (c) => {
      const event = streamed(c.req.param('fixtureId'));
      return fragment(c, event && scoreBug(event));
    });
    app.get('/sites/scoreboards/widgetloader', (c) => script(c, scoreboardScript));
    app.get('/sites/scoreboards/matches/:matchId', (c) => {
      const event = eventOf(eventIdOfVendorId('match', c.req.param('matchId')));
      // Both drawing functions take the event and whether the sides are inverted; `expanded` only
      // picks between them.
      const draw = c.req.query('expanded') === 'true' ? tracker : scoreboard;
      return fragment(c, event && draw(event, c.req.query('inverted') === 'true'));
    });
  },
};
