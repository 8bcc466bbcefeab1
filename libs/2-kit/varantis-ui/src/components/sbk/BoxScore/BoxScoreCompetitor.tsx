/*
 * Draws one competitor of a box score: logo, name or abbreviation, and the arrow for possession.
 * useCompetitor joins the shared context with what is looked up for the competitor, and both
 * competitor components choose an arrangement from the result. The parent computes one logoConfig
 * and passes it in with a position, which decides the side of the logo, its flip and its tilt. All
 * but the arrow must be rendered inside BoxScoreProvider.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { cx } from '../../../styling/cx';
import { Icon } from '../../core/Icon';
import { Body, Display } from '../../core/Typography';
import { TeamLogo } from '../TeamLogo';
import { BoxScoreCompetitorStyles } from './boxScoreStyles';
import { type CompetitorInfo, displayNameOf, type LogoConfig, useBoxScoreCompetitorInfo } from './competitorInfo';
import type { BoxScoreCompetitorData, Position } from './types';
import { useBoxScoreContext } from './useBoxScore';

interface CompetitorProps {
  competitor?: BoxScoreCompetitorData;
  position: Position;
  logoConfig: LogoConfig;
}

/**
 * The colour is fixed white on the dark theme and the default foreground otherwise, for names in
 * either competitor component.
 */
export function useCompetitor(competitor?: BoxScoreCompetitorData) {
  const box = useBoxScoreContext()._props;
  const { sport, competitionType, _competition: competition } = box;
  const info = useBoxScoreCompetitorInfo({ competitor, sport, competitionType, competition });
  return { box, info, color: box._theme === 'dark' ? 'fg-global-white' : 'fg-default' };
}

export function CompetitorLogo({
  info,
  size,
  isHelmet,
  isFlipped,
}: {
  info: CompetitorInfo;
  size: number;
  isHelmet?: boolean;
  isFlipped?: boolean;
}) {
  const { sport, _theme } = useBoxScoreContext()._props;
  if (!info.teamSearch) return null;
  // A country with an image of its own is drawn as a plain icon, to which helmet and flip don't
  // apply.
  if (info.isCountry && info.metaImage) return <Icon decorative name={info.metaImage} size={size} />;
  return (
    <TeamLogo
      name={info.teamSearch}
      size={size}
      sport={sport}
      competitionType={info.resolvedCompetitionType}
      mode={_theme}
      type={isHelmet ? 'helmet' : undefined}
      flipIcon={isFlipped}
    />
  );
}

/**
 * Callers that need another size or flip pass it after spreading these, so that theirs wins.
 */
const logoProps = ({ position, logoConfig }: CompetitorProps) => ({
  size: logoConfig.logoSize,
  isHelmet: logoConfig.useHelmet,
  isFlipped: position === 'left' ? logoConfig.flipLeft : logoConfig.flipRight,
});

/**
 * memo compares the props only; a change of the context still renders it again.
 */
export const BoxScoreCompactCompetitor = memo(function BoxScoreCompactCompetitor(props: CompetitorProps) {
  const { box, info, color } = useCompetitor(props.competitor);
  // A person, such as a tennis player, has no crest to wait for.
  const logo = !!(info.teamInfo ?? info.resolvedLeague) && <CompetitorLogo info={info} {...logoProps(props)} />;

  // Stacked, a name under a logo gets one small line. Without a logo the room goes to a larger
  // name on two lines.
  if (box._marqueeVariant === 'vertical') {
    return (
      <View className="flex-1 items-center overflow-hidden">
        {logo}
        <Body size={logo ? 'xs-bold' : 'sm-bold'} color={color} numberOfLines={logo ? 1 : 2} className="text-center">
          {info.name}
        </Body>
      </View>
    );
  }
  // The logo stands on the outer side, before the name on the left and after it on the right, so
  // that both names face the middle. An abbreviation is set in Display on one line, a longer name
  // in Body on up to two.
  const isLeft = props.position === 'left';
  return (
    <View className={isLeft ? box._classes.compactLeft() : box._classes.compactRight()}>
      {isLeft && logo}
      {info.teamSearch && !info.hasAbbreviation ? (
        <Body
          size={box._isNarrow ? 'xs-bold' : 'sm-bold'}
          color={color}
          numberOfLines={2}
          className={cx('min-w-0 shrink', logo ? !isLeft && 'text-right' : 'grow text-center')}
        >
          {info.name}
        </Body>
      ) : (
        <Display
          size={info.teamSearch ? 'sm' : 'xs'}
          color={color}
          numberOfLines={1}
          className={info.teamSearch ? 'shrink' : 'max-w-[63px] shrink'}
        >
          {info.name}
        </Display>
      )}
      {!isLeft && logo}
    </View>
  );
});

