import { observable } from '@varantis/state';
import type { FieldId } from './form';
import { DEFAULT_FLOW_CONTEXT, DEFAULT_FLOW_TYPE, getScreensForFlow, type FlowContext } from './getScreensForFlow';
import type { RegistrationOverlay } from './overlays';
import { pathToConfig } from './stepConfigs';
import type { StepPath } from './stepNames';

export interface FieldErrorNotice {
  type: 'alert' | 'error';
  message: string;
  subMessage?: string;
  /** One entry for each field: its name and its label. */
  fields?: Partial<Record<FieldId, string>>[];
  icon: string;
}

/** The account that the entered national id belongs to, as far as the player may see it. */
export interface ExistingNationalIdData {
  maskedEmail?: string;
  maskedPhone?: string;
}

interface FlowState {
  /** The step on display. */
  currentPath: StepPath | '';
  navDirection: 'forward' | 'back';
  activeOverlay: RegistrationOverlay | null;
  context: FlowContext;
  existingNationalIdData: ExistingNationalIdData | null;
  /** Above the fields of the current step. */
  fieldErrorNotice: FieldErrorNotice | null;
  isLoading: boolean;
}

export const newContext = (): FlowContext => ({
  ...DEFAULT_FLOW_CONTEXT,
  flowType: DEFAULT_FLOW_TYPE,
  manualProve: false,
  proveNotMe: false,
  manualProveConfirmIdentity: false,
  manualRewardsConfirmIdentity: false,
  isPRResident: false,
  showWelcomeOfferChoice: false,
  rewardsTier: null,
  rewardsInviteToken: null,
  rewardsObscuredPhone: null,
  rewardsObscuredDobYear: null,
  prefilledEmail: null,
  prefilledEmailLocked: false,
});

export const newFlowState = (): FlowState => ({
  currentPath: '',
  navDirection: 'forward',
  activeOverlay: null,
  context: newContext(),
  existingNationalIdData: null,
  fieldErrorNotice: null,
  isLoading: false,
});

/** The player's journey through registration. Change it through `flowActions` alone. */
export const registrationFlowState = observable<FlowState>(newFlowState());

/** The journey's steps. They follow the context at once. */
export const screens$ = observable((): StepPath[] => {
  const context = registrationFlowState.context.get();
  return getScreensForFlow(context.flowType, context);
});
export const currentIndex$ = observable((): number =>
  screens$.get().indexOf(registrationFlowState.currentPath.get() as StepPath),
);
export const currentScreenConfig$ = observable(() => pathToConfig(registrationFlowState.currentPath.get()));

export const initState$ = observable<'hydrating' | 'rewards-validating' | 'ready'>('hydrating');
/** The state that the journey was started for. */
export const initializedJurisdiction$ = observable<string | null>(null);
export const registrationStartedAt$ = observable<number | null>(null);
export const hasMfaCompleted$ = observable(false);
