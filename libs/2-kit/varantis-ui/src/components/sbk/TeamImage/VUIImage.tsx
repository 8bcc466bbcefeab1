import { memo } from 'react';
import { Icon } from '../../core/Icon/Icon';
import { isValidIconString, parseIconString } from '../../core/Image/iconStrings';
import type { ImageProps } from '../../core/Image/imageProps';
import { TeamLogo } from '../TeamLogo';
import { TeamMatchup } from '../TeamMatchup';
import { useWithTeams } from '../Teams';

type VUIImageProps = Pick<
  ImageProps,
  'name' | 'size' | 'color' | 'mode' | 'className' | 'style' | 'testID' | 'aria-label'
>;

function useVUIImage({ name, size = 'xl', ...rest }: VUIImageProps) {
  const parsed = useWithTeams(() => (isValidIconString(name) ? parseIconString(name) : undefined));
  const pair = Array.isArray(parsed) && parsed.length === 2 ? parsed : undefined;
  const single = Array.isArray(parsed) ? undefined : parsed;
  return {
    _props: {
      parsed,
      isMatchup: !!pair,
      isTeam: !!single?.isTeam,
      isIcon: !!single && !single.isTeam,
      firstTeam: pair?.[0]?.name,
      secondTeam: pair?.[1]?.name,
      teamName: single?.isTeam ? single.name : undefined,
      iconName: single?.isTeam ? undefined : single?.name,
      size,
      ...rest,
    },
  };
}

/** Draws an icon string of the sportsbook: "team###name###league", two of them joined by "@", or an icon. */
export const VUIImage = memo((props: VUIImageProps) => {
  const { parsed, isMatchup, isTeam, isIcon, firstTeam, secondTeam, teamName, iconName, color, mode, ...rest } =
    useVUIImage(props)._props;
  if (isMatchup) return <TeamMatchup firstTeam={firstTeam} secondTeam={secondTeam} {...rest} />;
  if (!parsed || Array.isArray(parsed)) return null;
  // As an icon, a team that is not known (yet) would ask the asset host for a file of its name.
  if (isTeam || (isIcon && !parsed.isIcon && /team/i.test(parsed.category ?? '')))
    return <TeamLogo name={teamName ?? iconName} competitionType={parsed.league} mode={mode} {...rest} />;
  return <Icon name={iconName} color={color} mode={mode} {...rest} />;
});
VUIImage.displayName = 'VUIImage';
