/*
 * Draws the frame around a shared jackpot's games in one of three variants. The caller picks the
 * variant, while the look of the heading comes separately, from the brand's style in
 * jackpotStyles. The lottie and gradient variants both hand their content to Body, which stacks
 * background, header, subtitle, children and the "view all" element in that order. The bordered
 * variant lays out its own column, and the gradient one draws its own title pill instead of asking
 * DailyJackpotHeader.
 */
import { GradientBorder } from '@varantis/ui/GradientBorder';
import { fetchedOnUse } from '@varantis/platform';
import { GradientText } from '@varantis/ui/GradientText';
import { Display, Heading } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AnimationDocument } from '../animation/types';
import { GRADIENT_HORIZONTAL, VOG_GOLD_LINEAR, VOG_GOLD_LINEAR_LOCATIONS } from '../brand/colors';
import { casinoLinkedProgressiveStyle, useGoldSurface } from './jackpotStyles';

const VOG_ACCENT = '#FFE900';
const VOG_BADGE_BG = '#232424';
const QMK_BADGE_BG = '#E9DB93';

/**
 * Sits astride the upper border of its parent and takes no height in the layout. With a height of
 * 20 and a top of -11 its middle falls at -1, the centre of the 2-pixel border that
 * CssBordersWrapper draws. A parent that clips its overflow would cut off the upper half.
 */
const GoldGradientHeader = ({ title }: { title: string }) => (
  <View
    role="heading"
    aria-level={2}
    accessibilityRole="header"
    className="absolute inset-x-0 z-10 h-[20px] items-center justify-center"
    style={{ top: -11 }}
  >
    <View className="absolute inset-x-0 top-1/2 h-px bg-fg-primary" />
    <View
      className="h-[20px] w-[68%] min-w-[130px] items-center justify-center rounded-xs border border-fg-primary"
      style={{ backgroundColor: QMK_BADGE_BG }}
    >
      <Display size="xs-bold" color="fg-global-black">
        {title}
      </Display>
    </View>
  </View>
);

/**
 * Unlike the gold header, this one stands in the normal flow and pushes what follows down by its
 * own height, so it needs no room outside its parent.
 */
const DarkGlowHeader = ({ title }: { title: string }) => (
  <View role="heading" aria-level={2} accessibilityRole="header" className="z-10 mb-xs w-full flex-row justify-center">
    <View
      className="rounded-full border px-md py-2xs"
      style={{ borderColor: VOG_ACCENT, backgroundColor: VOG_BADGE_BG, boxShadow: `0 0 8px ${VOG_ACCENT}` }}
    >
      <Display size="sm-bold" color={VOG_ACCENT}>
        {title}
      </Display>
    </View>
  </View>
);

/** Names the jackpot in the edition's manner. */
function DailyJackpotHeader({ title = 'Daily Jackpot' }: { title?: string }) {
  // The wrappers pass their title on even when it is undefined, and the default above then fills
  // in. An empty string is not replaced.
  const { headerVariant } = casinoLinkedProgressiveStyle;
  if (headerVariant === 'hidden') return null;
  return headerVariant === 'gold-gradient' ? <GoldGradientHeader title={title} /> : <DarkGlowHeader title={title} />;
}

interface LinkedProgressiveFrameProps {
  title?: string;
  subtitle?: string;
  viewAll?: ReactNode;
  /**
   * Body lays it under the content and lets touches pass through it. Its presence also turns the
   * subtitle white, whatever the theme, so it should be dark enough for white text.
   */
  backgroundElement?: ReactNode;
  children?: ReactNode;
}

/**
 * Overflow stays visible for the gold header, which reaches above the upper border. The subtitle
 * brings its own top margin because that header leaves no space below itself. The double negation
 * matters: a bare empty string inside a View is an error in React Native, whereas false draws
 * nothing.
 */
const CssBordersWrapper = ({ title, subtitle, viewAll, children }: LinkedProgressiveFrameProps) => (
  <View
    testID="linked-progressive-wrapper"
    className="w-full items-center overflow-visible border-y-2 border-fg-primary bg-bg-layer-two"
  >
    <DailyJackpotHeader title={title} />
    {!!subtitle && (
      <Display size="xs-bold" className="mb-xs mt-md text-center">
        {subtitle}
      </Display>
    )}
    {children}
    {viewAll}
  </View>
);

/**
 * Two pixels high, which is why the title row of the gradient variant shifts it up by one: half
 * its height brings it onto the row's middle.
 */
const GoldLine = () => (
  <LinearGradient
    colors={VOG_GOLD_LINEAR}
    locations={VOG_GOLD_LINEAR_LOCATIONS}
    {...GRADIENT_HORIZONTAL}
    style={{ height: 2, opacity: 0.4, width: '100%' }}
  />
);

