/*
 * Takes one challenge through the modal and the real handler, with fetch and the token source
 * replaced. The first answer is refused and the second accepted, after which the handler's promise
 * resolves, the token is renewed once and the modal goes away.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ChallengeHandler } from '@varantis/core-networking';
import { ChallengeModal } from './ChallengeModal';

it('asks again when the answer is not believed, and closes when it is', async () => {
  const fetched = jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response('', { status: 403 }));
  const config = {
    scriptUrl: '',
    domainList: [],
    captchaScriptUrl: 'https://waf.example/captcha.js',
    captchaApiKey: 'k',
  };
  const tokens = { init() {}, getToken: async () => 't', addListener: () => ({ remove() {} }), renew: jest.fn() };
  render(<ChallengeModal />);
  expect(screen.toJSON()).toBeNull();

  let answered!: Promise<void>;
  // The promise is kept and not awaited here: it waits for the player's answer, which is given
  // further down.
  act(() => {
    answered = new ChallengeHandler({ ...config, captchaEnabled: true }, tokens).handleChallenge(new Response());
  });
  // The async act lets the promises started by the press settle before the next check.
  const answer = () => act(async () => fireEvent.press(screen.getByRole('button', { name: "I'm a person" })));
  await answer();
  expect(screen.getByText("That didn't work. Please try again.")).toBeTruthy();

  fetched.mockResolvedValueOnce(new Response('{}'));
  await answer();
  await answered;
  expect(tokens.renew).toHaveBeenCalledTimes(1);
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.toJSON()).toBeNull();
});
