/*
 * Checks the disclaimers both as data and on the screen. The lines of runs are flattened to
 * strings, with links in square brackets, and compared with the agreed wording; rendered ones show
 * which text a code gets and where a press leads. Every code in the table is also checked for a
 * number that dials what it reads.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { openUrl } from '@varantis/platform';
import { type DisclaimerFacts, disclaimerLines, type Run } from './disclaimerLines';
import { getDisclaimerComponent } from './getDisclaimerComponent';
import { realMoneyNotice } from './GoogleRequiredRGDisclaimer';
import { FOOTER_HELPLINES } from './helplines';
import { RG_SLOGAN } from './responsibleGaming';

// No link may really open in a test; the mock also records what would have been handed to the
// system.
jest.mock('@varantis/platform', () => ({ openUrl: jest.fn(async () => true) }));

const facts: DisclaimerFacts = { brandDisplayName: 'Brand', rgHelpUrl: 'https://help.example/rg' };
/**
 * The runs "Call " and a link reading "1-800-GAMBLER" become "Call [1-800-GAMBLER]", so a lost
 * link shows up as well as a changed word.
 */
const read = (lines: Run[][]) =>
  lines.map((line) => line.map((run) => (typeof run === 'string' ? run : `[${run.text}]`)).join(''));
const codes = Object.keys(disclaimerLines) as (keyof typeof disclaimerLines)[];

/**
 * The keys of a telephone from 2 upwards. They are written out again here, so that a mistake in
 * the table of helplines.ts is not repeated in what the test expects.
 */
const KEYS = ['abc', 'def', 'ghi', 'jkl', 'mno', 'pqrs', 'tuv', 'wxyz'];
const toDigits = (text: string) =>
  text
    .toLowerCase()
    .replace(/[a-z]/g, (letter) => String(KEYS.findIndex((key) => key.includes(letter)) + 2))
    .replace(/\D/g, '');

// "1-800-NEXT-STEP" gives the twelve digits 180063987837, of which eleven are dialled:
// tel:18006398783. "877-8-HOPENY" gives ten and gets a 1 in front: tel:18778467369.
test.each(codes)('every number of "%s" dials what it reads', (code) => {
  const links = disclaimerLines[code]({ ...facts, regionCode: code })
    .flat()
    .filter((run) => typeof run !== 'string');
  const numbers = links.filter(({ url }) => !url.startsWith('https:'));
  // Without this a text that had lost its helpline would pass, as the loop would have nothing to
  // check.
  expect(numbers.length).toBeGreaterThan(0);
  for (const { text, url } of numbers) {
    // Words may be longer than a number; what is dialled has eleven digits, a short text number its own.
    const digits = toDigits(text);
    const wanted = url.startsWith('sms:')
      ? `sms:${digits}`
      : `tel:${(digits.length === 10 ? `1${digits}` : digits).slice(0, 11)}`;
    expect(url).toBe(wanted);
  }
});

test.each<[string | undefined, string[]]>([
  [
    'ms',
    [
      `Must be 21 or older to gamble. ${RG_SLOGAN}.`,
      'Gambling problem? Call [1-800-522-4700]',
      'Varantis Sportsbook Mississippi is committed to supporting [Responsible Gaming.]',
    ],
  ],
  [
    'az',
    [
      `Must be 21 or older to gamble. ${RG_SLOGAN}.`,
      'Gambling problem? Call [1-800-NEXT-STEP]',
      'Brand is committed to supporting [Responsible Gaming.]',
      '',
      'Pellmont Inc, is licensed by the AZ Department of Gaming (#KT730).',
    ],
  ],
  [
    'la',
    [
      `[Responsible Gaming Louisiana]: Must be 21 or older to gamble. ${RG_SLOGAN}.`,
      'Gambling Problem? Call [1-877-770-STOP], text [800426], or visit [ncpgambling.org/chat].',
      'Disclaimer: Not available in prohibited parishes. Licensed through Quenmark Bossier City.',
    ],
  ],
])('%s reads as agreed', (code, lines) => {
  // The cast to one code gives the call a single signature; the code that is really looked up is
  // the one from the table above. No region is among the facts, as these three texts name their
  // helpline themselves.
  expect(read(disclaimerLines[code as 'ms'](facts))).toEqual(lines);
});

test('the council stands below unless it is left out', () => {
  const [, , council, visit] = read(disclaimerLines.nj(facts));
  expect(council).toMatch(/^Council on Compulsive Gambling of New Jersey: \[https:/);
  expect(visit).toMatch(/\] or call 1-800-522-4700$/);
  expect(disclaimerLines.nj({ ...facts, showCasinoSpecific: false })).toHaveLength(2);
});

// Each code gets there by another way: "WV" fails on its capitals, "oh" has a text but no helpline
// of its own, and "constructor" is a name that every object inherits, which must not count as a
// known code.
test.each(['WV', 'oh', 'constructor', undefined])('%s gets the default disclaimer and its helpline', (code) => {
  render(getDisclaimerComponent(code));
  expect(screen.getByRole('link', { name: FOOTER_HELPLINES.default.display })).toBeTruthy();
});

test('pages go to the screen, a helpline always to the system', () => {
  const onLinkPress = jest.fn();
  render(getDisclaimerComponent('ms', onLinkPress, 'Brand', 'https://help.example/rg'));
  fireEvent.press(screen.getByText('Responsible Gaming.'));
  expect(onLinkPress.mock.calls).toEqual([['https://help.example/rg']]);
  expect(openUrl).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('1-800-522-4700'));
  expect(openUrl).toHaveBeenCalledWith('tel:18005224700');
  // Still one call, so the helpline went to the system instead of the callback and not to both.
  expect(onLinkPress).toHaveBeenCalledTimes(1);
});

test.each([
  [
    'Ab',
    'call 1-877-303-2642 visit [https://responsiblegambling.org/for-the-public/problem-gambling-help/help-for-canadians/].',
  ],
  [undefined, 'call 1-800-GAMBLER, visit [https://www.ncpgambling.org/] or call 1-800-522-4700 for help.'],
])('the real-money notice in %s', (code, end) => {
  // Only the end differs between the two wordings, so the comparison starts after the words they
  // share. "Ab" also shows that capitals do not matter here, unlike in the table of disclaimers.
  expect(read([realMoneyNotice(code)])[0]?.split('gambling problem, ')[1]).toBe(end);
});
