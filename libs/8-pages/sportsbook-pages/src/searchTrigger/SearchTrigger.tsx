import { useFlag } from '@varantis/feature-flags';
import { getSectionPlaceholder } from '@varantis/sportsbook-shared/odds';
import type { SearchContext } from '@varantis/sportsbook-shared/search';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { cx } from '@varantis/ui/styling';
import { Body } from '@varantis/ui/Typography';
import { router } from 'expo-router';
import { View } from 'react-native';

const looks = {
  default: { box: 'bg-bg-layer-two', text: 'fg-moderate', icon: 'fg-moderate' },
  transparent: {
    box: 'bg-neutrals-opacity-30 active:bg-neutrals-opacity-40',
    text: 'fg-global-white',
    icon: 'fg-global-white',
  },
};

interface SearchTriggerProps {
  /** Restricts the search to one event, competition or sport. */
  context?: SearchContext;
  /** The part of the app that the bar stands in, such as "event" or "all_sports". */
  section?: string;
  /** "transparent" is for coloured headers. */
  variant?: keyof typeof looks;
  /** Margins go here, so that they vanish with the bar. */
  className?: string;
}

/** Looks like a search field and opens the search. A real field would take the focus and raise the keyboard. */
export function SearchTrigger({ context, section, variant = 'default', className }: SearchTriggerProps) {
  const { value: isEnabled } = useFlag('ff_algoliaSearch');
  if (!isEnabled) return null;

  const placeholder = getSectionPlaceholder(section, context);
  const look = looks[variant];
  const scope = context && {
    contextId: context.id,
    contextType: context.type,
    contextDisplayName: context.displayName,
  };
  return (
    <View accessibilityRole="search" aria-label={placeholder} className={className}>
      <Pressable
        role="button"
        aria-label={placeholder}
        testID="sportsbook-search-trigger"
        className={cx('h-10 flex-row items-center gap-xs rounded-lg px-sm', look.box)}
        onPress={() => router.navigate({ pathname: '/search', params: { ...scope, section } })}
      >
        <Icon name="icon_ui_magnifier_outline" size="md" color={look.icon} decorative />
        <Body size="md" color={look.text} numberOfLines={1} className="min-w-0 flex-1">
          {placeholder}
        </Body>
        <Icon name="ui_microphone" size="md" color={look.icon} decorative />
      </Pressable>
    </View>
  );
}
