import type { Browser } from '@playwright/test';
import { visit, type Visit, type VisitOptions } from './visit';

export interface Journey {
  name: string;
  options: VisitOptions;
  walk: (visit: Visit) => Promise<void>;
}

const journeys: Journey[] = [];

/** Declares one journey of a player through the app, in a real browser against the sandbox. */
export function journey(name: string, options: VisitOptions, walk: Journey['walk']): void {
  journeys.push({ name, options, walk });
}

export const declared = (): readonly Journey[] => journeys;

/** Walks one journey; gives what went wrong, or nothing. A console error fails it. */
export async function walkOne(
  browser: Browser,
  { name, options, walk }: Journey,
  pictures: string,
): Promise<string | undefined> {
  let opened: Visit | undefined;
  try {
    opened = await visit(browser, options);
    await walk(opened);
    if (opened.errors.length > 0) throw new Error(`the console shows errors:\n${opened.errors.join('\n')}`);
    return undefined;
  } catch (error) {
    const file = `${pictures}/${name.replaceAll(/[^a-z0-9]+/gi, '-')}.png`;
    await opened?.page.screenshot({ path: file, timeout: 5000 }).catch(() => {});
    const shown = opened?.errors.length ? `\nconsole: ${opened.errors.slice(0, 5).join('\n')}` : '';
    return `${(error as Error).message}${shown}\nat ${opened?.page.url() ?? 'no page'}, picture: ${file}`;
  } finally {
    await opened?.close().catch(() => {});
  }
}
