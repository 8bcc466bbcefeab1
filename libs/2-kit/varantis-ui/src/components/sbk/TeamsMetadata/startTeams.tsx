import { retryPause } from '@varantis/platform';
import {
  registerCustomIcon,
  registerTeamLookup,
  registerTeamPicture,
  type TeamRecord,
} from '../../../setup/registrations';
import { BaseballDiamond } from '../BaseballDiamond';
import { TeamLogo } from '../TeamLogo';
import { setEmblems } from '../TeamLogo/Crest';
import { getTeamInfo } from '../Teams';
import emblems from './emblems.json';
import { fetchTeams } from './fetchTeams';

const FIRST_RETRY_MS = 5000;
const LONGEST_RETRY_MS = 300_000;

const TeamPicture = ({ team, size }: { team: TeamRecord; size: number }) => (
  <TeamLogo name={team.name} competitionType={team.league} size={size} />
);

// Polling begins only after a first success: an app started without a network would stay without logos.
async function fetchUntilStored(failures = 0): Promise<void> {
  const { success, version } = await fetchTeams({ polling: true });
  if (success && version) return;
  setTimeout(() => void fetchUntilStored(failures + 1), retryPause(failures, FIRST_RETRY_MS, LONGEST_RETRY_MS));
}

/** Teaches the kit's `Image` to draw teams, and keeps the teams file current. Called once. */
export function startTeams(): void {
  setEmblems(emblems);
  registerTeamLookup(getTeamInfo);
  registerCustomIcon('icon_ui_baseball_diamond', BaseballDiamond);
  registerTeamPicture(TeamPicture);
  void fetchUntilStored();
}
