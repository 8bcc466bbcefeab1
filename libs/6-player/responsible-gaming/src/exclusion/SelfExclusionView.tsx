/*
 * Leads a player through self-exclusion, from their details to a recorded exclusion. The step
 * state picks one view; goOn moves forward, and the navigation guard turns "back" into one step
 * back. confirm() sends the request, and the answer decides: a challenge id opens the code step,
 * none means success. The code step sends the same request again with the code. Because a player
 * may leave while a request runs, settleLeft passes late results on through ownExclusion$ or
 * tellIncomplete, but only for the player who opened the page.
 */
import type { AccountViewProps } from '@varantis/account-flow/menu';
import { ViewLayout } from '@varantis/account-flow/views';
import { useUser } from '@varantis/core-auth';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { playerScope, useIsShown, useOneRun } from '@varantis/platform';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { controlledSubmitSelfExclusion } from '../controlled-responsible-gaming';
import { ownExclusion$ } from '../coolOff/selfExclusion';
import { ResponsibleGamingDisclaimer } from '../footers/disclaimer';
import { FindingOut, useOpenRequest } from '../outcomes';
import { BetGuardFooter } from './BetGuardFooter';
import { getRegionWaivers, getRegulatorUrl, resolveExclusionJurisdiction } from './regions';
import {
  exclusionPayload,
  selfExclusions,
  submitSelfExclusion,
  tellIncomplete,
  tellNotExcluded,
  type SelfExclusionRequest,
} from './selfExclusionApi';
import { StepTracker } from './StepTracker';
import { SelfExclusionTermsConditions, SelfExclusionWaiverRelease } from './steps/AgreementStep';
import { SelfExclusionConfirmation } from './steps/SelfExclusionConfirmation';
import { SelfExclusionOTP } from './steps/SelfExclusionOTP';
import { SelfExclusionPeriodSelection, type ExclusionPeriod } from './steps/SelfExclusionPeriodSelection';
import { SelfExclusionPersonalDetails } from './steps/SelfExclusionPersonalDetails';
import { SelfExclusionSuccess } from './steps/SelfExclusionSuccess';

type Step = 'details' | 'terms' | 'waiver' | 'period' | 'confirmation' | 'code' | 'success';

/**
 * 'code' and 'success' have no label because the tracker never lists them: the first counts as
 * part of 'confirmation', and on the second the tracker is hidden.
 */
const LABELS: Partial<Record<Step, string>> = {
  details: 'Your details',
  terms: 'Terms',
  waiver: 'Waiver',
  period: 'Period',
  confirmation: 'Confirm',
};

const FAILED = 'Your self-exclusion was not recorded. Please try again, or contact Customer Support.';

