/*
 * Turns the props of a competitor into the bundle its layouts draw from. Synced props come first,
 * then the team, its icon and its opponent are resolved together, and from these follow the
 * classes, the spoken label and the props for name and score. Width takes a separate path: the
 * layout handler writes it to `$state`, and the component that reads it draws again. The handler
 * exists just for rows whose name may be shortened.
 */
import { useObservable } from '@varantis/state';
import { useEffect, useEffectEvent } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { hasTeamsMap } from '../../../setup/dataMaps';
import { useForceReadability } from '../../core/Button/useForceReadability';
import { useSync } from '../../core/Composer/useSync';
import { Icon } from '../../core/Icon/Icon';
import { AvatarSBK } from '../TeamAvatar';
import { TeamLogo } from '../TeamLogo';
import {
  getCompetitionTypeInfo,
  isUseableType,
  jerseyPlaceholderSports,
  type ResolvedTeam,
  resolveTeam,
  useWithTeams,
} from '../Teams';
import { getCompetitorClasses } from './competitorStyles';
import { resolveAriaLabel } from './names';
import type { CompetitorNameProps, CompetitorProps } from './types';

/**
 * Matches the whole name in lower case; `rugby.*` also takes in any longer name that starts with
 * "rugby".
 */
const TEAM_SPORTS = /^(americanfootball|baseball|basketball|icehockey|football|soccer|rugby.*|cricket)$/;
/**
 * Sides of a bet that are outcomes, in any case, so no place is kept for a logo.
 */
const NO_TEAMS = /^(draw|tie|over|under|yes|no)$/i;
/** On small phones a row of three prices leaves the name so little that the logo moves closer to it. */
export const NARROW = 110;
/**
 * Used when no `iconSize` is given; `simple` goes before the variant.
 */
const ICON_SIZES = { simple: 16, horizontal: 32, vertical: 48 };

/** Until the teams file is here, what is probably a team keeps the place of its logo. */
const isAwaited = ({ _team }: ResolvedTeam, { sport, competitionType }: CompetitorProps) =>
  !hasTeamsMap() &&
  !!_team &&
  !NO_TEAMS.test(_team) &&
  TEAM_SPORTS.test(sport || getCompetitionTypeInfo(competitionType)?.sport || '');

/**
 * The first match wins: an avatar, then a team logo, then the kit icon. Undefined means no
 * picture, and the caller may still show a placeholder.
 */
function pickIcon(team: ResolvedTeam, props: CompetitorProps, size: number) {
  const { useAvatar: hasAvatar, avatar, iconSize, sport, competitionType, mode, logoType, icon } = props;
  if (hasAvatar && avatar) return <AvatarSBK {...avatar} size={iconSize ?? avatar.size ?? size} />;
  const { league, name } = team.teamInfo;
  // A country needs its own flag set, while other teams must have been found and not be the draw.
  const hasLogo = league === 'countries' ? team.isTeamCountry : team.hasFoundTeam && !team.isDrawTeam;
  if (hasLogo || isAwaited(team, props)) {
    const scope = league || competitionType;
    return (
      <TeamLogo
        name={name || team._team}
        size={size}
        sport={sport}
        competitionType={scope}
        mode={mode}
        type={logoType}
      />
    );
  }
  // A competitor built from an event's name has that name as its icon, and no picture is filed under it.
  return icon && icon !== team._team ? <Icon name={icon} size={size} mode={mode} /> : undefined;
}

/**
 * The opponent is looked up with this side's sport and league, as both play in the same match.
 */
const opponentOf = ({ sport, league, competitionType, opponent }: CompetitorProps) => ({
  sport,
  league,
  competitionType,
  team: opponent,
});

const nameSources = ({ teamInfo, isWomens, _displayName: displayName }: ResolvedTeam) => ({
  teamInfo,
  isWomens,
  displayName,
});

