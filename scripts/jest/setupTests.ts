import { Uniwind } from 'uniwind';
import { themeNames } from '../../libs/2-kit/varantis-ui/src/theme/themeNames.json';

// Class names are resolved by the bundler; a test only needs the runtime to exist.
(Uniwind as unknown as { __reinit(sheet: () => object, themes: string[]): void }).__reinit(
  () => ({ scopedVars: {}, stylesheet: {}, vars: {} }),
  ['light', 'dark', ...themeNames],
);

jest.useFakeTimers();

beforeEach(() => {
  // Fake timers are the default; a test that needs real ones says so itself.
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation((...args: unknown[]) => {
    unexpectedErrors.push(args.map(String).join(' '));
  });
});

const unexpectedErrors: string[] = [];

afterEach(() => {
  // A console error fails the test, unless the test itself replaced console.error to look at it.
  const found = unexpectedErrors.splice(0);
  jest.restoreAllMocks();
  jest.clearAllTimers();
  if (found.length > 0) throw new Error(`console.error was called:\n${found.join('\n')}`);
});
