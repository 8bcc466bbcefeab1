/*
 * Turns a team name into a square box with the fitting drawing inside. TeamLogo settles the size
 * in pixels, the accessibility props and the mirroring, then Picture looks the team up and picks
 * shirt, flag, emblem, helmet or crest. Lookups go through useWithTeams, and an unknown team falls
 * back to neutral colours and initials.
 */
import { memo } from 'react';
import { View, type ViewProps } from 'react-native';
import { FLAG_HEIGHT, FLAG_WIDTH } from '../../../icons/flag';
import { cx } from '../../../styling/cx';
import { useVUITheme } from '../../../theme/useVUITheme';
import { avatarPixels } from '../../core/Avatar/avatarPixels';
import { Icon } from '../../core/Icon/Icon';
import { sizeStyles, type SizeToken } from '../../core/Image/sizes';
import { findTeamInfo, getCompetitionTypeInfo, isShirtLeague, looksOf, useWithTeams } from '../Teams';
import { BareEmblem, Crest, getEmblem } from './Crest';
import { FootballHelmet, HockeyHelmet } from './Helmet';
import { isJerseyType, Shirt, Soccer } from './Soccer';

/** The side of the box for each named size. */
const TeamLogoStyles = avatarPixels;

/**
 * A size that yields no width gets `otherwise`: the md side by default, or the caller's own, as
 * with AvatarSBK's 36.
 */
export const logoPixels = (size: TeamLogoProps['size'], otherwise = TeamLogoStyles.md): number =>
  sizeStyles(size, TeamLogoStyles).sizeMap.width ?? otherwise;

export interface TeamLogoProps extends Omit<ViewProps, 'children'> {
  name?: string;
  size?: SizeToken | number | (string & {});
  /**
   * Wins over the sport derived from competitionType. It selects the helmet, and decides on a
   * shirt while the team is unknown.
   */
  sport?: string;
  competitionType?: string;
  /** The background it stands on. The theme's, unless given. */
  mode?: 'light' | 'dark';
  /** "emblem" is for a surface in the team's own colour. */
  type?: 'helmet' | 'emblem' | (string & {});
  flipIcon?: boolean;
  /** A neutral shirt that stands for no team. */
  isPlaceholder?: boolean;
  className?: string;
}

const NEUTRAL = {
  light: { fill: '#DDE1E6', secondaryfill: '#7C8794' },
  dark: { fill: '#3A424B', secondaryfill: '#8D98A5' },
};

/**
 * Flips the whole box, which is why Picture leaves the letters out when flipIcon is set.
 */
const MIRRORED = { transform: [{ scaleX: -1 }] };

/**
 * First letters of the first two words: "Riverside Harriers" gives "RH". Spreading the word splits
 * by code point, so a character made of two code units stays whole.
 */
const initials = (name = '') =>
  name
    .split(/\s+/, 2)
    .map((word) => [...word][0] ?? '')
    .join('')
    .toUpperCase();

const Picture = (props: TeamLogoProps & { size: number }) => {
  const { name, size, competitionType, type, flipIcon, isPlaceholder } = props;
  const theme = useVUITheme();
  const mode = props.mode ?? theme.mode;
  const { team, emblem } = useWithTeams(() => {
    const found = findTeamInfo(name, competitionType);
    return { team: found, emblem: getEmblem(found?.metadata?.images?.primary?.name) };
  });
  const sport = props.sport ?? getCompetitionTypeInfo(competitionType)?.sport ?? '';
  const { colors, attributes, images } = team?.metadata ?? {};
  // A known team without a primary colour is painted neutral too, so its secondary colour is not
  // used alone.
  const paint = colors?.primary?.value
    ? { fill: colors.primary.value, secondaryfill: colors.secondary?.value }
    : NEUTRAL[mode];
  const box = { width: size, height: size, mode };

  if (isPlaceholder) return <Shirt type="collar" {...NEUTRAL[mode]} {...box} />;
  // Must come before the shirt and crest branches. The flag keeps the full width and takes its
  // height from the flag's proportions, so it is not stretched to the square.
  if (team?.league === 'countries' && images?.primary?.name) {
    // The edge keeps a white flag from dissolving into the page.
    return (
      <View
        className="items-center justify-center overflow-hidden rounded-xs"
        style={{ width: size, height: (size * FLAG_HEIGHT) / FLAG_WIDTH }}
      >
        <Icon name={images.primary.name} size={size} />
        <View className="absolute inset-0 rounded-xs border border-black/10" />
      </View>
    );
  }
  // For a known team its league alone decides. The sport is consulted just for an unknown one,
  // where names beginning with "rugby" count as well.
  if (team ? isShirtLeague(team.league) : isShirtLeague(sport) || sport.startsWith('rugby')) {
    // Falling back to 'collar' matters because Soccer returns null for a pattern it doesn't know.
    const pattern = isJerseyType(attributes?.jerseyType) ? attributes.jerseyType : 'collar';
    return <Soccer type={pattern} primaryColor={paint.fill} secondaryColor={paint.secondaryfill} {...box} />;
  }

  // Mirrored letters can't be read.
  const letters = flipIcon ? undefined : team?.abbreviation?.slice(0, 3) || initials(name);
  const mark = { ...paint, ...box, emblem, letters };
  if (type === 'emblem') return <BareEmblem {...mark} />;
  // Sports whose looks name neither helmet fall through to the crest, even when a helmet was asked
  // for.
  const helmet = type === 'helmet' ? looksOf(sport).helmet : 'none';
  if (helmet === 'hockey') return <HockeyHelmet {...mark} />;
  if (helmet === 'football') return <FootballHelmet {...mark} />;
  // Crest knows a single 'college' outline, so for an unknown team "college-football" is cut down
  // to "college". Other values pass unchanged, and those without an outline get the shield.
  return <Crest {...mark} league={team?.league ?? competitionType?.replace(/^college.*/, 'college')} />;
};

/**
 * A team's crest, helmet, shirt or flag. A team that is not known (yet) gets the same drawing in
 * grey, so nothing moves when the teams file arrives.
 */
export const TeamLogo = memo((props: TeamLogoProps) => {
  const { name, size, sport, competitionType, mode, type, flipIcon, isPlaceholder, className, style, ...rest } = props;
  const side = logoPixels(size);
  // With a label the box is announced as one image. Without one it is hidden, since a logo usually
  // sits beside the team's name.
  const hasLabel = !!(rest['aria-label'] ?? rest.accessibilityLabel);
  // `rest` follows the accessibility props and `style` comes last, so the caller can override
  // both. With neither a name nor isPlaceholder the box stays empty but keeps its size.
  return (
    <View
      {...(hasLabel ? { accessible: true, role: 'img' } : { 'aria-hidden': true })}
      {...rest}
      className={cx('vui__team-logo shrink-0 items-center justify-center', className)}
      style={[{ width: side, height: side }, flipIcon && MIRRORED, style]}
    >
      {(!!name || isPlaceholder) && <Picture {...props} size={side} />}
    </View>
  );
});
TeamLogo.displayName = 'TeamLogo';
