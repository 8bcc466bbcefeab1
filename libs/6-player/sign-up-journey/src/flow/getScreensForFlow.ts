import { getJurisdictionFlags, type JurisdictionFlags } from './jurisdictionFlags';
import { PATHS, type StepPath } from './stepNames';

/** "rewards" is the road of a loyalty member who was invited. */
export type FlowType = 'prove' | 'rewards';

/** What decides the steps of a journey. */
export interface FlowContext extends JurisdictionFlags {
  flowType: FlowType;
  /** The player enters their identity by hand. */
  manualProve: boolean;
  /** "That's not me", of the details that were found. */
  proveNotMe: boolean;
  /** Too little was found: the player completes it. */
  manualProveConfirmIdentity: boolean;
  manualRewardsConfirmIdentity: boolean;
  /** The national id belongs to an account already. */
  existingNationalId?: boolean;
  isPRResident: boolean;
  showWelcomeOfferChoice: boolean;
  rewardsTier: number | null;
  rewardsInviteToken: string | null;
  rewardsObscuredPhone: string | null;
  rewardsObscuredDobYear: string | null;
  /** Handed over from outside, and locked until the player unlocks it. */
  prefilledEmail: string | null;
  prefilledEmailLocked: boolean;
}

export const DEFAULT_FLOW_TYPE: FlowType = 'prove';
export const DEFAULT_FLOW_CONTEXT: JurisdictionFlags = getJurisdictionFlags(null);

function identitySteps(context: Partial<FlowContext>, withDocuments: boolean): StepPath[] {
  const capture = withDocuments ? [PATHS.DOC_UPLOAD_CAPTURE] : [];
  if (context.manualProve) {
    return [context.proveNotMe ? PATHS.FIND_INFO : PATHS.ALTERNATE_VERIFY, ...capture, PATHS.CONFIRM_IDENTITY];
  }
  const intro = withDocuments ? [PATHS.DOC_UPLOAD_INTRO] : [];
  const review = context.manualProveConfirmIdentity ? [] : [PATHS.IDENTITY_REVIEW];
  return [...intro, PATHS.FIND_INFO, ...capture, ...review];
}

function demographicSteps({ requiresGender, requiresEthnicity }: Partial<FlowContext>): StepPath[] {
  if (requiresGender && requiresEthnicity) return [PATHS.GENDER_ETHNICITY];
  if (requiresGender) return [PATHS.GENDER];
  return requiresEthnicity ? [PATHS.ETHNICITY] : [];
}

function regionalSteps(context: Partial<FlowContext>): StepPath[] {
  const steps: StepPath[] = [];
  if (context.requiresCanadaScreens) steps.push(PATHS.CANADA_MORE_ABOUT_YOU, PATHS.CANADA_EMPLOYMENT);
  if (context.requiresPRScreens) steps.push(PATHS.PR_MORE_ABOUT_YOU);
  if (context.requiresPRScreens && !context.isPRResident) steps.push(PATHS.PR_MARITAL_STATUS);
  return steps;
}

/** The journey's steps in order. */
export function getScreensForFlow(flowType: FlowType, partial: Partial<FlowContext>): StepPath[] {
  const context = { ...DEFAULT_FLOW_CONTEXT, ...partial };
  if (context.existingNationalId) return [PATHS.EXISTING_NATIONAL_ID];

  const further = [...demographicSteps(context), ...regionalSteps(context)];
  if (context.requiresVarantisRewardsOptIn) further.push(PATHS.VARANTIS_REWARDS_OPT_IN);

  if (flowType === 'rewards') {
    const identity = context.manualRewardsConfirmIdentity
      ? PATHS.REWARDS_MANUAL_CONFIRM_IDENTITY
      : PATHS.REWARDS_CONFIRM_IDENTITY;
    return [
      PATHS.REWARDS_SIGN_UP,
      identity,
      PATHS.REWARDS_PASSWORD,
      ...further,
      PATHS.REWARDS_TERMS,
      PATHS.REWARDS_ACCOUNT_LOADER,
    ];
  }
  return [
    ...(context.showWelcomeOfferChoice ? [PATHS.WELCOME_OFFER_CHOICE] : []),
    PATHS.CREDENTIALS,
    ...identitySteps(context, context.registrationWithDocUpload),
    ...(context.manualProveConfirmIdentity ? [PATHS.DETAILS] : []),
    ...further,
    PATHS.TERMS,
  ];
}
