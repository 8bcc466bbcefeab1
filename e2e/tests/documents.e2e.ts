/*
 * Drives the identity check in a browser against the sandbox, with a fake camera, and reads the
 * uploads back from the operator's request log. The helpers follow the order of the screens: log
 * in and open the check, agree, choose a document, photograph it, accept. `photographLicense`
 * stops before the last `accept`, because outside a sign-up that click sends the pictures, so a
 * test can first arrange a failure or move the player. What was sent is compared by field and file
 * name, and an empty log proves that pictures were held back or dropped.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { mayPlay } from '../../sandbox/world/mayPlay';
import { launchOptions } from '../support/browser';
import { rememberState } from '../support/device';
import { heading, logIn, seen } from '../support/player';
import { codeField, enterBirthdayAndPhone, enterCredentials, goOn, NEWCOMER } from '../support/signUp';
import { steer } from '../support/steer';
import { expect, test, testWith, type Setup } from '../support/test';

// A camera that shows a moving picture. The headless shell can't ask whether it may be used: the second flag says yes.
test.use({ launchOptions: launchOptions(['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream']) });

const IRIS = 'iris@sandbox.test';
const TOBIAS = 'tobias@sandbox.test';

/**
 * `setup` is spread last, so what a test passes replaces these defaults. An `address: undefined`
 * counts too: it takes the place of '/', and such a test opens the page itself.
 */
const withCamera = (setup: Setup = {}) =>
  testWith({ address: '/', permissions: ['geolocation', 'notifications', 'camera'], ...setup });

/**
 * `goto` loads a new document, so the app starts afresh at the check with nothing left in memory
 * but the login.
 */
async function enter(page: Page, sandbox: Sandbox, username: string): Promise<void> {
  await logIn(page, username);
  await page.goto(`${sandbox.origin}/verification/check`);
}

/**
 * Lists requests whatever their answer was, so an upload that was refused with a 500 counts as
 * well. The paths found may go on after this one, for instance with the id of a request.
 */
const uploads = ({ operator }: Sandbox) => operator.requests.list('/provide/docs');
/** The files of an upload, by their fields. */
const partsOf = (body: string) =>
  [...body.matchAll(/name="(\w+)"; filename="([^"]+)"\r\nContent-Type: image\/jpeg/g)].map(([, name, file]) => [
    name,
    file,
  ]);
/**
 * In the order of the parts in the body, since `toEqual` compares lists by position. A part whose
 * header reads name="back"; filename="DrivingLicense-back.jpg" becomes ['back',
 * 'DrivingLicense-back.jpg'].
 */
const LICENSE = [
  ['front', 'DrivingLicense-front.jpg'],
  ['back', 'DrivingLicense-back.jpg'],
  ['selfie', 'selfie.jpg'],
];

/**
 * Ends on the review screen with the picture still undecided: the caller goes on with `accept` or
 * with a retake.
 */
async function takePhoto(page: Page): Promise<void> {
  await seen(page, 'button', 'Take photo').click();
  await expect(heading(page, 'Check your picture')).toBeVisible();
  // The filter narrows the match to what is on screen. Without it, a second, hidden copy would
  // make the locator ambiguous and fail the check.
  await expect(page.getByTestId('kyc-review-picture').locator('visible=true')).toBeVisible();
}
const accept = (page: Page) => seen(page, 'button', 'Looks good').click();

/** From the consent to the last picture, which is not accepted yet. */
async function photographLicense(page: Page): Promise<void> {
  // The consent has to be on screen already, so a caller comes from "Start verification" or from
  // the step of a sign-up.
  await seen(page, 'button', 'I Agree').click();
  await page.getByRole('radio', { name: "Driver's license" }).click();
  await goOn(page);
  await takePhoto(page);
  await accept(page);
  // Naming the side before photographing it checks the order front, back, selfie, and not just
  // that three pictures were taken.
  await expect(heading(page, "Back of your driver's license")).toBeVisible();
  await takePhoto(page);
  await accept(page);
  await expect(heading(page, 'Take a selfie').first()).toBeVisible();
  await takePhoto(page);
}

