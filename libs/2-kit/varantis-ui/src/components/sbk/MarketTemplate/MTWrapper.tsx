/*
 * Puts a market template's children in a card and drives the state they share. Whether the card is
 * open, the active filter, the selection mode and the show limits live in `$state`, which comes
 * from the template context. The header, filter bar, view toggle and show-more button write to it,
 * and the components here read it back through `useValue`. The header stays outside the collapsing
 * part, so it can still be pressed when the card is shut.
 */
import { useValue } from '@varantis/state';
import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { cx } from '../../../styling/cx';
import { styles as cardStyles } from '../../core/Card/styles';
import { CardHead } from '../../core/CardHead';
import { Link } from '../../core/Link';
import { EventDetails } from '../EventDetails';
import { EventNameRow, FilterBar, ShowMoreButton, TemplateClickArea, ViewToggle } from '../MarketControls';
import { isRowVisible, prepareTemplateHeader, useFilterChange } from '../MarketData';
import { CollapsibleBody } from './CollapsibleBody';
import { startingShowLimit, useMarketTemplateContext } from './context';
import { filterGridMarkets } from './layouts/GridLayout';

/** These have no rows to hold back. */
const UNLIMITED_TYPES: ReadonlySet<string> = new Set(['slider', 'squares', 'micromarket']);

function ShowMore({ hasGrid, isLast }: { hasGrid: boolean; isLast: boolean }) {
  const context = useMarketTemplateContext();
  const { $state, markets, computedCompetitors, gridShowLimit, gridColumns } = context;
  const activeFilter = useValue($state.activeFilter);
  // The mode alone is not enough: without a view toggle the rows are counted even if the state
  // says grid.
  const isGrid = useValue($state.selectionMode) === 'grid' && hasGrid;
  // The two views expand separately: the grid has a flag of its own, while the rows count as
  // expanded when their limit is 'all'.
  const isExpanded = useValue(() => (isGrid ? $state.gridExpanded.get() : $state.showLimit.get() === 'all'));
  const limit = startingShowLimit(context);
  const rowsWithin = (showLimit: number | 'all') =>
    markets.filter((_, index) => isRowVisible({ activeFilter, showLimit }, computedCompetitors, index)).length;
  // The grid's limit is in rows, so it is multiplied by the columns: 14 markets with a limit of 3
  // and 4 columns hold back 2. With no limit the result is minus infinity and no button appears.
  // For rows, 10 visible under 'all' and 4 under the starting limit make 6.
  const heldBack = isGrid
    ? filterGridMarkets(context, activeFilter).length - (gridShowLimit ?? Infinity) * gridColumns
    : rowsWithin('all') - rowsWithin(limit);
  // `heldBack` is measured against the starting limit, not the present one, so it stays positive
  // after expanding and the button remains to fold the list again.
  if (heldBack <= 0 || UNLIMITED_TYPES.has(context.type)) return null;

  const toggle = () =>
    isGrid ? $state.gridExpanded.set(!isExpanded) : $state.showLimit.set(isExpanded ? limit : 'all');
  // The button is taller than its text, so it stands in for the body's bottom padding.
  return (
    <View className={isLast ? '-mb-sm' : undefined}>
      <ShowMoreButton remainingCount={isExpanded ? -1 : heldBack} onPress={toggle} />
    </View>
  );
}

/** The state of play under the markets. It is also the way to the event for keyboards and screen readers. */
export function EventFooter() {
  const { eventDetails, hasSGP, hasLivestream, onTemplateClick } = useMarketTemplateContext();
  if (!eventDetails) return null;
  // The spread comes last, so a `hasSGP` or `hasLivestream` inside `eventDetails` wins over the
  // one from the context.
  const details = <EventDetails hasSGP={hasSGP} hasLivestream={hasLivestream} {...eventDetails} />;
  return onTemplateClick ? (
    <Link className="vui-focus-inset min-h-9" onPress={() => onTemplateClick()}>
      {details}
    </Link>
  ) : (
    <View className="min-h-9 justify-center">{details}</View>
  );
}

interface MTWrapperProps {
  showFilters?: boolean;
  /** The event's name above the markets. */
  showEventDetails?: boolean;
  showViewToggle?: boolean;
  /** The event's details below them. */
  showFooter?: boolean;
  footer?: ReactNode;
  /**
   * Applies to the children and the show-more button, but not to the controls above or the footer
   * below.
   */
  cardBodyClasses?: string;
  /** 0 opens and closes the card at once. */
  animationSpeed?: number;
  children: ReactNode;
}

