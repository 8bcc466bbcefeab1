/*
 * Checks the casino's lobby and what leads into and out of it: links, game information, rows,
 * favourites, search and states without a casino. Many tests hold or fail a request through the
 * sandbox's controls, look at the page meanwhile, and then remove the control to see how it
 * recovers. The lists from calls and launches show what the page really asked for, so an action
 * done twice is caught even if the page looks right. A check that something is absent mostly
 * follows one that the page around it has appeared.
 */
import { calls, expectGame, gameTile, JERSEY, launches, openCasino, withCasino } from '../support/casino';
import { handOf } from '../support/hand';
import { heading, logIn, openAccount, seen, VERA } from '../support/player';
import { endSession, setFlag } from '../support/steer';
import { desktop, expect, testWith } from '../support/test';

const test = testWith({ ...withCasino, expectedErrors: [/status of (401|404|500)/, /HTTP 500/] });

test('a link opens a game’s information, "Play" starts it once, and neither comes back by itself', async ({
  page,
  open,
  sandbox,
}) => {
  await openCasino({ page, open }, '/casino/game/101', JERSEY);
  await expect(heading(page, 'Lucky Reef')).toBeVisible();
  // The address of the game has already given way to the lobby's, so a reload or a step back
  // doesn't open the game anew.
  await expect(page).toHaveURL(/\/casino$/);
  // The rest has to be empty: opening the link may ask for the game once, not twice.
  const [request, ...others] = calls(sandbox, '/lobby/game/101');
  const { playerId } = sandbox.operator.world.accountByUsername(JERSEY)!;
  expect(others).toEqual([]);
  expect(request).toMatchObject({
    query: expect.stringContaining(`accountId=${playerId}`),
    headers: { 'x-appbranding': 'Meridane' },
  });

  // Two quick presses have to count as one launch.
  await page.getByTestId('play-button').dblclick();
  await expectGame(page, 'Lucky Reef');
  expect(launches(sandbox)).toHaveLength(1);
  await seen(page, 'button', 'Back').click();
  await seen(page, 'button', 'Close').click();
  await expect(heading(page, 'Lucky Reef')).toBeHidden();

  // Leaving the tab and coming back must not bring up the information or the game that the link
  // once opened.
  await page.getByTestId('tab-home').click();
  await page.getByTestId('tab-casino').click();
  await expect(heading(page, 'New This Week')).toBeVisible();
  await expect(page.getByTestId('game-info')).toHaveCount(0);
  expect(launches(sandbox)).toHaveLength(1);
});

test('a game’s page keeps its address, starts the game, and leads back from one that is gone', async ({
  page,
  open,
  sandbox,
}) => {
  await openCasino({ page, open }, '/casino/info/101', JERSEY);
  await expect(page.getByTestId('game-info').getByRole('heading', { name: 'Lucky Reef' })).toBeVisible();
  // Unlike /casino/game/101, which turns into /casino, this address stays.
  await expect(page).toHaveURL(/\/casino\/info\/101$/);
  await page.getByTestId('play-button').click();
  await expectGame(page, 'Lucky Reef');
  expect(launches(sandbox)).toHaveLength(1);

  // An id without a game has to end in a notice with a way back, not in an empty page.
  await open('/casino/info/no-such-game');
  await expect(heading(page, 'Game Unavailable')).toBeVisible();
  await seen(page, 'button', 'Back to the Lobby').click();
  await expect(heading(page, 'New This Week')).toBeVisible();
});

