/*
 * Holds the badge's look as data: classes by type, status, size, shape and loyalty variant, and
 * tables for what is passed on as props instead, such as text colour and icon size. useBadge calls
 * BadgeStyles to get one class function per slot and reads the tables with the same keys. A new
 * status therefore needs both a text colour and a background for each plain type; the compiler
 * asks for the colour, but a background left out of the compound list just leaves the badge
 * without one.
 */
import { tv } from '../../../styling/tv';
import type { BadgeSize, BadgeStatus, BadgeType } from './types';

/**
 * Many entries are empty because the background depends on type and status together, and the
 * compound list holds those pairs: strong with alert gives bg-status-alert, minimal with alert
 * gives bg-status-alert-minimal and ring-status-alert. The ring itself comes from the minimal
 * type. The rewards type has no pair, so the status adds nothing and the loyalty variant alone
 * sets the background. Least height and width are equal in each size, which keeps a single digit
 * from making a sliver. The icon's margin depends on `hasText`, so an icon alone stays centred.
 */
export const BadgeStyles = tv({
  slots: {
    container: 'vui__badge flex-row items-center justify-center self-start overflow-hidden',
    text: 'text-center',
    icon: '',
    variantContent: 'flex-row items-center',
  },
  variants: {
    type: { strong: {}, minimal: { container: 'ring-1' }, subtle: {}, rewards: {} },
    status: { default: {}, positive: {}, negative: {}, alert: {}, info: {}, accent: {} },
    size: {
      xs: { container: 'min-h-4 min-w-4 px-1' },
      sm: { container: 'min-h-5 min-w-5 px-1.5' },
      md: { container: 'min-h-6 min-w-6 px-2' },
    },
    shape: { square: { container: 'rounded-sm' }, round: { container: 'rounded-full' } },
    variant: {
      rewards: { container: 'bg-brand-vrn-light-gold' },
      'rewards-gold': { container: 'bg-rewards-gold' },
      'rewards-platinum': { container: 'bg-rewards-platinum' },
      'rewards-diamond': { container: 'bg-rewards-diamond' },
      'rewards-auren': { container: 'bg-rewards-auren' },
      'rewards-virelle': { container: 'bg-rewards-virelle' },
      'rewards-zenith-crest': { container: 'bg-rewards-zenith-crest' },
    },
    hasText: { true: { icon: 'mr-2xs' } },
  },
  compoundVariants: [
    { type: 'strong', status: 'default', class: { container: 'bg-fg-moderate' } },
    { type: 'strong', status: 'positive', class: { container: 'bg-status-positive' } },
    { type: 'strong', status: 'negative', class: { container: 'bg-status-negative' } },
    { type: 'strong', status: 'alert', class: { container: 'bg-status-alert' } },
    { type: 'strong', status: 'info', class: { container: 'bg-status-informational' } },
    { type: 'strong', status: 'accent', class: { container: 'bg-highlight-accent' } },
    { type: 'minimal', status: 'default', class: { container: 'ring-fg-subtle' } },
    { type: 'minimal', status: 'positive', class: { container: 'bg-status-positive-minimal ring-status-positive' } },
    { type: 'minimal', status: 'negative', class: { container: 'bg-status-negative-minimal ring-status-negative' } },
    { type: 'minimal', status: 'alert', class: { container: 'bg-status-alert-minimal ring-status-alert' } },
    {
      type: 'minimal',
      status: 'info',
      class: { container: 'bg-status-informational-minimal ring-status-informational' },
    },
    { type: 'minimal', status: 'accent', class: { container: 'bg-highlight-accent-minimal ring-highlight-accent' } },
    { type: 'subtle', status: 'default', class: { container: 'bg-bg-layer-three' } },
    { type: 'subtle', status: 'positive', class: { container: 'bg-status-positive-minimal' } },
    { type: 'subtle', status: 'negative', class: { container: 'bg-status-negative-minimal' } },
    { type: 'subtle', status: 'alert', class: { container: 'bg-status-alert-minimal' } },
    { type: 'subtle', status: 'info', class: { container: 'bg-status-informational-minimal' } },
    { type: 'subtle', status: 'accent', class: { container: 'bg-highlight-accent-minimal' } },
  ],
  defaultVariants: { type: 'strong', status: 'default', size: 'sm', shape: 'round' },
});

/**
 * The minimal and subtle types both point to this one object, so a change here reaches both. Their
 * text takes the strong shade of a status, where the strong type mostly puts the minimal shade on
 * a full background.
 */
const tintedTextColors: Record<BadgeStatus, string> = {
  default: 'fg-moderate',
  positive: 'status-positive-strong',
  negative: 'status-negative-strong',
  alert: 'status-alert-strong',
  info: 'status-informational-strong',
  accent: 'fg-default',
};

/** The colour token of text and icon by type and status. */
export const badgeTextColors: Record<BadgeType, Record<BadgeStatus, string>> = {
  strong: {
    default: 'fg-inverse',
    positive: 'status-positive-minimal',
    negative: 'status-negative-minimal',
    alert: 'fg-global-black',
    info: 'status-informational-minimal',
    accent: 'highlight-accent-minimal',
  },
  minimal: tintedTextColors,
  subtle: tintedTextColors,
};

/** What goes with each size of badge. */
export const badgeParts: Record<BadgeSize, { body: 'xs-bold' | 'sm-bold'; icon: string; loader: 'xs' | 'sm' }> = {
  xs: { body: 'xs-bold', icon: '2xs', loader: 'xs' },
  sm: { body: 'xs-bold', icon: 'xs', loader: 'xs' },
  md: { body: 'sm-bold', icon: 'sm', loader: 'sm' },
};