/** A player excludes themselves from betting. Inside the account menu, and in a sheet of registration without one. */
export function SelfExclusionView({ navigationContext }: AccountViewProps) {
  const { user } = useUser();
  const { jurisdictionCode, jurisdictionDisplay } = useCurrentJurisdiction();
  // Regional texts and steps use this normalised code, while the request carries jurisdictionCode
  // as it came: 'NJ-PAM' gives 'nj' here and stays 'NJ-PAM' in the request.
  const regionCode = resolveExclusionJurisdiction(jurisdictionCode ?? '');
  const [step, setStep] = useState<Step>('details');
  // Kept here and not in the period step, since each change of step remounts what is in the frame.
  const [period, setPeriod] = useState<ExclusionPeriod | null>(null);
  const [challengeId, setChallengeId] = useState('');
  const [error, setError] = useState<string | null>(null);
  const request = {
    jurisdictionCode: jurisdictionCode ?? '',
    playerId: user?.id ?? '',
    payload: exclusionPayload(period?.value ?? ''),
  };
  const isShown = useIsShown();
  // Marked once, on the first render, so that a late answer is not told to another player who has
  // logged in since.
  const [player] = useState(() => playerScope.mark());
  /** For who has left the page, and not yet the app: the notice of their ended session says that it holds. */
  const settleLeft = (isExcluded: boolean) => {
    if (isShown.current || !playerScope.isCurrent(player)) return;
    if (isExcluded) ownExclusion$.set('left');
    else void tellIncomplete(request);
  };
  const sending = useOneRun(async (sent: SelfExclusionRequest) => {
    try {
      const answer = await submitSelfExclusion(sent, controlledSubmitSelfExclusion);
      // An answer without a challenge id is a recorded exclusion; with one, the player still owes
      // a code.
      settleLeft(!answer.challengeId);
      return answer;
    } catch (failure) {
      // While the page is shown, confirm() puts the error on screen. The rethrow is what lets the
      // run end as failed.
      if (!isShown.current) tellNotExcluded(failure);
      throw failure;
    }
  });
  // A ref, because the guard and late callbacks must read the present value without waiting for a
  // render.
  const isCodeOnItsWay = useRef(false);
  const { isLost, open } = useOpenRequest(selfExclusions);

  const hasWaiver = getRegionWaivers(regionCode).length > 0;
  const steps = (['details', 'terms', 'waiver', 'period', 'confirmation'] as const).filter(
    (id) => id !== 'waiver' || hasWaiver,
  );
  // The code belongs to the last step: with a waiver this gives 4, without one 3, so the tracker
  // stays on 'Confirm'. On 'success' nothing matches and it is -1.
  const at = step === 'code' ? steps.length - 1 : steps.findIndex((id) => id === step);
  const goOn = () => setStep(steps[at + 1] ?? 'confirmation');

  const setCodeOnItsWay = (value: boolean, isReplaced = false) => {
    isCodeOnItsWay.current = value;
    // After a success that came once the player had left, succeed() has already set ownExclusion$
    // to 'left', so tellIncomplete returns at once. A replaced request is skipped, as a newer one
    // may have taken its place.
    if (!value && !isReplaced) settleLeft(false);
  };
  const mayLeave = useEffectEvent((way: 'back' | 'close'): boolean => {
    // On its way it is found out all the same, and the player is told wherever they are.
    if (sending.isRunning || isCodeOnItsWay.current) return true;
    // 'success' must be tested before steps[at - 1] is read, as at is -1 there. From 'period'
    // without a waiver, back goes from 2 to 1, which is 'terms'.
    if (way === 'close' || step === 'success' || at === 0) return true;
    setError(null);
    setStep(step === 'code' ? 'confirmation' : steps[at - 1]!);
    return false;
  });
  const setNavigationGuard = navigationContext?.setNavigationGuard;
  // mayLeave is an effect event, so it sees the current step although the guard is set anew only
  // when the setter changes.
  useEffect(() => {
    setNavigationGuard?.((way) => mayLeave(way));
    return () => setNavigationGuard?.(null);
  }, [setNavigationGuard]);
  // On a middle step mayLeave answers 'back' with false, so the guard is removed before
  // navigating.
  const leave = () => {
    // "Cancel" gives up, from whichever step.
    setNavigationGuard?.(null);
    navigationContext?.navigateBack();
  };

  const succeed = () => {
    setStep('success');
    settleLeft(true);
  };

  const confirm = async () => {
    if (!period || !request.playerId) return;
    setError(null);
    // One without an answer holds nobody back: to exclude oneself twice does no harm.
    if (isLost) sending.letGo();
    const outcome = await sending.run(request);
    if (!outcome) return;
    if ('failed' in outcome) return setError(FAILED);
    setChallengeId(outcome.done.challengeId ?? '');
    if (outcome.done.challengeId) setStep('code');
    else succeed();
  };

  const address = user?.address;
  const views: Record<Step, () => React.ReactNode> = {
    details: () => (
      <SelfExclusionPersonalDetails
        userInformation={{
          firstName: user?.firstName,
          lastName: user?.lastName,
          address: [address?.street, address?.houseNumber].filter(Boolean).join(' '),
          city: address?.city,
          state: address?.state,
          zipCode: address?.postCode,
          birthday: user?.dateOfBirth,
          phone: user?.mobileNumber,
        }}
        regionCode={regionCode}
        isWashingtonOrvanic={regionCode === 'wa-ov'}
        stateRegulatorUrl={getRegulatorUrl(regionCode)}
        onSelfExcludeFromVarantis={goOn}
        onCancel={leave}
      />
    ),
    terms: () => <SelfExclusionTermsConditions onAccept={goOn} onCancel={leave} />,
    waiver: () => <SelfExclusionWaiverRelease regionCode={regionCode} onAccept={goOn} onCancel={leave} />,
    period: () => (
      <SelfExclusionPeriodSelection selectedPeriod={period} onSelect={setPeriod} onContinue={goOn} onCancel={leave} />
    ),
    // A lost request no longer counts as sending, so Confirm can be pressed again and confirm()
    // lets the old run go.
    confirmation: () => (
      <SelfExclusionConfirmation
        regionDisplayName={jurisdictionDisplay ?? ''}
        selectedPeriod={period?.label ?? ''}
        onConfirm={() => void confirm()}
        onCancel={leave}
        isSending={sending.isRunning && !isLost}
        error={error}
      />
    ),
    code: () => (
      <SelfExclusionOTP {...request} challengeId={challengeId} onSuccess={succeed} onBusyChange={setCodeOnItsWay} />
    ),
    success: () => (
      <SelfExclusionSuccess
        selectedPeriod={period?.label ?? ''}
        duration={period?.value ?? ''}
        regionDisplayName={jurisdictionDisplay ?? ''}
        onDone={() => navigationContext?.navigateToRoot()}
      />
    ),
  };

  // A sheet scrolls by itself, and a second scrolling view in it would have no height on a phone.
  const Frame = navigationContext?.setTitle ? ViewLayout : View;
  return (
    // Each step begins at its top.
    <Frame key={step}>
      {step !== 'success' && (
        <StepTracker steps={steps.map((id) => ({ id, label: LABELS[id] ?? '' }))} currentStep={at + 1} />
      )}
      {isLost && (
        <FindingOut
          what="your self-exclusion is recorded"
          isOverdue={open?.state === 'overdue'}
          advice="Check your connection, or ask Customer Support."
        />
      )}
      {views[step]()}
      {regionCode === 'on' && step === 'details' && <BetGuardFooter />}
      <ResponsibleGamingDisclaimer regionCode={regionCode} context="selfExclusion" />
    </Frame>
  );
}
