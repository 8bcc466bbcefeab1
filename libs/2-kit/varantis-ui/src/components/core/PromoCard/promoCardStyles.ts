import type { ViewStyle } from 'react-native';
import { tv } from '../../../styling/tv';

/** Width by height of a banner when neither the card nor the picture says. */
export const IMAGE_ASPECT_RATIO = 1.85;

export const promoCardImageFillStyle = { width: '100%', height: '100%' } as const satisfies ViewStyle;

export const promoCardStyles = tv({
  slots: {
    wrapper: 'vui__promo-card relative flex-col',
    // The actions of a card that is as high as its neighbours stand in line with theirs.
    body: 'grow flex-col justify-between gap-3',
    innerGroup: 'relative flex-col gap-4 self-stretch',
    imageWrapper: 'shrink-0 self-stretch overflow-hidden rounded-md',
    image: 'size-full rounded-md object-cover',
    badgeWrapper: 'absolute top-2 z-10 flex',
    badgeStandalone: '-mb-2 flex-row self-stretch',
    textGroup: 'flex-col gap-1 self-stretch',
    title: '',
    description: '',
    ctaContainer: 'self-stretch',
    ctaButtonWrapper: '',
    skeletonImage: 'self-stretch rounded-md',
    skeletonTitle: 'h-5 self-stretch rounded-md',
    skeletonCtaWrapper: 'h-8 grow rounded-md',
    carouselWrapper: 'vui__promo-card-carousel w-full',
  },
  variants: {
    inCarousel: { true: { wrapper: 'w-full' }, false: {} },
    skeleton: { true: { wrapper: 'w-full' }, false: {} },
    hasExplicitHeight: { true: {}, false: {} },
    showImageBorder: { true: { imageWrapper: 'border border-solid' }, false: {} },
    imageBorderColor: {
      'fg-primary': { imageWrapper: 'border-fg-primary' },
      'fg-default': { imageWrapper: 'border-fg-default' },
      'fg-subtle': { imageWrapper: 'border-fg-subtle' },
      'fg-moderate': { imageWrapper: 'border-fg-moderate' },
      'fg-minimal': { imageWrapper: 'border-fg-minimal' },
    },
    ctaLayout: {
      inline: {
        ctaContainer: 'flex-row items-center justify-center gap-2',
        ctaButtonWrapper: 'min-w-0 flex-1 overflow-hidden',
      },
      stacked: { ctaContainer: 'flex-col items-start justify-center gap-3', ctaButtonWrapper: 'self-stretch' },
    },
    badgePosition: {
      leading: { badgeWrapper: 'left-2', badgeStandalone: 'justify-start' },
      trailing: { badgeWrapper: 'right-2', badgeStandalone: 'justify-end' },
    },
    bodyPadding: { none: { body: 'p-0' }, sm: { body: 'p-3' }, md: { body: 'p-4' }, lg: { body: 'p-6' } },
    _isWeb: { true: {}, false: {} },
  },
  compoundVariants: [
    {
      // Cards of one carousel end at one line, whatever the length of their texts.
      inCarousel: true,
      _isWeb: false,
      class: {
        wrapper: 'grow',
        innerGroup: 'grow',
        textGroup: 'grow',
        description: 'min-h-12',
      },
    },
  ],
  defaultVariants: {
    inCarousel: false,
    skeleton: false,
    hasExplicitHeight: false,
    showImageBorder: false,
    ctaLayout: 'inline',
    badgePosition: 'leading',
    bodyPadding: 'sm',
    _isWeb: true,
  },
});

/** One class function for each part, as the card hands them to its parts. */
export type PromoCardClasses = ReturnType<typeof promoCardStyles>;
