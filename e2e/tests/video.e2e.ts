/*
 * Plays live video against the sandbox and checks that it starts, survives what happens around it
 * and recovers from failures. `verdict` tells the sandbox how to treat a stream, `pathOf` finds
 * the page of an event, and `expectPlaying` judges by the position of the video itself. Some
 * events play in a frame of their own and others right in the page, so the helpers serve both.
 * Where a player must not be started anew, the number of its loader requests is counted.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { logIn, seen, submitLogin } from '../support/player';
import { EVENTS, sportsbookOf } from '../support/sportsbook';
import { steer, told } from '../support/steer';
import { desktop, expect, test, testWith } from '../support/test';

const verdict = (sandbox: Sandbox, rule: object) => steer(sandbox, 'PUT', 'video/verdict', rule);
/**
 * The player lives in its own document, so its contents are reached through the frame and not
 * through the page.
 */
const livePlayer = (page: Page) => page.frameLocator('iframe[title="Live video"]');
const pathOf = (sandbox: Sandbox, eventId: string) =>
  `/sport/${sportsbookOf(sandbox).event(eventId).league.sportId}/event/${eventId}`;

/**
 * Takes a page or a frame, since both can look up a `video`. A position beyond 0.2 seconds shows
 * that pictures have moved; a video that is merely loaded stays at 0.
 */
const expectPlaying = (within: Pick<Page, 'locator'>) =>
  expect
    .poll(() => within.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime))
    .toBeGreaterThan(0.2);

testWith({ expectedErrors: [/A bet on this event is required/] })(
  'video behind a login and a bet plays, and only its own frame is heard',
  async ({ page, sandbox, open }) => {
    await verdict(sandbox, { eventId: EVENTS.liveBasketball, verdict: 'event-bet-required' });
    await open(pathOf(sandbox, EVENTS.liveBasketball));
    await seen(page, 'button', 'Watch').click();
    await expect(seen(page, 'alert', 'Login to view the stream')).toBeVisible();
    await seen(page, 'button', 'Login to Watch').click();
    await submitLogin(page);
    await expect(seen(page, 'alert', 'Place a bet on this game to watch video')).toBeVisible();

    // The bet itself isn't placed: the sandbox changes its mind, and the reload has to ask it
    // again.
    await verdict(sandbox, { verdict: 'allowed' });
    await seen(page, 'button', 'Reload stream').click();
    await expectPlaying(livePlayer(page));
    expect(await told(sandbox, 'monitoring', 'livestream.player_started')).toHaveLength(1);

    // Another frame without an origin, as an advert's would be.
    await page.evaluate(
      () =>
        new Promise((heard) => {
          const frame = document.createElement('iframe');
          // A sandboxed frame that may only run scripts has an opaque origin, so the app can't
          // tell it from the player by origin. It has to compare the window that the message came
          // from.
          frame.sandbox.add('allow-scripts');
          frame.srcdoc = `<script>parent.postMessage('{"type":"player_error"}', '*')</script>`;
          // The promise ends when the message has reached this window, and the frame is removed
          // with it. The checks below therefore come after the false error was delivered.
          addEventListener('message', ({ source }) => source === frame.contentWindow && heard(frame.remove()));
          document.body.append(frame);
        }),
    );
    sportsbookOf(sandbox).setScore(EVENTS.liveBasketball, { home: 133, away: 70 });
    await expect(livePlayer(page).getByText('133')).toBeVisible();

    // Other markets are looked at while the video goes on.
    await seen(page, 'menuitem', 'Game Lines').click();
    // The request with a tab in its query proves that the other markets were really loaded before
    // the video is checked again.
    await expect
      .poll(() => sandbox.operator.requests.list(`/v4/events/${EVENTS.liveBasketball}`).at(-1)?.query)
      .toContain('tab=');
    await expectPlaying(livePlayer(page));
    // One request in the whole test: neither the false error nor the change of markets started the
    // player again.
    expect(sandbox.operator.requests.list('/widgetLoader')).toHaveLength(1);

    await seen(page, 'button', 'Close Stream').click();
    await expect(page.getByTestId('live-stream')).toHaveCount(0);
  },
);

