/*
 * Turns an invitation link into a running registration: it reads the member and the promotion from
 * the same token, sets up the flow, then settles the offer. The two readings are independent, so a
 * member who can't be read may still keep the promotion, and the other way round. As the work is
 * spread over several waits, isStale is asked before the flow is initialized and again before the
 * last sheet, so that an overtaken run doesn't disturb a newer one.
 */
import { flowActions, registrationFlowState } from '@varantis/sign-up-journey/flow';
import { isDesktopWidth } from '@varantis/sign-up-journey/views';
import { settleWithin } from '@varantis/platform';
import { Dimensions, Platform } from 'react-native';
import { z } from 'zod';
import { validateBcParam } from '../offers/promoCodeApi';
import { resolveInitialPromo } from '../offers/startingPromo';
import { decodeRewardsInvite, validateRewardsJwt } from '../prove/proveApi';
import { resetRewardsStatus } from './rewardsOtp';

const LIMIT_MS = 5000;

/**
 * Coercion lets the year arrive as a number: 1990 becomes '1990', while null and undefined pass
 * through.
 */
const MemberSchema = z.object({ phone: z.string().nullish(), birthYear: z.coerce.string().nullish() });
const PromoSchema = z.object({ promoCode: z.string().min(1) });

interface RewardsInvite {
  invite: string;
  tierParam?: string;
  bc?: string;
  jurisdiction: string;
  isStale: () => boolean;
}

/**
 * Begins the journey of an invited loyalty member. Whose invitation can't be read registers as
 * everybody does; a lost promotion is replaced by another.
 */
export async function resolveRewardsInvite({ invite, tierParam, bc, jurisdiction, isStale }: RewardsInvite) {
  // Number('') would be 0, a whole number, so an empty parameter is turned into NaN and ends as
  // null. '3' gives 3, and '2.5' gives null.
  const tier = Number(tierParam || NaN);
  const rewardsTier = Number.isInteger(tier) ? tier : null;
  // The loader greets the member by their level.
  registrationFlowState.context.rewardsTier.set(rewardsTier);
  flowActions.setInitState('rewards-validating');
  // Both calls run side by side, so the limits don't add up to 10 seconds. A failure or an answer
  // of the wrong shape yields null for that part alone.
  const [member, promo] = await Promise.all([
    settleWithin(async () => MemberSchema.parse(await decodeRewardsInvite(invite)), LIMIT_MS, null),
    settleWithin(async () => PromoSchema.parse(await validateRewardsJwt({ rewardsJwt: invite })), LIMIT_MS, null),
  ]);
  if (isStale()) return;

  flowActions.initialize({ jurisdiction, useRewardsFlow: member !== null });
  if (member) {
    resetRewardsStatus();
    registrationFlowState.context.assign({
      rewardsInviteToken: invite,
      rewardsTier,
      rewardsObscuredPhone: member.phone ?? null,
      rewardsObscuredDobYear: member.birthYear ?? null,
    });
  }
  flowActions.setInitState('ready');
  if (member && Platform.OS === 'web' && isDesktopWidth(Dimensions.get('window').width)) {
    flowActions.showOverlay({ kind: 'rewards-desktop-download' });
  }

  if (promo) {
    await resolveInitialPromo(promo.promoCode, true, promo.promoCode, isStale);
    return;
  }
  // Without the invitation's promotion the link's bc value is tried, and the sheet waits until the
  // new offer is settled.
  const { valid, promoCode } = bc ? await validateBcParam(bc) : { valid: false, promoCode: null };
  await resolveInitialPromo(null, valid, promoCode, isStale);
  if (!isStale()) flowActions.showOverlay({ kind: 'rewards-decode-error' });
}