withCamera({ expectedErrors: [/status of 500/] })(
  'a player photographs their papers, sends them again after a failure, and is verified',
  async ({ page, sandbox }) => {
    const { controls, world } = sandbox.operator;
    await enter(page, sandbox, IRIS);
    await seen(page, 'button', 'Start verification').click();
    await expect(page.getByText('Step 1 of 3').locator('visible=true')).toBeVisible();
    await seen(page, 'button', 'I Agree').click();
    // Going on without a choice has to stay on this screen and ask for one. "Go back" then leads
    // to the consent, which is where `photographLicense` begins.
    await goOn(page);
    await expect(page.getByText('Choose a document to go on.')).toBeVisible();
    await seen(page, 'button', 'Go back').click();
    await photographLicense(page);

    // Has to stand before the next click, because accepting the selfie is what sends the three
    // pictures.
    const failure = controls.add({ path: '/provide/docs', status: 500 });
    await accept(page);
    await expect(heading(page, 'Something went wrong')).toBeVisible();
    // Removed before the second attempt, which would otherwise fail in the same way.
    controls.remove(failure);
    await seen(page, 'button', 'Try Again').click();
    await expect(heading(page, 'Check your picture')).toBeVisible();
    await expect(page.getByTestId('kyc-review-picture').locator('visible=true')).toBeVisible();
    // "Try Again" leads back to the last picture and sends nothing by itself. The second upload
    // starts with the next `accept`.
    expect(uploads(sandbox)).toHaveLength(1);
    await accept(page);

    await expect(heading(page, "We're reviewing your documents")).toBeVisible();
    // The failed request and its repetition both carry the whole set, so the pictures outlived the
    // failure.
    expect(uploads(sandbox).map(({ body }) => partsOf(body))).toEqual([LICENSE, LICENSE]);
    // The review ends by the sandbox's clock, so a minute is skipped instead of waited for.
    world.clock.advance(60_000);
    await expect(heading(page, "You're verified!")).toBeVisible();
    // Asks the sandbox's own rule about the newest session. Another reason not to play may still
    // hold; just the missing verification is ruled out.
    expect(mayPlay(world, [...world.sessions.values()].at(-1)!)).not.toMatchObject({ reason: 'identity-not-verified' });
  },
);

withCamera()('a picture can be taken again, and a reload leads back to the beginning', async ({ page, sandbox }) => {
  await enter(page, sandbox, IRIS);
  await seen(page, 'button', 'Start verification').click();
  await seen(page, 'button', 'I Agree').click();
  await page.getByRole('radio', { name: 'Passport' }).click();
  await goOn(page);
  await takePhoto(page);
  // Retaking returns to the page of the same document, not to the choice of documents.
  await seen(page, 'button', 'Retake photo').click();
  await expect(heading(page, 'Photo page of your passport')).toBeVisible();
  await takePhoto(page);
  await accept(page);
  await expect(heading(page, 'Take a selfie').first()).toBeVisible();
  // Pictures live in the memory of the running app, so a reload loses the passport that was
  // accepted, and the log below stays empty.
  await page.reload();
  await expect(seen(page, 'button', 'Start verification')).toBeVisible();
  expect(uploads(sandbox)).toEqual([]);
});

/** Refuses the camera, as a browser does whose user said no, until the permission is given. */
const refuseCamera = () => {
  const { mediaDevices, permissions } = navigator;
  // Bound, because the browser refuses a call to this method once it is detached from
  // `mediaDevices`.
  const open = mediaDevices.getUserMedia.bind(mediaDevices);
  mediaDevices.getUserMedia = async (constraints) => {
    // Asked anew at each call, so a permission granted later works without a reload.
    const { state } = await permissions.query({ name: 'camera' });
    if (state !== 'granted') throw new DOMException('Permission denied', 'NotAllowedError');
    return open(constraints);
  };
};

testWith({ address: '/' })('whoever refuses the camera is told the ways on', async ({ page, sandbox, context }) => {
  // An init script runs in documents loaded from now on, so it has to be added before `enter`
  // loads the check.
  await page.addInitScript(refuseCamera);
  await enter(page, sandbox, IRIS);
  await seen(page, 'button', 'Start verification').click();
  await seen(page, 'button', 'I Agree').click();
  await page.getByRole('radio', { name: 'State ID' }).click();
  await goOn(page);
  await expect(heading(page, 'The camera is switched off for us')).toBeVisible();
  await expect(seen(page, 'button', 'Chat With Support')).toBeVisible();
  // The page stays as it is, and "Try Again" must notice the new permission by itself.
  await context.grantPermissions(['camera']);
  await seen(page, 'button', 'Try Again').click();
  await takePhoto(page);
});

withCamera()('further documents are asked for one after the other', async ({ page, sandbox }) => {
  await enter(page, sandbox, 'addie@sandbox.test');
  await expect(page.getByText('Passport', { exact: true })).toBeVisible();
  await goOn(page);
  await takePhoto(page);
  await accept(page);
  await expect(page.getByText('A selfie in which you hold your ID').locator('visible=true')).toBeVisible();
  await goOn(page);
  await takePhoto(page);
  await accept(page);
  await expect(heading(page, "We're reviewing your documents")).toBeVisible();
  // One upload for each request, told apart by the last part of its path. The second picture goes
  // into the field `selfie`, although its file name ends in "-front".
  expect(uploads(sandbox).map(({ path, body }) => [path.split('/').at(-1), partsOf(body)])).toEqual([
    ['request-1', [['front', 'Passport-front.jpg']]],
    ['request-2', [['selfie', 'SelfieWithId-front.jpg']]],
  ]);
});

/**
 * Without an address the page is not opened beforehand, which leaves time for `rememberState` to
 * come first.
 */
const inPennsylvania: Setup = { page: { edition: 'varantis-sportsbook' }, address: undefined };

/**
 * Ends at the question after the pictures. The last `accept` sends nothing here, as there is no
 * account yet to send them for.
 */
