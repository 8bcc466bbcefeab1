/*
 * Picks the one header that a card shows, or null when it has nothing to show. `useCard` reads the
 * null as well: a body without a header above it gets its own top padding.
 */
import type { ReactElement } from 'react';
import { CardHead } from '../CardHead/CardHead';
import type { CardProps } from './types';

interface HeaderOptions extends Pick<
  CardProps,
  | 'title'
  | 'description'
  | 'actionText'
  | 'headerDetails'
  | 'headerBg'
  | 'headerConfig'
  | 'collapsible'
  | 'headingLevel'
> {
  isOpen?: boolean;
  handleHeaderClick?: () => void;
  defaultHeader?: ReactElement;
  slotHeader?: ReactElement;
}

/** A header given as a child comes first, then a prepared one, then the built-in head. */
export const renderCardHeader = (options: HeaderOptions): ReactElement | null => {
  const { title, description, actionText, headerDetails = [], headerConfig } = options;
  if (options.slotHeader) return options.slotHeader;
  // Comes before the prepared header on purpose of order: with no text and no details, that one is
  // not shown either.
  if (!title && !description && !actionText && headerDetails.length === 0) return null;
  if (options.defaultHeader) return options.defaultHeader;
  // `headerConfig` is spread late so that it overrides the card's own values. The padding follows
  // it, so a missing or undefined `paddingClasses` still ends up as `p-3`.
  return (
    <CardHead
      title={title}
      description={description}
      actionText={actionText}
      details={headerDetails}
      bg={options.headerBg}
      isOpen={options.isOpen}
      onClick={options.handleHeaderClick}
      collapsible={options.collapsible}
      headingLevel={options.headingLevel}
      {...headerConfig}
      paddingClasses={headerConfig?.paddingClasses ?? 'p-3'}
    />
  );
};
