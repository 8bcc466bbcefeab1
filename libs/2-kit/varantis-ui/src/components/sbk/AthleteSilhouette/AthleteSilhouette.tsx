import { useMemo } from 'react';
import { View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { parseColor, toHex } from '../../../theme/colorMath';
import { resolveRawColor } from '../../../theme/resolveRawColor';
import { useVUITheme } from '../../../theme/useVUITheme';
import { avatarPixels } from '../../core/Avatar/avatarPixels';
import { Icon } from '../../core/Icon';
import type { SizeToken } from '../../core/Image/sizes';
import { useTeamColors } from '../Teams';
import { getActionAssets } from './poses';

interface ActionSilhouetteProps {
  sport: string;
  gender?: string;
  position?: string;
  pose?: number | 'random';
  /** Tokens or raw colours. */
  primaryColor: string;
  secondaryColor: string;
  width: number;
  height: number;
  flip?: boolean;
  testID?: string;
}

/** Colours come from a feed and go into SVG text, so only what parses as a colour gets through. */
function fillOf(color: string, theme: string): string {
  const parsed = parseColor(resolveRawColor(color, 'fg-subtle', theme));
  return `fill="${parsed ? toHex(parsed) : 'none'}"`;
}

/** An athlete in action, in two colours. Nothing for a sport without poses. */
export function ActionSilhouette(props: ActionSilhouetteProps) {
  const { sport, gender = 'male', position = 'any', pose = 0, width, height, flip, testID } = props;
  const { theme } = useVUITheme();
  // Kept, or a random pose would change with every drawing.
  const { svgContent } = useMemo(() => getActionAssets(sport, gender, position, pose), [sport, gender, position, pose]);
  if (!svgContent) return null;
  const xml = svgContent
    .replaceAll('class="st0"', fillOf(props.primaryColor, theme))
    .replaceAll('class="st1"', fillOf(props.secondaryColor, theme));
  return (
    <View aria-hidden testID={testID} style={flip && { transform: [{ scaleX: -1 }] }}>
      <SvgXml xml={xml} width={width} height={height} />
    </View>
  );
}

const sports: Record<string, string | undefined> = {
  nfl: 'football',
  americanfootball: 'football',
  collegefootball: 'football',
  nba: 'basketball',
  wnba: 'basketball',
  basketball: 'basketball',
  collegebasketball: 'basketball',
  nhl: 'icehockey',
  icehockey: 'icehockey',
  collegehockey: 'icehockey',
  // The feed's word for soccer.
  football: 'soccer',
  soccer: 'soccer',
  tennis: 'tennis',
};

export interface AthleteSilhouetteProps extends Pick<ActionSilhouetteProps, 'gender' | 'position' | 'pose' | 'flip'> {
  team?: string;
  /** As the feed names them. */
  sport?: string;
  competitionType?: string;
  size?: SizeToken | number;
}

function useAthleteSilhouette({ team, sport, competitionType, size = 'md', ...rest }: AthleteSilhouetteProps) {
  const [primary, secondary] = useTeamColors(team).colors;
  const pixels = typeof size === 'number' ? size : avatarPixels[size];
  return {
    _props: {
      ...rest,
      sport: sports[competitionType?.toLowerCase() ?? ''] ?? sports[sport?.toLowerCase() ?? ''],
      primaryColor: primary || 'fg-moderate',
      secondaryColor: secondary || 'fg-subtle',
      width: pixels,
      height: pixels,
    },
  };
}

/** Stands in for a player's photo, in the team's colours. */
export function AthleteSilhouette(props: AthleteSilhouetteProps) {
  const { sport, ...figure } = useAthleteSilhouette(props)._props;
  if (sport) return <ActionSilhouette sport={sport} {...figure} />;
  return <Icon name="ui_person" size={figure.width} color={figure.primaryColor} decorative />;
}
