import { humanizeIsoDuration } from './exclusionOptions';

it.each([
  ['P1Y', '1 Year'],
  ['P6M', '6 Months'],
  ['P1Y6M', '1 Year 6 Months'],
  ['P0Y18M0D', '18 Months'],
  ['PT24H', 'PT24H'],
])('names the whole of %s', (duration, text) => expect(humanizeIsoDuration(duration)).toBe(text));
