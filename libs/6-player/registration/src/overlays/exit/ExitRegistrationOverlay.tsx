/*
 * Holds the sheet that asks a player to think again before leaving the registration.
 * hasMfaCompleted$ picks one of two contents, and both only hand presses up to the overlay, which
 * reports them and then closes the sheet, navigates or opens the app download. The handlers report
 * before they close or navigate, so the figures still describe the place the player is leaving.
 */
import { BRANDS, getBrand, isCasinoOnly } from '@varantis/core-buildtime-config';
import {
  CtaTexts,
  Locations,
  trackCTAClick,
  trackRegistrationExitShown,
  trackRegistrationFormCanceled,
  useImpression,
} from '@varantis/sign-up-journey/analytics';
import { useAppDownload, useExitNavigation } from '@varantis/identity/exits';
import { flowActions, hasMfaCompleted$ } from '@varantis/sign-up-journey/flow';
import { SheetOverlay } from '@varantis/sign-up-journey/views';
import { isMobileBrowser } from '@varantis/identity/webExits';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { ProgressBar } from '@varantis/ui/ProgressBar';
import { Body } from '@varantis/ui/Typography';
import { usePathname } from 'expo-router';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { routeNameFromPath } from '../../container/headerBackAction';
import { WelcomeOfferBanner } from '../../offers/WelcomeOfferBanner';
import { computeExitStepPosition } from './computeExitStepPosition';
import { getExitReport } from './exitReport';

const BAR_DELAY_MS = 300;

interface PreMfaContentProps {
  onContinue: () => void;
  onLoginInstead: () => void;
  onFinishLater: () => void;
}

function PreMfaContent({ onContinue, onLoginInstead, onFinishLater }: PreMfaContentProps) {
  const account = getBrand() === BRANDS.BQ ? 'Brockfield Nevada' : 'Varantis sportsbook or casino';
  const start = isCasinoOnly ? 'playing your first game' : 'placing your first bet';
  return (
    <View className="gap-lg">
      <Body size="md" color="fg-moderate">
        {`You're just a few steps away from ${start}. Already have a ${account} account? Log in instead`}
      </Body>
      <WelcomeOfferBanner bare hideInfoIcon disablePress />
      <View className="gap-xs">
        <Button fluid text="Continue sign up" testID="registration-exit-continue" onPress={onContinue} />
        <Button
          fluid
          type="secondary"
          text="Log in instead"
          testID="registration-exit-log-in-instead"
          onPress={onLoginInstead}
        />
        <Button
          fluid
          type="minimal"
          size="sm"
          text="Finish later"
          testID="registration-exit-finish-later"
          onPress={onFinishLater}
        />
      </View>
    </View>
  );
}

interface PostMfaContentProps {
  onFinishSignUp: () => void;
  onStartOverLater: () => void;
  /** Steps that are done. */
  stepIndex: number;
  totalSteps: number;
}

function PostMfaContent({ onFinishSignUp, onStartOverLater, stepIndex, totalSteps }: PostMfaContentProps) {
  // The step in hand is counted too: a stepIndex of 7 with 13 steps gives 8 / 13, so 62. The
  // result never falls below 1, and a total of 0, which would spoil the division, gives 50.
  const percent = totalSteps > 0 ? Math.max(1, Math.round(((stepIndex + 1) / totalSteps) * 100)) : 50;
  // Starts at 0 so that the bar has a distance to grow. The marker and the accessibility label use
  // percent itself and show the final figure from the first render.
  const [shownPercent, setShownPercent] = useState(0);
  // The bar grows before the player's eyes, once the sheet stands still.
  useEffect(() => {
    const timer = setTimeout(() => setShownPercent(percent), BAR_DELAY_MS);
    // A new percent or an unmount cancels the waiting timer, so no outdated figure is set
    // afterwards.
    return () => clearTimeout(timer);
  }, [percent]);
  return (
    <View className="gap-lg">
      <Body size="md" color="fg-moderate">
        {"Your progress won't be saved so you'll need to start from the beginning next time."}
      </Body>
      <View className="gap-sm rounded-md bg-bg-primary-minimal p-md">
        <View className="flex-row justify-between">
          <Body size="xs-bold" color="fg-moderate">
            Your progress
          </Body>
          <Body size="xs-bold" color="fg-primary">
            Almost done
          </Body>
        </View>
        {/* Room for half of the marker, which rides on the end of the bar. */}
        <View className="px-xs">
          <ProgressBar
            size="sm"
            status="default"
            barColor="status-positive"
            percent={shownPercent}
            marker={`${percent}%`}
            accessibilityLabel={`Registration ${percent}% complete`}
            duration={800}
          />
        </View>
      </View>
      <WelcomeOfferBanner bare hideInfoIcon disablePress />
      <View className="gap-xs">
        <Button fluid text="Finish sign up" testID="registration-exit-finish-sign-up" onPress={onFinishSignUp} />
        <Button
          fluid
          type="minimal"
          size="sm"
          text="I'll start over later"
          testID="registration-exit-start-over-later"
          onPress={onStartOverLater}
        />
      </View>
    </View>
  );
}

