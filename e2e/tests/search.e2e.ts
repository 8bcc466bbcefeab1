/*
 * Checks the search from typed text to opened event, comparing what the page shows with what the
 * service was asked. The helpers read the sandbox's recorded requests: one lists the searches, the
 * other the events that credit a hit. Most checks look at the latest search, so they poll until it
 * is the one just typed. Held or refused requests bring out late answers and failures, and further
 * tests cover recent searches, the flag and dictation.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { logOut } from '../support/account';
import { heading, logIn, seen } from '../support/player';
import { EVENTS, linesOf, priceButtonId, sportsbookOf } from '../support/sportsbook';
import { setFlag } from '../support/steer';
import { expect, test, testWith } from '../support/test';

const SEARCH = '/gw/search/v2';
const field = (page: Page) => page.getByTestId('search-input').locator('visible=true');
const cards = (page: Page) => page.getByTestId('search-result-card').locator('visible=true');
const recent = (page: Page) => page.getByTestId('click-recent-search-btn');

/**
 * Turns each recorded search into its path after the prefix and its decoded parameters:
 * /gw/search/v2/tabs?query=golf becomes { path: '/tabs', query: 'golf' }.
 */
const searches = ({ operator }: Sandbox) =>
  operator.requests
    .list('/tabs')
    .filter(({ path }) => path.includes(SEARCH))
    .map(({ path, query }) => ({ path: path.split(SEARCH)[1], ...Object.fromEntries(new URLSearchParams(query)) }));
/**
 * A request carries a list of events, and flattening makes the result the same however they were
 * spread over requests.
 */
const conversions = ({ operator }: Sandbox) =>
  operator.requests.list(`${SEARCH}/inject-events`).flatMap(({ body }) => JSON.parse(body));

async function submit(page: Page, text: string) {
  await field(page).fill(text);
  await field(page).press('Enter');
}

test('a search inside an event widens to all sports, and a pressed price credits its own hit', async ({
  page,
  sandbox,
  open,
}) => {
  const { name } = sportsbookOf(sandbox).event(EVENTS.showcase);
  await open(`/sport/americanfootball/event/${EVENTS.showcase}`);
  await seen(page, 'button', 'Search Event').click();
  await expect(field(page)).toBeFocused();
  await page.keyboard.type('basketball');
  await expect(heading(page, `NO RESULTS FOUND IN ${name}`)).toBeVisible();
  await expect
    .poll(() => searches(sandbox).at(-1))
    .toEqual({
      path: `/context/event/${EVENTS.showcase}/tabs`,
      query: 'basketball',
      section: 'event',
    });

  // The wait starts before the click so that the response cannot be missed. The earlier search
  // inside the event does not match, having /context/event/ before its /tabs.
  const response = page.waitForResponse(`**${SEARCH}/tabs?*`);
  await seen(page, 'button', 'Search All Sports').click();
  const { hits } = await (await response).json();
  await expect(page.getByTestId('search-context-filter')).toBeHidden();

  const hit = hits.find(({ objectId }: { objectId: string }) => objectId === EVENTS.in23Hours);
  const price = cards(page).getByTestId(priceButtonId(linesOf(EVENTS.in23Hours).moneyline.home));
  await price.click();
  await expect(price).toHaveAttribute('aria-pressed', 'true');
  // The credit must carry the query id and position that came with this hit in the wider search,
  // not those of the search inside the event.
  await expect
    .poll(() => conversions(sandbox))
    .toEqual([
      {
        type: 'addToCart',
        name: 'Add to Cart',
        queryId: hit.queryId,
        objectIds: [hit.objectId],
        positions: [hit.originalPosition],
      },
    ]);
});

