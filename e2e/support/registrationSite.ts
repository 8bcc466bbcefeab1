import { expect } from '@playwright/test';
import { siteUrl } from '../../sandbox/pages/siteAddresses';
import { heading } from './player';
import type { Visit } from './test';

/** Only the tests that open the site need its bundle. */
export async function buildRegistrationSite(): Promise<void> {
  const { build, bundles } = await import('../../scripts/lib/build.mjs');
  const { code, output } = await build(bundles.registrationSite);
  if (code !== 0) throw new Error(output);
}

/** Opens the sign-up's own site by a link, at its first step. */
export async function openRegistrationSite({ page, sandbox }: Pick<Visit, 'page' | 'sandbox'>, link = '/') {
  await page.goto(siteUrl(sandbox.origin, 'join') + link);
  await expect(heading(page, 'Create your account')).toBeVisible();
}
