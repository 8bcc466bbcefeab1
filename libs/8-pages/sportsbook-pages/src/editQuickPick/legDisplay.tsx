/*
 * Works out what is drawn for one leg of a quick pick: a small picture and the text of its line.
 * The picture falls through from the competitor to a competition or sport icon, and ends as null
 * when the leg has neither. The line text depends on the market type and is empty for markets that
 * have none to show.
 */
import { MARKET_TYPE, SIGN, type Market, type Selection } from '@varantis/sportsbook-shared/api';
import { buildVuiCompetitionSportIconName } from '@varantis/sportsbook-shared/liveScores';
import { generateHandicap } from '@varantis/sportsbook-shared/odds';
import type { QuickPickCardLeg } from '@varantis/sportsbook-shared/quickPicks';
import { Avatar } from '@varantis/ui/Avatar';
import { Image } from '@varantis/ui/Image';
import { TeamLogo } from '@varantis/ui/sbk/TeamLogo';
import { getTeamInfo } from '@varantis/ui/sbk/Teams';
import type { ReactElement } from 'react';

type LegIcon = NonNullable<QuickPickCardLeg['legIcon']>;
type Mode = 'light' | 'dark';

function resolveCompetitorBullet(icon: LegIcon, mode: Mode): ReactElement | null {
  const { type, team, imageUrl, sportId, competitionType } = icon;
  // A player needs `team` too: with a photo but no team this gives null, and the caller falls back
  // to the sport's icon.
  if (!team || (type !== 'team' && type !== 'player')) return null;
  if (type === 'player' && imageUrl) return <Avatar src={imageUrl} size={20} border="none" />;
  const found = getTeamInfo(team, competitionType ? { limitTo: [competitionType] } : undefined);
  return (
    found && (
      <TeamLogo
        name={found.name}
        size="xl"
        sport={sportId ?? undefined}
        competitionType={competitionType ?? undefined}
        mode={mode}
        type={type === 'player' && sportId === 'americanfootball' ? 'helmet' : undefined}
      />
    )
  );
}

/** The picture before a leg: its player or team, else its competition or sport. Call it inside `useWithTeams`. */
export function resolveLegIconBullet(icon: LegIcon | undefined, mode: Mode): ReactElement | null {
  if (!icon) return null;
  const competitor = resolveCompetitorBullet(icon, mode);
  // Without a `sportId` no icon name can be built, so the missing competitor is returned as it is.
  if (competitor || !icon.sportId) return competitor;
  const name = buildVuiCompetitionSportIconName(icon.sportId, icon.competitionName ?? '');
  return <Image name={name} size="xl" mode={mode} decorative />;
}

export function getLineByMarketSortForQuickPick(
  { type, line }: Pick<Market, 'type' | 'line'>,
  selection: Pick<Selection, 'type'>,
): string {
  // Handicaps are settled before the null check below, so a missing line still goes to
  // `generateHandicap`.
  if (type === MARKET_TYPE.TWO_WAY_HANDICAP || type === MARKET_TYPE.THREE_WAY_HANDICAP) {
    return line === 0 ? SIGN.PICK : generateHandicap(selection, line);
  }
  // The loose comparison drops null and undefined but keeps 0, which becomes the pick sign; 45.5
  // becomes "45.5".
  if (type !== MARKET_TYPE.OVER_UNDER || line == null) return '';
  return line === 0 ? SIGN.PICK : String(line);
}