async function signUpWithPictures(page: Page): Promise<void> {
  await enterCredentials(page);
  await expect(heading(page, 'Verify your identity')).toBeVisible();
  await goOn(page);
  await enterBirthdayAndPhone(page);
  await codeField(page).fill(NEWCOMER.code);
  await expect(page.getByText('Step 4 of 5').locator('visible=true')).toBeVisible();
  await photographLicense(page);
  await accept(page);
  await expect(seen(page, 'button', "Yes, that's me")).toBeVisible();
}

withCamera(inPennsylvania)(
  'pictures from a sign-up are sent once, when there is an account',
  async ({ page, sandbox, open }) => {
    await rememberState(page, 'pa');
    await open('/');
    await signUpWithPictures(page);
    expect(uploads(sandbox)).toEqual([]);
    await seen(page, 'button', "Yes, that's me").click();
    await seen(page, 'button', 'Confirm').click();
    await expect(heading(page, "We're reviewing your documents")).toBeVisible();
    expect(uploads(sandbox).map(({ body }) => partsOf(body))).toEqual([LICENSE]);
  },
);

withCamera(inPennsylvania)(
  'pictures from a sign-up that was given up are never sent as those of the next player',
  async ({ page, sandbox, open }) => {
    await rememberState(page, 'pa');
    await open('/');
    await signUpWithPictures(page);
    // Still in the running app, which holds the pictures.
    await page.evaluate(() => {
      // `pushState` changes the address without telling anyone, so the event has to be dispatched
      // for the app to follow.
      history.pushState(null, '', '/');
      dispatchEvent(new PopStateEvent('popstate'));
    });
    const { world } = sandbox.operator;
    world.openAccount(world.playerByUsername(IRIS)!, 'bq-pa');
    await logIn(page, IRIS);
    // Not `enter`, whose page load would empty the app's memory: the test would then pass even if
    // the pictures were kept for the next player.
    await page.evaluate(() => {
      history.pushState(null, '', '/verification/check');
      dispatchEvent(new PopStateEvent('popstate'));
    });
    await expect(seen(page, 'button', 'Start verification')).toBeVisible();
    expect(uploads(sandbox)).toEqual([]);
  },
);

const VENUE = 'Desert Bell Hotel';
/**
 * Called without a venue, it takes the player away from the one they were at.
 */
const goTo = (sandbox: Sandbox, venue?: string) => steer(sandbox, 'PUT', 'location/whereabouts', { venue });

withCamera({ page: { edition: 'varantis-sportsbook' }, address: undefined, expectedErrors: [/status of 403/] })(
  'pictures from a venue go with fresh proof that the player is still there',
  async ({ page, sandbox, open }) => {
    await rememberState(page, 'nv');
    await open('/');
    await enter(page, sandbox, TOBIAS);
    await seen(page, 'button', "I'm at a Sportsbook").click();
    await expect(heading(page, "We couldn't find you at a sportsbook")).toBeVisible();
    await goTo(sandbox, VENUE);
    await seen(page, 'button', 'Try Again').click();
    await seen(page, 'button', 'Start verification').click();
    await photographLicense(page);

    // The player leaves after the last photograph but before accepting it, so the proof from the
    // start of the check no longer holds.
    await goTo(sandbox);
    await accept(page);
    const notice = page.getByRole('dialog').filter({ hasText: 'No longer within range' });
    await expect(notice).toBeVisible();
    expect(uploads(sandbox)).toEqual([]);
    await goTo(sandbox, VENUE);
    await notice.getByRole('button', { name: 'Try Again' }).click();
    await expect(heading(page, "We're reviewing your documents")).toBeVisible();
    const [upload] = uploads(sandbox);
    expect(partsOf(upload!.body)).toEqual(LICENSE);
    const packets = sandbox.operator.requests.list('/registration-details').map(({ body }) => body);
    // The upload has to carry the newest location packet. One obtained before the player left
    // would stand earlier in the list and fail here.
    expect(upload!.headers['geo-token']).toBe(packets.at(-1));
  },
);

testWith({ address: '/' })(
  'the venues are listed by distance, with the way to each',
  async ({ page, sandbox, context }) => {
    await enter(page, sandbox, TOBIAS);
    await seen(page, 'button', 'View Locations').click();
    // Matches come in document order, so the first name is that of the venue at the top of the
    // list.
    const names = page.getByTestId('tethered-locations').getByRole('button', { name: /^Directions to/ });
    await expect(names.first()).toHaveAccessibleName('Directions to Silver Heron Sportsbook');
    await expect(page.getByText('40 miles away').locator('visible=true')).toBeVisible();
    await page.getByRole('button', { name: 'Directions to Old Ferry House' }).click();
    // The wait begins before the click and is awaited after it; otherwise the new page could open
    // unnoticed.
    const directions = context.waitForEvent('page');
    await page.getByRole('button', { name: 'Open in browser' }).click();
    await expect((await directions).getByRole('heading', { name: 'Old Ferry House' })).toBeVisible();
  },
);
