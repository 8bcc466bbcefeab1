/** The frame around a list of methods, and around the method that was chosen. */
export const METHOD_CARD_CLASS = 'w-full overflow-hidden rounded-md border border-border-subtle';

/** Between two rows, from behind the icon on. */
export const METHOD_DIVIDER_CLASS = 'ml-[56px] border-t border-border-subtle';
