/*
 * Draws a box score as one dense row: a competitor at each edge and, between them, the two scores
 * around the state of play. The data comes from the box score context, while the caller passes
 * only layout settings, which go on to the surface. The inner component works out a single logo
 * configuration for both sides, and the centre reads the context by itself. Before the game the
 * centre shows the start time alone, without scores.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { Details } from '../../core/Details';
import { BaseballDiamond } from '../BaseballDiamond';
import { buildOutsText } from '../EventDetails';
import { Score } from '../Score';
import { BoxScoreCompactCompetitor, BoxScorePossessionArrow } from './BoxScoreCompetitor';
import { DETAILS_LINE, StartTime, useStateOfPlay } from './BoxScoreLiveDetails';
import { useBoxScoreLogoConfig } from './competitorInfo';
import { mainScore } from './makeAriaLabel';
import { type LayoutProps, Surface } from './Surface';
import type { BoxScoreCompetitorData, Position } from './types';
import { useBoxScoreContext } from './useBoxScore';

/**
 * Both scores align to their inner edge, so a second digit grows outwards, away from the centre.
 * The possession arrow hangs on the outer side and points back at the score.
 */
function CompactScore({ side, position }: { side?: BoxScoreCompetitorData; position: Position }) {
  const isLeft = position === 'left';
  return (
    <View className={isLeft ? 'min-w-6 items-end' : 'min-w-6 items-start'}>
      <Score variant="minimal" size="sm" score={mainScore(side?.score)} className="self-auto" />
      {/* Outside the flow: the scores stay where they are when the ball changes hands. */}
      <View
        className={isLeft ? 'absolute inset-y-0 -left-4 justify-center' : 'absolute inset-y-0 -right-4 justify-center'}
      >
        <BoxScorePossessionArrow
          compact
          visible={side?.possession}
          direction={isLeft ? 'right' : 'left'}
          color="highlight-accent"
        />
      </View>
    </View>
  );
}

/**
 * It takes no props, so memo keeps a re-render of the row alone from redrawing it.
 */
const CompactCenter = memo(function CompactCenter() {
  const { _classes, _competitorOne, _competitorTwo, _eventDetails, _isLive, _isPreGame, _theme } =
    useBoxScoreContext()._props;
  // Called before the early return, though its result goes unused before the game: hooks must run
  // in the same order on each render.
  const stateOfPlay = useStateOfPlay();
  if (_isPreGame) {
    return (
      <View className={_classes.compactCenter()}>
        <StartTime isCompact />
      </View>
    );
  }
  // Bases left in the details after the match draw no diamond, since this is false once play is
  // over.
  const onBase = _isLive && _eventDetails.onBase;
  // Two short lines have room here; beside a period, the live badge gives way.
  const lines = stateOfPlay.filter(({ type }) => type !== 'live' || stateOfPlay.length === 1);
  // With bases, the outs take the second line in place of whatever the state of play had there.
  // Otherwise its first two items are shown and further ones dropped. After the match the list
  // holds only "Final", so the second is undefined.
  const [first, second] = onBase ? [lines[0], { tag: buildOutsText(_eventDetails.outs) }] : lines;
  return (
    <View className={_classes.compactCenter()}>
      <CompactScore side={_competitorOne} position="left" />
      <View className="min-w-12 flex-row items-center justify-center gap-2xs">
        {onBase && (
          <BaseballDiamond width={20} options={{ ...onBase, colorScheme: _theme === 'dark' ? 'onDark' : undefined }} />
        )}
        <View className="items-center">
          <Details {...DETAILS_LINE} list={[first]} />
          <Details {...DETAILS_LINE} list={[second]} />
        </View>
      </View>
      <CompactScore side={_competitorTwo} position="right" />
    </View>
  );
});

function BoxScoreHorizontalCompactInner() {
  const box = useBoxScoreContext()._props;
  // Both competitors and the row's side padding share this one result, which keeps the two sides
  // symmetrical.
  const logoConfig = useBoxScoreLogoConfig({
    size: 'sm',
    sport: box.sport,
    competitionType: box.competitionType,
    competition: box._competition,
    isPreGame: box._isPreGame,
    isMinimal: box._type === 'minimal',
  });
  return (
    <View className={box._classes.compactContent()} style={{ paddingHorizontal: logoConfig.sidePadding }}>
      <BoxScoreCompactCompetitor competitor={box._competitorOne} position="left" logoConfig={logoConfig} />
      <CompactCenter />
      <BoxScoreCompactCompetitor competitor={box._competitorTwo} position="right" logoConfig={logoConfig} />
    </View>
  );
}

export function BoxScoreHorizontalCompact(layout: LayoutProps) {
  const { _classes, _background } = useBoxScoreContext()._props;
  return (
    <Surface {...layout} className={_classes.compactWrapper({ class: _background && 'border border-fg-subtle' })}>
      <BoxScoreHorizontalCompactInner />
    </Surface>
  );
}
