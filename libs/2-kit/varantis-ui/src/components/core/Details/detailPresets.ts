/*
 * Maps each preset name to a function from a listed item to detail fields. useDetails calls it and
 * lays a single record over the item's own fields, while a list replaces the item altogether.
 * Undefined fields are dropped there, so a preset may hand on what the caller left out without
 * wiping anything.
 */
import { formatDate } from './formatDate';
import type { DetailItem, DetailProps } from './types';

type Preset = (item: DetailItem) => Partial<DetailProps> | Partial<DetailProps>[];

/**
 * The caller's colour wins over the accent.
 */
const accent = ({ fgColor }: DetailItem) => fgColor ?? 'highlight-accent';
/**
 * Fixes text and colour whatever the caller passes; only the text size is open.
 */
const stopped =
  (tag: string): Preset =>
  ({ textSize }) => ({ tag, fgColor: 'status-negative', textSize });

/** The caller's own fields, without the inputs of the preset. */
const ownFields = ({ type, date, asRelative, shortDateNames, options, size, key, ...fields }: DetailItem) => fields;

/**
 * Splits one item into day and time. On a device set to UTC, '2026-09-10T20:20:00Z' gives
 * "Thursday, September 10" and "8:20 PM". An unreadable date gives two dashes without the caller's
 * fields.
 */
const dateItems: Preset = (item) => {
  const { dateLabel, timeLabel, isValid } = formatDate(item.date ?? '', item.asRelative, item.shortDateNames);
  const missing = { tag: '---', fgColor: 'fg-subtle' };
  if (!isValid) return [missing, missing];
  // A list replaces the item, so the caller's fields have to be copied into each part here.
  const own = ownFields(item);
  if (item.asRelative) return [{ ...own, tag: dateLabel }];
  // A caller's `showDivider: false` hides only the divider before the day; the time keeps its own.
  return [
    { ...own, tag: dateLabel },
    { ...own, tag: timeLabel, showDivider: true },
  ];
};

export const detailPresets = {
  'men-on-base': ({ tag, fgColor, textSize, options, style }) => ({
    tag,
    fgColor,
    textSize,
    leftIcon: { name: 'icon_ui_baseball_diamond', size: 'lg', options, style: { position: 'absolute' } },
    showDivider: false,
    // The diamond lies over the item, which without a text would have no space for it.
    style: [!tag && { width: 24, height: 24 }, style],
  }),
  'bets-placed': ({ tag }) => ({
    tag,
    leftIcon: { name: 'ui_trend_up', color: 'fg-inverse' },
    fgColor: 'fg-inverse',
    textSize: 'body-xs-bold',
    bgColor: 'highlight-accent',
    padRight: true,
  }),
  date: dateItems,
  live: (item) => ({
    tag: 'Live',
    leftIcon: { name: 'icon_ui_live_animated', size: 'xs' },
    fgColor: accent(item),
    textSize: item.textSize,
  }),
  // Unlike `live`, this keeps the accent colour even when the caller names another.
  livestream: ({ textSize }) => ({
    tag: 'Watch',
    leftIcon: { name: 'ui_watch', size: 'md', color: 'highlight-accent' },
    fgColor: 'highlight-accent',
    textSize,
  }),
  // Sets no tag, so the item's own text shows.
  highlight: (item) => ({ fgColor: accent(item) }),
  'highlight-bg': (item) => ({ fgColor: accent(item), bgColor: item.bgColor ?? 'ultramarine-300' }),
  signpost: ({ textSize }) => ({ fgColor: 'fg-moderate', textSize: textSize ?? 'display-xs' }),
  suspended: stopped('Suspended'),
  'rain-delay': stopped('Rain Delay'),
  postponed: stopped('Postponed'),
  // The empty string is not undefined, so it overrides a caller's tag and leaves the icon alone.
  firebets: () => ({ tag: '', leftIcon: { name: 'ui_fire_bets_color', size: 'md' } }),
  // Later spreads win: an icon record lowers the size to 'md', then its own fields go on top. `{
  // color: 'fg-primary-strong' }` thus gives ui_sgp at 'md' in that colour, and the item's `size`
  // no longer counts.
  sgp: ({ leftIcon, size = 'lg' }) => ({
    tag: '',
    leftIcon: {
      name: 'ui_sgp',
      color: 'fg-primary',
      size,
      ...(leftIcon && typeof leftIcon === 'object' && { size: 'md', ...leftIcon }),
    },
  }),
} satisfies Record<string, Preset>;

export type DetailPreset = keyof typeof detailPresets;
