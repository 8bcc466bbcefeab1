/*
 * Lets the player pick which document to photograph and opens the camera for it. The choice stays
 * local until Continue is pressed; only then does it enter the shared kyc$ state, from which the
 * capture screens read it. Continue without a choice shows an error and leads nowhere.
 */
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { RadioGroup } from '@varantis/ui/RadioGroup';
import { cx } from '@varantis/ui/styling';
import { Body } from '@varantis/ui/Typography';
import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { DOC_UPLOAD_COMPONENT, DocUploadSteps, trackFormFlow } from '@varantis/sign-up-journey/analytics';
import {
  DOCUMENT_IDS,
  getDocumentName,
  kyc$,
  kycActions,
  resolveScreenName,
  setCurrentScreenName,
} from '@varantis/sign-up-journey/flow';
import { useStepAction } from '@varantis/sign-up-journey/views';
import { CaptureScreen } from './CaptureScreen';
import { captureRoute } from './captureRoute';

const IDS: readonly string[] = [DOCUMENT_IDS.DRIVER_LICENSE, DOCUMENT_IDS.STATE_ID, DOCUMENT_IDS.PASSPORT];

function reportShown(): void {
  trackFormFlow({ currentStep: DocUploadSteps.SELECTION, component: DOC_UPLOAD_COMPONENT });
  setCurrentScreenName(resolveScreenName({ captureStep: 'selection' }));
}

/**
 * Draws one row and its mark only; presses and the chosen value are the radio group's business.
 */
const Choice = ({ label, isChosen }: { label: string; isChosen: boolean }) => (
  <View
    className={cx(
      'min-h-[56px] flex-row items-center justify-between rounded-lg border px-md py-sm',
      isChosen ? 'border-fg-primary' : 'border-fg-subtle',
    )}
  >
    <Body size="lg">{label}</Body>
    <View
      className={cx(
        'size-[22px] items-center justify-center rounded-full border-2',
        isChosen ? 'border-fg-primary' : 'border-fg-subtle',
      )}
    >
      {isChosen && <View className="size-[12px] rounded-full bg-fg-primary" />}
    </View>
  </View>
);

export function DocumentSelectionScreen() {
  // An ad hoc request brings its own list of documents. In any other context the three above are
  // offered.
  const ids = useValue(() => {
    const context = kyc$.captureContext.get();
    return context.type === 'adhoc' ? context.documentTypes : IDS;
  });
  // An earlier choice is preselected only if it is on offer: with Passport as the sole document, a
  // stored DrivingLicense finds no match and nothing is chosen.
  const [chosen, setChosen] = useState(() => ids.find((id) => id === kyc$.selectedDocumentId.peek()));
  const [isMissing, setIsMissing] = useState(false);
  // The empty dependency list keeps the callback stable, so it reports once per focus, also on the
  // way back from the camera, and not on each render.
  useFocusEffect(useCallback(() => reportShown(), []));

  const { submit } = useStepAction(() => {
    setIsMissing(!chosen);
    if (!chosen) return null;
    // Must come before the route: the capture screen picks its shot by this id, and the
    // verification frame turns away a player without one.
    kycActions.selectDocument(chosen);
    return captureRoute('capture');
  });
  return (
    <CaptureScreen
      title="Which document do you have with you?"
      subtitle="It has to be valid, and the original: no copy, and no picture on a screen."
      actions={<Button fluid size="lg" text="Continue" testID="kyc-document-continue" onPress={() => void submit()} />}
    >
      {isMissing && (
        <Body size="md" color="status-negative" role="alert" testID="kyc-document-error">
          Choose a document to go on.
        </Body>
      )}
      <RadioGroup
        accessibilityLabel="Document"
        className="gap-sm"
        options={ids.map((id) => ({ value: id, label: getDocumentName(id) }))}
        value={chosen}
        onChange={(id) => {
          setChosen(id);
          // Takes the error away with the choice itself, without waiting for the next Continue.
          setIsMissing(false);
        }}
        renderOption={({ label }, isChosen) => <Choice label={label} isChosen={isChosen} />}
      />
    </CaptureScreen>
  );
}