/** The card around every template, with its header, filters, show-more control and footer. */
export function MTWrapper(props: MTWrapperProps) {
  const context = useMarketTemplateContext();
  const { $state, computedFilters, eventDetails, bg, showBorder, borderWidth, borderColor, onEventHeaderClick } =
    context;
  const isOpen = useValue($state.isOpen);
  const activeFilter = useValue($state.activeFilter);
  const selectionMode = useValue($state.selectionMode);
  const changeFilter = useFilterChange($state, startingShowLimit(context));
  const header = prepareTemplateHeader(context);
  // Null while there are no markets, which also makes a filter that is still active count as gone
  // below.
  const filters = props.showFilters && context.markets.length > 0 ? computedFilters : null;
  const eventName = props.showEventDetails && !eventDetails?.hideEventName ? eventDetails?.eventName : undefined;
  // Only null or undefined falls through to the event footer; passing `false` keeps the card
  // without one even when `showFooter` is set.
  const footer = props.footer ?? (props.showFooter && eventDetails ? <EventFooter /> : null);

  // A streamed group can lose the filtered team, and with it the pill that would lead back to "All".
  const isFilterGone = activeFilter !== null && !filters?.some(({ id }) => id === activeFilter);
  // Also runs when `filters` is null, so a group that has lost its markets goes back to 0 as well.
  // The effect keeps the state write out of rendering.
  useEffect(() => {
    if (isFilterGone) changeFilter(0);
  }, [isFilterGone, changeFilter]);

  // The state is set before the callback runs, so a handler that reads `$state` finds the new
  // value.
  const toggle = (open: boolean) => {
    $state.isOpen.set(open);
    context.onHeaderClick?.({ isOpen: open });
  };

  const isBare = !header && !eventName;
  const { title, description } = context.computedMarketHeader ?? {};
  // Between two pushes a streamed group may have no markets, and its frame would stand there empty.
  if (isBare && !context.skeleton && context.markets.length === 0 && !footer && !title && !description) return null;

  // In a bare card the top padding goes to the first thing drawn: the controls if there are any,
  // otherwise the markets.
  const hasControls = Boolean(props.showViewToggle || filters);
  // Shared by the collapsible and the plain branch below. If `header.collapsible` changes, its
  // parent changes type and React mounts the body afresh, losing local state.
  const body = (
    <>
      {hasControls && (
        <View className={cx('gap-xs pb-xs', isBare && 'pt-sm')}>
          {props.showViewToggle && (
            <ViewToggle selectionMode={selectionMode} onChange={(mode) => $state.selectionMode.set(mode)} />
          )}
          {filters && (
            <FilterBar filters={filters} activeId={activeFilter ?? 0} onChange={({ id }) => changeFilter(id)} />
          )}
        </View>
      )}
      <View className={cx(isBare && !hasControls && 'pt-xs', props.cardBodyClasses, Boolean(footer) && 'pb-0')}>
        {props.children}
        <ShowMore hasGrid={Boolean(props.showViewToggle)} isLast={!footer} />
      </View>
      {footer}
    </>
  );

  // Collapsible groups stand in a stack with a line between them, unless the page asks for frames.
  const showBottomBorder = context.showBottomBorder && !showBorder;
  // Square corners go with the bottom line, so stacked groups meet flush; a card with a full
  // border is rounded and drops that line.
  const frame = cardStyles({
    bg,
    showBorder,
    borderWidth,
    borderColor,
    showBottomBorder,
    rounded: showBottomBorder ? 'none' : 'md',
  });
  return (
    <TemplateClickArea onPress={context.onTemplateClick}>
      <View
        testID={`market-template-${context.type}`}
        className={frame.wrapper({ class: ['px-sm', context.paddingClasses, context.className] })}
      >
        {header && (
          <CardHead
            title={header.title}
            description={header.description}
            details={header.headerDetails}
            leadingIcon={header.leadingIcon}
            paddingClasses={header.paddingClasses}
            collapsible={header.collapsible}
            isOpen={isOpen}
            onClick={header.collapsible ? toggle : undefined}
          />
        )}
        {eventName ? (
          <View className={onEventHeaderClick ? undefined : 'py-xs'}>
            <EventNameRow
              eventName={eventName}
              isOddsBoost={context.isOddsBoost && !header}
              showChevron={Boolean(onEventHeaderClick)}
              onPress={onEventHeaderClick}
            />
          </View>
        ) : null}
        {header?.collapsible ? (
          <CollapsibleBody isOpen={isOpen} isAnimated={props.animationSpeed !== 0}>
            {body}
          </CollapsibleBody>
        ) : (
          body
        )}
      </View>
    </TemplateClickArea>
  );
}