/**
 * Taken off the logo's size where the name goes below it, so that both fit the height of a logo
 * alone: a size of 48 leaves 30 for the logo.
 */
const NAME_HEIGHT = 18;

/** Logo beside abbreviation; once scores take the middle of the large box, logo over name. */
export function BoxScoreCompetitor(props: CompetitorProps) {
  const { competitor, position, logoConfig } = props;
  const { box, info, color } = useCompetitor(competitor);
  const isLeft = position === 'left';
  // A team name alone isn't enough for a logo; the team or at least its league must have been
  // found.
  const hasVisualLogo = !!info.teamSearch && !!(info.teamInfo ?? info.resolvedLeague);
  const fullName = displayNameOf(competitor) ?? info.teamSearch;
  const logo = hasVisualLogo && <CompetitorLogo info={info} {...logoProps(props)} />;

  // Before the start an abbreviation goes on to the side-by-side arrangement below. The name is
  // chosen with ||, so an empty nickname is passed over as well as a missing one.
  if (box._type === 'default' && (!box._isPreGame || !info.hasAbbreviation)) {
    return (
      <View className="flex-1 items-center gap-2xs">
        {logo}
        <Body size={logo ? 'xs-bold' : 'sm-bold'} color={color} numberOfLines={logo ? 1 : 3} className="text-center">
          {info.teamInfo?.nickName || info.teamInfo?.shortName || fullName}
        </Body>
      </View>
    );
  }

  // Beside a logo there is room for an abbreviation only. The height stays, for when the teams file brings one.
  if (hasVisualLogo && !info.hasAbbreviation && info.name === fullName) {
    return (
      <View className="flex-1 items-center justify-between" style={{ height: logoConfig.logoSize }}>
        <CompetitorLogo info={info} {...logoProps(props)} size={logoConfig.logoSize - NAME_HEIGHT} />
        <Body size="xs-bold" color={color} numberOfLines={1} className="max-w-full">
          {fullName}
        </Body>
      </View>
    );
  }

  const classes = BoxScoreCompetitorStyles({ position, hasVisualLogo, hasAbbreviation: info.hasAbbreviation });
  // Other leagues' right-hand tilt is given as seen before the mirroring, so the mirror goes around it.
  const isMirroredWhole = !isLeft && logoConfig.applyHelmetTransforms && box.competitionType !== 'nfl';
  // The outer view mirrors logo and tilt together, so a tilt of 10 degrees clockwise shows as 10
  // degrees the other way. The logo inside must then not be flipped itself, or the two mirrorings
  // would cancel out and it would face the wrong way.
  const tiltedLogo = logo && (
    <View style={isMirroredWhole && { transform: [{ scaleX: -1 }] }}>
      <View style={isLeft ? logoConfig.leftLogoStyle : logoConfig.rightLogoStyle}>
        {isMirroredWhole ? <CompetitorLogo info={info} {...logoProps(props)} isFlipped={false} /> : logo}
      </View>
    </View>
  );
  // The margin sets the name off from the tilted logo, so it is applied only where there is one.
  const margin = isLeft ? logoConfig.nameMarginLeft : logoConfig.nameMarginRight;
  return (
    <View className={classes.pregameWrapper()}>
      {isLeft && tiltedLogo}
      <View className={cx(classes.pregameName(), hasVisualLogo && margin)}>
        {info.hasAbbreviation ? (
          <Display size={box.size === 'lg' && !box._isNarrow ? 'md-bold' : 'sm-bold'} color={color} numberOfLines={1}>
            {info.name}
          </Display>
        ) : (
          <Body size={logo ? 'xs-bold' : 'sm-bold'} color={color} numberOfLines={2} className="text-center">
            {hasVisualLogo ? info.name : fullName}
          </Body>
        )}
      </View>
      {!isLeft && tiltedLogo}
    </View>
  );
}

export function BoxScorePossessionArrow({
  visible,
  direction,
  color = 'fg-global-white',
  compact = false,
}: {
  visible?: boolean;
  direction: Position;
  color?: string;
  compact?: boolean;
}) {
  // Renders nothing when hidden, so the arrow takes up no room and a caller that needs a steady
  // width has to reserve it.
  if (!visible) return null;
  // Shifts the arrow the way it points: 2 to the right for a compact one on the right, -6 for a
  // large one on the left.
  const translateX = (compact ? 2 : 6) * (direction === 'right' ? 1 : -1);
  const name = direction === 'right' ? 'icon_ui_triangle_sm_right' : 'icon_ui_triangle_sm_left';
  return <Icon decorative name={name} size="sm" color={color} style={{ transform: [{ translateX }] }} />;
}
