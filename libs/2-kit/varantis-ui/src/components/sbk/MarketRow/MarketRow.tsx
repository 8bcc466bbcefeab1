/*
 * Draws one row of a market: an optional left cell that says whom or what it is about, and the
 * price buttons in lines of equal columns. Its props arrive in two bundles, one for the label and
 * one for the buttons, and the layout is decided here from both. The number of columns is settled
 * before drawing, because the width class, the split into lines and the place by which a button is
 * spoken all depend on it.
 */
import { memo, useState } from 'react';
import { BareView } from '../../core/Bare';
import { Heading } from '../../core/Typography';
import {
  labelText,
  type MarketLabelEntry,
  pairOf,
  SELECTION_ROW_MAX_COLUMNS,
  type SelectionRecord,
  type StaticMarketRowProps,
  threeWayLabels,
} from '../MarketData';
import { selectionsWidthClass } from '../MarketHeader';
import { MarketCompetitor, type MarketCompetitorProps } from './MarketCompetitor';
import { marketClasses } from './marketStyles';
import { type MarketButtonData, sharedButtonProps, spokenProps } from './rowButtons';
import { SelectionButton } from './SelectionButton';
import { chunk } from './SelectionRow';
import { VersusDivider } from './VersusDivider';

/**
 * Whatever else is derived for a row may be left out; the three required fields are those it
 * cannot be drawn without.
 */
export interface MarketRowProps extends Partial<
  Omit<StaticMarketRowProps, 'marketButtonData' | 'marketCompetitorProps'>
> {
  selections: SelectionRecord[];
  marketButtonData: MarketButtonData;
  marketCompetitorProps: MarketCompetitorProps;
  /** A header above shows the column labels, so a head-to-head row does not. */
  hasLabelsAbove?: boolean;
}

/** Whether a row has anything to show beside its buttons. */
export const hasRowLabel = ({ competitor, competitors, name, buttonOnly, skeleton }: MarketCompetitorProps) =>
  competitors?.length === 2 ||
  Boolean(!buttonOnly && (skeleton || name || competitor?.displayName || competitor?.team));

/**
 * Picks the labels that a match shows above its own buttons, by the number of prices. Six prices
 * divide by both three and two; three is tested first, so they get three labels and two lines of
 * three. Four get two labels and two lines of two, and five get none.
 */
function matchLabels({
  marketButtonData,
  marketCompetitorProps,
  selections,
  hasLabelsAbove,
}: MarketRowProps): MarketLabelEntry[] {
  const pair = pairOf(marketCompetitorProps);
  if (!pair || hasLabelsAbove) return [];
  const given = marketButtonData.marketHeader?.labels;
  // Labels given by the header win, but an empty list counts as none and the labels are then made
  // from the two sides.
  const labels = given?.length ? given : threeWayLabels(pair, marketCompetitorProps.competitionType);
  if (selections.length % 3 === 0) return labels.slice(0, 3);
  // "Draw" has to go before the cut. From DEN, Draw, MIA the cut alone would keep DEN and Draw,
  // and the second team's price would stand under the wrong word.
  return selections.length % 2 === 0 ? labels.filter((label) => label !== 'Draw').slice(0, 2) : [];
}

