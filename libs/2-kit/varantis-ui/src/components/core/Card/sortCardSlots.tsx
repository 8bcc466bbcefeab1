/*
 * Splits the children of a card into header, sub-header, pre-footer, footer and body. Nested
 * arrays are flattened first, then each element is matched to a slot by its mark or display name.
 * Slot elements are cloned to receive the card's state, while body children are passed on as they
 * are. A slot without a child stays undefined, which `useCard` uses to decide on padding.
 */
import { cloneElement, isValidElement } from 'react';
import type { ReactElement, ReactNode, Ref } from 'react';
import type { View } from 'react-native';
import type { CardProps } from './types';

const slotNames = ['CardHeader', 'CardSubHeader', 'CardPreFooter', 'CardFooter'];

interface SortedSlots {
  header?: ReactElement;
  subHeader?: ReactElement;
  preFooter?: ReactElement;
  footer?: ReactElement;
  body: ReactNode[];
}

interface SortOptions extends Pick<
  CardProps,
  'children' | 'noPad' | 'collapsible' | 'headerDetails' | 'headerBg' | 'restrictTo'
> {
  isOpen?: boolean;
  handleHeaderClick?: () => void;
  headerRef?: Ref<View>;
  footerRef?: Ref<View>;
}

interface Named {
  __cardSlot?: string;
  displayName?: string;
  name?: string;
}
type AnyElement = ReactElement<Record<string, unknown>>;

/**
 * Host elements such as `div` have a string as type, which then serves as their name.
 */
const componentOf = (element: ReactElement): Named =>
  typeof element.type === 'string' ? { name: element.type } : (element.type as unknown as Named);

const slotOf = (element: ReactElement): string | undefined => {
  const { __cardSlot, displayName } = componentOf(element);
  if (__cardSlot) return __cardSlot;
  // Removes the first dot only: `Card.SubHeader` becomes `CardSubHeader`. A caller's own component
  // can fill a slot this way, by display name alone.
  const name = displayName?.replace('.', '');
  return name && slotNames.includes(name) ? name : undefined;
};

/**
 * Keys stay as given, and fragments count as a single child that is not opened.
 */
const flatten = (children: ReactNode): ReactNode[] =>
  Array.isArray(children) ? children.flatMap(flatten) : [children];

/** Sorts a card's children into its parts; the last one of a part wins. */
export const sortCardSlots = (options: SortOptions): SortedSlots => {
  const { noPad, isOpen, collapsible, handleHeaderClick, headerDetails = [], headerBg, restrictTo } = options;
  const sorted: SortedSlots = { body: [] };

  for (const child of flatten(options.children)) {
    // Text goes to the body whatever `restrictTo` says. Numbers, booleans and null fall out at the
    // next check.
    if (typeof child === 'string' && child !== '') sorted.body.push(child);
    if (!isValidElement(child)) continue;
    const element = child as AnyElement;
    switch (slotOf(element)) {
      case 'CardFooter':
        // The element's own class is kept behind the added one; the trim removes the space left
        // when it has none.
        sorted.footer = cloneElement(element, {
          ref: options.footerRef,
          noPad,
          isOpen,
          className: `vui__card-footer ${(element.props.className as string) ?? ''}`.trim(),
        });
        break;
      case 'CardPreFooter':
        sorted.preFooter = cloneElement(element, { noPad });
        break;
      case 'CardHeader':
        // The handlers and `isOpen` replace the element's own values even when undefined, so a
        // press belongs to the card. `collapsible`, `details` and `bg` are written only when the
        // card has them, which leaves the header's own in place otherwise.
        sorted.header = cloneElement(element, {
          ref: options.headerRef,
          onClick: handleHeaderClick,
          onPress: handleHeaderClick,
          isOpen,
          ...(collapsible !== undefined && { collapsible }),
          ...(headerDetails.length > 0 && { details: headerDetails }),
          ...(headerBg && { bg: headerBg }),
        });
        break;
      case 'CardSubHeader':
        sorted.subHeader = cloneElement(element, { noPad });
        break;
      default: {
        const { displayName, name } = componentOf(element);
        // An empty list means no restriction. The display name goes before the function name, and
        // a component with neither is compared as an empty string.
        if (!restrictTo?.length || restrictTo.includes(displayName ?? name ?? '')) sorted.body.push(element);
      }
    }
  }
  return sorted;
};
