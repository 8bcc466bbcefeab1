import { expect, type Page, type Request } from '@playwright/test';
import type Axe from 'axe-core';
import type { Sandbox } from '../../sandbox/server';
import type { Visit } from './test';

/** Wording that is fixed by the product and breaks a rule. Each entry covers one rule on one element. */
const exceptions = [
  // "Go Home" and "Go to Casino" are announced with where they lead.
  { rule: 'label-content-name-mismatch', selector: '[aria-label="Go to home screen"]' },
  { rule: 'label-content-name-mismatch', selector: '[aria-label="Navigate to casino lobby"]' },
  // A quick pick's "Show More (Total 6 Legs)" is announced as "Show all 6 legs".
  { rule: 'label-content-name-mismatch', selector: '[data-testid="expand-button"] > *' },
  // The letters in a quick link's picture are no part of its label.
  { rule: 'label-content-name-mismatch', selector: '[role="menuitem"]:has([data-testid="quick-link-teams"])' },
  // The logo is announced as where it leads, not by the brand name that it spells.
  { rule: 'label-content-name-mismatch', selector: '[data-testid$="-logo"][aria-label="Home"]' },
  // A box score is announced as a sentence with the teams' full names, not by its abbreviations and figures.
  { rule: 'label-content-name-mismatch', selector: '[data-testid="box-score"]' },
  // The location bar is announced as what a press does; its message is a status of its own.
  { rule: 'label-content-name-mismatch', selector: '[aria-label="Tap to view location check details"]' },
  // The menus' live rows are announced without their count.
  { rule: 'label-content-name-mismatch', selector: '[data-testid="all-sports-live"], [aria-label="Live events"]' },
  // The cashier's payment methods are announced by the names they were saved under, not by their kind.
  {
    rule: 'label-content-name-mismatch',
    selector: '[data-testid$="-method-list"] button, [data-testid$="-methods"] button',
  },
  // "View All Options" is announced with what the options are for.
  { rule: 'label-content-name-mismatch', selector: '[aria-label="View all deposit options"]' },
  // On the loyalty pages "Bet Now" is announced as where it leads, and the questions as what a press does.
  { rule: 'label-content-name-mismatch', selector: '[aria-label="Go to home page to place a bet"]' },
  { rule: 'label-content-name-mismatch', selector: '[data-testid="redeem-faq-section"]' },
  // A game in the credit shop is announced as what a press does, without its price.
  { rule: 'label-content-name-mismatch', selector: '[data-testid="shop-spins-game"]' },
  // The welcome offer's banner is announced as what a press does.
  { rule: 'label-content-name-mismatch', selector: '[data-testid^="registration-welcome-offer-banner"]' },
  // Links to the live chat are announced as what a press does.
  { rule: 'label-content-name-mismatch', selector: '[aria-label="Open live chat"]' },
  // A marker for UI automation, which players are not meant to see.
  { rule: 'color-contrast', selector: '[aria-label="QAMfaId"] > *' },
];

/** Runs in the page. The header and the tab bar are drawn even when the screen between them is not. */
function hasContent(): boolean {
  if (document.querySelector('[data-testid="splash"]')) return false;
  return [...document.body.querySelectorAll('*')].some(
    (element) =>
      (element.matches('iframe') ||
        [...element.childNodes].some((node) => node instanceof Text && node.data.trim() !== '')) &&
      !element.closest('[role="banner"], [role="tablist"], [aria-hidden="true"], [inert]') &&
      element.checkVisibility({ opacityProperty: true, visibilityProperty: true }) &&
      element.getBoundingClientRect().height > 0,
  );
}

/**
 * Runs in the page. Screens and their scroll views cut off what is too wide, so the document's own width tells
 * little: this looks for text and controls that reach beyond the window.
 */
function overflowsOf(width: number): string[] {
  // A row that scrolls sideways, or a strip such as a carousel, is meant to hold more than it shows.
  const holdsMore = (box: Element) => {
    const { overflowX } = getComputedStyle(box);
    return /auto|scroll/.test(overflowX) || (overflowX !== 'visible' && box.clientHeight < innerHeight / 2);
  };
  const found: string[] = [];
  const search = (element: Element) => {
    if (element.matches('[aria-hidden="true"], [inert]')) return;
    const { left, right } = element.getBoundingClientRect();
    const label = element.textContent.trim() || (element.matches('input, button, iframe') ? element.tagName : '');
    if (label && (left < -1 || right > width + 1)) {
      found.push(`"${label.slice(0, 40)}" reaches from ${Math.round(left)} to ${Math.round(right)}`);
    } else if (!holdsMore(element)) [...element.children].forEach(search);
  };
  [...document.body.children].forEach(search);
  const { scrollWidth } = document.documentElement;
  return found.length === 0 && scrollWidth > width ? [`the document is ${scrollWidth} wide`] : found;
}

