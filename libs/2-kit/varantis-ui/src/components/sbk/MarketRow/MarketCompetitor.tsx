import { memo, useState } from 'react';
import { BareView } from '../../core/Bare';
import { Body } from '../../core/Typography';
import { Competitor } from '../Competitor';
import { overUnderArr } from '../MarketButton';
import { type CompetitorRecord, type MarketCompetitorData, pairOf } from '../MarketData';
import { looksOf } from '../Teams';
import { marketClasses } from './marketStyles';
import { VersusDivider } from './VersusDivider';

export interface MarketCompetitorProps extends MarketCompetitorData {
  onIconResolved?: (hasIcon: boolean) => void;
  skeleton?: boolean;
}

const COLUMN_ROWS: ReadonlySet<string | undefined> = new Set(['col', 'list-view-col', 'slider']);

function CompetitorLabel(props: MarketCompetitorProps) {
  const { competitor, name, league, sport, mode, skeleton, onIconResolved } = props;
  if (props.buttonOnly && !props.hasMultipleCompetitors) return null;
  if (!competitor) {
    return (
      <Body tag="span" size="sm" color="fg-default" className="shrink">
        {name}
      </Body>
    );
  }
  const isCol = COLUMN_ROWS.has(props.type);
  const isTotal = overUnderArr.some((side) => side === competitor.team?.toLowerCase());
  // Beside a strip the row's height is exact: it has room for two lines, and a live statistic takes the second.
  const isBesideStrip = props.type === 'scrollable';
  const isOneLine = isBesideStrip && Boolean(competitor.description || competitor.sync);
  const isFreeText =
    !isBesideStrip && Boolean(name) && !competitor.displayName && !competitor.team && !competitor.country;
  return (
    <Competitor
      {...competitor}
      {...{ league, sport, mode, skeleton, onIconResolved }}
      displayName={competitor.displayName || name || ''}
      competitionType={competitor.competitionType ?? props.competitionType}
      // A live score needs the room, and the three figures of tennis leave none for both a portrait and a name.
      showIcon={!(props.hasScore && props.type === 'row' && looksOf(sport).hasThreeFigures)}
      iconSize={props.hasScore && props.type === 'row' && !competitor.useAvatar ? 24 : undefined}
      // Until there is one, the prices begin right beside the name.
      hasScorePadding={props.hasScore}
      center={isCol}
      tabbable={false}
      lineClamp={isFreeText ? null : isOneLine ? 1 : 2}
      showPlaceholder={!props.isOddsBoost && !isTotal}
      textAlign={isTotal ? 'center' : undefined}
      force={isCol && competitor.team ? 'shortname' : undefined}
    />
  );
}

function CompetitorPair({ pair, ...props }: MarketCompetitorProps & { pair: [CompetitorRecord, CompetitorRecord] }) {
  const [logo0, setLogo0] = useState(true);
  const [logo1, setLogo1] = useState(true);
  const { showVersusDivider, hasScore, sport } = props;
  return (
    <BareView className={marketClasses.competitorWrapper}>
      <CompetitorLabel {...props} competitor={pair[0]} isOddsBoost={false} onIconResolved={setLogo0} />
      <VersusDivider
        asBlock
        show={showVersusDivider}
        hasLogo={logo0 || logo1}
        hasScore={hasScore}
        sport={sport}
        className={hasScore ? 'h-4 py-0' : 'h-2 py-0'}
      />
      <CompetitorLabel {...props} competitor={pair[1]} isOddsBoost={false} onIconResolved={setLogo1} />
    </BareView>
  );
}

/** Whom a row is about: a team or player, the market's name, or the two sides of a match. */
export const MarketCompetitor = memo(function MarketCompetitor(props: MarketCompetitorProps) {
  const pair = props.hasMultipleCompetitors ? pairOf(props) : undefined;
  return pair ? (
    <CompetitorPair {...props} pair={pair} />
  ) : (
    <CompetitorLabel {...props} hasMultipleCompetitors={false} />
  );
});
