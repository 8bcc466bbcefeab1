import { detailPresets } from './detailPresets';
import { detailsStyles } from './detailsStyles';
import type { DetailItem, DetailProps } from './types';

export interface DetailsProps extends Pick<DetailProps, 'fgColor' | 'textSize' | 'dividerColor'> {
  list?: (DetailItem | null | undefined | false)[];
  noPad?: boolean;
  noWrap?: boolean;
  noMinHeight?: boolean;
  /** Space between the items, beside their own. */
  gap?: string;
  className?: string;
  testID?: string;
}

type ProcessedDetail = DetailProps & { key: string };

const defined = <T extends object>(fields: T): Partial<T> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as Partial<T>;

const expand = (item: DetailItem, index: number): ProcessedDetail[] => {
  const { type, date, asRelative, shortDateNames, options, size, key, ...own } = item;
  const preset = type && detailPresets[type]?.(item);
  const name = key ?? `${index}-${type ?? 'detail'}`;
  // A list stands for the item as a whole; one record lies over the item's own fields.
  if (Array.isArray(preset)) return preset.map((fields, part) => ({ ...defined(fields), key: `${name}-${part}` }));
  return [{ ...defined(own), ...defined(preset ?? {}), key: name }];
};

/** Turns the listed items into details: presets expanded, the ends of the line marked. */
export const useDetails = (props: DetailsProps) => {
  const { list = [], fgColor, textSize, dividerColor, noPad, noWrap, noMinHeight, gap, className, testID } = props;
  const shared = defined({ fgColor, textSize, dividerColor });
  const items = list.flatMap((item, index) => (item ? expand(item, index) : []));
  const processedItems: ProcessedDetail[] = items.map((item, index) => ({
    ...shared,
    ...item,
    isFirst: index === 0,
    isLast: index === items.length - 1,
  }));
  return {
    _props: {
      isEmpty: processedItems.length === 0,
      processedItems,
      gap,
      className,
      testID,
      _classes: detailsStyles({ noPad, noWrap, noMinHeight }),
    },
  };
};
