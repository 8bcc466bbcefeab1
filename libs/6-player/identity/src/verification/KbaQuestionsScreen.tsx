/*
 * Puts the identity questions to the player one at a time. The questions and the index of the
 * current one come from the shared kyc state. A press on an answer goes to the quiz hook, and the
 * screen draws the next question when that state moves on.
 */
import { useValue } from '@varantis/state';
import { ListRow } from '@varantis/ui/ListRow';
import { Loading } from '@varantis/ui/Loading';
import { ProgressBar } from '@varantis/ui/ProgressBar';
import { Body, Heading } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { kyc$, kycActions } from '@varantis/sign-up-journey/flow';
import { verificationPath } from '../kyc/kycStatusToRoute';
import { useKbaQuiz } from './useKbaQuiz';
import { useKycGuard } from './useKycGuard';
import { VerificationStep } from './VerificationStep';
import { Waiting } from './Waiting';

export function KbaQuestionsScreen() {
  const isAllowed = useKycGuard();
  const router = useRouter();
  const { kbaQuestions: questions, kbaCurrentQuestion: index, isKbaSubmitting, error } = useValue(kyc$);
  const { banner, handleChoiceSelect } = useKbaQuiz();
  // Remembers the pressed row, so that the spinner stands in that row alone while all of them are
  // disabled.
  const [chosen, setChosen] = useState<string | null>(null);
  // Undefined when the list is empty or the index is past its end.
  const question = questions[index];
  const heading = useRef<View>(null);

  const questionId = question?.id;
  // Tied to the id, so focus moves to the heading once for each new question and not at every
  // render.
  useEffect(() => heading.current?.focus(), [questionId]);
  // The error lives in the shared state and would outlast this screen if it weren't cleared on
  // leaving.
  useEffect(() => () => kycActions.setError(null), []);
  // The questions live in memory alone: opened by its address, this screen has none.
  const isLost = isAllowed && !question;
  // Waits for the guard, so a player who isn't admitted is not sent on from here. Replacing the
  // page keeps the way back from leading to a screen without questions.
  useEffect(() => {
    if (isLost) router.replace(verificationPath('check'));
  }, [isLost, router]);

  if (!isAllowed || !question) return <Waiting />;
  // An error takes the place of the banner. The bar counts the question at hand as done: the
  // second of four stands at 50 percent, the last at 100.
  return (
    <VerificationStep
      notification={error ? { status: 'negative', title: error } : banner ? { status: 'info', title: banner } : null}
    >
      <View className="gap-xs">
        <Body size="sm" color="fg-moderate">{`Question ${index + 1} of ${questions.length}`}</Body>
        <ProgressBar
          size="xs"
          barColor="status-positive"
          percent={(100 * (index + 1)) / questions.length}
          accessibilityLabel={`Question ${index + 1} of ${questions.length}`}
        />
      </View>
      <View ref={heading} tabIndex={-1} className="outline-none">
        <Heading size="xl-bold" role="heading" aria-level={1}>
          {question.text}
        </Heading>
      </View>
      <View className="gap-sm">
        {question.answers.map(({ id, text }) => (
          <ListRow
            key={`${question.id}/${id}`}
            label={text}
            labelProps={{ size: 'lg' }}
            showDivider={false}
            disabled={isKbaSubmitting}
            trailing={isKbaSubmitting && chosen === id ? <Loading size="sm" /> : undefined}
            className="rounded-lg border border-fg-subtle px-md py-sm focus-visible:px-md"
            onPress={(event) => {
              setChosen(id);
              // The time of the press comes from the native event, or from the outer one where
              // that has none.
              void handleChoiceSelect(question.id, id, event.nativeEvent.timestamp ?? event.timeStamp);
            }}
          />
        ))}
      </View>
    </VerificationStep>
  );
}
