/*
 * Checks how listed items turn into details. Most cases run the useDetails hook alone and compare
 * its processed items; two render the whole line, and the rest call makeIcon and formatDate
 * directly.
 */
import { render, renderHook, screen } from '@testing-library/react-native';
import { Details } from './Details';
import { formatDate } from './formatDate';
import { makeIcon } from './makeIcon';
import type { DetailItem } from './types';
import { useDetails } from './useDetails';

/**
 * Skips the drawing, so a case can compare fields that wouldn't be visible on the screen.
 */
const process = (list: DetailItem[], fgColor?: string) =>
  renderHook(() => useDetails({ list, fgColor })).result.current._props.processedItems;

// Null and undefined entries are dropped before the items are counted, so a list of nothing else
// is empty too.
test('an empty list draws nothing', () => {
  expect(render(<Details list={[]} />).toJSON()).toBeNull();
  expect(render(<Details list={[null, undefined]} />).toJSON()).toBeNull();
});

// Fields left unnamed aren't compared, but the number of items must match: an unreadable date
// gives two, a relative one gives one. The last two rows show an sgp icon falling from 'lg' to
// 'md' once the caller passes an icon record.
test.each<[DetailItem, object[]]>([
  [{ type: 'live' }, [{ tag: 'Live', fgColor: 'highlight-accent' }]],
  [{ type: 'live', fgColor: 'fg-global-white' }, [{ fgColor: 'fg-global-white' }]],
  [{ type: 'livestream', fgColor: 'fg-global-white' }, [{ tag: 'Watch', fgColor: 'highlight-accent' }]],
  [
    { type: 'date', date: 'soon' },
    [
      { tag: '---', fgColor: 'fg-subtle' },
      { tag: '---', fgColor: 'fg-subtle' },
    ],
  ],
  [{ type: 'date', date: new Date().toISOString(), asRelative: true }, [{ tag: 'Today' }]],
  [{ type: 'sgp' }, [{ tag: '', leftIcon: { name: 'ui_sgp', size: 'lg' } }]],
  [
    { type: 'sgp', leftIcon: { color: 'fg-primary-strong' } },
    [{ leftIcon: { name: 'ui_sgp', size: 'md', color: 'fg-primary-strong' } }],
  ],
])('the item %j', (item, expected) => expect(process([item])).toMatchObject(expected));

// The line's colour is spread beneath each item's own, so it only fills gaps.
test('a colour for the whole line reaches the items that have none, not a preset with its own', () =>
  expect(process([{ type: 'live' }, { tag: 'Q3' }], 'fg-inverse').map((item) => item.fgColor)).toEqual([
    'highlight-accent',
    'fg-inverse',
  ]));

// The zero arrives as the string '0', and the empty tag adds no text node.
test('zero is a fact, an empty text is none', () => {
  render(<Details list={[{ tag: 0 }, { tag: '' }]} />);
  expect(screen.getAllByText(/.*/).map((text) => text.props.children)).toEqual(['0']);
});

// A bare name gets size 'xs'; a record without a name, or a number, gives no icon.
test.each([
  ['ui_watch', { name: 'ui_watch', size: 'xs' }],
  [
    { name: 'ui_sgp', size: 'lg' },
    { name: 'ui_sgp', size: 'lg' },
  ],
  [{ size: 'lg' }, undefined],
  [3, undefined],
])('the icon of %j', (value, icon) => expect(makeIcon(value)).toEqual(icon));

test('a date that cannot be read says so', () => expect(formatDate('').isValid || formatDate('x').isValid).toBe(false));