test.describe('rows that turn', () => {
  // Applies to both tests of this group, which watch rows that move.
  test.use({ hasMotion: true });

  testWith(withCasino)(
    'a swipe brings the next game to the front, in a circle, and only those in sight can be reached',
    async ({ page, open }) => {
      await openCasino({ page, open });
      const row = page.getByTestId('casino-zoom-carousel');
      // Brings the row to the middle of the window, so that the drags land on it.
      await row.evaluate((element) => element.scrollIntoView({ block: 'center' }));
      const games = ['Vozara Falls', 'Builder Bonanza', 'Moonlit Orchard', 'The Masked Ballroom', 'Harbor Lights'];
      const inReach = async () => {
        const names = await row.getByRole('button').evaluateAll((all) => all.map((one) => one.ariaLabel));
        // Filtering the fixed list gives the names in its order, whatever order the buttons have
        // in the page, so the result can be compared with that of around.
        return games.filter((name) => names.includes(name));
      };
      // The front game and its two neighbours in a circle of five. For front 4 the games at 4, 0
      // and 3 give the distances 0, 1 and 4. Adding 5 keeps the remainder from being negative.
      const around = (front: number) => games.filter((_, at) => [0, 1, 4].includes((at - front + 5) % 5));
      const hand = await handOf(page);
      // Each pass checks the front game first and drags afterwards. Dragging right from 0 leads
      // round to 4, and dragging left leads back to 0. The last drag has no check of its own in
      // the loop.
      for (const [front, x] of [
        [0, 120],
        [4, -120],
        [0, -120],
      ] as const) {
        await expect(row.getByRole('button', { name: games[front], exact: true })).toBeInViewport({ ratio: 0.99 });
        await expect.poll(inReach).toEqual(around(front));
        await hand.drag(row, { x, speed: 700 });
        await hand.pass(500);
      }
      // None of the three swipes may have counted as a click on a game.
      await expect(page.getByTestId('game-info')).toHaveCount(0);
    },
  );

  testWith({ ...withCasino, window: desktop })(
    'the row of videos runs in a circle, and one plays at a time, silent until the player asks',
    async ({ page, open }) => {
      await openCasino({ page, open });
      const slider = page.getByTestId('casino-video-slider');
      await slider.evaluate((row) => row.scrollIntoView({ block: 'center' }));
      const active = slider.getByTestId('video-slide-active');
      // Names each video that isn't paused, as in "105.webm silent". Comparing with a list of one
      // also proves that no second video is playing.
      const playing = () =>
        slider
          .locator('video')
          .evaluateAll((videos) =>
            (videos as HTMLVideoElement[])
              .filter(({ paused }) => !paused)
              .map(({ src, muted }) => `${src.split('/').at(-1)} ${muted ? 'silent' : 'aloud'}`),
          );
      // The first entry has no arrow and checks the slide the row starts on. Then it goes two back
      // and two forward, to end where it began.
      for (const [arrow, name, clip] of [
        [undefined, 'Gem Cartel', '105'],
        ['Previous slide', 'Starfall Saloon', '122'],
        ['Previous slide', 'Rocket Garden', '113'],
        ['Next slide', 'Starfall Saloon', '122'],
        ['Next slide', 'Gem Cartel', '105'],
      ]) {
        if (arrow) await slider.getByRole('button', { name: arrow }).click();
        await expect(active.getByRole('button', { name, exact: true })).toBeInViewport({ ratio: 1 });
        await expect.poll(playing).toEqual([`${clip}.webm silent`]);
      }
      // The same clip has to go on playing, so only the second word of its entry changes.
      await slider.getByRole('button', { name: 'Turn sound on' }).click();
      await expect.poll(playing).toEqual(['105.webm aloud']);
      await slider.getByRole('button', { name: 'Turn sound off' }).click();
      await expect.poll(playing).toEqual(['105.webm silent']);
    },
  );
});