test('the prices stand still while "Watch" is on its way', async ({ page, sandbox, open }) => {
  const { controls } = sandbox.operator;
  // Two answers are held back, so the page has to lay itself out before it can know whether there
  // is a video.
  const mapping = controls.add({ path: '/v3/scoreboards/americanfootball/', hold: true });
  const area = controls.add({ path: '/genius/dma/', hold: true });
  await open(pathOf(sandbox, EVENTS.liveFootball));
  const screen = page.getByTestId('event-screen');
  // The free space between the lower edge of the score and the upper edge of the prices. With the
  // score at 100, 150 high, and the prices at 270, it is 20.
  const gap = async () => {
    const [score, prices] = await Promise.all(
      ['box-score', 'event-market-groups'].map((id) => screen.getByTestId(id).first().boundingBox()),
    );
    return prices!.y - score!.y - score!.height;
  };
  // The score must be filled in before the first measurement, or its own arrival would change the
  // distance.
  await expect(screen.getByText(/^Q\d/).first()).toBeVisible();
  const before = await gap();
  controls.remove(mapping);
  controls.remove(area);
  // A trial click waits until the button could be pressed but doesn't press it, so the second
  // measurement is made with the button in place and the video still closed.
  await seen(page, 'button', 'Watch').click({ trial: true });
  expect(await gap()).toBe(before);

  await seen(page, 'button', 'Watch').click();
  expect(await told(sandbox, 'fullstory', 'live_media_click')).toMatchObject([
    { event_id: EVENTS.liveFootball, segment: 'watchLive', action: 'open' },
  ]);
});

testWith({ window: desktop })('full screen covers the window without a new start', async ({ page, sandbox, open }) => {
  await open(pathOf(sandbox, EVENTS.liveFootball));
  await logIn(page);
  await seen(page, 'button', 'Watch').click();
  await livePlayer(page).getByRole('button', { name: 'Full screen' }).click();
  // This is the frame element as it stands in the page, whereas `livePlayer` looks inside it.
  const frameBox = () => page.getByTitle('Live video').boundingBox();
  await expect.poll(frameBox).toEqual({ x: 0, y: 0, ...desktop });
  // The focus has to be in the dialog for Escape to close it.
  await expect(page.getByRole('dialog', { name: 'Live video, full screen' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect.poll(async () => (await frameBox())?.height).toBeLessThanOrEqual(360);
  await expectPlaying(livePlayer(page));
  // Loading the player again would add a second request, so the same one was enlarged and made
  // small again.
  expect(sandbox.operator.requests.list('/widgetLoader')).toHaveLength(1);
});

for (const eventId of [EVENTS.liveSoccer, EVENTS.liveTennis]) {
  // The event is part of the title because two tests of one name in a file are not allowed.
  testWith({ expectedErrors: [/status of 404.*stream\.webm/] })(
    `a stream by URL that does not start says so, and plays after "Reload" (${eventId})`,
    async ({ page, sandbox, open }) => {
      await verdict(sandbox, { verdict: 'broken' });
      await open(pathOf(sandbox, eventId));
      await logIn(page);
      await seen(page, 'button', 'Watch').click();
      await expect(seen(page, 'alert', 'We are currently experiencing issues with the stream.')).toBeVisible();
      await verdict(sandbox, { verdict: 'allowed' });
      await seen(page, 'button', 'Reload stream').click();
      // These streams play in a `video` of the page itself, so there is no frame to look into.
      await expectPlaying(page);
    },
  );
}

test("the provider's tracker and scoreboard follow the match, in the page's order of teams", async ({
  page,
  sandbox,
  open,
}) => {
  const sportsbook = sportsbookOf(sandbox);
  const hockey = sportsbook.event(EVENTS.liveHockey);
  await open(pathOf(sandbox, hockey.id));
  await expect(page.getByText(hockey.home.shortName, { exact: true }).first()).toBeVisible();
  await seen(page, 'button', 'Game Tracker').click();
  // A list asks for exactly these rows in this order, so swapped teams fail as surely as a missing
  // one.
  await expect(page.frameLocator('iframe[title="Game tracker"]').getByRole('rowheader')).toHaveText(
    hockey.sides.map((side) => hockey[side].shortName),
  );

  // The event is taken from the catalogue by its sport and then started, as the scoreboard belongs
  // to a running match.
  const { id } = sandbox.operator.world.catalogue.listed().find(({ league }) => league.sportId === 'rugbyunion')!;
  sportsbook.start(id, 5);
  await open(pathOf(sandbox, id));
  await expect(page.getByTitle('Scoreboard')).toBeVisible();
  // The placeholder must be gone before the score changes, so that the change has to reach a
  // scoreboard already on show.
  await expect(page.getByTestId('scoreboard-skeleton')).toHaveCount(0);
  sportsbook.setScore(id, { home: 17, away: 17 });
  await expect(page.frameLocator('iframe[title="Scoreboard"]').getByText('17 : 17')).toBeVisible();
});
