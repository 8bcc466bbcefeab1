/*
 * Follows the session token and the password through a failed login, a successful one, some
 * browsing and a logout, and checks every place where they could have been left. Listeners gather
 * console messages, addresses and socket frames from before the first page opens, while the
 * sandbox keeps the requests and what vendors were told. The secrets are looked for on the device
 * twice: during the session, when one entry may hold the token, and after the logout, when none
 * may.
 */
import { expect, testWith } from '../support/test';
import { logOut } from '../support/account';
import { balance, PASSWORD, seen, submitLogin, VERA } from '../support/player';

const LOGIN = '/pam/identity/v2/login';
/** The operator's own services. Vendors and pages of others have paths of their own. */
const OPERATOR = /^\/((pam|regions|splash)\/|tier-game\/member-token$)/;

/**
 * The secret as it is, as part of an address, and in Base64. For "a?" these are "a?", "a%3F" and
 * "YT8": the padding is cut off so that the text is found with or without it.
 */
const inAnyForm = (secret: string) => [
  secret,
  encodeURIComponent(secret),
  Buffer.from(secret).toString('base64').replace(/=+$/, ''),
];

testWith({ expectedErrors: [/status of (401|403)/] })(
  'the session token and the password stand only where they belong',
  async ({ page, open, sandbox }) => {
    const { requests, recorder, world } = sandbox.operator;
    const written: string[] = [];
    const frames: { text: string; isFirst: boolean }[] = [];
    page.on('console', (message) => written.push(message.text()));
    page.on('framenavigated', (frame) => written.push(frame.url()));
    page.on('request', (request) => written.push(request.url(), request.headers().referer ?? ''));
    page.on('websocket', (socket) => {
      // The flag belongs to one socket, so after a reconnect the greeting counts as a first frame
      // again.
      let isFirst = true;
      socket.on('framesent', ({ payload }) => {
        frames.push({ text: payload.toString(), isFirst });
        isFirst = false;
      });
    });
    const stored = () =>
      page.evaluate(async () => {
        const databases = await indexedDB.databases();
        const entries = [...Object.entries(localStorage), ...Object.entries(sessionStorage)];
        return [
          ...entries,
          ['cookie', document.cookie],
          ['databases', JSON.stringify(databases)],
          ['history', JSON.stringify(history.state)],
        ];
      }) as Promise<[string, string][]>;

    await open('/');
    await seen(page, 'button', 'Log In').click();
    // The wrong password contains the right one, so a search for the right one also finds traces
    // of the failed attempt.
    await submitLogin(page, VERA, `${PASSWORD}-wrong`);
    await expect(page.getByText('Invalid username or password')).toBeVisible();
    await submitLogin(page);
    await balance(page, '$1,234.50');
    const { token } = [...world.sessions.values()][0]!;
    const secrets = [token, PASSWORD].flatMap(inAnyForm);

    for (const tab of ['live', 'all-sports', 'bets', 'rewards']) await page.getByTestId(`tab-${tab}`).click();
    const holders = (await stored()).filter(([, value]) => secrets.some((secret) => value.includes(secret)));
    // The part of the key after the last slash is compared, and the list as a whole, so a second
    // copy of either secret fails the test.
    expect(holders.map(([key]) => key.split('/').at(-1))).toEqual(['pam_session_token']);

    await logOut(page);
    // The logout event has to arrive before the records are read, or what vendors are told on
    // leaving would escape the search.
    await expect
      .poll(() => recorder.list('firebase').some(({ name }) => name === 'logout'), 'the event "logout"')
      .toBe(true);

    for (const secret of secrets) {
      expect(JSON.stringify(await stored()), 'left on the device').not.toContain(secret);
      expect(written.join('\n'), 'in the console or in an address').not.toContain(secret);
      expect(JSON.stringify(recorder.list()), 'told to a vendor').not.toContain(secret);
    }
    for (const { method, path, query, headers, body } of requests.list()) {
      // The sportsbook's services take the token in a header of their own.
      const { authorization = '', sessionid = '', ...others } = headers;
      const place = `${method} ${path}`;
      // The location SDK is given the token as a custom field, which ties its packet to the session.
      const rest = path === '/geolocation/locate' ? body.replace(`"session_token":"${token}"`, '') : body;
      expect(`${path}${query}${rest}${JSON.stringify(others)}`, `the token in ${place}`).not.toContain(token);
      // A request passes if neither header holds the token, or if its path is one of the
      // operator's.
      expect(
        !(authorization + sessionid).includes(token) || OPERATOR.test(path),
        `the token sent to ${place}`,
      ).toBeTruthy();
      expect(path === LOGIN || !body.includes(PASSWORD), `the password in ${place}`).toBeTruthy();
      expect(`${path}${query}${JSON.stringify(headers)}`, `the password in ${place}`).not.toContain(PASSWORD);
    }
    // `every` is true for an empty list, so the length is checked too: the token must have been
    // sent at least once, and then in first frames alone.
    const told = frames.filter(({ text }) => inAnyForm(token).some((form) => text.includes(form)));
    expect(
      told.length > 0 && told.every(({ isFirst }) => isFirst),
      'the token after the greeting of the push service',
    ).toBeTruthy();
    expect(
      !inAnyForm(PASSWORD).some((form) => JSON.stringify(frames).includes(form)),
      'the password in a socket',
    ).toBeTruthy();
  },
);