testWith({ page: { edition: 'varantis-orlenza-online' } })(
  'a casino’s own app starts with its brand, builds its lobby, and frames a shared jackpot with lights',
  async ({ page, open, sandbox }) => {
    const { controls } = sandbox.operator;
    // Both requests are held before the page opens. Each start screen lasts as long as its request
    // is open, so releasing them one by one makes the screens appear in a known order.
    const start = controls.add({ path: '/splash/', hold: true });
    const lobby = controls.add({ path: '/web/lobby', hold: true });
    await openCasino({ page, open });
    await expect(page.getByRole('img', { name: 'Casino logo' })).toBeVisible();
    controls.remove(start);
    await expect(page.getByText('Building your')).toBeVisible();
    controls.remove(lobby);
    await expect(heading(page, 'New This Week')).toBeVisible();
    await open('/casino/category/jackpots');
    await expect(page.getByTestId('jackpot-lights').locator('svg').first()).toBeVisible();
  },
);

test('an answer for a game that was closed changes nothing in the next one', async ({ page, open, sandbox }) => {
  const { controls } = sandbox.operator;
  // Both answers for the first game are held, its information and its similar games, so that they
  // come only after the second game is open.
  const held = [
    controls.add({ path: '/lobby/game/201', hold: true }),
    controls.add({ path: '/similar-games/201', hold: true }),
  ];
  await openCasino({ page, open });
  await gameTile(page, 'Classic Blackjack').click();
  // Makes sure that the first game was still loading when it was closed.
  await expect(page.getByLabel('Loading game')).toBeVisible();
  await seen(page, 'button', 'Close').click();
  await gameTile(page, 'Crash Orbit').click();
  await expect(heading(page, 'Crash Orbit')).toBeVisible();
  await expect(page.getByTestId('similar-game-tile-402')).toBeVisible();
  for (const id of held) controls.remove(id);
  // Waits until the late answer has really been given. Without this the heading below could be
  // checked before there was anything to disturb it.
  await expect.poll(() => calls(sandbox, '/lobby/game/201')[0]?.status).toBe(200);
  await expect(heading(page, 'Crash Orbit')).toBeVisible();
  // Starting the game shows that the button, too, belongs to the second game and not to the late
  // one.
  await page.getByTestId('demo-button').click();
  await expectGame(page, 'Crash Orbit');
});

test('a heart fills at once, a second press waits for the first, and a refusal empties it', async ({
  page,
  open,
  sandbox,
}) => {
  const { controls } = sandbox.operator;
  await openCasino({ page, open }, '/casino/category/slots', JERSEY);
  const heart = page.getByTestId('game-tile-103').getByRole('button', { name: 'favorite' });
  const isFull = (full: boolean) => expect(heart).toHaveAttribute('aria-pressed', String(full));
  // Leaves out the reading of the list, so that only changes to it are counted.
  const changes = () => calls(sandbox, '/favourite_games').filter(({ method }) => method !== 'GET');

  // Holds the POST alone, so the DELETE could go out at once if the page didn't wait.
  const held = controls.add({ path: '/favourite_games', method: 'POST', hold: true });
  await heart.click();
  await isFull(true);
  await heart.click();
  await isFull(false);
  // The heart is already empty again, yet the second press has sent nothing while the first is
  // unanswered.
  await expect.poll(() => changes().map(({ method }) => method)).toEqual(['POST']);
  controls.remove(held);
  // Released, the first change is followed by the second, so the casino ends with what the heart
  // shows.
  await expect.poll(() => changes().map(({ method }) => method)).toEqual(['POST', 'DELETE']);
  const { playerId } = sandbox.operator.world.accountByUsername(JERSEY)!;
  expect(JSON.parse(changes()[1]!.body)).toEqual({ accountId: playerId, gameId: '103' });
  // The heart lies on the tile, and pressing it must not open the game as well.
  await expect(page.getByTestId('game-info')).toHaveCount(0);

  // Used up by a single request: the first press is refused and empties the heart, the second goes
  // through.
  controls.add({ path: '/favourite_games', method: 'POST', status: 500, times: 1 });
  await heart.click();
  await isFull(false);
  await heart.click();
  await isFull(true);
  // Opens the page of favourites, which has to list the game if the last press was really kept.
  await open('/casino/category/favourites');
  await expect(gameTile(page, 'Moonlit Orchard')).toBeVisible();
});