test('a tab narrows one search only, and a hit opens its event by keyboard', async ({ page, sandbox, open }) => {
  await open('/all-sports');
  await seen(page, 'button', 'Search Sportsbook').press('Enter');
  await field(page).fill('total');
  await page.getByTestId('search-tab-nav').getByText('Hockey').click();
  await expect.poll(() => searches(sandbox).at(-1)?.path).toMatch(/^\/tabs\/.*hockey/);

  const { name } = sportsbookOf(sandbox).event(EVENTS.showcase);
  const text = `${name} touchdown scorer`;
  await field(page).fill(text);
  await cards(page).getByRole('link', { name }).first().press('Enter');
  await expect(page).toHaveURL(new RegExp(`/event/${EVENTS.showcase}\\?tab=[\\w-]+$`));
  // The Hockey tab belonged to the previous text: the new one is searched under plain /tabs again.
  expect(searches(sandbox).at(-1)).toEqual({ path: '/tabs', query: text, section: 'all_sports' });
  await expect.poll(() => conversions(sandbox)).toMatchObject([{ name: 'Item Clicked' }]);

  await page.goBack();
  await expect(field(page)).toHaveValue(text);
  await seen(page, 'button', 'Clear search').click();
  await expect(field(page)).toBeFocused();
  // "total" was typed and narrowed by a tab but never led to a hit being opened, and is not kept;
  // the text whose hit was opened is.
  await expect(recent(page)).toHaveText([text]);
});

test('typing goes on while a request is held, and its late response replaces nothing', async ({
  page,
  sandbox,
  open,
}) => {
  const { controls } = sandbox.operator;
  const golf = sportsbookOf(sandbox).event(EVENTS.golf).name;
  await open('/search');
  await submit(page, 'golf');
  await expect(cards(page).first()).toContainText(golf);
  await field(page).clear();
  await expect(heading(page, 'DISCOVER YOUR NEXT BET')).toBeVisible();

  // Holds the search for "basketball" and nothing after it, so the one for "golf cypress" is
  // answered first.
  const hold = controls.add({ path: SEARCH, hold: true, times: 1 });
  await field(page).fill('basketball');
  await expect.poll(() => searches(sandbox)).toHaveLength(2);
  await expect(page.getByTestId('search-result-skeleton')).toBeVisible();
  await field(page).selectText();
  await page.keyboard.type('golf cypress');
  await expect(field(page)).toHaveValue('golf cypress');
  await expect(cards(page).first()).toContainText(golf);

  controls.remove(hold);
  // Index 1 is the held search, after "golf" at 0. A status means that its late response has been
  // given.
  await expect.poll(() => sandbox.operator.requests.list(SEARCH)[1]?.status).toBeDefined();
  // Earlier hits stay while the next load, so a replacement would show now.
  controls.add({ path: SEARCH, hold: true });
  await submit(page, 'hockey');
  await expect.poll(() => searches(sandbox).at(-1)).toMatchObject({ query: 'hockey' });
  await expect(cards(page).first()).toContainText(golf);
});

testWith({ movesTime: true, expectedErrors: [/gw\/search/, /HTTP 400/, /request timeout/] })(
  'a refused or unanswered search ends in a message, and the next try works',
  async ({ page, sandbox, open, advance }) => {
    const { controls } = sandbox.operator;
    await open('/search');
    // One search is refused at once and the other never answered. For the second, the 15 seconds
    // advanced below bring on the timeout; both must end in the same message.
    for (const [text, fault] of [
      ['golf', { status: 400 }],
      ['hockey', { hold: true }],
    ] as const) {
      const rule = controls.add({ path: SEARCH, ...fault });
      await submit(page, text);
      await expect.poll(() => searches(sandbox).at(-1)).toMatchObject({ query: text });
      await advance(15_000);
      await expect(heading(page, 'SEARCH IS UNAVAILABLE')).toBeVisible();
      // Removed before the retry, which would otherwise meet the same fault.
      controls.remove(rule);
      await seen(page, 'button', 'Try Again').click();
      await expect(cards(page).first()).toBeVisible();
    }
  },
);

