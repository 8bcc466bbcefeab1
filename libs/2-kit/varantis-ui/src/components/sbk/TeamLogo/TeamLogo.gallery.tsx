/*
 * Samples of TeamLogo, either for one named team or for a whole league read from the teams map.
 * The league states are generated from a list, followed by hand-written ones for sizes, helmets,
 * an unknown team and the placeholder.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../../../gallery/types';
import { getTeamsMap } from '../../../setup/dataMaps';
import { type TeamsMap, useWithTeams } from '../Teams';
import { TeamLogo, type TeamLogoProps } from './TeamLogo';

/** One team, or with `league` all of them. */
const Logos = ({ league, ...props }: TeamLogoProps & { league?: string }) => {
  const table = useWithTeams(() => getTeamsMap<TeamsMap>()?.data[league ?? '']);
  // The Set drops repeated names, which would also clash as React keys. With a league whose table
  // is absent the list is empty.
  const names = league ? [...new Set(Object.values(table ?? {}).map((team) => String(team['n'])))] : [props.name];
  // `name` follows the spread because the shared props carry a name of their own, which would
  // otherwise replace each listed one.
  return (
    <View className="flex-row flex-wrap gap-xs">
      {names.map((name) => (
        <TeamLogo key={name} competitionType={league} {...props} name={name} />
      ))}
    </View>
  );
};

const LEAGUES = ['nfl', 'nba', 'wnba', 'mlb', 'nhl', 'college', 'soccer', 'rugby', 'cricket', 'countries'];

export const gallery: GalleryEntry = {
  name: 'TeamLogo',
  component: Logos,
  width: 320,
  props: { name: 'Portland Axemen', size: 32 },
  states: {
    ...Object.fromEntries(LEAGUES.map((league) => [league, { league }])),
    small: { league: 'nba', size: 20 },
    large: { league: 'cricket', size: '5xl' },
    helmets: { league: 'nfl', type: 'helmet', size: '4xl' },
    'hockey helmet, mirrored': {
      name: 'Duluth Freighters',
      sport: 'icehockey',
      type: 'helmet',
      flipIcon: true,
      size: '4xl',
    },
    unknown: { name: 'Riverside Harriers' },
    placeholder: { name: '', isPlaceholder: true },
  },
};
