/*
 * Draws two teams as one round badge: the first fills the upper half, the second the lower, each
 * in its own colour with an emblem or abbreviation. Names become records through findTeamInfo
 * inside useWithTeams, and the records give each half its colour and mark. One pixel size, `side`,
 * is worked out first, and the marks, the text and the word disc are fractions of it. The halves,
 * the dividing line and the word are handed to Composer as a list of layers, where a null or false
 * entry stands for a part that does not apply.
 */
import { memo } from 'react';
import { View, type ViewProps } from 'react-native';
import { hasTeamsMap } from '../../../setup/dataMaps';
import { cx } from '../../../styling/cx';
import { mixColors, parseColor, toHex } from '../../../theme/colorMath';
import { useResolveRawColor } from '../../../theme/useResolveRawColor';
import { Composer, type ComposerLayer } from '../../core/Composer/Composer';
import { Body, Display } from '../../core/Typography/Typography';
import { logoPixels, TeamLogo, type TeamLogoProps } from '../TeamLogo';
import { inkOn } from '../TeamLogo/artwork';
import { findTeamInfo, type TeamInfo, topFourLeagues, useWithTeams } from '../Teams';

interface TeamMatchupProps extends Omit<ViewProps, 'children'> {
  firstTeam?: string | TeamInfo;
  secondTeam?: string | TeamInfo;
  size?: TeamLogoProps['size'];
  /** Points, or a text such as "42px". */
  width?: number | string;
  height?: number | string;
  competitionType?: string;
  isLive?: boolean;
  borderColor?: string;
  center?: boolean;
  className?: string;
}

const BLACK = { r: 0, g: 0, b: 0, a: 1 };
/** Below this the word between the halves would cover both marks and be too small to read. */
const SMALLEST_WITH_WORD = 40;

/**
 * A colour that cannot be parsed comes back unchanged, so the half then has the same colour at
 * both ends of its gradient.
 */
const darken = (color: string) => {
  const parsed = parseColor(color);
  return parsed ? toHex(mixColors(parsed, BLACK, 0.8)) : color;
};

/**
 * `base` comes first for the top half and last for the bottom one, so the two gradients mirror
 * each other across the dividing line. An unknown team gives no layer.
 */
function teamHalf(team: TeamInfo | null, base: string, edge: 'top' | 'bottom', width: number): ComposerLayer | null {
  if (!team) return null;
  const [primaryColor, secondaryColor] = edge === 'top' ? [base, darken(base)] : [darken(base), base];
  const hasWord = width >= SMALLEST_WITH_WORD;
  // Without the word there is more room, so the share grows: a side of 36 gives 10.8, while a side
  // of 40 has the word and gives 9.6.
  const fontSize = width * (hasWord ? 0.24 : 0.3);
  const mark = topFourLeagues.includes(team.league ?? '') ? (
    <TeamLogo
      name={team.name}
      competitionType={team.league}
      size={width * (hasWord ? 0.32 : 0.4)}
      mode="dark"
      type="emblem"
    />
  ) : (
    <Display
      size="xs-bold"
      color={inkOn(base, '#FFFFFF')}
      numberOfLines={1}
      style={{ fontSize, lineHeight: fontSize * 1.2 }}
    >
      {team.abbreviation}
    </Display>
  );
  // Positive moves the mark away from the middle, negative towards it. At a side of 100 the upper
  // mark rises by 4 to clear the word; at 36 it sinks by 0.72.
  const offCenter = hasWord ? width * 0.04 : -width * 0.02;
  return {
    positioning: { position: 'absolute', [edge]: 0, width: '100%', height: '50%' },
    background: { primaryColor, secondaryColor, colorMode: 'both', gradient: 'vertical' },
    foreground: { element: <View style={{ top: edge === 'top' ? -offCenter : offCenter }}>{mark}</View> },
  };
}

/** A round badge of two halves, one for each team. */
export const TeamMatchup = memo((props: TeamMatchupProps) => {
  const { firstTeam, secondTeam, size, width, height, competitionType, isLive, borderColor, center, ...others } = props;
  const { className, style, ...rest } = others;
  const resolveColor = useResolveRawColor();
  const [first, second] = useWithTeams(
    () => [findTeamInfo(firstTeam, competitionType), findTeamInfo(secondTeam, competitionType)] as const,
  );
  // Only a badge with both names given waits for the teams file. With one name that is not found,
  // nothing is drawn.
  const isAwaited = useWithTeams(() => !hasTeamsMap() && !!firstTeam && !!secondTeam);
  // Until the teams file is here, an empty disc keeps the place.
  if (!first && !second && !isAwaited) return null;

  // An explicit width goes before `size`, and `side` also stands in for a missing height.
  const side = logoPixels(width ?? size, 36);
  const disc = side * 0.26;
  // `||` rather than `??`, so that an empty colour value falls back to the grey as well.
  const colorOf = (team: TeamInfo | null) =>
    team?.metadata?.colors?.primary?.value || resolveColor('fg-moderate', '#666666');
  // May be a token or a raw colour: it is handed to resolveColor as its own fallback too.
  const border = borderColor ?? (isLive ? 'highlight-accent' : 'border-default');
  const word = (
    <View className="items-center justify-center rounded-full bg-bg-layer-one" style={{ width: disc, height: disc }}>
      <Body size="xs" style={{ fontSize: disc * 0.7, lineHeight: disc * 0.9 }}>
        {topFourLeagues.includes((first ?? second)?.league ?? '') ? 'at' : 'vs'}
      </Body>
    </View>
  );
  // `aria-hidden` stands before the spread, so a caller can override it; shape, positioning and
  // layers stand after it and cannot be replaced.
  return (
    <Composer
      aria-hidden={!(rest['aria-label'] ?? rest.accessibilityLabel)}
      {...rest}
      shape="circle"
      positioning={{ position: 'relative', width: side, height: logoPixels(height, side) }}
      className={cx('shrink-0 bg-bg-layer-two', center && 'self-center', className)}
      style={[{ borderWidth: isLive ? 2 : 1, borderColor: resolveColor(border, border) }, style]}
      elements={[
        teamHalf(first, colorOf(first), 'top', side),
        teamHalf(second, colorOf(second), 'bottom', side),
        { foreground: { element: <View className="h-px w-full bg-bg-layer-one" /> } },
        side >= SMALLEST_WITH_WORD && (first ?? second) && { foreground: { element: word } },
      ]}
    />
  );
});
TeamMatchup.displayName = 'TeamMatchup';
