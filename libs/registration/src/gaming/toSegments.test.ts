/*
 * Runs the configured helpline texts through toSegments and checks which words become links.
 */
import { getRgEntry } from './rgTextConfig';
import { toSegments } from './toSegments';

/**
 * Joins the parts into one line with each link in brackets, so a single string shows both wording
 * and link positions.
 */
const marked = (code: string) =>
  toSegments(getRgEntry(code))
    .map((segment) => (segment.kind === 'link' ? `[${segment.text}]` : segment.text))
    .join('');

// "ms" has no entry of its own and so covers the default text.
it.each([
  ['ny', '21+ only. Gambling Problem? Call [877-8-HOPENY] or text [HOPENY] ([467369]).'],
  ['in', '21+ only. Gambling Problem? Call [1-800-9-WITH-IT] ([1-800-994-8448]).'],
  ['md', '21+ only. Gambling Problem? For help, visit [mdgamblinghelp.org] or call or text [1-800-GAMBLER].'],
  ['ms', '21+ only. Gambling Problem? Call or text [1-800-GAMBLER].'],
])('links the helplines of "%s"', (code, text) => {
  expect(marked(code)).toBe(text);
});

it('links a repeated number once', () => {
  expect(marked('pr').match(/\[/g)).toHaveLength(1);
});