export function useCompetitor(given: CompetitorProps) {
  const props = useSync(given);
  const { force, textSize, lineClamp, textAlign, score, possession, showAnimation, rank, description, sport } = props;
  const { inverse, center, inline, scoreStacked, className, showIcon = true, tabbable = true } = props;
  const variant = props.variant === 'vertical' ? ('vertical' as const) : ('horizontal' as const);
  const _iconSize = props.iconSize ?? ICON_SIZES[props.simple ? 'simple' : variant];
  // Fitting needs a line clamp to fit into. A forced form is shown as asked, and an inline row
  // takes its width from its content, so that width tells nothing about the room.
  const isFitted = !!lineClamp && !force && !inline;

  // The icon depends on the resolved team and on whether the teams file has come, so all lookups
  // share this callback.
  const { team, activeIcon, opponent } = useWithTeams(() => {
    const resolved = resolveTeam(props);
    return {
      team: resolved,
      activeIcon: showIcon ? pickIcon(resolved, props, _iconSize) : undefined,
      opponent: isFitted && props.opponent ? nameSources(resolveTeam(opponentOf(props))) : undefined,
    };
  });
  const showComputedIcon = activeIcon !== undefined;
  const isShirtSport = jerseyPlaceholderSports.includes(sport ?? '');
  const showPlaceholder = showIcon && !!props.showPlaceholder && !team.isDrawTeam;
  // True for a placeholder as well, so `hasIcon` can hold while `activeIcon` is undefined; the
  // horizontal row draws the placeholder in just that case.
  const hasIcon = showComputedIcon || (showPlaceholder && isShirtSport);
  // Calls the latest `onIconResolved` without making it a dependency. A caller may pass a new
  // function on each draw and still hear just the first value and later changes.
  const report = useEffectEvent((value: boolean) => props.onIconResolved?.(value));
  useEffect(() => report(hasIcon), [hasIcon]);

  // A width of 0 means not measured yet. `hadScore` records whether a score was showing at that
  // measurement, so the row can tell when one has come since.
  const $state = useObservable({ width: 0, hadScore: false });
  const { readableTokens, hasForceReadability } = useForceReadability(props.forceReadability);
  const _classes = getCompetitorClasses({ inverse, center, inline, scoreStacked, variant });
  const hasScore = isUseableType(score);
  const { teamInfo, isWomens, displayName } = nameSources(team);
  // A player's row carries his team for its logo; it is his own name that has to be spoken.
  const spokenTeam = displayName ? { ...teamInfo, name: '' } : teamInfo;
  // Rank 3, possession and a score of 14 give "#3 Ranked Miami Riptide, has possession, score of
  // 14 points".
  const ariaLabel = resolveAriaLabel({
    teamInfo: spokenTeam,
    _displayName: displayName,
    description,
    hasScore,
    score,
    possession,
    rank,
  });
  const competitorNameProps: CompetitorNameProps = {
    displayName,
    teamInfo,
    isWomens,
    opponent,
    force,
    textSize,
    lineClamp,
    textAlign,
    sport,
    rank,
    inverse,
    scoreStacked,
  };

  // The resolved values follow the spread, so `variant` and `showPlaceholder` replace what the
  // caller passed.
  return {
    $state,
    _props: {
      ...props,
      variant,
      showPlaceholder,
      _classes,
      _iconSize,
      activeIcon,
      showComputedIcon,
      hasIcon,
      hasScore,
      hasForceReadability,
      readableToken: readableTokens[0],
      wrapperProps: { _classes, hasIcon, className, ariaLabel, tabbable },
      competitorNameProps,
      scoreWithPossessionProps: { score, inverse, showAnimation, sport, possession, variant, hasScore, scoreStacked },
      handleLayout: isFitted
        ? ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
            // Only a team has a shorter name, so other sides are drawn again just where the row closes up.
            const matters = (team.hasTeam && !props.displayName) || layout.width < NARROW || $state.width.peek() > 0;
            // A side without a team that is 300 wide is left alone; at 100 its width is stored,
            // and from then on each positive width is, so the row can open up again. `peek` reads
            // without subscribing, and a width of 0 is skipped because it would read as not
            // measured.
            if (layout.width > 0 && matters)
              $state.set({ width: layout.width, hadScore: hasScore && !props.hideScore });
          }
        : undefined,
    },
  };
}

/**
 * The layouts take their props from this type, so it follows whatever the hook returns.
 */
export type CompetitorBundle = ReturnType<typeof useCompetitor>;
