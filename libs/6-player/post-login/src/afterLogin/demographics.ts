import { authService, authState } from '@varantis/core-auth';
import { hasStateRule } from '@varantis/core-jurisdiction/states';
import { DOMAIN } from '@varantis/core-monitoring';
import { reportJourneyError, reportJourneyEvent } from '@varantis/sign-up-journey/analytics';
import { kycActions } from '@varantis/sign-up-journey/flow';
import { playerScope } from '@varantis/platform';
import { z } from 'zod';

export const genderEthnicityOptInEnabled = (code: string | null | undefined): boolean =>
  hasStateRule(code, 'demographicsAfterLogin');

/** Null: never asked, or not answered. A record without the field belongs to a player who is not asked. */
const AnswersSchema = z.object({ gender: z.string().nullish(), ethnicity: z.string().nullish() });

/** Finds out which of the two questions the player has not answered yet. */
export async function loadGenderEthnicityPrompt(playerId: string): Promise<void> {
  const player = playerScope.mark();
  try {
    const answers = AnswersSchema.parse(await authService.getPlayerApi().getDetails(playerId));
    if (!playerScope.isCurrent(player)) return;
    const prompt = { gender: answers.gender === null, ethnicity: answers.ethnicity === null };
    kycActions.setGenderEthnicityPrompt(prompt.gender || prompt.ethnicity ? prompt : null);
  } catch {
    // The question can wait for another login.
  }
}

const metric = 'post_login_demographics_submit';
const endpoint = '/players/v1/{universe}/{playerId}/profile';

export async function submitProfileDemographics(answers: { gender?: string; ethnicity?: string }): Promise<void> {
  try {
    const playerId = authState.playerId.peek();
    if (!playerId) throw new Error('There is no player to answer for');
    await authService.getPlayerApi().updateDetails({ playerId, updatedData: answers });
  } catch (error) {
    reportJourneyError(error, { metric, domain: DOMAIN.REGISTRATION, context: { endpoint } });
    throw error;
  }
  const context = { endpoint, fields: Object.keys(answers).join(',') };
  reportJourneyEvent({ metric, domain: DOMAIN.REGISTRATION, result: 'Success', context });
}