/** What a frame encloses, over its background. */
const Body = (props: LinkedProgressiveFrameProps & { className: string; header?: ReactNode }) => (
  <View className={`w-full overflow-hidden ${props.className}`}>
    {props.backgroundElement && (
      <View style={StyleSheet.absoluteFill} pointerEvents="none">
        {props.backgroundElement}
      </View>
    )}
    {props.header}
    {!!props.subtitle && (
      <Heading
        size="xs-bold"
        color={props.backgroundElement ? 'fg-global-white' : 'fg-default'}
        className="mt-xs text-center"
      >
        {props.subtitle}
      </Heading>
    )}
    {props.children}
    {props.viewAll}
  </View>
);

/**
 * The line is drawn before the pill, so the pill's filled background interrupts it and the title
 * reads as set into the line. Body receives the title with the other props but doesn't draw it,
 * and gets no header, so the name appears once.
 */
function CssGradientBordersWrapper(props: LinkedProgressiveFrameProps) {
  const isLayerTwo = casinoLinkedProgressiveStyle.headerPillSurface === 'layer-two';
  // The theme's colour is used only in dark mode. Otherwise the hook gives JACKPOT_NIGHT, so the
  // gold title keeps a dark ground in a light theme too.
  const surface = useGoldSurface(isLayerTwo ? '--color-bg-layer-two' : '--color-bg-default');
  return (
    <View testID="linked-progressive-wrapper" className="w-full">
      <View className="mt-sm w-full items-center justify-center">
        <View className="absolute inset-x-0 top-1/2 -mt-px">
          <GoldLine />
        </View>
        <View className="flex-row justify-center">
          <GradientBorder
            colors={VOG_GOLD_LINEAR}
            borderWidth={1}
            borderRadius={10}
            angle={180}
            contentBackground={surface}
          >
            <View role="heading" aria-level={2} accessibilityRole="header" className="px-md py-2xs">
              <GradientText colors={[...VOG_GOLD_LINEAR]} angle={180}>
                <Display size="sm-bold">{props.title}</Display>
              </GradientText>
            </View>
          </GradientBorder>
        </View>
      </View>
      <Body {...props} className="pb-md" />
      <GoldLine />
    </View>
  );
}

/**
 * The animation module is reached here through a dynamic import alone. The import of
 * AnimationDocument above is a type and vanishes in the build, so it doesn't pull the module in.
 */
const VectorAnimation = fetchedOnUse(async () => (await import('../animation')).VectorAnimation);

/**
 * LottieWrapper spreads this object straight into Lights, so a field added here becomes a prop of
 * both strips.
 */
export interface LinkedProgressiveLotties {
  /** A strip of lights for the upper and the lower edge. A wide window shows more of it. */
  lights: AnimationDocument;
}

/**
 * The strip keeps its own size and is centred and clipped, never scaled. A strip 1600 wide in a
 * frame 400 wide loses 600 on either side.
 */
const Lights = ({ lights }: LinkedProgressiveLotties) => (
  <View className="w-full items-center overflow-hidden" style={{ height: lights.h }} testID="jackpot-lights">
    <VectorAnimation source={lights} width={lights.w} height={lights.h} loop />
  </View>
);

/** Lights run along the frame, as around the sign above a row of machines. */
const LottieWrapper = ({ assets, ...props }: LinkedProgressiveFrameProps & { assets: LinkedProgressiveLotties }) => (
  <View testID="linked-progressive-wrapper" className="w-full">
    <Lights {...assets} />
    <Body {...props} className="py-sm" header={<DailyJackpotHeader title={props.title} />} />
    <Lights {...assets} />
  </View>
);

interface WrapperProps extends LinkedProgressiveFrameProps {
  /**
   * The same union is written out in the brand's style in jackpotStyles. A new variant has to be
   * added in both places and needs a case in LinkedProgressiveWrapper.
   */
  variant: 'lottie' | 'css-borders' | 'css-gradient-borders';
  /** Of the variant "lottie", which draws nothing without them. */
  assets?: LinkedProgressiveLotties;
}

/** The frame around the games that share one jackpot. */
export function LinkedProgressiveWrapper({ variant, assets, ...props }: WrapperProps) {
  switch (variant) {
    case 'lottie':
      return assets ? <LottieWrapper {...props} assets={assets} /> : null;
    case 'css-borders':
      return <CssBordersWrapper {...props} />;
    case 'css-gradient-borders':
      return <CssGradientBordersWrapper {...props} />;
    default:
      // The type rules this out, but a value from untyped data ends here and hides the games along
      // with the frame. A variant added to the union without a case does the same, and the
      // compiler accepts it.
      return null;
  }
}
