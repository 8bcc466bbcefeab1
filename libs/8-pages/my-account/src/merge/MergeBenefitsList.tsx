/*
 * Draws the benefits of a merged account under a ruled heading, the same list for the intro and
 * for the notice after a merge.
 */
import { Icon } from '@varantis/ui/Icon';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

/**
 * `as const` keeps each icon name a literal type instead of a plain string. The titles serve as
 * React keys below, so no two may be equal.
 */
const benefits = [
  {
    icon: 'icon_ui_wallet',
    title: 'One Cash Balance',
    text: 'Wager with a single balance and effortlessly deposit or withdraw across the state lines.',
  },
  {
    icon: 'icon_ui_betslip',
    title: 'All Bets in One View',
    text: 'View your bets from the merged states in a single, easy-to-navigate list.',
  },
  {
    icon: 'icon_ui_person_circle',
    title: 'Single Login',
    text: 'Gain access to multi-state accounts using the same email and password.',
  },
] as const;

/**
 * A short line parts each benefit from the next: with three of them, indexes 0 and 1 get one and
 * index 2 doesn't.
 */
export const MergeBenefitsList = () => (
  <View className="gap-md">
    <View className="flex-row items-center gap-sm">
      <View className="h-px flex-1 bg-fg-minimal" />
      <Body size="xs-bold" color="fg-moderate">
        BENEFITS OF A MERGED ACCOUNT
      </Body>
      <View className="h-px flex-1 bg-fg-minimal" />
    </View>
    {benefits.map(({ icon, title, text }, index) => (
      <View key={title} className="items-center gap-xs">
        <Icon name={icon} size="lg" color="fg-primary" decorative />
        <Body size="md-bold" className="text-center">
          {title}
        </Body>
        <Body size="sm" color="fg-moderate" className="text-center">
          {text}
        </Body>
        {index < benefits.length - 1 ? <View className="mt-sm h-px w-12 bg-fg-minimal" /> : null}
      </View>
    ))}
  </View>
);
