import { GradientBorder } from '@varantis/ui/GradientBorder';
import { Body } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { type DimensionValue, View } from 'react-native';

import { VOG_INFO_PILL_BORDER } from '../brand/colors';
import { GoldGradientIcon } from './gold';
import { useTimeLeft } from './time';

interface InfoPillProps {
  width?: DimensionValue;
  height?: number;
  align?: 'start' | 'center';
  testID?: string;
  children: ReactNode;
}

/** The frame of a short statement under a board's name. */
export const LeaderboardInfoPill = ({ width, height = 28, align = 'start', testID, children }: InfoPillProps) => (
  <View testID={testID} style={{ width, alignSelf: align === 'center' ? 'center' : 'flex-start' }}>
    <GradientBorder
      colors={VOG_INFO_PILL_BORDER}
      borderWidth={1}
      borderRadius={height / 2}
      contentBackground="#131828"
      fluid={width !== undefined}
    >
      <View
        className={`flex-row items-center gap-2xs px-sm ${align === 'center' ? 'justify-center' : ''}`}
        style={{ height: height - 2 }}
      >
        {children}
      </View>
    </GradientBorder>
  </View>
);

const timeText = ({ days, hours, minutes, isEnded }: ReturnType<typeof useTimeLeft>): string => {
  if (isEnded) return 'Ended';
  if (days > 0) return `Ends in ${days}d ${hours}h`;
  if (hours > 0) return `Ends in ${hours}h ${minutes}m`;
  return minutes > 0 ? `Ends in ${minutes}m` : 'Ends in <1m';
};

interface TimeLeftProps {
  endAt: string;
  /** The one of a board's own pages is larger than that of its card. */
  size?: 'card' | 'header';
  testID?: string;
}

function TimeLeft({ endAt, size = 'card', testID }: TimeLeftProps) {
  const left = useTimeLeft(endAt);
  const isLarge = size === 'header';
  return (
    <LeaderboardInfoPill height={isLarge ? 30 : 20} align={isLarge ? 'center' : 'start'} testID={testID}>
      <GoldGradientIcon name="icon_ui_clock" size={isLarge ? 14 : 10} />
      <Body size={isLarge ? 'md-bold' : 'xs-bold'} color="fg-global-white" numberOfLines={1}>
        {timeText(left)}
      </Body>
    </LeaderboardInfoPill>
  );
}

/** How long a board still runs. Nothing where no end is known. */
export const LeaderboardTimeLeftBanner = ({
  endAt,
  ...rest
}: Omit<TimeLeftProps, 'endAt'> & { endAt?: string | null }) =>
  // A list draws one board's card where another one's was, and its clock may have come to rest.
  endAt ? <TimeLeft key={endAt} endAt={endAt} {...rest} /> : null;
