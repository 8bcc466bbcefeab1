/*
 * Tests the bar from its helpers up to the rendered component. The first blocks call the builders
 * of items, icons, tokens and colours directly with plain values; the last one renders Nav,
 * presses items and reads the result through roles, texts and the ref handle.
 */
import { createRef } from 'react';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { observable } from '@varantis/state';
import { buildIconElement } from './buildIconElement';
import { buildNavMenuItem, type NavItemSettings } from './buildNavMenuItem';
import { Nav } from './Nav';
import { getNavItemColors, getNavItemContainerStyle } from './navItemColors';
import { getNavItemTokens } from './navItemTokens';
import type { NavEntry, NavHandle } from './types';

describe('items of a bar', () => {
  // A base that each case spreads its own settings over, so a row of the table lists only what
  // differs.
  const settings: NavItemSettings = { id: 'tabs', itemsObjByIdMap: {}, itemsObjByIndexMap: {}, activate: jest.fn() };

  test.each<[string, Partial<NavItemSettings>, NavEntry, object]>([
    ['a text', {}, 'Odds', { id: 'tabs-item-1', label: 'Odds', className: '', role: 'menuitem' }],
    ['a number as id', {}, { id: 7, label: 'Odds' }, { id: '7' }],
    [
      'a limit of characters',
      { textLimitType: 'character', textLimit: 3 },
      'Basketball',
      { label: 'Bas', className: '' },
    ],
    [
      'a limit of lines',
      { textLimitType: 'line', textLimit: 2 },
      { label: 'A', className: 'x' },
      { className: 'line-clamp-2 x' },
    ],
    ['an odd limit of lines', { textLimitType: 'line', textLimit: 5 }, 'A', { className: 'line-clamp-1' }],
    ['its own role', {}, { label: 'A', role: 'tab' }, { role: 'tab' }],
    ['an empty icon name', {}, { label: 'A', iconName: '', leadingIcon: 'ui_x' }, { leadingIcon: 'ui_x' }],
    ['an icon name', {}, { label: 'A', iconName: 'ui_y', leadingIcon: 'ui_x' }, { leadingIcon: 'ui_y' }],
  ])('%s', (_case, more, entry, expected) => {
    // The entry is built as if at index 1, which is why a plain text without an id gets
    // 'tabs-item-1'. toMatchObject compares just the fields a row names, so the other fields of an
    // item are not checked by it.
    expect(buildNavMenuItem({ ...settings, ...more }, entry, 1)).toMatchObject(expected);
  });
});

// The animated live icon is drawn at 18 where the trophy gets 42 at the same size. Passed as a
// name with 'fg-default' it turns to the highlight colour, while a colour inside an icon object
// wins over the one passed in.
test.each([
  ['icon_ui_live_animated', 'fg-default', { size: 18, color: 'highlight-accent' }],
  [{ name: 'icon_ui_live_animated', color: 'fg-default' }, 'fg-primary', { size: 18, color: 'fg-default' }],
  ['ui_trophy', 'fg-primary', { size: 42, color: 'fg-primary' }],
])('the picture of a stacked item %j', (icon, color, expected) => {
  expect(buildIconElement(icon, 'md', color)?.props).toMatchObject(expected);
});

// Selected and disabled are set together to pin down which one decides. One brand keeps a visible
// border in that state, another has no classes at all, and both use the subtle icon colour.
test('looks of an item by brand and state', () => {
  const both = { variant: 'pill', type: 'default', selected: true, disabled: true };
  expect(getNavItemTokens({ brand: 'vrn-orlenza', ...both })).toMatchObject({
    iconColor: 'fg-subtle',
    wrapperClass: expect.stringContaining('border-fg-subtle'),
  });
  expect(getNavItemTokens({ brand: 'vrn', ...both })).toEqual({
    iconColor: 'fg-subtle',
    wrapperClass: '',
    labelClass: '',
  });
  // A brand without looks of its own still has to get a usable icon colour.
  expect(getNavItemTokens({ brand: 'other', variant: 'tab', type: 'ghost' }).iconColor).toBe('fg-default');
});