test('any text reaches the service as text, and half a context is none', async ({ page, sandbox, open }) => {
  // The address has a context id but not what kind of context it is, so the searches below must go
  // to plain /tabs.
  await open('/search?contextId=1007');
  // Where no second value is given, the text must arrive just as typed. Otherwise outer spaces are
  // dropped, and 5000 footballs are cut to 100 whole ones, although each takes two units of a
  // JavaScript string.
  for (const [typed, sent = typed] of [
    ['../x?y=1&section=z#%E0+\\'],
    ['<img src=x onerror=alert(1)>'],
    [' 🏈 قدم ', '🏈 قدم'],
    ['🏈'.repeat(5000), '🏈'.repeat(100)],
  ] as [string, string?][]) {
    await submit(page, typed);
    // The comparison is exact: if "&section=z" in the first text were not encoded, it would arrive
    // as a parameter of its own and fail here.
    await expect.poll(() => searches(sandbox).at(-1)).toEqual({ path: '/tabs', query: sent });
    await expect(heading(page, 'NO RESULTS FOUND')).toBeVisible();
  }
  await expect(page.getByRole('button', { name: 'Search All Sports' })).toBeHidden();
});

test('recent searches outlast a reload, but not their player', async ({ page, open }) => {
  await open('/search');
  await logIn(page);
  for (const text of ['golf', 'hockey', 'tennis', 'o']) await submit(page, text);
  await page.reload();
  // The newest comes first, and the single letter "o" is not kept.
  await expect(recent(page)).toHaveText(['tennis', 'hockey', 'golf']);
  await seen(page, 'button', 'Remove recent search, "hockey", from recent searches').click();
  await seen(page, 'button', 'Search again for, "golf"').click();
  await expect(cards(page).first()).toBeVisible();
  await field(page).clear();
  // Searching again moves an entry to the front instead of adding it twice: with "hockey" removed,
  // "tennis, golf" becomes "golf, tennis".
  await expect(recent(page)).toHaveText(['golf', 'tennis']);

  // In a launch that never opens the search.
  await open('/bets');
  await logOut(page);
  await open('/search');
  await submit(page, 'soccer');
  await field(page).clear();
  // "golf" and "tennis" went with the player who logged out, though the search had not been opened
  // since the app was loaded.
  await expect(recent(page)).toHaveText(['soccer']);
});

test('with its flag off, no page offers the search', async ({ page, sandbox, open }) => {
  await setFlag(sandbox, 'ff_algoliaSearch', false);
  await open('/all-sports');
  // Waits for the page's content first, as a trigger also counts as hidden on a page that is still
  // empty.
  await expect(page.getByText('Basketball').first()).toBeVisible();
  await expect(page.getByTestId('sportsbook-search-trigger')).toBeHidden();
});

/**
 * Gives the page a speech recogniser the test can drive: start() exposes the instance as
 * "listening", so that a result can be handed to it, and abort() clears it, which shows that
 * listening has ended.
 */
const microphone = `
  globalThis.SpeechRecognition = class {
    start() { globalThis.listening = this; }
    abort() { globalThis.listening = undefined; }
  };`;

test('a refused microphone says what to do; an allowed one searches, until a hit covers the page', async ({
  page,
  context,
  open,
}) => {
  // Runs before the page's own scripts, so the app finds this recogniser when it starts.
  await page.addInitScript(microphone);
  await open('/search');
  await seen(page, 'button', 'Search by voice').click();
  await expect(page.getByText('Microphone access needed')).toBeVisible();
  await seen(page, 'button', 'Not now').click();

  // Nothing was granted for the first press, which therefore ended in the explanation. The same
  // button now starts listening.
  await context.grantPermissions(['microphone']);
  await seen(page, 'button', 'Search by voice').click();
  await expect(seen(page, 'button', 'Stop dictation')).toBeVisible();
  // Nested as the Web Speech API does it: a list of results, each a list of alternatives with a
  // transcript.
  await page.evaluate(`listening.onresult({ results: [[{ transcript: 'golf' }]] })`);
  await cards(page).getByRole('link').first().click();
  await expect.poll(() => page.evaluate('Boolean(globalThis.listening)')).toBe(false);
});
