/*
 * Draws the block above a market's rows out of a single props object. The hook first fills in
 * defaults and builds the style slots; then the component either hands everything to the compact
 * layout or stacks caption, meta row, description and column labels itself. The meta row is built
 * once and placed in one of two spots, depending on whether the labels' line has a free cell for
 * it.
 */
import { memo } from 'react';
import { BareView } from '../../core/Bare';
import { Icon } from '../../core/Icon';
import { Body } from '../../core/Typography';
import { SELECTION_ROW_MAX_COLUMNS } from '../MarketData';
import { Caption, MarketHeaderCompact, MarketLabel, MetaData, SGP_ICON } from './parts';
import { type MarketHeaderProps, selectionsWidthClass, useMarketHeader } from './useMarketHeader';

/** What stands above a market's rows: its title or details, a description, and the labels of its columns. */
export const MarketHeader = memo(function MarketHeader(props: MarketHeaderProps) {
  const { _props } = useMarketHeader(props);
  const { title, description, details, hasSGP, hasDetailsArray, preserveGridCells, _classes } = _props;
  // This cut is for the default layout only, as the compact branch passes the uncut list on.
  // MarketRow caps its button columns with the same constant, so labels and buttons stop at the
  // same count.
  const labels = _props.noLabels ? [] : _props.labels.slice(0, SELECTION_ROW_MAX_COLUMNS);
  if (_props.variant === 'compact')
    return <MarketHeaderCompact {..._props} labels={_props.noLabels ? [] : _props.labels} />;

  const hasMeta = Boolean(title || hasSGP || hasDetailsArray);
  if (!hasMeta && !description && !_props.caption && labels.length === 0) return null;
  // The meta row shares the labels' line where the rows below keep a place for their competitors.
  const isMetaBesideLabels = preserveGridCells && labels.length > 0 && !description;
  // With a title, MetaData draws no parlay mark, so the icon here supplies it when useSideSGPLabel
  // is set. Without a title MetaData lists the mark itself, and a second one here would double it.
  const meta = hasMeta && (
    <BareView className={_classes.sideSgp()}>
      <BareView className="min-w-0 shrink">
        <MetaData {...{ title, details, hasSGP, _classes }} hasDetails={hasDetailsArray} />
      </BareView>
      {Boolean(title) && hasSGP && _props.useSideSGPLabel && <Icon {...SGP_ICON} size="lg" />}
    </BareView>
  );
  return (
    <BareView className={_classes.root({ class: _classes.base() })}>
      <Caption caption={_props.caption} _classes={_classes} />
      {!isMetaBesideLabels && meta}
      {description ? (
        <Body
          size={_props.descriptionTextSize ?? 'xs'}
          color={_props.descriptionTextColor ?? 'fg-moderate'}
          className={_classes.description()}
        >
          {description}
        </Body>
      ) : null}
      {labels.length > 0 && (
        <BareView className="flex-row items-end">
          {preserveGridCells && <BareView className="min-w-0 flex-1 pr-xs">{isMetaBesideLabels && meta}</BareView>}
          <BareView
            className={`flex-row items-end gap-2xs ${preserveGridCells ? selectionsWidthClass(labels.length) : 'flex-1'}`}
          >
            {labels.map((label, index) => (
              <BareView key={index} className="min-w-0 flex-1">
                <MarketLabel
                  label={label}
                  textSize={_props.labelTextSize}
                  textColor={_props.labelTextColor}
                  _classes={_classes}
                />
              </BareView>
            ))}
          </BareView>
        </BareView>
      )}
    </BareView>
  );
});
