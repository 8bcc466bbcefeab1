/*
 * Tells the player that an email address or phone number is taken, or that a new account is ready
 * and needs a login. The wording and buttons follow the active overlay in the flow state. Two
 * buttons leave the sign-up through `leaveBy`, for the login or the help route, while closing the
 * sheet or choosing another address or number runs `stay`, which leads back to the field in
 * question.
 */
import {
  CtaTexts,
  Locations,
  trackCTAClick,
  trackFormFlow,
  trackRegistrationCancel,
  useImpression,
} from '@varantis/sign-up-journey/analytics';
import { DUPLICATE_ACCOUNT_ROUTES, goToLogin } from '@varantis/identity/exits';
import { flowActions, ID, registrationFlowState, screenConfigs, screens$ } from '@varantis/sign-up-journey/flow';
import { SheetOverlay } from '@varantis/sign-up-journey/views';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { focusField } from '../fields/focusRegistry';
import { resolveFirstErroredField } from '../signUp/resolveFirstErroredField';

const location = Locations.EXISTING_ACCOUNT_ERROR;

/** The address or the number belongs to an account: whose it is can log in, and everybody else uses another. */
export function ExistingAccountOverlay() {
  const router = useRouter();
  const overlay = useValue(registrationFlowState.activeOverlay);
  // With no overlay, or one of another kind, the email wording applies and the destructuring still
  // has an object to read.
  const { field, isNew = false } = overlay?.kind === 'existing-account' ? overlay : { field: 'email' };
  const isPhone = field === 'phone';
  const what = isPhone ? 'mobile number' : 'email address';
  useImpression(() => trackFormFlow({ currentStep: location }));

  // Called while rendering to make a press handler. The overlay lives in shared state, so it is
  // closed explicitly before the navigation starts.
  const leaveBy = (ctaText: string, go: () => void) => () => {
    trackCTAClick({ ctaText, location });
    flowActions.closeOverlay();
    go();
  };

  // Also runs when the sheet itself reports that it was closed.
  function stay() {
    trackRegistrationCancel({ currentStep: location });
    flowActions.closeOverlay();
    // A new account has no field to correct, so closing the sheet is enough.
    if (isNew) return;
    // Finds the screen that holds the rejected field: 'phone' looks for `ID.MOBILE`, anything else
    // for `ID.EMAIL`. `peek` reads the screens without subscribing, as this runs in an event
    // handler.
    const found = resolveFirstErroredField([isPhone ? ID.MOBILE : ID.EMAIL], screens$.peek(), screenConfigs);
    const route = found && flowActions.goToScreen(found.screenId, 'back');
    // Without a matching screen or a route the player stays where they are, with the overlay
    // already closed.
    if (!found || !route) return;
    router.dismissTo(route);
    focusField(found.field, true);
  }

  return (
    <SheetOverlay
      open
      showClose
      onOpenChange={(isOpen) => !isOpen && stay()}
      content={{
        icon: { name: 'icon_ui_info', size: 44, color: 'fg-primary' },
        title: isNew ? 'Your account is ready' : 'You already have an account',
        body: isNew
          ? 'Log in with your email address and password to go on.'
          : `This ${what} belongs to an account. Log in to it, or use another ${what} to sign up.`,
        ids: { ctas: { close: { testID: 'registration-existing-account-close' } } },
        footer: (
          <View className="w-full gap-xs">
            <Button
              fluid
              text="Log In"
              testID="registration-existing-account-login"
              onPress={leaveBy(CtaTexts.LOG_IN_INSTEAD, () => goToLogin(router))}
            />
            {!isNew && (
              <Button
                fluid
                type="secondary"
                text={isPhone ? 'Use Another Number' : 'Use Another Email'}
                testID="registration-existing-account-cancel"
                onPress={stay}
              />
            )}
            <Button
              fluid
              type="minimal"
              text="I Need Help Logging In"
              testID="registration-existing-account-need-help"
              onPress={leaveBy(CtaTexts.I_NEED_HELP, () => router.push(DUPLICATE_ACCOUNT_ROUTES.NEED_HELP))}
            />
          </View>
        ),
      }}
    />
  );
}