test('a disabled item never takes the colours of the selected one', () => {
  const record = {
    vars: { '--nav-bg': 'white', '--nav-bg-selected': 'green' },
    gradients: { hasSelectedBorderGradient: true },
  };
  // Both flags are on and the record offers 'green' for selected, yet the plain 'white' must come
  // back.
  expect(getNavItemColors(record, { selected: true, disabled: true }).background).toBe('white');
  // Without a theme record just the two flags remain. toEqual treats a key whose value is
  // undefined as absent, so empty colour fields would pass too.
  expect(getNavItemColors(undefined, { selected: true, disabled: false })).toEqual({
    hasBorderGradient: false,
    isTextGradient: false,
  });
  // The selected background comes from the record and the border from the item's own pair, of
  // which 'a' is the selected half.
  const style = getNavItemContainerStyle({
    baseStyle: {},
    colors: getNavItemColors(record, { selected: true, disabled: false }),
    variant: 'pill',
    type: 'default',
    radius: 9,
    selected: true,
    disabled: false,
    hasForceReadability: false,
    itemBorderColor: { selected: 'a', unselected: 'b' },
    // The prefix makes it visible that the border colour went through the resolver: 'a' comes out
    // as 'raw-a'.
    resolveColor: (name) => `raw-${name}`,
  });
  expect(style).toEqual({ backgroundColor: 'green', borderRadius: 9, borderColor: 'raw-a' });
});

describe('the bar', () => {
  // Built once for the whole block, so the tests share the onClick mock of the second item. Unless
  // mocks are cleared between tests, an earlier press on 'Second' would add to the count checked
  // below.
  const items = [
    { id: 'a', label: 'First' },
    { id: 'b', label: 'Second', onClick: jest.fn() },
    { id: 'c', label: 'Third', disabled: true },
  ];

  test('reports the chosen item once and follows its owner', () => {
    const onActiveItem = jest.fn();
    const ref = createRef<NavHandle>();
    const { rerender } = render(<Nav ref={ref} items={items} onActiveItem={onActiveItem} />);
    // With neither a start item nor an owner's choice, the first item is active.
    expect(ref.current?.getActive()).toBe('a');
    fireEvent.press(screen.getByText('Second'));
    fireEvent.press(screen.getByText('Second'));
    fireEvent.press(screen.getByText('Third'));
    // The second press on 'Second' changes nothing and is not reported, and the disabled item
    // stays silent. The item's own onClick, in contrast, runs on both presses.
    expect(onActiveItem.mock.calls).toEqual([['b']]);
    expect(items[1]?.onClick).toHaveBeenCalledTimes(2);
    rerender(<Nav ref={ref} items={items} onActiveItem={onActiveItem} activateItem="c" />);
    // A change that comes from the owner moves the bar, even to a disabled item, but is not
    // reported back to the owner.
    expect(ref.current?.getActive()).toBe('c');
    expect(onActiveItem).toHaveBeenCalledTimes(1);
  });

  // The owner keeps passing 'a', so 'b' never becomes active and each press on it counts as a
  // fresh choice: two presses, two reports.
  test('shows the item that its owner names, also when the owner refuses a press', () => {
    const onActiveItem = jest.fn();
    render(<Nav items={items} activateItem="a" onActiveItem={onActiveItem} />);
    fireEvent.press(screen.getByText('Second'));
    fireEvent.press(screen.getByText('Second'));
    expect(onActiveItem.mock.calls).toEqual([['b'], ['b']]);
    expect(screen.getByRole('menuitem', { selected: true })).toHaveTextContent('First');
  });

  // Bold text and a forced colour make all labels look alike, which leaves the underline as the
  // visible sign of the selected tab.
  test('underlines the selected tab where all labels have one colour and weight', () => {
    render(<Nav items={items} boldText forceReadability={{ type: 'onDark' }} />);
    // The rendered tree holds components as well as host nodes. The check for a string type keeps
    // to host nodes, and the first one with a bottom border is the box that carries the underline.
    const boxOf = (name: string) =>
      screen
        .getByRole('menuitem', { name })
        .find((node) => typeof node.type === 'string' && node.props.style?.borderBottomWidth);
    expect(boxOf('First')).toHaveStyle({ borderColor: '#fff' });
    // The unselected tab has the border too, only transparent, so choosing it does not change its
    // size.
    expect(boxOf('Second')).toHaveStyle({ borderColor: 'transparent' });
  });

  // The number 3 is drawn as text; after the rerender swaps in an observable holding 0, no badge
  // text may remain.
  test('a count shows on a stacked item unless there is none', () => {
    const $badge = observable<string | number | undefined>(3);
    const { rerender } = render(<Nav variant="stacked" items={[{ id: 'a', label: 'Live', $badge }]} />);
    expect(screen.getByText('3')).toBeTruthy();
    rerender(
      <Nav
        variant="stacked"
        items={[{ id: 'a', label: 'Live', $badge: observable<string | number | undefined>(0) }]}
      />,
    );
    expect(screen.queryByText('0')).toBeNull();
  });
});
