import { tv } from '../../../styling/tv';

export const DescriptionStyles = tv({
  base: 'text-fg-moderate',
  variants: {
    size: { md: 'body-sm', lg: 'body-md', xl: 'body-lg' },
  },
  defaultVariants: { size: 'lg' },
});

/** The type of the text alone: its colour is chosen apart, because a caller may replace it. */
export const descriptionTextSizes = { md: 'body-sm', lg: 'body-md', xl: 'body-lg' } as const;