test('no heart of one player shows to the next', async ({ page, open, sandbox }) => {
  openAccount(sandbox, 'bq-nj', VERA);
  await openCasino({ page, open }, '/casino/category/slots', JERSEY);
  const heart = page.getByTestId('game-tile-103').getByRole('button', { name: 'favorite' });
  await heart.click();
  // The heart has to be stored before the session ends, or there would be nothing that could leak
  // to the next player.
  await expect.poll(() => calls(sandbox, '/favourite_games', 'POST')[0]?.status).toBe(204);
  // Keeps the next player's list from arriving. Until it does, the page must show no heart at all,
  // neither the old one nor an empty one.
  const id = sandbox.operator.controls.add({ path: '/favourite_games', hold: true });
  await endSession(sandbox, {}, JERSEY);
  await expect(heart).toBeHidden();
  await page.getByRole('dialog').getByRole('button').locator('visible=true').first().click();
  await logIn(page, VERA);
  await page.getByTestId('tab-casino').click();
  await expect(gameTile(page, 'Moonlit Orchard')).toBeVisible();
  await expect(heart).toBeHidden();
  // Now the second player's own list arrives, and the heart appears empty.
  sandbox.operator.controls.remove(id);
  // The lobby shows the game in two of its rows.
  await expect(heart.first()).toHaveAttribute('aria-pressed', 'false');
});

testWith({ ...withCasino, movesTime: true, expectedErrors: [/status of 500/, /HTTP 500/] })(
  'favourites that don’t load are missed on their page, which the lobby leads to all the same',
  async ({ page, open, sandbox, advance }) => {
    const { controls } = sandbox.operator;
    // Set before the lobby opens, so the favourites fail from the start while the menu item that
    // leads to them still has to be there.
    const failing = controls.add({ path: '/favourite_games', status: 500 });
    await openCasino({ page, open }, '/casino', JERSEY);
    await seen(page, 'menuitem', 'Favorites').click();
    await advance(10_000);
    await expect(heading(page, 'Your Favorites Didn’t Load')).toBeVisible();
    controls.remove(failing);
    // Nothing is pressed here: with the failure gone, the page has to ask again by itself as time
    // passes.
    await advance(60_000);
    await expect(heading(page, 'No Favorites Yet')).toBeVisible();
  },
);

test('a game is found by its name or its studio, and a lobby that failed is asked for again', async ({
  page,
  open,
  sandbox,
}) => {
  // Fails the lobby until it is removed, so "Try Again" can only succeed after the removal below.
  const id = sandbox.operator.controls.add({ path: '/web/lobby', status: 500 });
  await openCasino({ page, open });
  await expect(heading(page, 'The Casino Didn’t Load')).toBeVisible({ timeout: 20_000 });
  sandbox.operator.controls.remove(id);
  await seen(page, 'button', 'Try Again').click();
  await expect(heading(page, 'New This Week')).toBeVisible();
  const field = page.getByPlaceholder('Search games').locator('visible=true');
  await field.fill('ree');
  await expect(gameTile(page, 'Lucky Reef')).toBeVisible();
  await expect(heading(page, 'New This Week')).toBeHidden();
  // Found in the middle of "Blackjack", so a match needn't begin a word.
  await field.fill('jack');
  await expect(gameTile(page, 'Classic Blackjack')).toBeVisible();
  // "evolution" isn't part of the name Live Roulette, so a search has to combine the studio with
  // the beginning of a word from the name.
  await field.fill('evolution roul');
  await expect(gameTile(page, 'Live Roulette')).toBeVisible();
  await field.fill('zzz');
  await expect(heading(page, 'No Games Found')).toBeVisible();
});

