import type { Locator, Page } from '@playwright/test';
import { stopTime } from './device';

const FRAME = 16;

interface Way {
  x?: number;
  y?: number;
  /** Points a second. */
  speed?: number;
}

type Place = Locator | { x: number; y: number };

/**
 * A finger or a mouse that drags in the page's own time, which stands still between its steps. So a
 * gesture has the same speed on a busy machine, and an animation can be looked at in its middle.
 */
export async function handOf(page: Page, kind: 'finger' | 'mouse' = 'finger') {
  const client = await page.context().newCDPSession(page);
  await stopTime(page);
  let at = { x: 0, y: 0 };
  let time = Date.now();

  const send = (phase: 'Start' | 'Move' | 'End') => {
    const timestamp = time / 1000;
    if (kind === 'finger') {
      return client.send('Input.dispatchTouchEvent', {
        type: `touch${phase}`,
        touchPoints: phase === 'End' ? [] : [at],
        timestamp,
      });
    }
    const type = ({ Start: 'mousePressed', Move: 'mouseMoved', End: 'mouseReleased' } as const)[phase];
    const buttons = phase === 'End' ? 0 : 1;
    return client.send('Input.dispatchMouseEvent', { type, ...at, button: 'left', buttons, clickCount: 1, timestamp });
  };

  /** Lets the page's time go on, its animations with it. */
  const pass = async (ms: number) => {
    time += ms;
    await page.clock.runFor(ms);
  };
  const press = async (place: Place) => {
    at = 'x' in place ? place : await middleOf(place);
    time = Math.max(time, Date.now());
    await send('Start');
  };
  const move = async ({ x = 0, y = 0, speed = 600 }: Way) => {
    const from = at;
    const steps = Math.max(3, Math.round((Math.hypot(x, y) / speed) * (1000 / FRAME)));
    for (let step = 1; step <= steps; step += 1) {
      await pass(FRAME);
      at = { x: from.x + (x * step) / steps, y: from.y + (y * step) / steps };
      await send('Move');
    }
  };
  const release = () => send('End');
  return {
    pass,
    press,
    move,
    release,
    drag: async (place: Place, way: Way) => {
      await press(place);
      await move(way);
      await release();
    },
  };
}

async function middleOf(element: Locator): Promise<{ x: number; y: number }> {
  const box = await element.boundingBox();
  if (!box) throw new Error(`${String(element)} is not on the page`);
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}
