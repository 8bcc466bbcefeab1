/*
 * Lays out the inside of the promotion sheet, from the picture and the title down to the steps,
 * the explanation and the terms. Each part but the title leaves itself out when its data is
 * missing, so a promotion with nothing but a name still gives a page. The steps come from the
 * player's own tracking, while the rest, apart from the badge, describes the promotion itself.
 */
import { AdaptiveHtmlContent } from '@varantis/casino-ui/html';
import type { SportsbookPromotion, TrackingOffer, TrackingStep } from '@varantis/reward-center-data/promotions';
import { Badge } from '@varantis/ui/Badge';
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PROMOTION_PICTURE_RATIO } from '../promotions/PromotionCard';
import { CREDITS_NOTE, getStepIcon, getStepLabel, visibleSteps } from './steps';

/**
 * Its heading is level 2, because the promotion's title is the level 1 heading.
 */
const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View className="gap-sm border-t border-fg-minimal px-md py-md">
    <Heading size="md-bold" role="heading" aria-level={2}>
      {title}
    </Heading>
    {children}
  </View>
);

interface HeaderProps {
  imageUrl?: string;
  title?: string;
  isOptedIn: boolean;
}

function PromoDetailHeader({ imageUrl, title, isOptedIn }: HeaderProps) {
  // The badge goes with the picture, since it is laid over it: a player who has opted in sees none
  // when there is no image.
  if (!imageUrl) return null;
  return (
    <View className="w-full bg-bg-layer-two" style={{ aspectRatio: PROMOTION_PICTURE_RATIO }}>
      <Image
        source={{ uri: imageUrl }}
        contentFit="cover"
        role="img"
        accessibilityLabel={title || 'promo-detail-header'}
        style={StyleSheet.absoluteFill}
      />
      {isOptedIn && (
        <View className="absolute top-sm left-sm">
          <Badge text="Opted In" status="positive" type="subtle" size="sm" />
        </View>
      )}
    </View>
  );
}

interface StepsProps {
  offer?: TrackingOffer;
  steps: readonly TrackingStep[];
}

function PromoDetailSteps({ offer, steps }: StepsProps) {
  const visible = visibleSteps(steps);
  // Checked after the filtering, so that a list of nothing but hidden steps doesn't leave a
  // heading with no rows.
  if (visible.length === 0) return null;
  // The key contains the index because two steps can be of the same type. The note about credits
  // stands once below the list, however many credit steps are still open, and goes when all the
  // visible ones are completed.
  return (
    <Section title="Steps Required">
      {visible.map((step, index) => (
        <View key={`${step.type}-${index}`} className="flex-row items-center gap-sm">
          <Icon {...getStepIcon(step)} size="xl" decorative />
          <Body size="sm" className="flex-1">
            {getStepLabel(step, offer)}
          </Body>
        </View>
      ))}
      {visible.some(({ type, progress }) => type === 'credit' && progress !== 'completed') && (
        <Body size="xs" color="fg-moderate">
          {CREDITS_NOTE}
        </Body>
      )}
    </Section>
  );
}

export function PromoDetailSheetBody({ promo }: { promo: SportsbookPromotion }) {
  // An empty name counts as missing, and the description then takes its place. The check for both
  // fields below keeps that description from appearing a second time under the title.
  const title = promo.product_name || promo.product_description;
  const tracking = promo.playerPromotionTracking;
  // The wide banner is preferred and the thumbnail stands in for it. A missing opt-in status
  // counts as not opted in.
  return (
    <View testID="promo-detail">
      <PromoDetailHeader
        imageUrl={promo.banner_full_width || promo.banner_thumbnail}
        title={title}
        isOptedIn={Boolean(promo.opt_in_status?.customer_opted_in)}
      />
      <View className="gap-2xs p-md">
        <Heading size="lg-bold" role="heading" aria-level={1}>
          {title}
        </Heading>
        {promo.product_name && promo.product_description ? (
          <Body size="md" color="fg-moderate">
            {promo.product_description}
          </Body>
        ) : null}
      </View>
      {tracking?.steps && <PromoDetailSteps offer={tracking.offer} steps={tracking.steps} />}
      {promo.full_text ? (
        <Section title="How It Works">
          <AdaptiveHtmlContent html={promo.full_text} title="How It Works" />
        </Section>
      ) : null}
      {promo.terms ? (
        <Section title="Terms and Conditions">
          <AdaptiveHtmlContent html={promo.terms} title="Terms and Conditions" textColorVar="--color-fg-moderate" />
        </Section>
      ) : null}
    </View>
  );
}
