/*
 * Draws a promotion in one of two forms: an event banner with pictures on both sides of the offer,
 * or an opt-in banner with text beside its value. PromoBanner settles the size, switches the theme
 * to dark and picks the form. Both forms build on the same two panels, ValuePanel for the worth of
 * the offer and ContentPanel for its text and buttons, and spread their props into them. The event
 * form also works out the poses of its athletes before it draws the slots.
 */
import { View } from 'react-native';
import { themeInMode } from '../../../theme/themeKeys';
import { useVUITheme } from '../../../theme/useVUITheme';
import { VUITheme } from '../../../theme/VUITheme';
import { Button } from '../../core/Button';
import { Details } from '../../core/Details';
import { Icon } from '../../core/Icon';
import { Body, Display } from '../../core/Typography/Typography';
import { MarketButton } from '../MarketButton';
import { usePoseAllocation } from './poseAllocation';
import { getBannerDimensions, OFFER_WIDTH, PromoBannerEventSlot } from './slots';
import type { BannerSize, ContentPanelConfig, PromoBannerCTAConfig, PromoBannerProps, ValuePanelConfig } from './types';

/**
 * The event and optin keys must match the variant names, since ValuePanel reads its title size as
 * metrics[variant]. The small value also becomes part of a Details text size: sm gives
 * body-xs-bold.
 */
const METRICS = {
  sm: { event: 'xs-bold', optin: 'md-bold', title: 'xs-bold', small: 'xs', icon: 28, optinWidth: 96, ctaWidth: 64 },
  md: { event: 'sm-bold', optin: 'lg-bold', title: 'sm-bold', small: 'sm', icon: 36, optinWidth: 112, ctaWidth: 72 },
} as const;

interface ValuePanelProps {
  config: ValuePanelConfig;
  size: BannerSize;
  variant: 'event' | 'optin';
  /**
   * Called without arguments, so whatever MarketButton passes to its click handler stays inside
   * the panel.
   */
  onMarketButtonPress?: () => void;
}

/** What the offer is worth, with a boosted price to take. */
function ValuePanel({ config, size, variant, onMarketButtonPress }: ValuePanelProps) {
  const { badge, title, description, marketButton, icon } = config;
  const metrics = METRICS[size];
  // An opt-in title keeps to one line and shrinks to fit a column of 96 or 112, while an event
  // title keeps its size and wraps to at most three lines within OFFER_WIDTH. The icon is drawn
  // for opt-in alone, even if an event config has one.
  const isOptin = variant === 'optin';
  return (
    <View className="items-center justify-center gap-2xs" style={{ width: isOptin ? metrics.optinWidth : OFFER_WIDTH }}>
      {badge && (
        <View className="flex-row items-center gap-2xs rounded-sm bg-neutrals-opacity-20 px-2xs">
          {badge.icon ? <Icon name={badge.icon} size="2xs" color="fg-global-white" decorative /> : null}
          <Body size="xs-bold" color="fg-global-white">
            {badge.text}
          </Body>
        </View>
      )}
      <Display
        size={metrics[variant]}
        color="fg-global-white"
        className="text-center"
        numberOfLines={isOptin ? 1 : 3}
        adjustsFontSizeToFit={isOptin}
      >
        {title}
      </Display>
      {description ? (
        <Body size={metrics.small} color="fg-moderate" numberOfLines={1}>
          {description}
        </Body>
      ) : null}
      {marketButton && (
        <View testID="market-button" className="w-[104px]">
          <MarketButton
            {...marketButton}
            spokenName={title}
            variant="boostPromo"
            compact
            onClick={() => onMarketButtonPress?.()}
          />
        </View>
      )}
      {icon && isOptin && <Icon name={icon.token} size={metrics.icon} color={icon.color || undefined} decorative />}
    </View>
  );
}

/**
 * Maps a state onto the props of Button. A completed button gets a tick before its text but is
 * neither disabled nor loading, so it still reports presses; without a state the button is plain.
 */
function CTAButton(props: {
  config: PromoBannerCTAConfig;
  type: 'primary' | 'secondary';
  minWidth: number;
  onPress?: () => void;
}) {
  const { text, state } = props.config;
  const isPrimary = props.type === 'primary';
  return (
    <Button
      size="xs"
      type={isPrimary ? 'primary' : 'tertiary'}
      forceReadability={{ type: isPrimary ? 'onLight' : 'onDark' }}
      text={state === 'completed' ? `✓ ${text}` : text}
      disabled={state === 'disabled'}
      loading={state === 'pending'}
      minWidth={props.minWidth}
      onPress={props.onPress}
    />
  );
}

