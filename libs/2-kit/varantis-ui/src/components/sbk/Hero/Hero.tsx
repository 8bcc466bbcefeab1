/*
 * Draws a banner as a stack of layers: an optional picture at the back, a dark veil over it, and
 * the text on top with optional trailing content and buttons. `HeroStyles` turns the alignment,
 * the corner rounding and the platform into one class list per slot, and `Hero` adds its own
 * colour and padding to some of them. The styles are exported apart from the component, so a
 * change to a slot or variant can reach other users of them.
 */
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { tv, type VariantProps } from '../../../styling/tv';
import { Body, Display } from '../../core/Typography/Typography';

/**
 * The text column fills its row, so aligning the wrapper alone would leave the text at the left.
 * The column has to align its own items as well.
 */
const atRight = (contentWrapper: string) => ({ contentWrapper, textColumn: 'items-end' });

/**
 * The z-order matters here: the veil is at 10 and the content at 20, so the text is not dimmed
 * with the picture. `_isWeb` is set by the component and not by its callers; on the web it asks
 * for a content wrapper that takes part in the layout, and elsewhere the wrapper lies over the
 * whole base.
 */
export const HeroStyles = tv({
  slots: {
    base: 'vui__hero relative flex flex-col overflow-hidden',
    backgroundImage: 'absolute inset-0 z-0 bg-center bg-no-repeat',
    screen: 'absolute inset-0',
    nativeFade: 'pointer-events-none absolute inset-0 z-10',
    childrenWrapper: 'relative z-10 mt-sm',
    ctaBlock: 'relative z-10 mt-sm flex w-full flex-row items-center justify-center',
    ctaBlockAbsolute: 'absolute right-0 bottom-0 left-0 z-10 flex flex-row items-center justify-center pb-md',
    ctaRow: 'flex flex-row gap-xs',
    contentWrapper: 'absolute inset-0 z-20 flex w-full flex-col',
    content: 'flex w-full flex-row items-center gap-xs',
    contentLeft: 'flex min-w-0 flex-1 flex-row items-center gap-xs',
    textColumn: 'flex min-w-0 flex-1 flex-col gap-0 overflow-hidden',
    trailingSlot: 'flex shrink-0 items-center',
    inlineRow: 'flex flex-row items-center gap-1',
  },
  variants: {
    _isWeb: { true: { contentWrapper: 'relative flex-1' }, false: {} },
    alignment: {
      topLeft: { contentWrapper: 'items-start justify-start' },
      leftCenter: { contentWrapper: 'items-start justify-center' },
      bottomLeft: { contentWrapper: 'items-start justify-end' },
      center: { contentWrapper: 'items-center justify-center', textColumn: 'items-center' },
      topRight: atRight('items-end justify-start'),
      rightCenter: atRight('items-end justify-center'),
      bottomRight: atRight('items-end justify-end'),
    },
    rounded: {
      none: {},
      sm: { base: 'rounded-sm' },
      md: { base: 'rounded-md' },
      lg: { base: 'rounded-lg' },
      xl: { base: 'rounded-xl' },
      full: { base: 'rounded-full' },
    },
  },
  defaultVariants: { alignment: 'bottomLeft', rounded: 'none' },
});

interface HeroProps extends Pick<VariantProps<typeof HeroStyles>, 'alignment' | 'rounded'> {
  title: string;
  subtitle?: string;
  /**
   * Without a picture the background colour shows through the veil.
   */
  imageUrl?: string;
  /**
   * The least height, not a fixed one; 160 if left out.
   */
  height?: number;
  /**
   * Sits beside the text and keeps its width, while the text gives way.
   */
  trailing?: ReactNode;
  /** Buttons, below the text. */
  actions?: ReactNode;
}

/** A headline over a picture. */
export function Hero({ title, subtitle, imageUrl, height = 160, trailing, actions, ...variants }: HeroProps) {
  const slots = HeroStyles({ ...variants, _isWeb: Platform.OS === 'web' });
  // Optional parts end in `null` and not in `&&`, since an empty string would then land as bare
  // text in a View, which React Native does not allow.
  return (
    <View className={slots.base({ class: 'bg-brand-vrn-pine' })} style={{ minHeight: height }}>
      {imageUrl ? <Image source={imageUrl} accessibilityLabel="" style={StyleSheet.absoluteFill} /> : null}
      <View className={slots.nativeFade({ class: 'bg-neutrals-opacity-dark-40' })} />
      <View className={slots.contentWrapper({ class: 'p-md' })}>
        <View className={slots.content()}>
          <View className={slots.textColumn()}>
            <Display size="md-bold" color="fg-global-white" numberOfLines={2}>
              {title}
            </Display>
            {subtitle ? (
              <Body color="fg-global-white" numberOfLines={1}>
                {subtitle}
              </Body>
            ) : null}
          </View>
          {trailing ? <View className={slots.trailingSlot()}>{trailing}</View> : null}
        </View>
        {actions ? (
          <View className={slots.ctaBlock()}>
            <View className={slots.ctaRow()}>{actions}</View>
          </View>
        ) : null}
      </View>
    </View>
  );
}
