import { useStillHere } from '@varantis/account-flow';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import type { KycResult } from '@varantis/core-kyc/store';
import { isUnanswered } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { useRouter } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { flowActions, kyc$, kycActions, restrictedAccountOverlay } from '@varantis/sign-up-journey/flow';
import { postKYC, submitKbaAnswers } from '../kyc/kycApi';
import { KycProhibitedError, parseKycError } from '../kyc/kycErrors';
import { applyKycResultToStore, navigateByKycResult } from '../kyc/navigateByKycResult';

const KBA_BANNER_DURATION_MS = 5000;
/** Nobody reads a question and answers it faster: it is the second tap of two on the answer before. */
const QUICKEST_ANSWER_MS = 350;

const EXPIRED = 'Your quiz has expired. Please answer these new questions.';
const MORE = 'Thank you. We have a few more questions.';
const LOST = 'We lost the connection. Please answer these new questions.';
const UNKNOWN = "We can't see yet whether your answers arrived. Tap your answer again to check.";

/** Shows a text for a while. */
function useBanner() {
  const [banner, setBanner] = useState<string | null>(null);
  useEffect(() => {
    if (!banner) return undefined;
    const timer = setTimeout(() => setBanner(null), KBA_BANNER_DURATION_MS);
    return () => clearTimeout(timer);
  }, [banner]);
  return [banner, setBanner] as const;
}

/** The questions that only the player can answer. The last answer sends them all. */
export function useKbaQuiz() {
  const router = useRouter();
  const askStillHere = useStillHere();
  const isBusy = useRef(false);
  const answeredAt = useRef(-Infinity);
  const [banner, setBanner] = useBanner();

  /** New questions stay on this screen; whatever else the service asks for has one of its own. */
  async function follow(result: KycResult, news: string, isStillHere: () => boolean): Promise<void> {
    if (result.status === 'awaiting-kba' && result.questions?.length) {
      kycActions.setKbaQuestions(result.questions);
      kycActions.setKbaQuizExpiration(result.expiresAt);
      setBanner(news);
    } else {
      // Of a failed device check a sheet tells.
      await navigateByKycResult(router, result, isStillHere).catch(() => {});
    }
  }

  async function send(answers: Record<string, string>): Promise<void> {
    const isStillHere = askStillHere();
    const player = playerScope.mark();
    const fail = (error: unknown, message: string) => {
      if (!isStillHere()) return;
      if (error instanceof KycProhibitedError) flowActions.showOverlay(restrictedAccountOverlay(error.reason));
      else kycActions.setError(message);
    };
    const start = async (call: Promise<KycResult>, news: string) => {
      const result = await call;
      if (isStillHere()) await follow(result, news, isStillHere);
      else if (playerScope.isCurrent(player)) applyKycResultToStore(result, getCurrentJurisdiction()?.jurisdictionCode);
    };
    if (!kyc$.isKbaUnsettled.peek()) {
      try {
        return await start(submitKbaAnswers(answers), MORE);
      } catch (error) {
        const { type } = await parseKycError(error);
        const isLost = isUnanswered(error);
        if (playerScope.isCurrent(player)) kycActions.setKbaUnsettled(isLost);
        if (!isLost && type !== 'SubmitOnExpiredQuiz' && type !== 'StartOnExpiredQuiz') {
          return fail(error, 'Something went wrong. Please try again.');
        }
      }
    }
    // The questions that come with the status take the place of those before: late answers to them count for nothing.
    const [news, failure] = kyc$.isKbaUnsettled.peek() ? [LOST, UNKNOWN] : [EXPIRED, 'Quiz expired. Please try again.'];
    try {
      await start(postKYC(), news);
    } catch (error) {
      fail(error, failure);
    }
  }

  /** The time is that of the tap, which a busy phone may handle much later. */
  async function handleChoiceSelect(questionId: string, answerId: string, tappedAt: number): Promise<void> {
    if (isBusy.current || tappedAt - answeredAt.current < QUICKEST_ANSWER_MS) return;
    answeredAt.current = tappedAt;
    const { kbaCurrentQuestion, kbaQuestions, kbaAnswers } = kyc$.peek();
    kycActions.setError(null);
    if (kbaCurrentQuestion < kbaQuestions.length - 1) return kycActions.addKbaAnswer(questionId, answerId);

    isBusy.current = true;
    kycActions.setKbaSubmitting(true);
    await send({ ...kbaAnswers, [questionId]: answerId });
    kycActions.setKbaSubmitting(false);
    isBusy.current = false;
  }

  return { banner, handleChoiceSelect };
}