interface ContentPanelProps extends Pick<PromoBannerProps, 'onPrimaryCTAPress' | 'onSecondaryCTAPress'> {
  config: ContentPanelConfig;
  size: BannerSize;
}

/** The offer's title, its details and up to two buttons. */
function ContentPanel({ config, size, onPrimaryCTAPress, onSecondaryCTAPress }: ContentPanelProps) {
  // The empty default lets a panel without details run the map below and then skip the row. Title
  // parts keep their index when another is left out, so accentText stays at index 1 and keeps its
  // own colour even without line1.
  const { title, detailItems = [], primaryCTA, secondaryCTA } = config;
  const metrics = METRICS[size];
  const details = detailItems.map((tag) => ({ tag, showDivider: true }));
  return (
    <View className="shrink justify-center gap-xs">
      {title && (
        <View className="flex-row flex-wrap gap-x-2xs">
          {[title.line1, title.accentText, title.line2].map((text, index) =>
            text ? (
              <Display key={index} size={metrics.title} color={index === 1 ? 'fg-primary' : 'fg-global-white'}>
                {text}
              </Display>
            ) : null,
          )}
        </View>
      )}
      {details.length > 0 && (
        <Details
          list={details}
          textSize={`body-${metrics.small}-bold`}
          fgColor="fg-global-white"
          dividerColor="fg-subtle"
          gap="2xs"
          noWrap
          noPad
          noMinHeight
        />
      )}
      {(primaryCTA || secondaryCTA) && (
        <View className="flex-row flex-wrap gap-xs">
          {primaryCTA && (
            <CTAButton config={primaryCTA} type="primary" minWidth={metrics.ctaWidth} onPress={onPrimaryCTAPress} />
          )}
          {secondaryCTA && (
            <CTAButton
              config={secondaryCTA}
              type="secondary"
              minWidth={metrics.ctaWidth}
              onPress={onSecondaryCTAPress}
            />
          )}
        </View>
      )}
    </View>
  );
}

/**
 * PromoBanner has already filled in the default size, so the forms can count on having one.
 */
type FormProps = PromoBannerProps & { size: BannerSize };

/**
 * Content comes first and value last, pushed to opposite ends. The slots aren't drawn in this
 * form. Here and in the event form, config and variant follow the spread so that they win over
 * anything of the same name in props.
 */
function PromoBannerOptinVariant({ valuePanel, contentPanel, ...props }: FormProps) {
  return (
    <View className="flex-1 flex-row items-center justify-between gap-xs p-sm">
      {contentPanel && <ContentPanel {...props} config={contentPanel} />}
      {valuePanel && <ValuePanel {...props} config={valuePanel} variant="optin" />}
    </View>
  );
}

/**
 * Three columns, with the offer in the middle one. A slot that wasn't given draws nothing, and the
 * middle column grows into its room.
 */
function PromoBannerEventVariant({ valuePanel, contentPanel, ...props }: FormProps) {
  const { size, silhouetteVariation } = props;
  // Both slots are allocated in one call because athletes on opposite sides can share a set of
  // poses. Worked out side by side, each slot would start its own count and the two could show the
  // same pose.
  const { leadingPoses, trailingPoses } = usePoseAllocation(props);
  const shared = { size, silhouetteVariation };
  return (
    <View className="flex-1 flex-row items-center">
      <PromoBannerEventSlot {...shared} position="leading" slot={props.leadingSlot} preCalculatedPoses={leadingPoses} />
      <View className="flex-1 items-center gap-xs py-xs">
        {valuePanel && <ValuePanel {...props} config={valuePanel} variant="event" />}
        {contentPanel && <ContentPanel {...props} config={contentPanel} />}
      </View>
      <PromoBannerEventSlot
        {...shared}
        position="trailing"
        slot={props.trailingSlot}
        preCalculatedPoses={trailingPoses}
      />
    </View>
  );
}

/** A promotion on a card that is dark in every theme. */
export function PromoBanner({ size = 'md', ...props }: PromoBannerProps) {
  // Read from the theme around the banner, so the card keeps that theme and changes just its mode.
  // The switch reaches no further than the VUITheme below.
  const { theme } = useVUITheme();
  // The height serves as a minimum: longer content makes the card taller than 128 or 160, while
  // the width stays fixed.
  const { width, height } = getBannerDimensions(size);
  // Anything other than optin, including no variant at all, gives the event form.
  const Form = props.variant === 'optin' ? PromoBannerOptinVariant : PromoBannerEventVariant;
  return (
    <VUITheme theme={themeInMode(theme, 'dark')}>
      <View
        className="overflow-hidden rounded-lg border border-fg-minimal bg-bg-base"
        style={{ width, minHeight: height }}
      >
        <Form {...props} size={size} />
      </View>
    </VUITheme>
  );
}
