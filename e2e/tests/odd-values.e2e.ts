/*
 * Spoils one answer per test and checks what the page shows all the same. Each entry of the table
 * names a page, the request to tamper with, the change and the elements that must be visible, and
 * the loop at the end turns it into a test. The login comes before the route is laid, and the page
 * under test is opened after it, so that it loads with the spoiled answer.
 */
import type { Page } from '@playwright/test';
import { logIn, seen } from '../support/player';
import { expect, testWith } from '../support/test';

type Body = Record<string, unknown>;

interface OddValue {
  address: string;
  /** Of the request whose answer is odd. */
  path: string;
  /** Turns a sound answer into the odd one. */
  spoil: (body: never) => void;
  /** What stands all the same, or is said in its place. */
  shown: (page: Page) => ReturnType<typeof seen>[];
}

const EVENT_PAGE = '/sport/basketball/event/1001';

const VALUES: Record<string, OddValue> = {
  'a banner without a readable title costs that banner': {
    address: '/',
    path: '/homepage/banners',
    spoil: ([first]: Body[]) => (first!.bannerTitle = { text: 'Boost' }),
    shown: (page) => [
      seen(page, 'button', 'View All Promotions'),
      seen(page, 'button', 'Bring a Friend'),
      page
        .getByTestId('home-screen')
        .getByTestId(/^MarketButton_/)
        .first(),
    ],
  },
  'a bet placed in a place without a name costs that bet': {
    address: '/my-bets',
    path: '/v2/bets/history',
    spoil: ({ bets: [first] }: { bets: Body[] }) => (first!.universe = 5),
    shown: (page) => [page.getByText('We can’t show this bet right now.'), seen(page, 'button', /^Cash Out \$/)],
  },
  'a place without bets costs the event’s page nothing': {
    address: EVENT_PAGE,
    path: '/v2/global/stats',
    // The whole map is replaced, which leaves one place with null for its value.
    spoil: (body: Body) => (body.universes = { 'bq-nj': null }),
    shown: (page) => [
      page
        .getByTestId(/^MarketButton_1001_/)
        .locator('visible=true')
        .first(),
    ],
  },
  'a page that can’t be drawn says so, and can be tried again': {
    address: EVENT_PAGE,
    path: '/v4/events/1001',
    spoil: ({ tabs: [first] }: { tabs: Body[] }) => (first!.displayName = { text: 'Popular' }),
    shown: (page) => [page.getByText('This page didn’t load'), seen(page, 'button', 'Try Again')],
  },
};

for (const [title, { address, path, spoil, shown }] of Object.entries(VALUES)) {
  // `/./` matches a message with any text at all, because each spoiled answer may be reported in
  // its own words.
  testWith({ address: '/', expectedErrors: [/./] })(title, async ({ page, open }) => {
    await logIn(page, 'hazel@sandbox.test');
    // The star at the end lets a query string follow the path.
    await page.route(`**${path}*`, async (route) => {
      const response = await route.fetch();
      // `never` can be passed to every `spoil`, so each entry is free to declare just the part of
      // the body that it touches.
      const json = (await response.json()) as never;
      // The body is changed in place. What `spoil` returns is the value of its assignment and is
      // not used.
      spoil(json);
      await route.fulfill({ response, json });
    });
    await open(address);
    for (const one of shown(page)) await expect(one).toBeVisible();
  });
}
