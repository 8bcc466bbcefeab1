/*
 * Checks the button from its class table up to the mounted component. The first cases look at
 * which classes a set of variants leaves, the next at how table entries are sorted and how label
 * type and readable colours are chosen, the last at when a press gets through. The table cases go
 * by class name, so a renamed class breaks them even if the look stays the same.
 */
import { fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { Button } from './Button';
import { getButtonClasses, getButtonDisabledClasses } from './buttonClasses';
import { ButtonStyles } from './ButtonStyles';
import { getLabelType } from './ButtonText';
import { createTypographyVariants, parseThemeKey } from './colorCV';
import { extractColorFromClasses } from './useButtonFgColor';
import { useForceReadability } from './useForceReadability';

/**
 * Native, theme 'vrn' and light unless a case says otherwise: the spread comes last, so a case's
 * own `_isWeb` wins.
 */
const wrapperOf = (variants: Parameters<typeof ButtonStyles>[0]) =>
  ButtonStyles({ _isWeb: false, theme: 'vrn', mode: 'light', ...variants }).vui__button_wrapper();

// Each case gives the variants, the classes that must be left and those that must be gone. An
// icon-only pill, for one, keeps 'rounded-md' and has lost 'rounded-full'.
it.each([
  [{ size: 'md' }, ['h-11', 'px-6', 'py-2', 'rounded-full', 'bg-bg-primary'], []],
  [{ size: 'md', iconOnly: true }, ['!h-11', '!w-11', '!px-3', '!py-3'], []],
  [{ size: 'md', iconOnly: true, variant: 'pill' }, ['!h-11', '!w-11', 'rounded-md'], ['rounded-full']],
  [{ size: 'xs', type: 'tertiary', variant: 'pill' }, ['py-1', 'min-h-5'], ['py-0', 'min-h-6']],
  [{ size: 'lg', hasDescription: true }, ['h-auto', 'min-h-12'], ['h-12']],
  [{ status: 'alert' }, ['bg-status-alert'], ['bg-bg-primary']],
  [{ status: 'pending' }, ['bg-layer-two'], ['bg-bg-primary']],
  [{ disabled: true }, ['pointer-events-none', 'bg-bg-layer-three'], ['bg-bg-primary', 'cursor-not-allowed']],
  [{ disabled: true, _isWeb: true }, ['cursor-not-allowed'], ['pointer-events-none']],
  [{ type: 'ghost', forceReadability: 'onLight' }, ['bg-neutrals-opacity-dark-10'], ['bg-neutrals-opacity-20']],
  [{ variant: 'pill', selected: true }, ['bg-layer-three', 'border-fg-primary'], ['bg-bg-layer-two']],
] as const)('%j', (variants, present, absent) => {
  // Whole names are compared, as a search in the string would find 'h-12' inside 'min-h-12'.
  const classes = wrapperOf(variants).split(' ');
  expect(classes).toEqual(expect.arrayContaining([...present]));
  expect(classes.filter((name) => (absent as readonly string[]).includes(name))).toEqual([]);
});

it('sorts an entry into body, label and icons, state forms included', () => {
  const source = { source: 'vrn', mode: 'light', type: 'primary' } as const;
  expect(getButtonClasses(source)).toMatchObject({
    container: expect.stringContaining('hover:bg-bg-primary-strong'),
    text: 'text-fg-on-primary disabled:text-fg-subtle',
    icon: 'text-fg-on-primary disabled:text-fg-subtle',
  });
  // An unknown source gives empty strings; a known type without a disabled look gives null.
  expect(getButtonClasses({ ...source, source: 'none' })).toEqual({ container: '', text: '', icon: '' });
  expect(getButtonDisabledClasses({ ...source, type: 'skeleton' })).toBeNull();
});

it('reads theme keys, label types and colours out of classes', () => {
  expect(parseThemeKey('vrn-orlenza-light')).toEqual({ theme: 'vrnOrlenza', mode: 'light' });
  expect(createTypographyVariants(['plain'], { plain: {} as never })).toEqual([]);
  // Without a token the size goes one step up, from 'md' to 'lg', and a variant drops the bold.
  expect(getLabelType(undefined, 'md', 'primary')).toEqual({ variant: 'heading', size: 'lg-bold' });
  expect(getLabelType(undefined, 'md', 'primary', 'pill')).toEqual({ variant: 'heading', size: 'lg' });
  expect(getLabelType('body-sm', 'md', 'primary')).toEqual({ variant: 'body', size: 'sm' });
  expect(getLabelType('odd', 'md', 'primary')).toEqual({ variant: 'heading', size: 'odd' });
  expect([extractColorFromClasses('flex text-status-alert-strong'), extractColorFromClasses('')]).toEqual([
    'status-alert-strong',
    'fg-default',
  ]);
});

// Half white and half '#eeeeee' is about '#f7f7f7', light enough for black content; `onColors`
// without colours gives none, and so no forced readability.
it.each([
  [{ type: 'onLight' }, ['#000']],
  [{ type: 'onColor', color: '#0B5A41' }, ['#fff']],
  [{ type: 'onColors', colors: ['#FFE000', '#101010'] }, ['#000', '#fff']],
  [{ type: 'onColors' }, []],
  [{ type: 'onColor', color: 'color-mix(in srgb, #ffffff 50%, #eeeeee)' }, ['#000']],
] as const)('chooses readable content for %j', (option, colors) => {
  const { result } = renderHook(() => useForceReadability(option as never));
  expect(result.current.readableColors).toEqual(colors);
  expect(result.current.hasForceReadability).toBe(colors.length > 0);
});

it('takes one press, and none while disabled or pending', () => {
  const onClick = jest.fn();
  // Text and number among the children are joined into one spoken name.
  const { rerender } = render(<Button onClick={onClick}>Place {2} bets</Button>);
  fireEvent.press(screen.getByRole('button', { name: 'Place 2 bets' }));
  expect(onClick).toHaveBeenCalledTimes(1);
  for (const props of [{ disabled: true }, { status: 'pending' as const }, { loading: true }]) {
    rerender(<Button text="Place" onPress={onClick} {...props} />);
    fireEvent.press(screen.getByRole('button'));
  }
  // Still the one press from before the loop: the same button stays mounted and took none of the
  // other three.
  expect(onClick).toHaveBeenCalledTimes(1);
});

it('colours its label by what it sits on', () => {
  render(<Button type="ghost" text="Watch" forceReadability={{ type: 'onDark' }} />);
  expect(screen.getByText('Watch')).toHaveStyle({ color: '#fff' });
});
