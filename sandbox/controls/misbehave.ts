import type { HttpBindings } from '@hono/node-server';
import type { MiddlewareHandler } from 'hono';
import type { Operator } from '../operator';
import { sitePrefix } from '../pages/siteAddresses';
import { httpDate } from '../world/clock';

const sleep = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/**
 * A browser silently repeats a request, even a POST, whose reused connection closes before the
 * first byte of the response. So what was carried out gets a response that it can't read.
 */
function breakOff({ incoming }: HttpBindings, wasCarriedOut = false): void {
  if (!wasCarriedOut) return void incoming.socket.destroy();
  incoming.socket.write('HTTP/1.1 200 OK\r\nContent-Length: 1\r\nContent-Length: 2\r\n\r\n');
  incoming.socket.destroySoon();
}

/** Writes each request down and lets the switches change its answer. */
export function misbehave(operator: Operator): MiddlewareHandler<{ Bindings: HttpBindings }> {
  return async (c, next) => {
    const url = new URL(c.req.url);
    const path = sitePrefix(c.req.url) + url.pathname;
    const hasBody = !['GET', 'HEAD'].includes(c.req.method);
    const logged = operator.requests.add({
      method: c.req.method,
      path,
      query: url.search,
      headers: c.req.header(),
      // Kept as bytes for the handlers: as text, a picture would be spoilt.
      body: hasBody ? new TextDecoder().decode(await c.req.arrayBuffer()) : '',
    });

    const rule = operator.controls.take(c.req.method, path);
    const wait = async () => {
      if (rule?.delayMs) await sleep(rule.delayMs);
      if (rule?.hold) await rule.released;
    };
    if (rule?.late) {
      breakOff(c.env, true);
      void wait()
        .then(next)
        .then(() => (logged.status = c.res.status));
      // Its own, so that the late answer doesn't meet a response that has been sent.
      return new Response(null, { status: 500 });
    }
    await wait();
    if (rule?.drop || rule?.dropResponse) {
      if (rule.dropResponse) await next();
      breakOff(c.env, rule.dropResponse);
      c.res = new Response(null, { status: 500 });
      return undefined;
    }

    if (rule?.status !== undefined) {
      const body =
        rule.body === undefined || typeof rule.body === 'string' ? (rule.body ?? '') : JSON.stringify(rule.body);
      const mayHaveBody = ![204, 205, 304].includes(rule.status);
      c.res = new Response(mayHaveBody ? body : null, {
        status: rule.status,
        headers: { 'content-type': typeof rule.body === 'string' ? 'text/plain' : 'application/json' },
      });
    } else {
      await next();
    }
    // The app learns the platform's time from it.
    c.res.headers.set('date', operator.controls.keepsTimeBack ? '' : httpDate(operator.world.clock.now()));
    for (const [name, value] of Object.entries(rule?.headers ?? {})) c.res.headers.set(name, value);
    logged.status = c.res.status;
    return undefined;
  };
}
