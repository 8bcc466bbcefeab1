import type { ReactElement, ReactNode } from 'react';
import { Platform, View } from 'react-native';
import type { ViewProps } from 'react-native';
import { Badge } from '../Badge/Badge';
import type { BadgeProps } from '../Badge/types';
import { Pressable } from '../Pressable/Pressable';
import { PromoCardContent } from './PromoCardContent';
import { PromoCardCTA } from './PromoCardCTA';
import type { CtaLayout, PromoCardAction } from './PromoCardCTA';
import { PromoCardImage } from './PromoCardImage';
import { PromoCardSkeleton, PromoCardSkeletonCTA } from './PromoCardSkeleton';
import { promoCardStyles } from './promoCardStyles';

type BorderColor = keyof typeof promoCardStyles.variants.imageBorderColor;

interface PromoCardProps extends Omit<ViewProps, 'children'> {
  skeleton?: boolean;
  /** The name of a kit image for the banner. */
  image?: string;
  /** The banner itself, or what shows when the named one can't be loaded. */
  imageFallback?: ReactElement | null;
  imageAlt?: string;
  imageAspectRatio?: number;
  title?: string;
  showTitle?: boolean;
  description?: string;
  showDescription?: boolean;
  headingLevel?: 1 | 2 | 3 | 4 | 5 | 6;
  ctas?: PromoCardAction[];
  ctaLayout?: CtaLayout;
  badge?: BadgeProps | null;
  badgePosition?: 'leading' | 'trailing';
  /** A press anywhere on the card. */
  onClick?: () => void;
  /** The frame around the card, and around the banner when that is given a colour. */
  showBorder?: boolean;
  imageBorderColor?: BorderColor;
  inCarousel?: boolean;
  bodyPadding?: 'none' | 'sm' | 'md' | 'lg';
  /** Content of the caller's own, in place of banner and texts. */
  children?: ReactNode;
}

/** A promotion: banner, badge, texts and actions, or their placeholders while it loads. */
export const PromoCard = ({
  skeleton = false,
  image,
  imageFallback,
  imageAlt,
  imageAspectRatio,
  title,
  showTitle,
  description,
  showDescription,
  headingLevel,
  ctas = [],
  ctaLayout = 'inline',
  badge,
  badgePosition,
  onClick,
  showBorder = true,
  imageBorderColor,
  inCarousel = false,
  bodyPadding,
  children,
  className,
  ...rest
}: PromoCardProps) => {
  const _classes = promoCardStyles({
    inCarousel,
    skeleton,
    ctaLayout,
    badgePosition,
    imageBorderColor,
    // Without a frame the card lines up with what stands around it.
    bodyPadding: bodyPadding ?? (showBorder ? 'sm' : 'none'),
    showImageBorder: Boolean(showBorder && imageBorderColor),
    _isWeb: Platform.OS === 'web',
  });
  const frame = _classes.wrapper({
    class: [
      inCarousel && _classes.carouselWrapper(),
      showBorder && 'rounded-md border border-solid border-fg-minimal bg-bg-default',
      className,
    ],
  });

  if (skeleton) {
    return (
      <View {...rest} className={frame} aria-busy>
        <View className={_classes.body()}>
          <PromoCardSkeleton _classes={_classes} imageAspectRatio={imageAspectRatio} />
          <PromoCardSkeletonCTA _classes={_classes} />
        </View>
      </View>
    );
  }

  const hasBanner = Boolean(image ?? imageFallback) || Boolean(children);
  const content = (
    <View className={_classes.body()}>
      {badge && !hasBanner && (
        <View className={_classes.badgeStandalone()}>
          <Badge {...badge} />
        </View>
      )}
      <View className={_classes.innerGroup()}>
        {badge && hasBanner && (
          <View className={_classes.badgeWrapper()}>
            <Badge {...badge} />
          </View>
        )}
        <PromoCardImage
          name={image}
          alt={imageAlt}
          fallback={imageFallback}
          imageAspectRatio={imageAspectRatio}
          _classes={_classes}
        />
        {children}
        <PromoCardContent {...{ title, description, showTitle, showDescription, headingLevel, _classes }} />
      </View>
      <PromoCardCTA ctas={ctas} ctaLayout={ctaLayout} _classes={_classes} />
    </View>
  );
  if (!onClick)
    return (
      <View {...rest} className={frame}>
        {content}
      </View>
    );
  // With actions inside, a card that is one element to a screen reader would hide them: they lead there too.
  const isOneElement = ctas.length === 0 && !children;
  return (
    <Pressable
      {...(isOneElement ? { accessibilityRole: 'button' } : { tabIndex: -1 })}
      {...rest}
      accessible={isOneElement}
      onPress={onClick}
      className={frame}
    >
      {content}
    </Pressable>
  );
};
