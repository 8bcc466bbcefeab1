/*
 * Turns the flags of a button into one class string for each of its slots. The base classes come
 * first, then the type sizes from `typeOf`, then the rows whose conditions hold, in table order.
 * `resolveMarketButtonClasses` merges these layers and keeps the result under a key made of the
 * flags, so equal flags get the same object back.
 */
import { cx } from '../../../styling/cx';

interface MarketButtonFlags {
  variant?: 'large' | 'boost' | 'boostpromo' | 'promo' | 'fixed';
  selected: boolean;
  disabled: boolean;
  isInactive: boolean;
  isMuted: boolean;
  compact: boolean;
  isLoading: boolean;
  isStrikethrough: boolean;
  isPlaceholder: boolean;
  isEnabled: boolean;
  fullHeight: boolean;
  hasDescription: boolean;
  isLargeOdds: boolean;
  _isBrandedPlaceholder: boolean;
  _isFluid: boolean;
}

type Slot = keyof typeof slots;
/**
 * A flag that a row leaves out is not tested. A row without conditions would match every button.
 */
type Row = Partial<MarketButtonFlags> & { class: Partial<Record<Slot, string>> };
export type MarketButtonClasses = Record<Slot, string>;

/**
 * Every slot needs an entry here, even a short one: the merge walks the keys of this object, so a
 * slot found only in a row would never reach the result.
 */
const slots = {
  wrapper: 'min-w-14',
  // "flex flex-col relative" for the web, where this is no View.
  button:
    'relative flex min-h-11 grow flex-col items-center justify-center rounded-md border border-border-moderate bg-bg-layer-two px-2xs py-[2px] select-none',
  oddsContainer: 'max-w-full flex-row items-center justify-center gap-2xs',
  odds: 'vui__typography text-fg-primary tabular-nums',
  previousOdds: 'vui__typography heading-xs text-fg-moderate line-through',
  promo: 'items-center',
  lineLabelWrapper: 'max-w-full flex-row justify-center gap-2xs',
  // In a narrow button the label gives way, never the line.
  lineLabel: 'vui__typography shrink text-fg-default',
  line: 'vui__typography shrink-0 text-fg-default tabular-nums',
  description: 'max-w-full flex-row items-center justify-center gap-2xs',
  descriptionIcon: 'shrink-0',
  descriptionText: 'vui__typography shrink text-center text-fg-default',
  subtext: 'vui__typography heading-xs-bold text-fg-default',
  // As tall as the odds it stands for, so that a suspension moves nothing.
  lock: 'my-[2.5px]',
};

/**
 * Colours all the text slots at once. The lock is not among them: `MarketButton` passes its colour
 * as a prop.
 */
const text = (className: string) => ({
  odds: className,
  previousOdds: className,
  lineLabel: className,
  line: className,
  descriptionText: className,
  subtext: className,
});

// The highlight is dark in light themes and pale in dark ones, so only the inverse colour reads on it.
const highlighted = { ...text('text-fg-inverse'), button: 'border-highlight-five bg-highlight-five' };
const greyed = { ...text('text-fg-moderate'), button: 'border-fg-subtle bg-bg-layer-one' };

/**
 * Order matters, as `cx` receives the classes in the order of the rows. The selected row follows
 * the muted, inactive and disabled ones, and its exceptions follow it in turn. A closed promo is
 * hidden by opacity, so it keeps its height and the button does not shrink.
 */
const _selectedStateCV: Row[] = [
  { isEnabled: true, class: { button: 'cursor-pointer active:opacity-80' } },
  { isEnabled: true, selected: false, class: { button: 'hover:border-fg-primary' } },
  { isEnabled: false, class: { button: 'cursor-default' } },
  { variant: 'promo', class: { odds: 'text-fg-primary-strong', lock: 'my-[9px]' } },
  { variant: 'large', selected: false, class: { button: 'border-fg-minimal bg-bg-primary-minimal' } },
  { variant: 'boost', selected: false, class: highlighted },
  { variant: 'boostpromo', selected: false, class: { button: 'border-fg-subtle bg-transparent' } },
  { isMuted: true, selected: false, class: text('text-fg-subtle') },
  { isInactive: true, class: text('text-fg-moderate') },
  { disabled: true, class: { ...text('text-fg-subtle'), promo: 'opacity-0', button: 'bg-transparent' } },
  { selected: true, class: { ...text('text-fg-inverse'), button: 'border-bg-primary bg-bg-primary' } },
  { variant: 'large', selected: true, class: { button: 'border-fg-primary-strong' } },
  { variant: 'boostpromo', selected: true, class: highlighted },
  {
    selected: true,
    isMuted: true,
    class: { button: 'border-fg-primary-strong bg-bg-primary-strong', odds: 'text-fg-primary-minimal' },
  },
];

