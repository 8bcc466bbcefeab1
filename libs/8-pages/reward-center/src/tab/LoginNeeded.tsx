/*
 * Shows what a page would hold for a logged-in player, with buttons that lead to login and
 * registration. The segment picks the icon, title and text from a fixed table, while the button
 * labels come from the global header's auth hook.
 */
import { useGlobalHeaderAuth } from '@varantis/global-header';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { View } from 'react-native';

/**
 * Keyed by page segment: the tabs that tabs.ts marks with requiresAuth, and 'welcome-offer', which
 * has no tab of its own. Another page that needs a login should get an entry here, or it is
 * announced with the words for bonuses.
 */
const WORDS: Record<string, readonly [icon: string, title: string, text: string]> = {
  bonuses: ['icon_ui_gift', 'Your bonuses', 'Everything that is yours to use, and until when.'],
  'varantis-rewards': [
    'ui_trophy',
    'Your Varantis Rewards',
    'Your tier, your Reward Credits and what you can get for them.',
  ],
  refer: ['icon_ui_users', 'Refer a friend', 'Invite your friends, and get a bonus for each who joins.'],
  'welcome-offer': ['icon_ui_gift', 'Your welcome offer', 'See what is waiting for you, and how to get it.'],
};

/** In place of a page that belongs to a player. */
export function LoginNeeded({ segment }: { segment: string }) {
  const router = useRouter();
  const { loginLabel, joinLabel } = useGlobalHeaderAuth();
  // A segment without an entry, such as 'redeem', takes the one for bonuses. The `!` is right only
  // as long as that key stays in the table.
  const [icon, title, text] = WORDS[segment] ?? WORDS.bonuses!;
  return (
    <View testID="reward-login-needed" className="flex-1 items-center gap-sm px-lg pt-3xl">
      <View className="size-16 items-center justify-center rounded-full bg-bg-layer-two">
        <Icon name={icon} size={28} color="fg-primary" decorative />
      </View>
      <Heading size="lg-bold" role="heading" aria-level={2} className="text-center">
        {title}
      </Heading>
      <Body size="md" color="fg-moderate" className="max-w-xs text-center">
        {text}
      </Body>
      <View className="w-full max-w-xs gap-xs pt-sm">
        <Button text={loginLabel} fluid onPress={() => router.navigate('/login')} />
        <Button type="secondary" text={joinLabel} fluid onPress={() => router.navigate('/registration')} />
      </View>
    </View>
  );
}
