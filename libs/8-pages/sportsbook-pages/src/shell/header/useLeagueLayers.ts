import { subpageHeader, type HeaderLayer } from '@varantis/global-header';
import { getCompetitionInfo, useWithTeams } from '@varantis/ui/sbk/Teams';

const FALLBACK_COLOR = '#1a1a2e';

/** The competition key of each sport's layer. */
const leagues = {
  americanfootball: 'nfl',
  basketball: 'nba',
  baseball: 'mlb',
  hockey: 'nhl',
  football: 'soccer',
  tennis: 'tennis',
};

const buildLayers = (): HeaderLayer[] =>
  Object.entries(leagues).map(([id, key]) => {
    const colors = getCompetitionInfo(key)?.metadata?.colors;
    const config = subpageHeader({
      layerId: id,
      title: key,
      titleIcon: `brand_${key}`,
      background: {
        primaryColor: colors?.primary?.value ?? FALLBACK_COLOR,
        secondaryColor: colors?.secondary?.value ?? FALLBACK_COLOR,
        gradient: 'horizontal',
        colorType: 'dark',
        fades: [{ preset: 'centerFade', width: 300 }],
      },
    });
    return { id, config };
  });

/** Headers prepared for the big leagues, which a page takes by naming its sport as `layerId`. */
export const useLeagueLayers = (): HeaderLayer[] => useWithTeams(buildLayers);
