/*
 * Draws the small controls around a group of markets: the filter bar, the grid or list switch and
 * the button that reveals more rows. They hold no state of their own. The current value comes in
 * as a prop and a choice goes out through a callback, so the parent must update the value for a
 * control to change. Both bars are the same `Nav` with shared pill settings and differ in their
 * items and in how they turn the chosen id back into a value.
 */
import { Avatar } from '../../core/Avatar';
import { Icon } from '../../core/Icon';
import { Nav } from '../../core/Nav';
import { Pressable } from '../../core/Pressable';
import { Heading } from '../../core/Typography';
import { useVUITheme } from '../../../theme/useVUITheme';
import type { FilterItem, TemplateState } from '../MarketData';
import { TeamLogo } from '../TeamLogo';

type Mode = 'light' | 'dark';

/**
 * Items that stand for no team, such as "All" and a slider's two views, carry null for both fields
 * and so get no icon.
 */
function filterIcon({ teamInfo, iconData }: FilterItem, mode?: Mode) {
  if (!teamInfo || !iconData) return undefined;
  // A club's image is only the emblem on its crest, which `TeamLogo` draws whole.
  const icon =
    teamInfo.league === 'countries' ? (
      <Icon name={teamInfo.metadata?.images?.primary?.name || 'flag_placeholder'} size="lg" decorative />
    ) : (
      <TeamLogo
        name={teamInfo.name ?? ''}
        size="lg"
        sport={iconData.sport}
        competitionType={iconData.competitionType}
        mode={mode}
      />
    );
  return (
    <Avatar size="lg" bgColor="bg-default" mode={mode} borderColor={iconData.primaryColor} icon={icon} aria-hidden />
  );
}

const buildFilterNavItems = (filters: readonly FilterItem[], mode?: Mode) =>
  filters.map((filter) => ({
    id: filter.id,
    label: filter.label,
    value: filter.value,
    leadingIcon: filterIcon(filter, mode),
  }));

const pills = {
  variant: 'pill',
  size: 'xs',
  leftPadding: 0,
  rightPadding: 0,
  topPadding: 0,
  bottomPadding: 0,
} as const;

interface FilterBarProps {
  filters: readonly FilterItem[];
  activeId: number;
  onChange: (filter: FilterItem) => void;
}

/** A group's team filters, or a slider's two views. It scrolls, since two long team names do not fit a phone. */
export function FilterBar({ filters, activeId, onChange }: FilterBarProps) {
  const { mode } = useVUITheme();
  // `Nav` hands back a string id while filter ids are numbers, so both are compared as strings. An
  // id that matches no filter is ignored.
  const choose = (id: string) => {
    const filter = filters.find((one) => String(one.id) === id);
    if (filter) onChange(filter);
  };
  return (
    <Nav
      {...pills}
      accessibilityLabel="Filter markets"
      items={buildFilterNavItems(filters, mode)}
      activateItem={activeId}
      onActiveItem={choose}
    />
  );
}

type SelectionMode = TemplateState['selectionMode'];

/**
 * These ids are the `selectionMode` values themselves, which lets the mode be passed to `Nav` as
 * the active item.
 */
const views = [
  { id: 'grid', label: 'Grid View' },
  { id: 'list', label: 'List View' },
];

export function ViewToggle({
  selectionMode,
  onChange,
}: {
  selectionMode: SelectionMode;
  onChange: (mode: SelectionMode) => void;
}) {
  return (
    <Nav
      {...pills}
      accessibilityLabel="Market view"
      items={views}
      activateItem={selectionMode}
      onActiveItem={(id) => onChange(id === 'grid' ? 'grid' : 'list')}
    />
  );
}

/** `remainingCount` is the number of hidden markets, or -1 while all are shown. */
export function ShowMoreButton({ remainingCount, onPress }: { remainingCount: number; onPress: () => void }) {
  // Zero is not expanded: it would read "Show More (0)", so the caller must pass a negative number
  // once all rows are out.
  const isExpanded = remainingCount < 0;
  return (
    <Pressable
      role="button"
      accessibilityLabel={isExpanded ? 'Show less markets' : `Show ${remainingCount} more markets`}
      className="vui-focus-inset min-h-11 flex-row items-center justify-center gap-2xs"
      onPress={() => onPress()}
    >
      <Heading size="xs-bold" color="fg-primary">
        {isExpanded ? 'Show Less' : `Show More (${remainingCount})`}
      </Heading>
      <Icon name={isExpanded ? 'ui_chevron-up' : 'ui_chevron-down'} size={14} color="fg-primary" decorative />
    </Pressable>
  );
}
