import type { Browser, Page } from '@playwright/test';

export interface Motion {
  framesPerSecond: number;
  longestFrameMs: number;
  /** Time by which the panel trails the finger. */
  behindMs: number;
}

export interface Sheets {
  /** One bare box on an empty page: what this machine can do. */
  box: Motion;
  sheet: Motion;
  drawer: Motion;
}

interface Frame {
  time: number;
  finger: number;
  top: number;
}

declare global {
  interface Window {
    watchedFrames: Frame[];
  }
}

const SPEED = 300;
const DISTANCE = 450;
const median = (numbers: number[]) => numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)] ?? 0;

/** Notes at each frame where the finger and the panel are. */
const watch = (page: Page, testID: string) =>
  page.evaluate((id) => {
    const frames: Frame[] = [];
    window.watchedFrames = frames;
    let finger = Number.NaN;
    window.addEventListener('pointermove', (event) => (finger = event.clientY), { capture: true });
    // A method, since the loader wraps functions with names in a helper that the page does not have.
    const eye = {
      look(time: number) {
        if (window.watchedFrames !== frames) return;
        frames.push({
          time,
          finger,
          top: document.querySelector(`[data-testid="${id}"]`)?.getBoundingClientRect().y ?? Number.NaN,
        });
        requestAnimationFrame(eye.look);
      },
    };
    requestAnimationFrame(eye.look);
  }, testID);

async function takeFrames(page: Page): Promise<Frame[]> {
  return page.evaluate(() => {
    const frames = window.watchedFrames;
    window.watchedFrames = [];
    return frames;
  });
}

function motionOf(frames: Frame[]): Motion {
  const rest = frames[0]?.top ?? 0;
  const lowest = Math.max(...frames.map(({ finger }) => finger).filter(Number.isFinite));
  // From the moment the panel has left its rest until the finger has come to its end.
  const moving = frames.filter(({ top, finger }) => top > rest + 1 && finger < lowest);
  const gaps = moving.map(({ top, finger }) => finger - top);
  // The first points of a drag only tell it from a tap; the panel keeps that distance all the way.
  const nearest = Math.min(...gaps);
  const lengths = moving.slice(1).map(({ time }, index) => time - moving[index]!.time);
  return {
    framesPerSecond: (lengths.length * 1000) / lengths.reduce((sum, length) => sum + length, 0),
    longestFrameMs: Math.max(...lengths),
    behindMs: (median(gaps.map((gap) => gap - nearest)) / SPEED) * 1000,
  };
}

const BARE_BOX = `<meta name="viewport" content="width=device-width"><body style="margin:0;touch-action:none">
<div data-testid="box" style="position:fixed;inset:200px 0 0;background:#ccc;touch-action:none"></div><script>
  const box = document.querySelector('div'); let start;
  onpointerdown = (event) => { start = event.clientY };
  onpointermove = (event) => { box.style.transform = 'translateY(' + (event.clientY - start) + 'px)' };
</script>`;

export async function measureDrag(page: Page, panel: string): Promise<Motion> {
  await page.getByTestId(panel).waitFor();
  // It slides in first.
  await page.waitForTimeout(800);
  const { x, y, width } = (await page.getByTestId(panel).boundingBox())!;
  const client = await page.context().newCDPSession(page);
  await watch(page, panel);
  // Made inside the browser, so that the finger itself never stutters.
  await client.send('Input.synthesizeScrollGesture', {
    x: x + width / 2,
    y: y + 30,
    yDistance: DISTANCE,
    speed: SPEED,
    preventFling: true,
    gestureSourceType: 'touch',
  });
  return motionOf(await takeFrames(page));
}

/** A phone a quarter as fast as this machine, and how closely a bare box follows a finger on it. */
export async function openSlowPhone(browser: Browser): Promise<{ page: Page; box: Motion }> {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    permissions: ['geolocation', 'notifications'],
    geolocation: { latitude: 32.3, longitude: -90.2 },
  });
  const page = await context.newPage();
  const client = await context.newCDPSession(page);
  await client.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.setContent(BARE_BOX);
  return { page, box: await measureDrag(page, 'box') };
}

/** How closely a half-sheet and a drawer follow a finger. */
export async function measureSheets(browser: Browser, origin: string): Promise<Sheets> {
  const { page, box } = await openSlowPhone(browser);
  const open = async (name: string) => {
    await page.goto(`${origin}/dev/kit-overlays`);
    await page.getByTestId(`open-${name}`).click();
    return measureDrag(page, name);
  };
  const result = { box, sheet: await open('half-long'), drawer: await open('drawer') };
  await page.context().close();
  return result;
}
