/*
 * Tests the column arithmetic on its own first, then the styles and children that rendered grids,
 * cells and rows get from it.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { Grid } from './Grid';
import { resolveColStart, resolveEffectiveSpan, toPercent } from './gridMath';
import type { Placement } from './gridMath';

const styleOf = (testID: string) => StyleSheet.flatten(screen.getByTestId(testID).props.style);

test.each([
  [1, 12, '8.33%'],
  [5, 12, '41.67%'],
  [6, 12, '50%'],
  [3, 10, '30%'],
  [1, 6, '16.67%'],
])('%i of %i columns are %s wide', (span, columns, width) => expect(toPercent(span, columns)).toBe(width));

// Half the columns, rounded down, plus one: 7 columns give 3 + 1 = 4.
test.each([
  [12, 7],
  [7, 4],
  [10, 6],
  [1, 1],
])('halfway of %i columns is column %i', (columns, start) => expect(resolveColStart('halfway', columns)).toBe(start));

// The end column is exclusive, and "last" means 13 here: 13 - 3 = 10. Equal start and end still
// cover one column, and an end without a start is ignored in favour of the span.
test.each<[Placement, number]>([
  [{ colStart: 3, colEnd: 'last' }, 10],
  [{ colStart: 5, colEnd: 5 }, 1],
  [{ colStart: 'halfway', colEnd: 'last' }, 6],
  [{ colSpan: 4, colEnd: 9 }, 4],
  [{ colSpan: 'full' }, 12],
])('a cell with %j covers %i columns', (placement, span) => expect(resolveEffectiveSpan(placement, 12)).toBe(span));

test('rounded widths never add up to more than the line', () => {
  render(
    <Grid columns="6" gap="xs" gapY="lg" testID="grid">
      <Grid.Cell testID="cell" />
    </Grid>,
  );
  // The xs gap of 8 is split into 4 on either side of a cell, while the whole lg gap of 24 goes
  // below it.
  expect(styleOf('cell')).toMatchObject({ width: '16.67%', marginEnd: '-0.01%', paddingLeft: 4, marginBottom: 24 });
  expect(styleOf('grid')).toMatchObject({ marginHorizontal: -4, marginBottom: -24 });
});

test('a cell outside a grid is a twelfth of its parent', () => {
  render(<Grid.Cell testID="cell" />);
  expect(styleOf('cell')).toMatchObject({ width: '8.33%', paddingLeft: 2, paddingRight: 2, marginBottom: 4 });
});

test('a row fills the columns before a cell that starts later, and drops texts', () => {
  render(
    <Grid>
      <Grid.Row testID="row">
        <Grid.Cell colStart={1} colSpan={2}>
          <Text>first</Text>
        </Grid.Cell>
        loose
        <Grid.Cell colStart={7} colSpan={2}>
          <Text>second</Text>
        </Grid.Cell>
      </Grid.Row>
    </Grid>,
  );
  // A cell carries no style here, so its colSpan is read instead; the spacer yields its width. A
  // string that got through would show up as itself.
  const widths = screen
    .getByTestId('row')
    .children.map((child) =>
      typeof child === 'string' ? child : (StyleSheet.flatten(child.props.style)?.width ?? child.props.colSpan),
    );
  // The first cell ends after column 2, so the spacer covers columns 3 to 6: 4 of 12 is 33.33%.
  expect(widths).toEqual([2, '33.33%', 2]);
});
