/*
 * Plays the tier game's vendor over a WebSocket that speaks STOMP, and hands out the tokens that
 * open it. A player first gets a token by HTTP, then sends it in a CONNECT frame, subscribes to
 * destinations and sends calls. The calls are answered from the records module, and changes in the
 * game are pushed to each connected socket of the account. Two maps carry the state: members from
 * token to account, and lines from socket to its account and subscriptions.
 */
import type { MemberTokenResponseSchema } from '@varantis/casino-dominara-builder/vendor';
import type { WebSocket } from 'ws';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import type { Account } from '../../world/player';
import { drawBanner, drawReward } from './artwork';
import { awardPush, calls, creditsPush, progressPush } from './records';
import { type Frame, readFrame, writeFrame } from './stomp';

const TokenRequest = z.object({ member: z.string(), apiKey: z.string().min(1), universe: z.string() });
const Call = z.object({
  correlationId: z.string(),
  apiClass: z.string(),
  method: z.string(),
  params: z.unknown().optional(),
});
/**
 * Adding points is the only change this allows: zero, negative numbers, fractions and unknown
 * fields are refused.
 */
const Points = z.strictObject({ username: z.string(), points: z.int().positive() });

interface Line {
  account: Account;
  /** Subscription ids by destination. */
  subscriptions: Map<string, string>;
}

