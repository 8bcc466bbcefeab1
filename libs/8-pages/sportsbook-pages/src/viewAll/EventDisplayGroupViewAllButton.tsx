/*
 * Renders a full-width button that names a competition and hands presses to the caller's onClick.
 * The cleaned name goes into the visible text and the accessibility label, and also helps to
 * choose an icon. The chevron is laid over the button's right edge as a sibling that takes no
 * pointer events, so a press there still reaches the button.
 */
import { removePipes } from '@varantis/sportsbook-shared/api';
import { buildVuiCompetitionSportIconName } from '@varantis/sportsbook-shared/liveScores';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Heading } from '@varantis/ui/Typography';
import { memo } from 'react';
import { View } from 'react-native';

interface Props {
  competitionName?: string;
  /**
   * Read just when iconId is absent or empty, since the fallback uses ||.
   */
  sportId?: string;
  /** The competition's or its sport's when absent. */
  iconId?: string;
  /**
   * Part of memo's shallow comparison: a new function from the parent makes the button render
   * again.
   */
  onClick: () => void;
}

/** Ends a competition's card, and leads to all its events. */
export const EventDisplayGroupViewAllButton = memo(function EventDisplayGroupViewAllButton(props: Props) {
  const name = removePipes(props.competitionName);
  const label = `View All ${name}`;
  return (
    <View testID="event-display-group-view-all-button">
      <Button type="secondary" size="sm" fluid accessibilityLabel={label} onPress={() => props.onClick()}>
        <View className="max-w-full flex-row items-center gap-xs px-sm">
          <Icon name={props.iconId || buildVuiCompetitionSportIconName(props.sportId, name)} size={16} decorative />
          <Heading size="md-bold" color="fg-primary" tag="span" numberOfLines={1} className="shrink">
            {label}
          </Heading>
        </View>
      </Button>
      <View className="pointer-events-none absolute top-0 right-sm bottom-0 justify-center">
        <Icon name="icon_ui_chevron_right" size={12} color="fg-primary" decorative />
      </View>
    </View>
  );
});