/** Runs in the page: lists texts of which an ellipsis leaves fewer than three letters, such as a team's "M…" beside its prices. */
function stubsOf(): string[] {
  const pen = document.createElement('canvas').getContext('2d')!;
  const isStub = (element: HTMLElement) => {
    if (element.scrollWidth <= element.clientWidth || element.closest('[inert]')) return false;
    const { textOverflow, font, textTransform } = getComputedStyle(element);
    if (textOverflow !== 'ellipsis' || !element.checkVisibility({ visibilityProperty: true })) return false;
    const threeLetters = /^(?:[^\p{L}\p{N}]*[\p{L}\p{N}]){3}/u.exec(element.textContent)?.[0];
    if (!threeLetters) return true;
    pen.font = font;
    const shown = `${textTransform === 'uppercase' ? threeLetters.toUpperCase() : threeLetters}…`;
    return pen.measureText(shown).width > element.clientWidth + 1;
  };
  return [...document.body.querySelectorAll<HTMLElement>('*')]
    .filter(isStub)
    .map((element) => `"${element.textContent}" has ${element.clientWidth} points`);
}

/** Runs in the page. */
async function accessibilityFaults(allowed: typeof exceptions): Promise<string[]> {
  const { axe } = globalThis as unknown as { axe: typeof Axe };
  // Frames hold the pages of others.
  const { violations } = await axe.run({ iframes: false, elementRef: true, resultTypes: ['violations'] });
  // axe runs the lines of a control together ("ParlaySeveral picks") and then misses that word in the label.
  const words = (text: string | null) =>
    ` ${text
      ?.toLowerCase()
      .match(/[\p{L}\p{N}]+/gu)
      ?.join(' ')} `;
  const saysItsLines = (element?: HTMLElement) =>
    element && words(element.ariaLabel).includes(words(element.innerText));
  // A price is announced as a sentence in an order of its own, and its "O 47.5" as "over 47.5". No word may be missing.
  const saysItsPrice = (element?: HTMLElement) =>
    element?.matches('button:has([data-testid^="market-button-"])') &&
    words(element.innerText.replace(/^O$/m, 'over').replace(/^U$/m, 'under'))
      .trim()
      .split(' ')
      .every((word) => words(element.ariaLabel).includes(` ${word} `));
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) =>
      nodes
        .filter(({ element }) => !allowed.some(({ rule, selector }) => rule === id && element?.matches(selector)))
        .filter(
          ({ element }) => id !== 'label-content-name-mismatch' || !(saysItsLines(element) || saysItsPrice(element)),
        )
        .map(({ html, failureSummary = '' }) => `${id}: ${html} ${failureSummary}`.replace(/\s+/g, ' ')),
    );
}

/**
 * Call it before a page opens. The function it returns waits until something is drawn and its requests are answered,
 * twice in a row: one response starts the next. It gives up without a word, and waits for nothing that a test holds.
 */
export function followRequests(page: Page, { operator }: Sandbox) {
  const pending = new Set<Request>();
  page.on('request', (request) => {
    if (request.isNavigationRequest() && request.frame() === page.mainFrame()) pending.clear();
    pending.add(request);
  });
  page.on('requestfinished', (request) => pending.delete(request));
  page.on('requestfailed', (request) => pending.delete(request));

  const isDue = (request: Request) => !operator.controls.holds(new URL(request.url()).pathname);

  return async (timeout?: number) => {
    let streak = 0;
    const look = async () => (streak = (await page.evaluate(hasContent)) && ![...pending].some(isDue) ? streak + 1 : 0);
    await expect
      .poll(look, { intervals: [100], timeout })
      .toBe(2)
      .catch(() => {});
  };
}

/** The smallest phone, and a desktop's window. */
const FURTHER_SIZES = [
  { width: 320, height: 568 },
  { width: 1280, height: 800 },
];

/**
 * Call it before a page opens. The function it returns lists what is wrong with the screen that is open then. With
 * `resize` it looks at a screen that is right in further sizes too, where it leaves out axe, which takes the longest.
 */
export async function startAudit({ page, errors, sandbox }: Visit) {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.addInitScript({ path: require.resolve('axe-core/axe.min.js') });
  // What is still missing when it gives up is a finding of its own below.
  const settle = followRequests(page, sandbox);
  const layoutFaults = async () => [
    ...((await page.evaluate(hasContent)) ? [] : ['blank page']),
    ...(await page.evaluate(overflowsOf, page.viewportSize()!.width)).map((text) => `overflow: ${text}`),
    ...(await page.evaluate(stubsOf)).map((text) => `cut text: ${text}`),
  ];
  const allFaults = async () => [...(await layoutFaults()), ...(await page.evaluate(accessibilityFaults, exceptions))];

  async function look(inspect: () => Promise<string[]>, timeout?: number) {
    await settle(timeout);
    const faults = await inspect();
    if (faults.length === 0) return faults;
    // The first look may have caught a redirect or a fade halfway.
    await settle(timeout);
    return inspect();
  }

  return async ({ timeout, resize = false }: { timeout?: number; resize?: boolean } = {}): Promise<string[]> => {
    const faults = await look(allFaults, timeout);
    if (resize && faults.length === 0) {
      const size = page.viewportSize()!;
      for (const further of FURTHER_SIZES) {
        await page.setViewportSize(further);
        faults.push(...(await look(layoutFaults, timeout)).map((text) => `${text} (${further.width} wide)`));
      }
      await page.setViewportSize(size);
    }
    return [...errors.splice(0).map((text) => `console error: ${text}`), ...faults];
  };
}