/** The vendor of the tier game: its socket, and the operator's tokens for it. */
export const area: Area = {
  name: 'tier-game',
  routes(app, operator) {
    const { world } = operator;
    const lines = new Map<WebSocket, Line>();
    const members = new Map<string, Account>();
    // Tokens from before the reset stop working and their sockets are closed. The lines are not
    // cleared here, as each socket's close handler removes its own.
    operator.on('world.reset', () => {
      members.clear();
      for (const socket of lines.keys()) socket.close();
    });

    // Sends nothing to a socket that has not subscribed to the destination. That holds for answers
    // too: a client must subscribe to /user/answers before its first call or it misses the reply.
    const tell = (socket: WebSocket, destination: string, message: object) => {
      const subscription = lines.get(socket)?.subscriptions.get(destination);
      if (subscription === undefined) return;
      const headers = {
        subscription,
        destination,
        'message-id': `${world.clock.now()}`,
        'content-type': 'application/json',
      };
      socket.send(writeFrame('MESSAGE', headers, JSON.stringify(message)));
    };

    operator.on('tierGame.changed', ({ account, stages, awards }) => {
      // Built once and sent to all of the account's sockets in this order: stages, awards, then
      // the credits, which are sent on every change.
      const news = [...stages.map(progressPush), ...awards.map(awardPush), creditsPush(world.tierGame, account)];
      for (const [socket, line] of lines) {
        if (line.account === account) for (const push of news) tell(socket, '/user/pushes', push);
      }
    });

    app.post('/tier-game/member-token', async (c) => {
      const { member } = await checkedBody(c, TokenRequest);
      const account = world.sessionOf(c.req.header('authorization'))?.account;
      // Covers a missing session as well: the account is then undefined, which never equals the
      // member's name.
      if (account?.playerId !== member) return c.json({ message: 'This is another player' }, 403);
      const jwtToken = `tier-game.${members.size + 1}.${Math.floor(world.clock.chance('tier-game:token') * 1e12)}`;
      members.set(jwtToken, account);
      return c.json({ data: { jwtToken } } satisfies z.input<typeof MemberTokenResponseSchema>);
    });

    /** Calls obey the sandbox's rules like requests: their method is "STOMP", their path ends with class and method. */
    async function answer(socket: WebSocket, { account }: Line, body: string): Promise<void> {
      const { correlationId, apiClass, method, params } = Call.parse(JSON.parse(body));
      const name = `${apiClass}.${method}`;
      const path = `/tier-game/socket/${name}`;
      const logged = operator.requests.add({
        method: 'STOMP',
        path,
        query: '',
        headers: {},
        body: JSON.stringify(params),
      });
      const rule = operator.controls.take('STOMP', path);
      // The request is already logged at this point, so a held or dropped call can still be seen
      // among the requests.
      if (rule?.hold) await rule.released;
      if (rule?.drop) return;
      const reply = (content: object) => tell(socket, '/user/answers', { correlationId, ...content });
      const call = calls[name];
      // A status in the rule stands in for the call, which doesn't run and leaves the game as it
      // was. With 400 or more the client gets an error, below that the rule's body as the result.
      if (rule?.status !== undefined) {
        logged.status = rule.status;
        reply(rule.status >= 400 ? { error: String(rule.body ?? 'Something went wrong') } : { result: rule.body });
      } else if (call) {
        const result = call(world.tierGame, account, params, operator.origin());
        // Here the call has taken effect and only its answer is lost, whereas drop above returns
        // before the call runs.
        if (!rule?.dropResponse) reply({ result });
      } else {
        reply({ error: `${name} is unknown` });
      }
    }

    function receive(socket: WebSocket, { command, headers, body }: Frame): void {
      const line = lines.get(socket);
      if (command === 'CONNECT' || command === 'STOMP') {
        const account = members.get((headers.Authorization ?? '').replace('Bearer ', ''));
        if (!account) {
          socket.send(writeFrame('ERROR', { message: 'The token is not valid' }));
          socket.close();
          return;
        }
        // A second CONNECT on the same socket starts a new line, so its earlier subscriptions are
        // gone.
        lines.set(socket, { account, subscriptions: new Map() });
        // The zeros mean that neither side sends or expects heartbeats.
        socket.send(writeFrame('CONNECTED', { version: '1.2', 'heart-beat': '0,0' }));
      } else if (!line) {
        socket.close();
      } else if (command === 'SUBSCRIBE') {
        // Keeps one id per destination; subscribing again replaces the old id.
        line.subscriptions.set(headers.destination ?? '', headers.id ?? '');
      } else if (command === 'SEND') {
        // Not awaited, so a call held by a rule doesn't stop the frames after it. A receipt says
        // that the frame arrived, not that its call is done.
        answer(socket, line, body).catch(() => socket.close());
      }
      if (headers.receipt) socket.send(writeFrame('RECEIPT', { 'receipt-id': headers.receipt }));
    }

    operator.onUpgrade(/^\/tier-game\/socket$/, (socket) => {
      socket.on('message', (data) => {
        // Text without a blank line is not a frame and is ignored.
        const frame = readFrame(String(data));
        if (frame) receive(socket, frame);
      });
      socket.on('close', () => lines.delete(socket));
    });

    const picture = (svg: string) =>
      new Response(svg, {
        headers: {
          'content-type': 'image/svg+xml',
          'cache-control': 'public, max-age=3600',
          'access-control-allow-origin': '*',
        },
      });
    app.get('/tier-game/banner.svg', () => picture(drawBanner()));
    app.get('/tier-game/icons/:file{.+\\.svg}', (c) => {
      const svg = drawReward(c.req.param('file').replace(/\.svg$/, ''));
      return svg ? picture(svg) : c.notFound();
    });

    app.post('/sandbox/tier-game/points', async (c) => {
      const { username, points } = await checkedBody(c, Points);
      const account = world.accountByUsername(username);
      if (!account) return c.json({ error: 'nobody has this name' }, 404);
      world.tierGame.join(account);
      world.tierGame.addPoints(account, points);
      return c.json({ points: world.tierGame.points(account) });
    });
    app.delete('/sandbox/tier-game/sockets', (c) => {
      const closed = lines.size;
      // Ends the connections without a closing handshake, as a lost network would, where a reset
      // closes them properly. The count is taken first because the close handlers empty the map.
      for (const socket of lines.keys()) socket.terminate();
      return c.json({ closed });
    });
  },
};
