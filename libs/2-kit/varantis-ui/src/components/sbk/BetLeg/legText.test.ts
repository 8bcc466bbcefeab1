/*
 * Pins how a style string splits into component and size, and that a limit of 0 or undefined
 * leaves the text whole.
 */
import { Body, Heading } from '../../core/Typography';
import { formatString, parseTypographyType } from './legText';

it.each([
  ['heading-md-bold', Heading, 'md-bold'],
  ['heading-', Heading, 'md'],
  ['caption-sm', Body, 'sm'],
])('reads the text style %s', (spec, Typography, size) => {
  expect(parseTypographyType(spec)).toEqual({ Typography, size });
});

it('limits a text only when it is told to', () =>
  expect([2, 0, undefined, 9].map((limit) => formatString('Over', limit))).toEqual(['Ov', 'Over', 'Over', 'Over']));