const press = (ctaText: string) => trackCTAClick({ ctaText, location: Locations.EXIT_REGISTRATION });

/** Asks whoever leaves a registration whether they really want to. */
export function ExitRegistrationOverlay() {
  // computeExitStepPosition looks this name up among the capture steps and the listed screens; a
  // name found in neither counts as the first step.
  const path = routeNameFromPath(usePathname());
  const hasPassedCode = useValue(hasMfaCompleted$);
  const { exit, login } = useExitNavigation();
  const { openAppDownload } = useAppDownload();
  const { stepNumber, totalSteps } = computeExitStepPosition(path);
  useImpression(() => trackRegistrationExitShown(getExitReport(path)));

  // Takes the CTA's text and returns the press handler. Staying reports the click alone, without a
  // cancelled form.
  const stay = (ctaText: string) => () => {
    press(ctaText);
    flowActions.closeOverlay();
  };
  // Finishing later and logging in both send two reports, the click and the cancelled form, and
  // exitAction tells them apart. The figures are gathered anew at the press, so the time in
  // registration includes the time spent on this sheet.
  const reportLeaving = (ctaText: string, exitAction: 'finish_later_tap' | 'login_tap') => {
    press(ctaText);
    trackRegistrationFormCanceled({ ...getExitReport(path), exitAction });
  };
  // The active overlay lives in the shared flow state and not in this route. Left set, it would
  // still be there for the next host that comes to the front.
  const finishLater = (ctaText: string) => () => {
    reportLeaving(ctaText, 'finish_later_tap');
    flowActions.closeOverlay();
    exit();
  };
  // On a phone's browser closing is left to openAppDownload, which gets closeOverlay as a
  // callback: where the app can't be opened the sheet stays, and the player can choose again.
  // Elsewhere the sheet closes at once and the login follows.
  const logInInstead = () => {
    reportLeaving(CtaTexts.LOG_IN_INSTEAD, 'login_tap');
    // Who has an account and a phone in hand logs in to the app.
    if (isMobileBrowser()) return void openAppDownload(flowActions.closeOverlay);
    flowActions.closeOverlay();
    login();
  };

  // Dismissing the sheet goes straight to closeOverlay, so neither the click nor the cancelled
  // form is reported from here.
  return (
    <SheetOverlay
      open
      onOpenChange={flowActions.closeOverlay}
      content={{
        title: hasPassedCode ? "You're almost there!" : 'Before you go...',
        ids: { ctas: { close: { testID: 'registration-exit-close' } } },
      }}
    >
      {hasPassedCode ? (
        <PostMfaContent
          stepIndex={stepNumber - 1}
          totalSteps={totalSteps}
          onFinishSignUp={stay(CtaTexts.FINISH_SIGN_UP)}
          onStartOverLater={finishLater(CtaTexts.START_OVER_LATER)}
        />
      ) : (
        <PreMfaContent
          onContinue={stay(CtaTexts.CONTINUE_SIGN_UP)}
          onLoginInstead={logInInstead}
          onFinishLater={finishLater(CtaTexts.FINISH_LATER)}
        />
      )}
    </SheetOverlay>
  );
}
