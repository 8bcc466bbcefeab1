import { memo } from 'react';
import { View } from 'react-native';
import { Grid } from '../../core/Grid';
import { Icon } from '../../core/Icon';
import { Heading } from '../../core/Typography';
import { labelText, type MarketLabelEntry } from '../MarketData';
import { SGP_ICON } from './parts';

/** One line of label, with the same-game-parlay mark after it. */
export function ColumnLabel({ label }: { label: MarketLabelEntry }) {
  return (
    <View className="flex-row items-center justify-center gap-[2px]">
      <Heading size="xs" color="fg-moderate" tag="span" className="shrink text-center" numberOfLines={1}>
        {labelText(label)}
      </Heading>
      {typeof label === 'object' && label.hasSGP && <Icon {...SGP_ICON} size="sm" />}
    </View>
  );
}

/** The labels above selection rows; `colSpan` is the buttons' share of twelve columns. */
export const LabelsRow = memo(function LabelsRow({
  labels,
  colSpan,
}: {
  labels?: MarketLabelEntry[];
  colSpan: number;
}) {
  if (!labels?.length) return null;
  return (
    <Grid columns={12} gap="2xs" flush>
      {labels.map((label, index) => (
        <Grid.Cell key={`label-${index}`} colSpan={colSpan}>
          <ColumnLabel label={label} />
        </Grid.Cell>
      ))}
    </Grid>
  );
});
