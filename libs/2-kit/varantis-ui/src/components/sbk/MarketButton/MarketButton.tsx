/*
 * Renders one priced selection of a betting market as a pressable cell. The props give the
 * starting state, and `useLiveSelection` lays the pushed price, line and closed flag over them;
 * `oddsOf` and `lineOf` turn the two into the strings to show. From these the component settles on
 * one of four states, loading, placeholder, closed or open, and the classes, spoken label, press
 * handler and children all follow from it. `PressSurface` takes the press, while `Arrow` tracks
 * price moves by itself.
 */
import { memo } from 'react';
import { BareText, BareView } from '../../core/Bare';
import { Skeleton } from '../../core/Skeleton';
import { formatOdds } from '../Odds/formatOdds';
import { Description, isPick, Line, sideOf } from './Line';
import { makeAriaLabel } from './makeAriaLabel';
import { resolveMarketButtonClasses } from './marketButtonStyles';
import { Arrow, Lock, MarketButtonTooltip, Placeholder } from './marks';
import { PressSurface } from './PressSurface';
import { PromoText } from './PromoText';
import type { LiveSelection, MarketButtonProps } from './types';
import { useLiveSelection } from './useLiveSelection';

/** "+10000" is the first that no longer fits a button of the least width. */
const LONGEST_PLAIN_ODDS = 5;

/**
 * A pushed price wins even when the formatter returns nothing for it: the result is then '' rather
 * than the older `odds` prop. Empty odds turn a button that is neither closed nor loading into a
 * placeholder.
 */
function oddsOf({ odds, price, priceDisplayFormatter = formatOdds }: MarketButtonProps, live: LiveSelection): string {
  if (live.price) return priceDisplayFormatter(live.price) ?? '';
  return odds || (price && priceDisplayFormatter(price)) || '';
}

/**
 * Lines are compared as strings, so a prop of 3.5 and a pushed "3.5" count as unmoved. A prop of
 * "-1" without a label and a pushed "0" give "PICK"; the way back from "0" to "-1" clears it.
 * Other labels stay whatever the line does. The empty line is ruled out before the zero test
 * because Number('') is 0.
 */
function lineOf(props: MarketButtonProps, live: LiveSelection) {
  const line = String(live.line ?? props.line ?? '');
  const lineLabel = props.lineLabel?.trim() ?? '';
  const hasMoved = line !== String(props.line ?? '');
  if (!hasMoved || (lineLabel && !isPick(lineLabel))) return { line, lineLabel };
  // "PICK" is a handicap of zero, so it comes and goes with a pushed line.
  return { line, lineLabel: line && Number(line) === 0 ? 'PICK' : '' };
}

