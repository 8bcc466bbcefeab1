/*
 * Serves what the responsible-gaming notices need: the acknowledgement of the limits reminder, the
 * list of completed deposits, the at-risk flag and the pictures and film. The acknowledgement and
 * the flag are kept on the player in the shared world, so other areas see them, while deposits are
 * read from the ledger. The media routes ask for no session and answer from memory.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { AtRiskSchema } from '@varantis/responsible-gaming/notices/video';
import type { CompletedDepositsSchema } from '@varantis/responsible-gaming/notices/reminder';
import type { Hono } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Operator } from '../../operator';
import { REGION } from '../identity/paths';
import { ownAccount } from './ownAccount';

/**
 * Both files are read once, while the module loads. A missing file therefore stops the import, and
 * a replaced one shows after a restart.
 */
const film = readFileSync(join(__dirname, 'responsible-gaming-video.mp4'));
const poster = readFileSync(join(__dirname, 'responsible-gaming-video-thumbnail.webp'));

const helplineLogo = `<svg xmlns="http://www.w3.org/2000/svg" width="240" height="80" viewBox="0 0 240 80">
  <rect width="240" height="80" rx="8" fill="#14558f"/>
  <path d="M22 28c0-5 4-8 8-6l6 8-4 6c3 7 8 12 15 15l6-4 8 6c2 4-1 8-6 8-18 0-33-15-33-33z" fill="#fff"/>
  <g fill="#fff" font-family="sans-serif"><text x="72" y="36" font-size="19" font-weight="bold">Massachusetts</text>
  <text x="72" y="58" font-size="14">Gambling Helpline</text></g></svg>`;

/** What the reminder to set limits and the film for players at risk ask for. */
export function noticeRoutes(app: Hono, { world }: Operator): void {
  app.patch(`${REGION}/players/v1/:universe/:playerId/rg`, async (c) => {
    const { player } = ownAccount(world, c);
    const { acknowledgementDatetime } = await checkedBody(c, z.object({ acknowledgementDatetime: z.iso.datetime() }));
    // Keeps the time that the client sent, not the world clock's.
    player.limitsAcknowledgedAt = acknowledgementDatetime;
    return c.json({ ok: true });
  });

  app.get(`${REGION}/payments/v1/:universe/:playerId/transactions`, (c) => {
    const entries = world.ledger.entries(ownAccount(world, c)).filter(({ kind }) => kind === 'deposit');
    // Takes entries from the end of the ledger, last one first: perPage=5 gives the last five
    // deposits, and 20 is the default.
    const latest = entries.toReversed().slice(0, Number(c.req.query('perPage') ?? 20));
    // Drops the prefix, so "payment:42" is sent as "42"; a reference without it stays as it is.
    const payments = latest.map(({ reference }) => ({ reference: reference.replace(/^payment:/, '') }));
    return c.json({ payments } satisfies z.input<typeof CompletedDepositsSchema>);
  });

  const AT_RISK = '/regions/:country/locations/:state/brands/:brand/sb/v3/at-risk-user';
  app.get(AT_RISK, (c) => {
    const session = world.sessionOf(c.req.header('authorization'));
    if (!session || session.account.playerId !== c.req.header('playerid'))
      return c.json({ message: 'no session' }, 401);
    // A player whose flag was never set counts as not at risk.
    return c.json({ isAtRisk: session.player.isAtRisk ?? false } satisfies z.input<typeof AtRiskSchema>);
  });
  app.post(AT_RISK, (c) => {
    const player = world.sessionOf(c.req.header('authorization'))?.player;
    if (!player) return c.json({ message: 'no session' }, 401);
    // Having seen the notice clears the flag, so the GET above answers false until something sets
    // it again.
    player.isAtRisk = false;
    return c.json({ ok: true });
  });

  app.get('/sites/sportsbook/us/build/:brand/assets/ma/maHelplineLogo.png', (c) =>
    c.body(helplineLogo, 200, { 'content-type': 'image/svg+xml' }),
  );
  app.get('/sites/sportsbook/us/build/:brand/assets/common/responsible-gaming-video-thumbnail.webp', (c) =>
    c.body(poster, 200, { 'content-type': 'image/webp' }),
  );
  app.get('/sites/sportsbook/us/build/:brand/assets/common/responsible-gaming-video.mp4', (c) =>
    c.body(film, 200, { 'content-type': 'video/mp4', 'content-length': String(film.length) }),
  );
}
