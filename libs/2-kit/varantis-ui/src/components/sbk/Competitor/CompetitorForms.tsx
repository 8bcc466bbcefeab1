/*
 * Draws a competitor in one of four layouts: a horizontal row, a vertical stack, an icon with one
 * text, and a loading skeleton. The first three take the bundle of `useCompetitor` and draw from
 * its `_props`, which already hold the icon, classes, names and score props. Just the horizontal
 * row also reads `$state`: its layout handler stores the measured width there, and that value
 * brings the row back with a closer icon, less padding or a shorter name. The horizontal and
 * vertical forms share one wrapper that carries the spoken label and the focus order.
 */
import { useValue } from '@varantis/state';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { cx } from '../../../styling/cx';
import { spacingScale } from '../../../theme/tables/scale';
import { BareView } from '../../core/Bare';
import { Skeleton } from '../../core/Skeleton/Skeleton';
import { looksOf } from '../Teams';
import { TeamLogo } from '../TeamLogo';
import {
  CompetitorDescription,
  CompetitorNameHorizontal,
  CompetitorNameVertical,
  Rank,
  TypographyFromType,
} from './CompetitorName';
import { getCompetitorClasses } from './competitorStyles';
import { nameForm } from './names';
import { ScoreWithPossession } from './ScoreWithPossession';
import type { CompetitorProps } from './types';
import { type CompetitorBundle, NARROW } from './useCompetitor';

/**
 * Taken from the hook's return type, so a change to `wrapperProps` there is checked here at once.
 */
type WrapperProps = CompetitorBundle['_props']['wrapperProps'] & { children: ReactNode };

/**
 * Without `tabbable` the index is -1, which on the web takes the group out of the tab order yet
 * leaves it focusable from code.
 */
const CompetitorWrapper = ({ _classes, hasIcon, className, ariaLabel, tabbable, children }: WrapperProps) => (
  <BareView
    role="group"
    aria-label={ariaLabel}
    tabIndex={tabbable ? 0 : -1}
    data-haslogo={hasIcon}
    className={className ? cx(_classes.wrapper, className) : _classes.wrapper}
  >
    {children}
  </BareView>
);

/**
 * Estimates in points, used just for the draw between a score's arrival and the next layout event.
 */
const SCORE_WIDTH = 48;
const TENNIS_SCORE_WIDTH = 80;
const LETTERS_ONLY = 70;
/**
 * A right margin is enough, because a mirrored row never counts as narrow.
 */
const CLOSE_ICON = { marginRight: spacingScale['2xs'] };

/**
 * The first draw has a measured width of 0, so it uses the whole name and the normal spacing. The
 * outer view then reports its width through `handleLayout`, and the row is drawn again to fit.
 */
export const CompetitorHorizontal = ({ _props, $state }: CompetitorBundle) => {
  const { _classes, activeIcon, hasIcon, inverse, compact, scoreStacked, hasScore, readableToken } = _props;
  const showsScore = hasScore && !_props.hideScore;
  const { width: measured, hadScore } = useValue($state);
  // A score that has just come takes its room before the row is measured again.
  const scoreWidth = looksOf(_props.sport).hasThreeFigures ? TENNIS_SCORE_WIDTH : SCORE_WIDTH;
  // A score that isn't compact stands outside the measured view and takes room from it; a compact
  // one lies inside, so nothing is taken off. For example, a row measured at 150 without a score
  // counts as 102 when one of 48 arrives, which is under `NARROW`, so it closes up at once.
  const width = measured - (showsScore && !compact && !hadScore ? scoreWidth : 0);
  const isNarrow = measured > 0 && width < NARROW && !inverse;
  // This asks for `hasScore` and not `showsScore`, so a row whose score is hidden keeps the same
  // gap as its neighbours.
  const isPadded = (hasScore || _props.hasScorePadding) && !_props.hideScorePadding;
  const iconRoom = hasIcon ? _props._iconSize + (isNarrow ? spacingScale['2xs'] : spacingScale.sm) : 0;
  // Where three letters are all that fits, they need every point, and the score keeps its distance by itself.
  const isTight = isNarrow && width < LETTERS_ONLY;
  // An unmirrored row 60 wide gets no padding, one of 100 the `2xs` step and one of 200 the `xs`
  // step. An unmeasured or mirrored row is not narrow and gets `xs` too.
  const padding = !isPadded || isTight ? 0 : isNarrow ? spacingScale['2xs'] : spacingScale.xs;
  // `room` stays undefined until there is a width, which tells the name to show its whole form
  // instead of shortening for a width of 0.
  const nameProps = {
    ..._props.competitorNameProps,
    room: measured > 0 ? width - iconRoom - padding : undefined,
    hasScore: showsScore,
    forcedReadableToken: readableToken,
  };
  // Built once and placed in one of two spots: inside the measured row when compact, after it
  // otherwise. It is `false` when no score shows, so both spots stay empty.
  const score = showsScore && (
    <ScoreWithPossession {..._props.scoreWithPossessionProps} isTight={isTight} forcedReadableToken={readableToken} />
  );
  return (
    <CompetitorWrapper {..._props.wrapperProps}>
      <View className={_classes.horizontalOuter} onLayout={_props.handleLayout}>
        <BareView className={_classes.horizontalContainer}>
          {activeIcon && (
            <BareView className={_classes.iconWrapper} style={isNarrow ? CLOSE_ICON : undefined}>
              {activeIcon}
            </BareView>
          )}
          {!activeIcon && hasIcon && (
            // As wide as a logo with its margin, so that the names of a pair start at one line.
            <BareView className={`${_classes.placeholderWrapper} ${_props._iconSize < 32 ? 'min-w-7' : 'min-w-9'}`}>
              <TeamLogo name="" size={_props._iconSize} mode={_props.mode} isPlaceholder />
            </BareView>
          )}
          {!scoreStacked && (
            <BareView className={_classes.nameCol} style={inverse ? { marginLeft: padding } : { marginRight: padding }}>
              <CompetitorNameHorizontal {...nameProps} />
              <CompetitorDescription
                description={_props.description}
                inverse={inverse}
                forcedReadableToken={readableToken}
              />
            </BareView>
          )}
          {compact && score && (
            <BareView className={_classes.scoreSection}>
              {scoreStacked && <CompetitorNameHorizontal {...nameProps} textSize="display-sm" />}
              {score}
            </BareView>
          )}
        </BareView>
      </View>
      {!compact && score}
    </CompetitorWrapper>
  );
};

