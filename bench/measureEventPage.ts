import type { Browser } from '@playwright/test';
import { sportsbookOf } from '../e2e/support/sportsbook';
import type { Sandbox } from '../sandbox/server';

/** Runs in the page: from the event's request to the frame after the one that has its first price. */
const watchFirstPrice = (eventId: string) => `
  globalThis.firstPriceMs = new Promise((resolve) => {
    let requestedAt;
    new PerformanceObserver((list) => {
      requestedAt ??= list.getEntries().find(({ name }) => name.includes('/v4/events/${eventId}'))?.startTime;
    }).observe({ type: 'resource' });
    const look = () =>
      document.querySelector('[data-testid^=MarketButton_${eventId}_]')
        ? requestAnimationFrame(() => resolve(performance.now() - requestedAt))
        : requestAnimationFrame(look);
    look();
    setTimeout(() => resolve(NaN), 60000);
  });
`;

/** Adds an event with so many markets and gives the function that times its page on a slow phone. */
export function eventPageTimer(browser: Browser, sandbox: Sandbox, markets: number): () => Promise<number> {
  const { sportId, eventIds } = sportsbookOf(sandbox).addCompetition(1, markets);
  const eventId = eventIds[0]!;
  return async () => {
    const page = await browser.newPage({
      viewport: { width: 390, height: 844 },
      permissions: ['geolocation', 'notifications'],
      geolocation: { latitude: 32.3, longitude: -90.2 },
    });
    const client = await page.context().newCDPSession(page);
    await client.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    await page.addInitScript(watchFirstPrice(eventId));
    await page.goto(`${sandbox.origin}/sport/${sportId}/event/${eventId}`);
    const ms = await page.evaluate<number>('firstPriceMs');
    await page.close();
    if (Number.isNaN(ms)) throw new Error(`The event with ${markets} markets never showed a price.`);
    return ms;
  };
}
