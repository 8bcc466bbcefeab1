/*
 * Chooses one picture from whatever the caller knows and hands it to the core Avatar as its icon.
 * The choice runs in a fixed order: photo, match-up, numbered shirt, team logo, icon. A photo that
 * fails to load is remembered in state, and the next render moves on to the later choices.
 */
import { Image as ExpoImage } from 'expo-image';
import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useVUITheme } from '../../../theme/useVUITheme';
import { Avatar } from '../../core/Avatar/Avatar';
import type { AvatarProps } from '../../core/Avatar/useAvatar';
import { Icon } from '../../core/Icon/Icon';
import { logoPixels, Shirt, TeamLogo } from '../TeamLogo';
import { TeamMatchup } from '../TeamMatchup';
import { findTeamInfo, type TeamInfo, useWithTeams } from '../Teams';

/**
 * `icon` and `src` are redefined: here the icon is a name rather than a drawing, and the address
 * may be null.
 */
export interface AvatarSBKProps extends Omit<AvatarProps, 'icon' | 'src'> {
  athleteUrl?: string | null;
  src?: string | null;
  team?: string | TeamInfo;
  team2?: string | TeamInfo;
  teamMatchUp?: boolean;
  jerseyNumber?: string | number;
  sport?: string;
  competitionType?: string;
  /** A sport's icon, or "ui_person". */
  icon?: string;
}

function useAvatarSBK(props: AvatarSBKProps): { _props: AvatarProps } {
  const { athleteUrl, src, team, team2, teamMatchUp, jerseyNumber, sport, competitionType, icon, ...rest } = props;
  const theme = useVUITheme();
  const info = useWithTeams(() => findTeamInfo(team, competitionType));
  // Holds the address that failed, not a flag, so a new address gets its own try without a reset.
  // Just the latest failure is kept.
  const [failedUrl, setFailedUrl] = useState<string>();
  const mode = props.mode ?? theme.mode;
  const side = logoPixels(props.size, 36);
  // Leaves a margin inside the round frame: a side of 36 gives 25.92, rounded to 26.
  const inner = Math.round(side * 0.72);
  // An empty athleteUrl gives way to src. A failed one does not: drawing then goes on to the
  // choices below.
  const url = athleteUrl || src;

  const draw = () => {
    if (url && url !== failedUrl) {
      return (
        <ExpoImage
          source={url}
          accessibilityLabel={props.altText ?? ''}
          style={StyleSheet.absoluteFill}
          contentFit={athleteUrl ? 'cover' : 'contain'}
          cachePolicy="memory-disk"
          recyclingKey={url}
          onError={() => setFailedUrl(url)}
        />
      );
    }
    if (teamMatchUp)
      return <TeamMatchup firstTeam={team} secondTeam={team2} competitionType={competitionType} size={side} />;
    // Compared with undefined and the empty string instead of tested for truth, so the number 0
    // still gets a shirt.
    if (jerseyNumber !== undefined && jerseyNumber !== '') {
      const { primary, secondary } = info?.metadata?.colors ?? {};
      const paint = { fill: primary?.value || '#6B7682', secondaryfill: secondary?.value || '#FFFFFF' };
      return (
        <Shirt type="collar" number={jerseyNumber} {...paint} mode={mode} width={side * 0.84} height={side * 0.84} />
      );
    }
    if (team) {
      const name = typeof team === 'string' ? team : team.name;
      return (
        <TeamLogo
          name={name}
          sport={sport}
          competitionType={info?.league ?? competitionType}
          mode={mode}
          size={inner}
        />
      );
    }
    return (
      <Icon name={icon ?? 'icon_ui_person'} size={Math.round(side * 0.62)} mode={props.mode} color="fg-moderate" />
    );
  };

  // The spread order matters: a caller's own border in `rest` overrides the match-up's 'none',
  // while the drawn icon comes last.
  return { _props: { ...(teamMatchUp && { border: 'none' }), ...rest, icon: draw() } };
}

/** The round picture of an athlete, a team, a numbered jersey, a match or a sport. */
export const AvatarSBK = memo((props: AvatarSBKProps) => <Avatar {...useAvatarSBK(props)._props} />);
AvatarSBK.displayName = 'AvatarSBK';