/**
 * Nothing is measured here: the name cell has a fixed range of widths and the name wraps inside
 * it.
 */
export const CompetitorVertical = ({ _props }: CompetitorBundle) => {
  const { _classes, activeIcon, rank, hasScore, readableToken, wrapperProps } = _props;
  // The icon shares a column with the name, so it stands over it without being measured. The cells
  // beside them start below the icon.
  const iconHeight = Math.max(48, _props._iconSize);
  // Has to equal the icon row's height plus its `mb-2xs`, or rank and score no longer line up with
  // the name. Without an icon there is no offset.
  const belowIcon = activeIcon && { marginTop: iconHeight + spacingScale['2xs'] };
  return (
    <CompetitorWrapper {...wrapperProps}>
      <View className={_classes.verticalContentRow}>
        {!!rank && (
          <View className={_classes.verticalRankCell} style={belowIcon}>
            <Rank rank={rank} forcedReadableToken={readableToken} />
          </View>
        )}
        <View className={_classes.verticalNameCell}>
          {activeIcon && (
            <View className={`${_classes.verticalIconRow} mb-2xs`} style={{ height: iconHeight }}>
              {activeIcon}
            </View>
          )}
          <CompetitorNameVertical {..._props.competitorNameProps} forcedReadableToken={readableToken} />
          <CompetitorDescription
            description={_props.description}
            variant="vertical"
            forcedReadableToken={readableToken}
          />
        </View>
        {hasScore && (
          <View className={_classes.verticalScoreWrapper} style={belowIcon}>
            <ScoreWithPossession {..._props.scoreWithPossessionProps} size="md" forcedReadableToken={readableToken} />
          </View>
        )}
      </View>
    </CompetitorWrapper>
  );
};

/**
 * Shows one text, the first that isn't empty: the given name, the forced form, the abbreviation,
 * the team's name, then the resolved name. If all are empty, just the icon is drawn.
 */
export const CompetitorSimple = ({ _props }: CompetitorBundle) => {
  const { force, textSize = 'display-sm', gap = 4, className, inverse, activeIcon, readableToken } = _props;
  const { teamInfo, displayName: resolvedName } = _props.competitorNameProps;
  // Turns a missing name, a string or a pair into one string. A pair is joined by a space here,
  // not by the slash that `chooseNames` uses.
  const given = [_props.displayName ?? []].flat().join(' ');
  const text = given || nameForm(teamInfo, force) || teamInfo.abbreviation || teamInfo.name || resolvedName;
  return (
    <View className={cx('items-center', inverse ? 'flex-row-reverse' : 'flex-row', className)} style={{ gap }}>
      {activeIcon}
      {!!text && (
        <TypographyFromType type={textSize} color={readableToken} numberOfLines={1} className="shrink">
          {text}
        </TypographyFromType>
      )}
    </View>
  );
};

/**
 * Needs no bundle, so it can be drawn before there is a competitor to resolve. It mirrors through
 * the same class table as the real row.
 */
export const CompetitorSkeleton = ({ inverse }: Pick<CompetitorProps, 'inverse'>) => (
  <View
    role="status"
    aria-label="Loading competitor"
    aria-busy
    className={`${getCompetitorClasses({ inverse }).skeletonWrapper} gap-xs`}
  >
    <Skeleton width={24} minWidth={24} height={24} />
    <Skeleton width={86} height={16} />
  </View>
);
