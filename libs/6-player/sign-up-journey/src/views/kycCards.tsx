/*
 * Draws the cards around the identity check: a row for something the player will be asked for, and
 * a banner for what follows. Both only lay out the texts they are given and keep no state. Their
 * icons are marked decorative, so the meaning has to be in the texts.
 */
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

/** One thing that the player will be asked for. */
export const KycStepCard = ({ icon, title, subtitle }: { icon: string; title: string; subtitle: string }) => (
  <View className="flex-row items-center gap-md rounded-lg border border-fg-minimal bg-bg-base p-md">
    <View className="size-11 items-center justify-center rounded-full bg-bg-primary">
      <Icon name={icon} size="md" color="bg-default" decorative />
    </View>
    <View className="flex-1">
      <Body size="lg-bold">{title}</Body>
      <Body size="sm" color="fg-moderate">
        {subtitle}
      </Body>
    </View>
  </View>
);

/**
 * The banner takes exactly these props, so an object of this type can be spread into it.
 */
export interface KycPromo {
  badgeText: string;
  title: string;
  /**
   * Without it, or when it is empty, the banner ends with the title and leaves no gap.
   */
  subtitle?: string;
}

/** What waits for the player once they are verified. */
export const KycPromoBanner = ({ badgeText, title, subtitle }: KycPromo) => (
  <View className="gap-xs rounded-[8px] bg-bg-primary-strong p-md">
    <View className="flex-row items-center justify-between">
      <Body size="xs-bold" color="fg-on-primary">
        {badgeText}
      </Body>
      <Icon name="icon_ui_info" size={16} color="fg-on-primary" decorative />
    </View>
    <Heading size="md-bold" color="fg-on-primary">
      {title}
    </Heading>
    {subtitle ? (
      <Body size="md" color="fg-on-primary">
        {subtitle}
      </Body>
    ) : null}
  </View>
);
