/*
 * Shows the name of an event in a row, with an optional boost badge before it and a chevron after
 * it. The same row is used with or without a press handler; only the link around it differs.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { tv } from '../../../styling/tv';
import { Icon } from '../../core/Icon';
import { Link } from '../../core/Link';
import { Display } from '../../core/Typography';

const eventHeaderStyles = tv({
  slots: {
    boostRow: 'flex-row items-center gap-xs',
    boostBadge: 'h-6 items-center justify-center rounded-[2px] bg-highlight-five p-2xs',
  },
});

/**
 * The styles have no variants, so the slots are worked out once for all rows.
 */
const classes = eventHeaderStyles();

interface EventNameRowProps {
  eventName?: string;
  isOddsBoost?: boolean;
  showChevron?: boolean;
  onPress?: () => void;
}

export const EventNameRow = memo(function EventNameRow({
  eventName,
  isOddsBoost,
  showChevron,
  onPress,
}: EventNameRowProps) {
  const row = (
    <View className={classes.boostRow()}>
      {isOddsBoost && (
        <View className={classes.boostBadge()}>
          <Icon name="brand_boost_logo" size={44} color="fg-inverse" />
        </View>
      )}
      <View className="min-w-0 flex-1 flex-row items-center">
        <Display size="sm-bold" color="fg-default" className="shrink">
          {eventName}
        </Display>
        {showChevron && (
          <Icon name="ui_chevron-right" size={14} color="fg-primary" className="top-[2px] ml-2xs" decorative />
        )}
      </View>
    </View>
  );
  // The extra arrow function keeps the press event from reaching `onPress`, which takes no
  // arguments. Without a handler no link is made, even if the chevron shows.
  return onPress ? <Link onPress={() => onPress()}>{row}</Link> : row;
});
