/*
 * Asks up to two optional questions, as the prompt in the store directs, and sends the answers.
 * Answers live in local state until Share is pressed. Sharing successfully, declining and
 * dismissing all end by clearing the prompt, while a failure leaves the sheet open with a message.
 */
import { trackFormFlow, useImpression } from '@varantis/sign-up-journey/analytics';
import { ETHNICITY_OPTIONS, GENDER_OPTIONS } from '@varantis/sign-up-journey/details';
import { kyc$, kycActions } from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import { useOneRun } from '@varantis/platform';
import { LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Overlay } from '@varantis/ui/Overlay';
import { RadioGroup } from '@varantis/ui/RadioGroup';
import { Body, Heading } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { useWindowLook } from '../views/useWindowLook';
import { submitProfileDemographics } from './demographics';

/**
 * The field name is used three times: to look up in the prompt whether to ask, to read the chosen
 * answer and to store it.
 */
const QUESTIONS = [
  { field: 'gender', title: 'What is your gender?', options: GENDER_OPTIONS },
  { field: 'ethnicity', title: 'What is your ethnicity?', options: ETHNICITY_OPTIONS },
] as const;

/**
 * The overlay is rendered as permanently open, so it goes only when its parent stops showing it.
 * Clearing the prompt brings that about, since the parent counts this sheet as due only while a
 * prompt is there.
 */
const close = () => kycActions.setGenderEthnicityPrompt(null);

/** The state would like to know, and the player may keep it to themselves. */
export function ShareGenderEthnicityOverlay() {
  const prompt = useValue(kyc$.genderEthnicityPrompt);
  // A key appears with the first choice, so Share is enabled by one answer even when both
  // questions are shown.
  const [answers, setAnswers] = useState<{ gender?: string; ethnicity?: string }>({});
  const look = useWindowLook('half-sheet');
  const sharing = useOneRun(submitProfileDemographics);
  useImpression(() => trackFormFlow({ currentStep: 'gender & ethnicity opt-in', component: 'login' }));

  async function share() {
    const outcome = await sharing.run(answers);
    // Only a finished run closes the sheet. After a failure the answers are still selected and can
    // be sent again.
    if (outcome && 'done' in outcome) close();
  }

  return (
    <Overlay
      open
      {...look}
      textAlign="left"
      ctaInline={false}
      zIndex={LAYER_Z_INDEX.notice}
      dataQa="share-demographics"
      onOpenChange={close}
      content={{
        title: 'Tell us a little about you',
        primaryCta: 'Share',
        primaryButton: {
          size: 'lg',
          disabled: Object.keys(answers).length === 0,
          loading: sharing.isRunning,
          onPress: () => void share(),
        },
        secondaryCta: 'Not now',
        secondaryButton: { disabled: sharing.isRunning, onPress: close },
      }}
    >
      <Body size="md" color="fg-moderate">
        The state asks us to offer you these questions. Your answers are optional and have no effect on your account.
      </Body>
      {QUESTIONS.filter(({ field }) => prompt?.[field]).map(({ field, title, options }) => (
        <View key={field} className="gap-2xs">
          <Heading size="md-bold">{title}</Heading>
          <RadioGroup
            options={options}
            value={answers[field]}
            accessibilityLabel={title}
            testID={`share-${field}`}
            rowProps={{ labelProps: { size: 'md' } }}
            onChange={(value) => setAnswers({ ...answers, [field]: value })}
          />
        </View>
      ))}
      {sharing.hasFailed ? (
        <Body size="sm" color="status-negative" role="alert">
          Something went wrong. Please try again.
        </Body>
      ) : null}
    </Overlay>
  );
}