/** A competitor, or the two sides of a match, beside the market's buttons. It brings no margins or side padding. */
export const MarketRow = memo(function MarketRow(props: MarketRowProps) {
  const { marketButtonData: data, marketCompetitorProps: about, hideCompetitor } = props;
  // A logo is assumed until the competitor reports otherwise. The value only sets the indent of
  // "vs", and the callback is passed only when that divider is drawn, so other rows are not drawn
  // again for it.
  const [hasLogo, setHasLogo] = useState(true);
  const selections = props.useSingleSelection ? props.selections.slice(0, 1) : props.selections;
  const isMatch = pairOf(about) !== undefined;
  const inlineLabels = matchLabels(props);
  // A match without labels above goes by its inline labels or its prices, so the header's labels
  // count as none. For other rows, one price under two labels gives two columns with the second
  // left empty. The floor of 1 in the next step keeps the line length above zero when there are no
  // prices.
  const labelsAbove = isMatch && !props.hasLabelsAbove ? 0 : (data.marketHeader?.labels?.length ?? 0);
  // A row with fewer buttons than the header has labels keeps them under theirs.
  const columns = Math.min(
    inlineLabels.length || Math.max(selections.length, labelsAbove, 1),
    SELECTION_ROW_MAX_COLUMNS,
  );
  const hasLabel = !hideCompetitor && hasRowLabel(about);
  // Labels above keep this cell in place even when it is empty. Without it the buttons would
  // spread over the full width and no longer stand under their labels.
  const hasLeftCell = hasLabel || labelsAbove > 0;
  // A competitor counts as a player only with a portrait and a display name that differs from the
  // team; a team shown under its own name does not.
  const { team, displayName, useAvatar } = about.competitor ?? {};
  // Players of a six-pack stand in a list, not against each other.
  const isPlayer = Boolean(team && displayName && displayName !== team && useAvatar);
  // A match is left out because MarketCompetitor already puts a divider between its two sides.
  const hasDivider =
    hasLabel && !isMatch && !isPlayer && props.canShowVersusDivider && props.marketTemplateType === 'sixpack';
  // Worked out once for all buttons. It is spread first, so the spoken words and the selection of
  // each button take precedence over it.
  const shared = sharedButtonProps(data);

  // The inline labels are hidden from screen readers because each button gets its own spoken
  // words. In a row that is only buttons, the market's name goes to them as the fallback
  // description, since no label beside them shows it.
  return (
    <BareView className={marketClasses.gridRowBase} data-filter-group={props.dataFilterGroup}>
      {hasLeftCell && (
        <BareView
          className={`${marketClasses.competitorCell} relative self-stretch ${props.hasScore && props.marketTemplateType === 'sixpack' ? '' : 'pr-xs'}`}
        >
          {hasLabel && <MarketCompetitor {...about} onIconResolved={hasDivider ? setHasLogo : undefined} />}
          {hasDivider && (
            <VersusDivider
              show
              hasLogo={false}
              hasScore={props.hasScore}
              sport={props.sport}
              // On a phone most names take two lines, so "vs" stands between the logos.
              className={`absolute -bottom-px left-0 w-full ${hasLogo ? (props.hasScore ? 'pl-1.5' : 'pl-2.5') : ''}`}
            />
          )}
        </BareView>
      )}
      <BareView
        className={`gap-2xs ${hasLeftCell ? selectionsWidthClass(columns) : 'flex-1'} ${inlineLabels.length > 0 ? marketClasses.selectionCellMulti : ''}`}
      >
        {inlineLabels.length > 0 && (
          <BareView className="flex-row gap-2xs" aria-hidden>
            {inlineLabels.map((label, index) => (
              <Heading
                key={index}
                size="xs"
                color="fg-moderate"
                numberOfLines={1}
                className={marketClasses.inlineLabel}
              >
                {labelText(label)}
              </Heading>
            ))}
          </BareView>
        )}
        {chunk(selections, columns).map((line, row) => (
          <BareView key={row} className="flex-row gap-2xs">
            {Array.from({ length: columns }, (_, column) => {
              // Undefined past the end of a short last line; its cell is still drawn, so the other
              // buttons keep their width and column. The index given to spokenProps counts through
              // all lines: with two columns, the first button of the second line is 1 * 2 + 0 = 2,
              // the third price.
              const selection = line[column];
              // Keyed by place, so that a recycled row keeps its views; a button starts afresh with a new id.
              return (
                <BareView key={column} className="min-w-0 flex-1">
                  {selection && (
                    <SelectionButton
                      {...shared}
                      {...spokenProps(data, row * columns + column, selections.length)}
                      selection={selection}
                      fallbackDescription={data.buttonOnly ? data.name : undefined}
                    />
                  )}
                </BareView>
              );
            })}
          </BareView>
        ))}
      </BareView>
    </BareView>
  );
});
