/*
 * Lays out the two competitors on either side of the live details, in a minimal form or in the
 * default one with event information above and a spotlight below. The props come from the box
 * score context, and Surface wraps the result. Before the sides are drawn, the measured width is
 * turned into the room for a logo, which goes into one logoConfig for both sides.
 */
import { View } from 'react-native';
import { Icon } from '../../core/Icon';
import { Body, Display } from '../../core/Typography';
import { looksOf } from '../Teams';
import { BoxScoreCompetitor } from './BoxScoreCompetitor';
import { BoxScoreLiveDetails } from './BoxScoreLiveDetails';
import { BoxScoreSpotlight } from './BoxScoreSpotlight';
import { useBoxScoreLogoConfig } from './competitorInfo';
import { type LayoutProps, Surface } from './Surface';
import { type BoxScoreBundle, useBoxScoreContext } from './useBoxScore';

function BoxScoreEventInfo() {
  const { title, titleImage, description, _classes } = useBoxScoreContext()._props;
  // Without this the wrapper would be rendered empty.
  if (!title && !titleImage && !description) return null;
  return (
    <View className={_classes.eventInfoWrapper()}>
      {!!(title || titleImage) && (
        <View className={_classes.eventInfoRow()}>
          {!!titleImage && <Icon name={titleImage} size={18} decorative />}
          {!!title && (
            <Display size="sm-bold" className="text-center">
              {title.toUpperCase()}
            </Display>
          )}
        </View>
      )}
      {!!description && (
        <Body size="xs" className="text-center">
          {description}
        </Body>
      )}
    </View>
  );
}

/** Paddings with what stands in the middle, then an abbreviation on either side. */
const NARROW_CENTER = 16 + 88;
/**
 * A score needs 24 more in the middle than a start time does, which costs each logo 12.
 */
const MINIMAL_CENTER = { start: 16 + 96, score: 16 + 120 };
const NAME = 36;

/** How wide each side's logo may be. Helmets are the widest, and what is too wide would be cut off at the edge. */
function roomForLogo({ _containerWidth: width, _isPreGame, _isNarrow, _type, ...box }: BoxScoreBundle['_props']) {
  // Takes the middle off the width, halves the rest and leaves space for the name. A narrow box of
  // 320 before the start gives (320 - 104) / 2 - 36 = 72.
  const roomBeside = (center: number) => Math.floor((width - center) / 2 - NAME);
  // Undefined sets no room at all, which is the case for a default box that is wide or already
  // under way.
  if (_type !== 'minimal') return _isNarrow && _isPreGame ? roomBeside(NARROW_CENTER) : undefined;
  // The width is 0 until the first measurement, and the sum would then be negative: (0 - 112) / 2
  // - 36 = -92.
  return width > 0 && looksOf(box.sport).hasHelmets
    ? roomBeside(MINIMAL_CENTER[_isPreGame ? 'start' : 'score'])
    : undefined;
}

function BoxScoreHorizontalInner() {
  const box = useBoxScoreContext()._props;
  const { _classes, _eventDetails, size, sport, competitionType } = box;
  const isMinimal = box._type === 'minimal';
  const logoConfig = useBoxScoreLogoConfig({
    size,
    sport,
    competitionType,
    competition: box._competition,
    isPreGame: box._isPreGame,
    isMinimal,
    isNarrow: box._isNarrow,
    room: roomForLogo(box),
  });
  // A start time is narrower than a score, and helmets need what it leaves.
  const minimalCenter = _classes.minimalCenter({
    class: box._isPreGame && logoConfig.useHelmet && 'min-w-24',
  });
  // Shared by both forms, which differ here in the classes of the three columns.
  const sides = (
    <>
      <View className={isMinimal ? _classes.minimalLeft() : _classes.horizontalLeft()}>
        <BoxScoreCompetitor competitor={box._competitorOne} position="left" logoConfig={logoConfig} />
      </View>
      <View className={isMinimal ? minimalCenter : _classes.horizontalCenter()}>
        <BoxScoreLiveDetails />
      </View>
      <View className={isMinimal ? _classes.minimalRight() : _classes.horizontalRight()}>
        <BoxScoreCompetitor competitor={box._competitorTwo} position="right" logoConfig={logoConfig} />
      </View>
    </>
  );
  // Stops before event information and spotlight, so the minimal form shows neither.
  if (isMinimal) return sides;

  const isInBreak = box._gameState?.toUpperCase() === 'HALFTIME';
  const { spotlightLines } = looksOf(sport);
  const hasTwoLines = spotlightLines === 2 || competitionType === 'soccer';
  // Goal scorers show from the start of the match on, at half-time and after the end too. Other
  // lines show during live play outside half-time; in the break the row below stays, but empty.
  const hasSpotlight = (box._isLive && !isInBreak) || (!box._isPreGame && !!_eventDetails.goalScorers);
  return (
    <View className={_classes.horizontalContent()}>
      <BoxScoreEventInfo />
      <View className={_classes.horizontalMain()}>{sides}</View>
      {/* The row keeps its height during play, so that the page stands still when a line comes or goes. */}
      {(hasSpotlight || box._isLive) && box._hasScore && spotlightLines > 0 && (
        <View className={_classes.horizontalBottom({ class: hasTwoLines && box._isLive && 'min-h-7.5' })}>
          <View className={_classes.horizontalBottomCenter()}>{hasSpotlight && <BoxScoreSpotlight />}</View>
        </View>
      )}
    </View>
  );
}

/** The two competitors facing each other, with the state of play between them. */
export function BoxScoreHorizontal({ className, ...layout }: LayoutProps) {
  const { _classes, _type } = useBoxScoreContext()._props;
  // The inner component tests the same type for its columns, so wrapper and content have to change
  // together.
  const wrapper = _type === 'minimal' ? _classes.minimalWrapper : _classes.horizontalWrapper;
  return (
    <Surface {...layout} className={wrapper({ class: className })}>
      <BoxScoreHorizontalInner />
    </Surface>
  );
}
