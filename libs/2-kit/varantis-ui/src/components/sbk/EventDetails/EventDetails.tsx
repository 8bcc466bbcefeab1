import { useToday } from '@varantis/platform';
import { useSync } from '../../core/Composer/useSync';
import { Details } from '../../core/Details';
import { useCompetitionType, useWithTeams } from '../Teams';
import { PROSE } from './detailRows';
import { prepareEventDetails } from './prepareEventDetails';
import type { EventDetailsProps } from './types';

function useEventDetails(props: EventDetailsProps) {
  const synced = useSync(props);
  const { sport, league, competition, competitionType, ...rest } = synced;
  const resolved = useCompetitionType({ sport, league, competition, competitionType });
  const today = useToday();
  const { detailsList } = useWithTeams(() => prepareEventDetails({ ...synced, ...resolved, today }));
  return { _props: { ...rest, detailsList } };
}

/** An event in one line: when it starts, or how it stands, and what it offers. */
export function EventDetails(props: EventDetailsProps) {
  const { detailsList, ...rest } = useEventDetails(props)._props;
  // A sentence is cut short and not wrapped, or the page below would jump with every play.
  const hasProse = detailsList.some(({ classes }) => classes === PROSE);
  return (
    <Details {...rest} textSize={rest.textSize ?? 'body-xs-bold'} noWrap={rest.noWrap ?? hasProse} list={detailsList} />
  );
}
