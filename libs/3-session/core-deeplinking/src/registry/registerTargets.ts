/*
 * Fills the registry as a side effect of being imported, so it has to run before a lookup can find
 * these targets. Records are kept by their target name: should two in the list share one, the
 * later would take the place of the earlier. The sport targets come as a list and are spread into
 * the others.
 */
import { registerDeeplinkTarget } from './registry';
import { accountTarget } from './targets/accountTarget';
import {
  casinoCollectionTarget,
  casinoGameTarget,
  casinoLobbyRootTarget,
  casinoLobbyTarget,
} from './targets/casinoTargets';
import { casinoLeaderboardTarget, sportsbookLeaderboardTarget } from './targets/leaderboardTargets';
import {
  betslipTarget,
  depositTarget,
  forgotPasswordTarget,
  freeToPlayTarget,
  registrationTarget,
  retailAuthTarget,
} from './targets/plainTargets';
import { casinoPromoTarget, casinoStaticPromoTarget, promoTarget } from './targets/promoTargets';
import { sportTargets } from './targets/sportTargets';
import { supportPageTarget } from './targets/supportPageTarget';

for (const target of [
  betslipTarget,
  accountTarget,
  casinoCollectionTarget,
  casinoGameTarget,
  casinoLobbyTarget,
  casinoLobbyRootTarget,
  depositTarget,
  sportsbookLeaderboardTarget,
  casinoLeaderboardTarget,
  forgotPasswordTarget,
  registrationTarget,
  promoTarget,
  casinoPromoTarget,
  casinoStaticPromoTarget,
  freeToPlayTarget,
  retailAuthTarget,
  supportPageTarget,
  ...sportTargets,
]) {
  registerDeeplinkTarget(target);
}
