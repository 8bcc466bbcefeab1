import { join } from 'node:path';
import { openBrowser } from '../e2e/driver/browser';
import { startSandbox } from '../sandbox/server';
import { measureStart, type Start } from './measureStart';

const ROUNDS = 5;
const dist = (name: string) => join(__dirname, '..', 'dist', name);

const median = (numbers: number[]) => numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)] ?? 0;

function line(name: string, unit: string, pick: (start: Start) => number, own: Start[], empty: Start[]): void {
  const [a, b] = [median(own.map(pick)), median(empty.map(pick))];
  console.log(`${name.padEnd(34)} ${a.toFixed(0).padStart(7)} ${unit}   empty app ${b.toFixed(0).padStart(6)} ${unit}   ratio ${(a / b).toFixed(2)}`);
}

async function main() {
  const app = await startSandbox({ webFolder: dist('sandbox-web') });
  const emptyApp = await startSandbox({ webFolder: dist('empty-web') });
  const browser = await openBrowser();
  const own: Start[] = [];
  const empty: Start[] = [];
  // Turn about, so that whatever else the machine does meets both alike.
  for (let round = 0; round < ROUNDS; round += 1) {
    empty.push(await measureStart(browser, { address: emptyApp.origin, usable: '[data-testid=usable]', intendedMs: 0 }));
    own.push(await measureStart(browser, { address: app.origin, usable: '[data-testid=tab-home]', intendedMs: 1000 }));
  }
  line('first usable screen', 'ms', (start) => start.usableMs, own, empty);
  line('JavaScript loaded for it', 'KB', (start) => start.scriptKb, own, empty);
  line('memory after it', 'MB', (start) => start.memoryMb, own, empty);
  await browser.close();
  await Promise.all([app.close(), emptyApp.close()]);
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
