/*
 * Explains what happens to the pictures and asks for consent before the capture goes on to the
 * document. Both the sign-up's `DocCaptureStep` and the button of `DocUploadInstructions` lead to
 * the `consent` route. Agreeing runs the step action, whose result is the route of the next
 * capture step; this screen itself stores no record of the consent.
 */
import { brandName } from '@varantis/core-buildtime-config';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Body } from '@varantis/ui/Typography';
import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { View } from 'react-native';
import { resolveScreenName, setCurrentScreenName } from '@varantis/sign-up-journey/flow';
import { getRegionRegistrationLinks } from '@varantis/sign-up-journey/terms';
import { InlineLink, useStepAction } from '@varantis/sign-up-journey/views';
import { CaptureScreen } from './CaptureScreen';
import { captureRoute } from './captureRoute';

/**
 * The icon is also the React key of its row, so each point needs a different one.
 */
const POINTS = [
  { icon: 'icon_ui_scan_id', text: 'We read your ID from its pictures and check that it is genuine.' },
  { icon: 'icon_ui_face_id', text: 'We compare your face in a selfie to the photo on your ID.' },
  { icon: 'icon_ui_locked', text: 'Your pictures are sent encrypted, and only to confirm who you are.' },
];

/**
 * Outside the component because it depends on nothing that is rendered.
 */
const nameScreen = () => setCurrentScreenName(resolveScreenName({ captureStep: 'consent' }));

/** Nothing is photographed before the player has agreed to it. */
export function ConsentScreen() {
  // The route is worked out when the button is pressed, not while rendering.
  const { submit } = useStepAction(() => captureRoute('document'));
  // On focus and not on mount: a player who comes back from a later screen finds this one still
  // mounted, and its name has to be set again. `useCallback` keeps the function the same, as a new
  // one would run the effect after each render.
  useFocusEffect(useCallback(() => nameScreen(), []));
  // The empty growing view in the content pushes the legal text down towards the button.
  return (
    <CaptureScreen
      title="May we check your ID and your face?"
      subtitle={`The law requires ${brandName} to know its players. With your consent, this takes about a minute.`}
      actions={<Button fluid size="lg" text="I Agree" testID="kyc-consent-agree" onPress={() => void submit()} />}
    >
      <View className="gap-lg py-sm">
        {POINTS.map(({ icon, text }) => (
          <View key={icon} className="flex-row items-center gap-md">
            <Icon name={icon} size="lg" color="fg-primary" decorative />
            <Body size="lg" className="flex-1">
              {text}
            </Body>
          </View>
        ))}
      </View>
      <View className="grow" />
      <Body size="sm" color="fg-moderate">
        {
          'By pressing “I Agree” you consent to this use of your pictures, which includes measurements of your face. See our '
        }
        <InlineLink
          external
          size="sm-bold"
          href={getRegionRegistrationLinks().privacyPolicy}
          testID="kyc-consent-privacy"
        >
          Privacy Policy
        </InlineLink>
        .
      </Body>
    </CaptureScreen>
  );
}
