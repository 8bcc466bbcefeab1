/*
 * Shows the prefilled details and lets the player accept, edit or reject them. All of it works on
 * the shared form values: confirming runs the validators of the details step over them, and
 * editing opens the form on the same record. The flag set by openForm marks that detour, and the
 * focus effect takes it back when the player returns.
 */
import { trackCTAClick, trackPiiAutofilled, useImpression } from '@varantis/sign-up-journey/analytics';
import {
  type FieldValues,
  flowActions,
  getStepRoute,
  ID,
  PATHS,
  REGION_IDS,
  registrationFlowState,
  registrationFormState,
} from '@varantis/sign-up-journey/flow';
import { platformNow } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { Link } from '@varantis/ui/Link';
import { Body } from '@varantis/ui/Typography';
import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parse } from 'date-fns/parse';
import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback } from 'react';
import { View } from 'react-native';
import RegistrationContainer from '../container/RegistrationContainer';
import { focusField } from '../fields/focusRegistry';
import { InstructionalHeading, InstructionalSubheading } from '../fields/headings';
import { InformationalBadge } from '../fields/InformationalBadge';
import { RegistrationGroup } from '../fields/RegistrationGroup';
import { WelcomeOfferBanner } from '../offers/WelcomeOfferBanner';
import { runValidators } from '../validation/runValidators';
import { validatorsOf } from '../validation/stepValidators';

const LOCATION = 'prefill_confirmation';

/**
 * Turns "03/07/1990" into "March 7, 1990". Text that doesn't parse, an empty one included, is
 * returned as it is, where format would throw.
 */
function describeDate(value: string): string {
  const date = parse(value, 'MM/dd/yyyy', new Date(platformNow()));
  return isValid(date) ? format(date, 'MMMM d, yyyy') : value;
}

/**
 * A code that isn't in the table is shown itself.
 */
const stateName = (code: string) => REGION_IDS[code as keyof typeof REGION_IDS]?.description ?? code;

function rowsOf(values: FieldValues) {
  const text = (id: keyof FieldValues) => values[id] ?? '';
  // Empty parts are dropped before joining, so an address without a second line gets no trailing
  // comma.
  const street = [text(ID.ADDRESS_LINE_ONE), text(ID.ADDRESS_LINE_TWO)].filter(Boolean).join(', ');
  const town = `${text(ID.CITY)}, ${stateName(text(ID.STATE))} ${text(ID.ZIP)}`;
  return [
    { label: 'Legal name', lines: [`${text(ID.FIRST_NAME)} ${text(ID.LAST_NAME)}`] },
    { label: 'Date of birth', lines: [describeDate(text(ID.DOB))] },
    { label: 'Home address', lines: [street, town] },
    { label: 'Social security number', lines: [`••• •• ${text(ID.SSN)}`] },
  ];
}

/** What was found, for the player to confirm before it is sent anywhere. */
export function ProveConfirmIdentity() {
  const router = useRouter();
  // A copy, since the store changes its record in place.
  const values = useValue(() => ({ ...registrationFormState.values.get() }));
  // Decides whether "That's not me" is offered at all; without it the player can only confirm or
  // edit.
  const mayOptOut = useValue(registrationFlowState.context.proveOptOutEnabled);
  useImpression(() => trackPiiAutofilled({ status: 'success' }));

  // Runs at each return to this screen and not just at the first mount, which a plain effect would
  // miss while the screen stays in the stack. useCallback keeps it from running again at every
  // render.
  useFocusEffect(
    useCallback(() => {
      // Back from the form, where the details may have been changed: they are confirmed here again.
      flowActions.setManualProveConfirmIdentity(false);
      // The first name stands for the whole record: without it there is nothing to confirm, and
      // the player goes back to the search.
      if (!registrationFormState.values[ID.FIRST_NAME].peek()) router.dismissTo(getStepRoute(PATHS.FIND_INFO));
    }, [router]),
  );

  // Only prepares the way and returns the route. The edit link pushes it itself, while confirm
  // hands it back through onValid.
  function openForm() {
    flowActions.clearFieldErrorNotice();
    flowActions.setManualProveConfirmIdentity(true);
    return flowActions.goToScreen(PATHS.DETAILS);
  }
  /** What was found, or changed since, may not do for an account: the form says why. */
  async function confirm() {
    // Copied because the store changes its record in place: the validators are awaited, and an
    // edit meanwhile would otherwise alter what they are checking.
    const form = { ...registrationFormState.values.peek() };
    // These are the rules of the details form, so prefilled data gets no easier check than typed
    // data. Within this function isValid is their verdict and hides the date-fns function of that
    // name.
    const { isValid, errors, firstErrorField } = await runValidators(validatorsOf(PATHS.DETAILS), form);
    if (isValid) return flowActions.nextScreen();
    // The errors are stored before the form opens, as they belong to the shared state that
    // outlives this screen.
    registrationFormState.errors.assign(errors);
    if (firstErrorField) focusField(firstErrorField, true);
    return openForm();
  }
  function edit() {
    trackCTAClick({ ctaText: 'edit my details', location: LOCATION });
    const route = openForm();
    // A push keeps this screen beneath the form, so going back leads here and the focus effect
    // runs again.
    if (route) router.push(route);
  }
  function reject() {
    trackCTAClick({ ctaText: "that's not me", location: LOCATION });
    const route = flowActions.chooseNotMe();
    // Nothing is left here to come back to.
    if (route) router.replace(route);
  }

  return (
    <RegistrationContainer buttonCta="Yes, that's me" onValid={confirm}>
      <RegistrationGroup>
        <InstructionalHeading>{`Is this you, ${values[ID.FIRST_NAME] ?? ''}?`}</InstructionalHeading>
        <InstructionalSubheading>Check that everything is as it stands on your ID.</InstructionalSubheading>
      </RegistrationGroup>
      <WelcomeOfferBanner variant="slim" />
      <RegistrationGroup className="gap-md">
        <InformationalBadge icon="icon_ui_checkmark" label="Filled in for you" />
        <View className="fs-exclude rounded-lg border border-fg-minimal px-md" testID="registration-identity">
          {rowsOf(values).map(({ label, lines }, index) => (
            <View key={label} className={index > 0 ? 'gap-2xs border-t border-fg-minimal py-md' : 'gap-2xs py-md'}>
              <Body size="sm" color="fg-moderate">
                {label}
              </Body>
              {lines.map((line) => (
                <Body key={line} size="md-bold">
                  {line}
                </Body>
              ))}
            </View>
          ))}
        </View>
        <View className="flex-row justify-between">
          <Link size="md-bold" testID="registration-identity-edit" onPress={edit}>
            Edit my details
          </Link>
          {mayOptOut ? (
            <Link size="md-bold" testID="registration-identity-not-me" onPress={reject}>
              That's not me
            </Link>
          ) : null}
        </View>
      </RegistrationGroup>
    </RegistrationContainer>
  );
}
