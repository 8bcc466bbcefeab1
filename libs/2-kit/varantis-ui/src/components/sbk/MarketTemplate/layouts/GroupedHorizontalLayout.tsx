/*
 * Draws markets as full-width rows of buttons, gathered in sections that may have a title. The
 * list is split at titled markets, and each section then decides from the template's state whether
 * any of its rows is to be seen. Rows are drawn by MarketMapper, which checks visibility again for
 * each market. Section indices are local to the markets in the context and need startIndex added
 * wherever the whole group is meant.
 */
import { useValue } from '@varantis/state';
import { View } from 'react-native';
import { isRowVisible, type MarketHeaderRecord, type MarketRecord, readVisibilityState } from '../../MarketData';
import { LabelsRow, MarketHeader } from '../../MarketHeader';
import { getSelectionRowColSpan, resolveSelectionRowColumns } from '../../MarketRow';
import { useMarketTemplateContext } from '../context';
import { MarketMapper } from '../MarketMapper';

interface Section {
  id: string;
  marketHeader: MarketHeaderRecord | null;
  /**
   * Positions in the context's `markets`, not in the whole group.
   */
  marketIndices: number[];
}

/** A section starts at the first market and at every one that has a title. */
export function groupMarketsByHeader(markets: readonly MarketRecord[]): Section[] {
  const sections: Section[] = [];
  markets.forEach(({ marketHeader }, index) => {
    const open = sections.at(-1);
    // With no section open yet, the first market starts one even without a title, so no market is
    // lost. Its header may then be null.
    if (open && !marketHeader?.title) open.marketIndices.push(index);
    else sections.push({ id: `group-${index}`, marketHeader: marketHeader ?? null, marketIndices: [index] });
  });
  return sections;
}

const plainHeader = { noBorder: true, noLabels: true, preserveGridCells: false };

function MarketGroup({ group: { marketHeader, marketIndices } }: { group: Section }) {
  const { $state, computedCompetitors, markets, startIndex } = useMarketTemplateContext();
  // The selector yields one boolean for the section, so a change of filter or limit redraws the
  // section only when that answer flips.
  const isVisible = useValue(() => {
    const state = readVisibilityState($state);
    // With a startIndex of 6, local index 1 is market 7 of the group, which is the number that the
    // filter and show limit go by.
    return marketIndices.some((index) => isRowVisible(state, computedCompetitors, startIndex + index));
  });
  // Leaves out the title together with the rows, so that no heading stands over an empty section.
  if (!isVisible) return null;
  return (
    <View className="gap-2xs">
      {marketHeader?.title || marketHeader?.description ? <MarketHeader {...marketHeader} {...plainHeader} /> : null}
      {marketIndices.map((index) => {
        const market = markets[index];
        return (
          market && (
            <MarketMapper
              key={`market-${index}`}
              market={market}
              marketIndex={startIndex + index}
              layoutType="rowgrouped"
            />
          )
        );
      })}
    </View>
  );
}

/** Buttons across the whole width, in titled sections under one row of labels. */
export function GroupedHorizontalLayout() {
  // Takes startIndex from the context, which is 0 for a full template and for the first batch.
  const { markets, computedMarketHeader, startIndex } = useMarketTemplateContext();
  // A later batch carries on under the first one's description and labels.
  const { description, labels } = (startIndex === 0 && computedMarketHeader) || {};
  // One row of labels serves all sections, so its column width follows the first market's
  // selection count; an empty list counts as 0.
  const colSpan = getSelectionRowColSpan(resolveSelectionRowColumns(markets[0]?.selections?.length ?? 0));
  return (
    <View className="gap-2xs">
      {description ? <MarketHeader description={description} {...plainHeader} /> : null}
      <LabelsRow labels={labels} colSpan={colSpan} />
      <View className="gap-sm">
        {groupMarketsByHeader(markets).map((group) => (
          <MarketGroup key={group.id} group={group} />
        ))}
      </View>
    </View>
  );
}
