/*
 * Draws the login as one scrolling page and leaves its state to useLoginFlow, whose values and
 * handlers are passed down to the sections as props. The step picks what the page holds: the code
 * entry, or the form with the jurisdiction row above it and the way to registration below. The
 * save prompt, the password reset overlay and the alert host stand outside that choice and outside
 * the scroll view, so they can show over either step. Registration and password recovery open
 * through the router, while the close button goes through the flow's cancel.
 */
import { hasRegistrationEmail, setRegistrationPrefillEmail } from '@varantis/sign-up-journey/prefillEmail';
import { useRouter } from 'expo-router';
import { use, useEffect } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { LoginScreens, trackFormFlow, trackLoginFormOpened } from '../analytics/loginAnalytics';
import { AlertHost } from './alert/alert';
import { BiometricResetNotice } from './components/BiometricResetNotice';
import { LoginBottomSection } from './components/LoginBottomSection';
import { LoginCloseBar } from './components/LoginCloseBar';
import { LoginFormSection } from './components/LoginFormSection';
import { LoginJurisdictionRow } from './components/LoginJurisdictionRow';
import { LoginLogo } from './components/LoginLogo';
import { LoginMfaSection } from './components/LoginMfaSection';
import { PostMergePasswordResetOverlay } from './components/PostMergePasswordResetOverlay';
import { SaveCredentialsPrompt } from './components/SaveCredentialsPrompt';
import { useLoginFlow, type LoginFlowOptions } from './useLoginFlow';

export interface LoginScreenProps extends LoginFlowOptions {
  onNeedHelpPress: () => void;
}

/**
 * The help handler is split off here, so the hook gets just the options of the flow.
 */
export function LoginScreen({ onNeedHelpPress, ...options }: LoginScreenProps) {
  const router = useRouter();
  const flow = useLoginFlow(options);
  const { biometrics, mfa, postMerge, step } = flow;
  // The context gives null where no provider stands above, while useSafeAreaInsets would throw;
  // hence the fallbacks to 0 below. The bottom padding is never under 24: an inset of 34 gives 34,
  // an inset of 0 or none gives 24.
  const insets = use(SafeAreaInsetsContext);
  // Any step but MFA shows the form.
  const isCodeStep = step === LoginScreens.MFA;

  const openRegistration = () => {
    // Whoever is known by no such address may want an account for it.
    const isUnknown = flow.errorDisplay?.code === 'CREDENTIALS_INVALID';
    // Set before the route opens, so that the registration can find it. A name without "@", such
    // as "sam", is no address and isn't handed over, and neither is one when the registration
    // already has an e-mail.
    if (isUnknown && flow.username.includes('@') && !hasRegistrationEmail()) setRegistrationPrefillEmail(flow.username);
    const registration = '/registration?entry=login';
    // A login without an answer ends with this screen, and would hold back the sign-up.
    if (flow.isLoading) router.replace(registration);
    else router.push(registration);
  };

  // The empty list makes this run once per mount, not with each typed letter. Here and below the
  // tracker's result is returned to React as the cleanup, so a tracker has to return nothing or a
  // function.
  useEffect(() => trackLoginFormOpened(), []);
  // Reports the first step on mount, and after that a step only when it differs from the last one.
  useEffect(() => trackFormFlow(step), [step]);

  return (
    <KeyboardAvoidingView behavior="padding" enabled={Platform.OS !== 'web'} className="flex-1 bg-bg-default">
      <ScrollView
        className="flex-1"
        contentContainerClassName="grow"
        keyboardShouldPersistTaps="handled"
        style={{ paddingTop: insets?.top ?? 0 }}
      >
        <View
          className="w-full max-w-[480px] grow self-center px-lg pt-2"
          style={{ paddingBottom: Math.max(insets?.bottom ?? 0, 24) }}
        >
          <LoginCloseBar onClose={flow.cancel} />
          <LoginLogo />
          {isCodeStep ? (
            <View className="pt-xl">
              <LoginMfaSection mfa={mfa} />
            </View>
          ) : (
            <>
              <LoginJurisdictionRow className="my-4" />
              <View className="gap-4">
                {biometrics.isResetNoticeDue ? <BiometricResetNotice /> : null}
                <LoginFormSection
                  username={flow.username}
                  onUsernameChange={flow.setUsername}
                  password={flow.password}
                  onPasswordChange={flow.setPassword}
                  showFaceIdRow={biometrics.isDeviceReady}
                  faceIdEnabled={biometrics.isWanted}
                  onFaceIdEnabledChange={biometrics.changeWanted}
                  biometricType={biometrics.capability.type}
                  errorDisplay={flow.errorDisplay}
                  isLoading={flow.isLoading}
                  // Browsers fill fields in without telling until something is pressed, so the
                  // button can't wait for a text.
                  isSubmitEnabled={!biometrics.isOverlayBlocking}
                  isJurisdictionRequired={flow.isJurisdictionRequired}
                  onLoginPress={flow.handleLogin}
                  onNeedHelpPress={onNeedHelpPress}
                />
              </View>
              <View className="grow" />
              <LoginBottomSection onCreateAccountPress={openRegistration} />
            </>
          )}
        </View>
      </ScrollView>
      <SaveCredentialsPrompt
        open={biometrics.saveOffer.isOpen}
        biometricType={biometrics.capability.type}
        wasAskedBefore={biometrics.saveOffer.wasAskedBefore}
        onAnswer={biometrics.saveOffer.answer}
      />
      <PostMergePasswordResetOverlay
        open={postMerge !== null}
        title={postMerge?.title ?? ''}
        body={postMerge?.subtext ?? ''}
        onResetPassword={() => {
          // The overlay is open as long as postMerge is set, and a push keeps this screen mounted
          // below the new one. Without closing first, the overlay would still be open there.
          flow.closePostMerge();
          router.push('/support/forgot-password');
        }}
        onDismiss={flow.closePostMerge}
      />
      <AlertHost />
    </KeyboardAvoidingView>
  );
}