/** One selection with its price. A page holds hundreds: whatever only some need is mounted only for those. */
export const MarketButton = memo(function MarketButton(props: MarketButtonProps) {
  // Nearly every render comes with a new price or state, so the compiler's cache would only add to the mount.
  'use no memo';
  const { id, description, previousOdds, promoText, minWinLegs, dataQa, onClick, isLoading = false } = props;
  // A cell the caller marks as a placeholder passes no builder, so its selection is not watched,
  // though `sync` still is.
  const live = useLiveSelection(id, props.sync, props.isPlaceholder ? undefined : props.isSelectedBuilder);
  const odds = oddsOf(props, live);
  const { line, lineLabel } = lineOf(props, live);

  // The class tables match only the lower-case spelling, so both spellings are folded into one
  // here.
  const variant = props.variant === 'boostPromo' ? 'boostpromo' : props.variant;
  const isBoosted = variant === 'boost' || variant === 'boostpromo';
  // A pushed `isDisabled` of false reopens a button whose prop says true, hence `??` and not `||`.
  // `isLocked` and odds of "SUSP" close it regardless.
  const isClosed = Boolean(props.isLocked || (live.isDisabled ?? props.isDisabled)) || odds === 'SUSP';
  // Loading beats placeholder, and a closed selection without odds shows its lock rather than an
  // empty cell.
  const isPlaceholder = !isLoading && (props.isPlaceholder || (!odds && !isClosed));
  const hasContent = !isLoading && !isPlaceholder;
  const disabled = hasContent && isClosed;
  const isEnabled = hasContent && !isClosed;
  // Either source is enough: a live value of false does not undo an `isSelected` prop of true.
  const selected = hasContent && Boolean(live.isSelected || props.isSelected);
  const isAnimated = props.animation !== 'off';

  const _classes = resolveMarketButtonClasses({
    variant,
    selected,
    disabled,
    isInactive: Boolean(props.isInactive),
    isMuted: Boolean(props.isMuted),
    compact: Boolean(props.compact),
    isLoading,
    isStrikethrough: Boolean(props.isStrikethrough),
    isPlaceholder,
    isEnabled,
    fullHeight: Boolean(props.fullHeight),
    hasDescription: Boolean(description),
    isLargeOdds: odds.length > LONGEST_PLAIN_ODDS,
    _isBrandedPlaceholder: isPlaceholder && Boolean(props.placeholderType?.startsWith('branded-')),
    _isFluid: Boolean(props.fluid),
  });

  const pick = isPick(lineLabel);
  // `makeAriaLabel` speaks the label only along with a line, so a pick, or a label that has no
  // line, joins the name instead. "Harbor Hawks" with "PICK", line "0" and odds "-110" becomes
  // "Harbor Hawks pick odds at -110". A closed button swaps its odds for "a closed selection".
  const spoken = makeAriaLabel(
    [props.spokenName ?? description, (pick || !line) && lineLabel.toLowerCase()].filter(Boolean).join(' '),
    isBoosted,
    variant === 'promo',
    previousOdds,
    lineLabel,
    sideOf(lineLabel) !== undefined,
    pick ? '' : line,
    disabled ? '' : odds,
    disabled ? 'closed selection' : '',
    props.metadata,
  );

  const oddsText = (
    <BareText testID="market-button-odds" className={_classes.odds} numberOfLines={1}>
      {odds}
    </BareText>
  );

  return (
    <BareView
      className={props.tooltip ? `${_classes.wrapper} relative z-0` : _classes.wrapper}
      testID={dataQa?.marketButtonWrapper}
      data-qa={dataQa?.marketButtonWrapper}
      data-filter-group={props.filterGroup}
    >
      <PressSurface
        className={_classes.button}
        label={isLoading ? 'Loading odds' : isPlaceholder ? undefined : spoken}
        selected={selected}
        busy={isLoading}
        onPress={isEnabled ? (event) => onClick?.(event, id) : undefined}
        testID={dataQa?.marketButton}
        data-event={props['data-event']}
        data-market={props['data-market']}
        data-outcome={props['data-outcome']}
      >
        {isLoading && (
          <Skeleton width={28} height={10} rounded="full" className="!bg-fg-minimal" animation={isAnimated} />
        )}
        {isPlaceholder && <Placeholder placeholderType={props.placeholderType} />}
        {hasContent &&
          (description ? (
            <Description
              description={description}
              icon={props.icon}
              truncateDescription={props.truncateDescription}
              line={line}
              lineLabel={lineLabel}
              _classes={_classes}
            />
          ) : (
            <Line line={line} lineLabel={lineLabel} _classes={_classes} />
          ))}
        {disabled && (
          <Lock className={_classes.lock} color={selected && variant !== 'boost' ? 'fg-inverse' : 'fg-moderate'} />
        )}
        {isEnabled &&
          (isBoosted && previousOdds ? (
            <BareView className={_classes.oddsContainer}>
              <BareText className={_classes.previousOdds}>{previousOdds}</BareText>
              {oddsText}
            </BareView>
          ) : (
            oddsText
          ))}
        {hasContent && (promoText || minWinLegs) ? (
          <BareView className={_classes.promo}>
            {variant === 'promo' && (
              <PromoText promoText={promoText} odds={odds} selected={selected} currencySymbol={props.currencySymbol} />
            )}
            {minWinLegs ? <BareText className={_classes.subtext}>{`${minWinLegs} Legs Pays Out!`}</BareText> : null}
          </BareView>
        ) : null}
        <Arrow id={id} odds={odds} isShown={isEnabled && isAnimated} inverse={selected || variant === 'boost'} />
      </PressSurface>
      {props.tooltip && <MarketButtonTooltip {...props.tooltip} />}
    </BareView>
  );
});
