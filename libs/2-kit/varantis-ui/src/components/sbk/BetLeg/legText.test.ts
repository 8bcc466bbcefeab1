import { Body, Heading } from '../../core/Typography';
import { parseTypographyType } from './legText';

it.each([
  ['heading-md-bold', Heading, 'md-bold'],
  ['heading-', Heading, 'md'],
  ['caption-sm', Body, 'sm'],
])('reads the text style %s', (spec, Typography, size) => {
  expect(parseTypographyType(spec)).toEqual({ Typography, size });
});
