/*
 * Takes a passkey through its life in the security settings: created, refused a second time,
 * removed. A virtual authenticator, set up over the browser's debugging protocol, answers the
 * prompts without a person or a device. It and the feature flag are in place before the login page
 * opens, and the login then leads on to the settings by way of `redirectTo`.
 */
import { expect, test } from '../support/test';
import { seen, submitLogin } from '../support/player';
import { setFlag } from '../support/steer';

test('a player adds a passkey, not twice on one device, and removes it', async ({ page, context, open, sandbox }) => {
  const browser = await context.newCDPSession(page);
  await browser.send('WebAuthn.enable');
  await browser.send('WebAuthn.addVirtualAuthenticator', {
    options: {
      protocol: 'ctap2',
      transport: 'internal',
      hasResidentKey: true,
      hasUserVerification: true,
      isUserVerified: true,
      automaticPresenceSimulation: true,
    },
  });
  await setFlag(sandbox, 'ff_passkeysEnabled', true);
  await open('/login?redirectTo=%2Faccount%3Fpath%3Dpreferences.security');
  await submitLogin(page);
  await seen(page, 'button', 'Create a Passkey').click();
  const remove = page.getByRole('button', { name: /^Remove Web browser · / });
  await expect(remove).toBeVisible();
  await seen(page, 'button', 'Create a Passkey').click();
  const names = () =>
    sandbox.operator.recorder
      .list('firebase')
      .map(({ name }) => name)
      .filter((name) => name.startsWith('passkey_'));
  await expect.poll(() => names(), 'the refusal of a second passkey').toContain('passkey_add_duplicate');

  await remove.click();
  await seen(page, 'button', 'Remove Anyway').click();
  await expect(remove).toHaveCount(0);
  await expect.poll(() => names(), 'the removal').toContain('passkey_removed');
  // The polls above show that the events came; this shows their order, and that no other passkey
  // event, such as a second "passkey_added", came between them.
  expect(names()).toEqual(['passkey_added', 'passkey_add_duplicate', 'passkey_removed']);
});
