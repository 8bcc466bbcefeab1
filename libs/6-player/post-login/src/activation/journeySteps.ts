import { requiresGender } from '@varantis/sign-up-journey/flow';

/** "return": the player has an account there already, and only moves. */
export type CsaFlowType = 'activation' | 'return';
/** What found out that the player belongs to another state. */
export type CsaEntryPoint = 'geocomply' | 'login' | 'select_location';
export type CsaStep = 'welcome' | 'welcome_back' | 'gender' | 'pr_residency' | 'pr_marital' | 'terms' | 'success';
export type CsaErrorKind = 'logout' | 'register' | 'login';

/** The steps of a journey in their order. "success" follows when something is left to do. */
export function getCsaStepPath(flowType: CsaFlowType, target: string): readonly CsaStep[] {
  const code = target.toLowerCase();
  if (flowType === 'return') return ['welcome_back'];
  if (code === 'pr') return ['welcome', 'pr_residency', 'pr_marital', 'terms'];
  return requiresGender(code) ? ['welcome', 'gender', 'terms'] : ['welcome', 'terms'];
}
