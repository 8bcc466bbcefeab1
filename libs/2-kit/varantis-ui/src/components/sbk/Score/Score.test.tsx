/*
 * Renders Score and compares the texts it draws, first for a table of props and then while one
 * value replaces another.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Score } from './Score';
import type { ScoreProps } from './types';

/**
 * Hidden elements count too, since the rolling layers are `aria-hidden` and the old value stands
 * only there.
 */
const texts = () => screen.queryAllByText(/./, { includeHiddenElements: true }).map((text) => text.props.children);
const tennis = { set: 1, game: 4, points: 'adv' };

it.each<[ScoreProps, string[]]>([
  [{ score: 0 }, ['0']],
  [{ score: 'empty' }, ['·']],
  [{ score: null, skeleton: true }, []],
  [{ score: tennis, sport: 'tennis' }, ['1', '4', 'ADV']],
  [{ score: tennis }, ['ADV']],
  [{ score: { primary: 7, superscript: 5 } }, ['7', '5']],
])('draws %j as %j', (props, expected) => {
  render(<Score {...props} />);
  expect(texts()).toEqual(expected);
});

it('rolls a new value in and lets go of the old one when the time is up', () => {
  render(<Score score={7} showAnimation />);
  screen.rerender(<Score score={14} showAnimation />);
  expect(texts()).toContain('7');
  // 400 ms outlasts the roll of 350 ms.
  act(() => jest.advanceTimersByTime(400));
  expect(texts()).toEqual(['14']);
});
