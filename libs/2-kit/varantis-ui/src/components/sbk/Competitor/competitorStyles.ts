/*
 * Holds the class names for the parts of a competitor and works out the merged set for one layout.
 * Variants mirror, centre, shrink or stack the parts, and compound variants settle combinations:
 * the name column stretches just when the row is neither inline nor centred.
 * `getCompetitorClasses` turns the slot functions into plain strings and keeps them in a
 * module-wide map, so equal variants get the same object back.
 */
import { tv } from '../../../styling/tv';

// The phone has no "order": mirrored parts run in a reversed row.
const competitorStyles = tv({
  slots: {
    wrapper: 'vui__competitor relative w-full',
    horizontalOuter: 'min-w-0 shrink grow flex-row items-center',
    horizontalContainer: 'w-full flex-row items-center',
    iconWrapper: 'mr-sm shrink-0',
    placeholderWrapper: 'mr-xs min-h-9 shrink-0 items-start justify-center',
    nameCol: 'min-w-0 shrink',
    scoreSection: 'flex-row items-center',
    verticalIconRow: 'items-center justify-end',
    verticalContentRow: 'flex-row items-start gap-2xs',
    verticalRankCell: 'pt-0.5',
    verticalScoreWrapper: 'self-start',
    verticalNameCell: 'min-w-20 max-w-[90px]',
    skeletonWrapper: 'flex-row items-center',
  },
  variants: {
    inverse: {
      true: {
        horizontalContainer: 'flex-row-reverse',
        iconWrapper: 'mr-0 ml-sm',
        placeholderWrapper: 'mr-0 ml-xs items-end',
        scoreSection: 'flex-row-reverse',
        verticalContentRow: 'flex-row-reverse',
        skeletonWrapper: 'flex-row-reverse',
      },
      false: {},
    },
    center: { true: { horizontalOuter: 'justify-center', horizontalContainer: 'justify-center' }, false: {} },
    inline: {
      true: {
        wrapper: 'w-auto shrink-0',
        horizontalOuter: 'shrink-0 grow-0',
        horizontalContainer: 'w-auto justify-end',
      },
      false: {},
    },
    scoreStacked: { true: { scoreSection: 'flex-col items-stretch', iconWrapper: 'mr-0 ml-0' }, false: {} },
    variant: { horizontal: { wrapper: 'flex-row items-center' }, vertical: { wrapper: 'items-center' } },
  },
  compoundVariants: [
    { inline: false, center: false, class: { nameCol: 'flex-1' } },
    { variant: 'horizontal', inverse: true, class: { wrapper: 'flex-row-reverse' } },
    { scoreStacked: true, center: false, class: { horizontalContainer: 'justify-end' } },
  ],
  defaultVariants: { inverse: false, center: false, inline: false, scoreStacked: false, variant: 'horizontal' },
});

type Slots = ReturnType<typeof competitorStyles>;
type CompetitorClasses = Record<Exclude<keyof Slots, 'base'>, string>;

/**
 * Entries are not removed, so the map grows with the number of distinct layouts. Keep free values
 * such as a caller's `className` out of the variants.
 */
const evaluated = new Map<string, CompetitorClasses>();

/** A list draws hundreds of competitors in two or three layouts, so each layout is merged once. */
export function getCompetitorClasses(variants: Parameters<typeof competitorStyles>[0]): CompetitorClasses {
  // Undefined variants drop out of the key, so `{ inverse: undefined }` and `{}` share an entry.
  // The order of properties counts: another order gives a second entry with the same classes.
  const key = JSON.stringify(variants);
  let classes = evaluated.get(key);
  if (!classes) {
    const slots = Object.entries(competitorStyles(variants)).map(([slot, merge]) => [slot, merge()]);
    classes = Object.fromEntries(slots) as CompetitorClasses;
    evaluated.set(key, classes);
  }
  // Shared by all callers with the same key, so it must not be changed in place.
  return classes;
}
