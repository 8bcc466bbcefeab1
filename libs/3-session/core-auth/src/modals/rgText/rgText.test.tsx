/*
 * Checks the prescribed texts by parsing them and reading them back, then the numbers behind the
 * links, the hotline lookup, the hints and the Massachusetts paragraph. Two of the tests walk the
 * whole of RG_TEXT_CONFIG, so a new entry is covered without a change here.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { getAccessibilityHint } from './getAccessibilityHint';
import { getGamblersHotline, getRgEntry } from './getRgEntry';
import { MaHouseRulesParagraph } from './MaHouseRulesParagraph';
import { parseRgTextSegments } from './parseRgTextSegments';
import { RG_TEXT_CONFIG } from './rgTextConfig';

/**
 * Jest lifts jest.mock above the imports and lets its factory name outer variables that begin with
 * "mock".
 */
const mockOpenUrl = jest.fn(async (_url: string) => true);
jest.mock('@varantis/platform', () => ({
  ...jest.requireActual<object>('@varantis/platform'),
  // The wrapper looks mockOpenUrl up at the press; the factory may run before the constant is
  // assigned.
  openUrl: (url: string) => mockOpenUrl(url),
}));

/** The text with its links in brackets. */
const read = (code: string) =>
  parseRgTextSegments(getRgEntry(code))
    .map((segment) => (segment.type === 'text' ? segment.content : `[${segment.link.linkText}]`))
    .join('');

// 'NY' and 'constructor' get the default: keys are matched in lower case, and inherited properties
// don't count.
test.each([
  ['ny', '21+ only. Gambling Problem? Call [877-8-HOPENY] or text [HOPENY] ([467369]).'],
  ['md', '21+ only. Gambling Problem? For help, visit [mdgamblinghelp.org] or call or text [1-800-GAMBLER].'],
  ['ms', '21+ only. Gambling Problem? Call or text [1-800-GAMBLER].'],
  ['NY', '21+ only. Gambling Problem? Call or text [1-800-GAMBLER].'],
  ['constructor', '21+ only. Gambling Problem? Call or text [1-800-GAMBLER].'],
])('%s reads %s', (code, text) => expect(read(code)).toBe(text));

test.each(Object.keys(RG_TEXT_CONFIG))('no link of "%s" is lost, and no mark is left in the text', (code) => {
  const links = parseRgTextSegments(getRgEntry(code)).filter(({ type }) => type === 'link');
  // The parser skips a link that it can't find after the previous one, so a wrong order also shows
  // up as a shorter list.
  expect(links).toHaveLength(getRgEntry(code).links.length);
  expect(read(code)).not.toContain('%');
});

/**
 * The index is the digit on a phone's keypad: 'GAMBLER' becomes 4262537.
 */
const KEYS = ['', '', 'ABC', 'DEF', 'GHI', 'JKL', 'MNO', 'PQRS', 'TUV', 'WXYZ'];
const dial = (shown: string) =>
  shown.replace(/[^0-9A-Z]/g, '').replace(/[A-Z]/g, (letter) => String(KEYS.findIndex((key) => key.includes(letter))));

it('dials what is written', () => {
  const numbers = Object.values(RG_TEXT_CONFIG).flatMap(({ links }) =>
    links.filter(({ link }) => /^(tel|sms):/.test(link)),
  );
  // Guards against a filter that finds nothing, with which the loop would pass unchecked.
  expect(numbers.length).toBeGreaterThan(15);
  for (const { link, linkText } of numbers) {
    // Drops the scheme, then a leading 1 if ten digits follow: 18004262537 becomes 8004262537,
    // while 467369 stays whole.
    const digits = link.slice(4).replace(/^1(?=\d{10}$)/, '');
    // Words may run past the number: 1-800-NEXT-STEP spells eleven digits after the 1, of which
    // the first ten count.
    expect(
      dial(linkText)
        .replace(/^1(?=\d{10})/, '')
        .slice(0, 10),
    ).toBe(digits);
  }
});

it('names a number to call where the text names a web site first', () => {
  expect(getGamblersHotline('md')).toMatchObject({ link: 'tel:18004262537', linkText: '1-800-GAMBLER' });
  expect(getGamblersHotline(null).linkText).toBe('1-800-GAMBLER');
  expect(['tel:1', 'sms:1', 'https://a.example'].map(getAccessibilityHint)).toEqual([
    'Calls this number',
    'Opens messaging app',
    'Opens in browser',
  ]);
});

it('leads players of Massachusetts to the house rules of this deployment', () => {
  // Must come before the press, since the link reads the origin from the settings.
  setSettingsForTests({ mainWebOrigin: 'https://main.example' });
  render(<MaHouseRulesParagraph jurisdictionCode="MA" />);
  fireEvent.press(screen.getByText('House Rules'));
  expect(mockOpenUrl).toHaveBeenCalledWith('https://main.example/sportsbook-and-casino/ma/support/house-rules');
  screen.rerender(<MaHouseRulesParagraph jurisdictionCode="nj" />);
  expect(screen.toJSON()).toBeNull();
  setSettingsForTests();
});