/**
 * These rows come after the selected one. A closed "boost" button is therefore greyed even when
 * selected, which is why `MarketButton` leaves the lock in its moderate colour for that variant.
 * `fullHeight` stays last so that its `min-h-0` follows the minimum heights set by the base and by
 * `compact`.
 */
const _variantStateCV: Row[] = [
  { isPlaceholder: true, class: { button: 'bg-transparent' } },
  { _isBrandedPlaceholder: true, class: { button: 'border-fg-primary-minimal' } },
  { isStrikethrough: true, class: { odds: 'line-through' } },
  { variant: 'boost', isLoading: true, class: { button: 'border-highlight-five' } },
  { variant: 'boost', isStrikethrough: true, class: highlighted },
  { variant: 'boost', disabled: true, class: greyed },
  { variant: 'boost', isInactive: true, class: greyed },
  { variant: 'boost', isPlaceholder: true, class: { button: 'border-fg-minimal bg-bg-layer-one' } },
  { variant: 'large', fullHeight: false, class: { wrapper: 'min-h-[142px]' } },
  { variant: 'large', class: { button: 'gap-2xs px-xs', lock: 'my-[7px]' } },
  { variant: 'fixed', hasDescription: true, class: { wrapper: 'w-full' } },
  { compact: true, class: { button: 'min-h-10 py-0', lock: 'my-[1.5px]' } },
  { _isFluid: true, class: { wrapper: 'w-full min-w-0' } },
  { fullHeight: true, class: { wrapper: 'h-full', button: 'min-h-0' } },
];

const rows = [..._selectedStateCV, ..._variantStateCV];

/** Tight lines, so that a line over a price fits the 44 px of a row. */
function typeOf({ variant, isLargeOdds, compact }: MarketButtonFlags): Row['class'] {
  if (variant === 'large')
    return {
      odds: 'heading-lg-bold',
      lineLabel: 'heading-sm-bold',
      line: 'heading-lg-bold',
      descriptionText: 'heading-lg',
    };
  const leading = compact ? 'leading-[17px]' : 'leading-[19px]';
  // Long odds may use the button's padding: cut off, "+100000" reads as "+1000".
  const standard = `${isLargeOdds ? `heading-xs-bold ${variant ? '' : '-mx-2xs max-w-[120px]'}` : 'heading-sm-bold'} ${leading}`;
  // Only `standard` reacts to long odds; "promo" and "boost" keep their own size. Without a
  // variant, "+10000" gets the smaller heading and the negative margin, while "fixed" gets the
  // smaller heading alone.
  return {
    odds: variant === 'promo' ? 'heading-xl-bold' : variant === 'boost' ? `heading-md ${leading}` : standard,
    lineLabel: `heading-sm-bold ${leading}`,
    line: `heading-sm-bold ${leading}`,
    descriptionText: `${compact ? 'heading-xs' : 'heading-sm'} ${leading}`,
  };
}

/**
 * Entries are never removed. The keys hold flags and no ids or prices, so the number of buttons
 * does not make the map grow. The stored objects are shared between buttons and must not be
 * changed by a caller.
 */
const resolved = new Map<string, MarketButtonClasses>();

/** A page has hundreds of buttons in a handful of states, so each state is worked out once. */
export function resolveMarketButtonClasses(flags: MarketButtonFlags): MarketButtonClasses {
  // Only the values go into the key, in the order the caller wrote them. Any further caller has to
  // list the flags in the same order, or two different states could share a key.
  const key = Object.values(flags).join('|');
  let classes = resolved.get(key);
  if (!classes) {
    // The comparison is strict, so undefined does not match a row that asks for false. That is why
    // `MarketButton` wraps its optional props in `Boolean`. A missing `variant` matches no row
    // that names one.
    const holds = ({ class: _, ...conditions }: Row) =>
      Object.entries(conditions).every(([flag, value]) => flags[flag as keyof MarketButtonFlags] === value);
    const layers = [slots, typeOf(flags), ...rows.filter(holds).map((row) => row.class)];
    const merged = (Object.keys(slots) as Slot[]).map((slot) => [slot, cx(layers.map((layer) => layer[slot]))]);
    classes = Object.fromEntries(merged) as MarketButtonClasses;
    resolved.set(key, classes);
  }
  return classes;
}
