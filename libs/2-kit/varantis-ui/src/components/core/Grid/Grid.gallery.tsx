/*
 * Shows the grid in the gallery, as wrapping cells and as a row with placed cells.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../../../gallery/types';
import { Body } from '../Typography/Typography';
import { Grid } from './Grid';

/**
 * Spans may repeat, so the index is the key.
 */
const cells = (spans: number[]) =>
  spans.map((colSpan, index) => (
    <Grid.Cell key={index} colSpan={colSpan}>
      <View className="items-center rounded-sm bg-bg-layer-two py-2">
        <Body size="sm">{colSpan}</Body>
      </View>
    </Grid.Cell>
  ));

/**
 * The default spans fill two lines of 12: 6 + 2 + 2 + 2, then 3 + 9. In the row, "halfway" starts
 * at column 7.
 */
export const gallery: GalleryEntry = {
  name: 'Grid',
  component: Grid,
  variants: { gap: { '2xs': {}, xs: {}, sm: {}, md: {}, lg: {}, none: {} } },
  props: { columns: 12, children: cells([6, 2, 2, 2, 3, 9]) },
  states: {
    'six columns': { columns: 6, children: cells([1, 1, 1, 1, 1, 1]) },
    row: {
      children: (
        <Grid.Row minHeight={40}>
          <Grid.Cell colSpan={2}>
            <Body>1</Body>
          </Grid.Cell>
          <Grid.Cell colStart="halfway" colEnd="last">
            <Body>7</Body>
          </Grid.Cell>
        </Grid.Row>
      ),
    },
  },
  width: 360,
};