test('a jackpot climbs in a frame that keeps its width', async ({ page, open }) => {
  await openCasino({ page, open });
  // Tiles can have other badges, so the one with two decimals, an amount, is picked.
  const badge = page
    .locator('.GameTileBadge')
    .filter({ hasText: /\d\.\d\d/ })
    .first();
  const widths = await badge.evaluate(async (frame) => {
    const seenWidths = new Map<string | null, number>();
    // Measures once per animation frame, keyed by the text, until ten different amounts have been
    // seen. Frames without a change only overwrite their own entry.
    while (seenWidths.size < 10) {
      seenWidths.set(frame.textContent, frame.getBoundingClientRect().width);
      await new Promise(requestAnimationFrame);
    }
    return [...seenWidths.values()];
  });
  // Ten amounts with a single width between them mean that the frame didn't move with its digits.
  expect(new Set(widths).size).toBe(1);
});

testWith({ address: '/casino' })('a state without a casino leads home', async ({ page }) => {
  await expect(heading(page, 'Home')).toBeVisible();
  await expect(page).toHaveURL(/\/$/);
});

test('web addresses lead to their game, and home from a state without a casino or while it is closed', async ({
  page,
  open,
  sandbox,
}) => {
  // The state stands in the address itself, so none has to be chosen or remembered first.
  await open('/us/nj/casino/game/105');
  await expect(heading(page, 'Gem Cartel')).toBeVisible();
  await open('/ca/on/casino/game/105');
  await expect(heading(page, 'Gem Cartel')).toBeVisible();
  // The amount in Canadian dollars shows that the region was taken from the address along with the
  // game.
  await expect(page.getByText('Min bet C$0.10')).toBeVisible();

  // Closes the casino for pa alone. The loop then takes ny, where no flag is touched, and pa, and
  // both have to end on the home page.
  await setFlag(sandbox, 'ff_casino', false, 'pa');
  for (const state of ['ny', 'pa']) {
    await open(`/us/${state}/casino/game/105`);
    await expect(heading(page, 'Home')).toBeVisible();
    await expect(heading(page, 'Gem Cartel')).toBeHidden();
  }
});

testWith({ ...withCasino, window: desktop })(
  'the page of another tab doesn’t show through the casino',
  async ({ page, open }) => {
    await openCasino({ page, open }, '/promos/learn');
    await expect(page.getByTestId('reward-tabs')).toBeVisible();
    await page.getByRole('banner').getByText('Casino', { exact: true }).click();
    await expect(heading(page, 'New This Week')).toBeVisible();
    // Climbs from the lobby towards the root and stops at the first element that also contains the
    // other tab's page, since a background there lies behind both. A layer below that point covers
    // the page if its colour is opaque: computed styles write such a colour as "rgb(", but one
    // with transparency as "rgba(".
    const isCovered = await page.getByTestId('casino-lobby').evaluate((lobby) => {
      const lastPage = document.querySelector('[data-testid="reward-tabs"]');
      let layer: Element | null = lobby;
      while (layer && !layer.contains(lastPage)) {
        if (getComputedStyle(layer).backgroundColor.startsWith('rgb(')) return true;
        layer = layer.parentElement;
      }
      return false;
    });
    expect(isCovered).toBe(true);
  },
);

testWith({
  ...withCasino,
  expectedErrors: [/ERR_INTERNET_DISCONNECTED|Network request failed|Failed to load|Loading module|WebSocket/],
})('a lobby that is opened offline says so, and fills once the network is back', async ({ page, context, open }) => {
  // An earlier visit has left the page's code in the browser.
  await openCasino({ page, open });
  await expect(gameTile(page, 'Lucky Reef')).toBeVisible();
  await open('/');
  await expect(heading(page, 'Home')).toBeVisible();
  // Cut off only after the home page is there, so it is the casino tab that meets the missing
  // network.
  await context.setOffline(true);
  await page.getByTestId('tab-casino').click();
  await expect(heading(page, 'The Casino Didn’t Load')).toBeVisible();
  await context.setOffline(false);
  // No button is pressed: the return of the network alone has to fill the lobby.
  await expect(gameTile(page, 'Lucky Reef')).toBeVisible();
});
