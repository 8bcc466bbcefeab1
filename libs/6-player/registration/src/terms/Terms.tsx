/*
 * Shows the terms of the player's jurisdiction, as boxes to tick or as a plain list, and keeps
 * "Confirm" disabled until each box is ticked. The ticks live in the registration form as a JSON
 * list and are parsed on each render, so toggling one writes the form and the new value comes back
 * through the subscription. Confirming signs the player up directly or first opens the responsible
 * gaming sheet, which then does so itself.
 */
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { trackRegistrationTosViewed, useImpression } from '@varantis/sign-up-journey/analytics';
import { flowActions, ID, registrationFlowState, registrationFormState } from '@varantis/sign-up-journey/flow';
import { getProduct } from '@varantis/sign-up-journey/offerContent';
import {
  BulletList,
  CheckList,
  getRegistrationLinksForJurisdiction,
  getTermsOfServiceForJurisdiction,
} from '@varantis/sign-up-journey/terms';
import { ResponsibleGamingFooter } from '@varantis/sign-up-journey/views';
import { useValue } from '@varantis/state';
import { Heading } from '@varantis/ui/Typography';
import RegistrationContainer from '../container/RegistrationContainer';
import { InstructionalSubheading } from '../fields/headings';
import { RegistrationGroup } from '../fields/RegistrationGroup';
import { useSignUp } from '../signUp/useSignUp';
import { MarketingToggle } from './MarketingToggle';

/** A list made for other terms counts for nothing. */
function readTicks(stored: string | undefined, count: number): boolean[] {
  // An unset value becomes an empty string, which isn't valid JSON, so it ends in the catch just
  // like damaged text.
  try {
    const ticks: unknown = JSON.parse(stored ?? '');
    // With three terms a stored "[true,true]" is dropped and all three start unticked, so old
    // consent can't count for a changed list. Entries other than a real true, such as 1 or "true",
    // become false.
    if (Array.isArray(ticks) && ticks.length === count) return ticks.map((tick) => tick === true);
  } catch {
    // Nothing is ticked yet.
  }
  return Array.from({ length: count }, () => false);
}

/** The last step: "Confirm" opens the account. */
export function Terms() {
  const signUp = useSignUp();
  const { jurisdictionCode } = useCurrentJurisdiction();
  const { hasTermsOfServiceCheckbox, hasDirectMarketing, requiresCanadaScreens } = useValue(
    registrationFlowState.context,
  );
  const firstName = useValue(registrationFormState.values[ID.FIRST_NAME]) ?? '';
  const stored = useValue(registrationFormState.values[ID.TERMS_CHECKBOXES]);
  useImpression(() => trackRegistrationTosViewed());

  const terms = getTermsOfServiceForJurisdiction(jurisdictionCode ?? '');
  const links = getRegistrationLinksForJurisdiction(jurisdictionCode ?? '');
  // Without checkboxes the count is 0 and the list empty. "every" is true for an empty list, so
  // the button is enabled from the start.
  const ticks = readTicks(stored, hasTermsOfServiceCheckbox ? terms.length : 0);

  function toggle(changed: number) {
    // Builds a new list from the ticks of this render and stores it whole. With [true, false],
    // toggling index 1 stores "[true,true]".
    const next = ticks.map((tick, index) => (index === changed ? !tick : tick));
    registrationFormState.values[ID.TERMS_CHECKBOXES].set(JSON.stringify(next));
  }

  // Where the sheet comes first, this is done as soon as the sheet has been requested, with no
  // account yet. Otherwise it waits for the sign-up.
  async function confirm() {
    // In Canada the player first reads how to set themselves limits, and signs up from there.
    if (requiresCanadaScreens) flowActions.showOverlay({ kind: 'responsible-gaming' });
    else await signUp();
  }

  return (
    <RegistrationContainer
      buttonCta="Confirm"
      isCtaDisabled={!ticks.every(Boolean)}
      onValid={confirm}
      afterButton={<ResponsibleGamingFooter />}
    >
      <RegistrationGroup>
        <Heading size="2xl-bold" role="heading" aria-level={1} className="mb-xs" testID="registration-terms-header">
          {`${firstName}, you're almost done!`}
        </Heading>
        <InstructionalSubheading>
          {`Confirm the below to verify your identity & start ${getProduct() === 'sportsbook' ? 'betting' : 'playing'}`}
        </InstructionalSubheading>
      </RegistrationGroup>
      <RegistrationGroup>
        {hasTermsOfServiceCheckbox ? (
          <CheckList items={terms} isCheckeds={ticks} handleToggleIsChecked={toggle} registrationLinks={links} />
        ) : (
          <BulletList items={terms} registrationLinks={links} />
        )}
      </RegistrationGroup>
      {hasDirectMarketing && (
        <RegistrationGroup>
          <MarketingToggle />
        </RegistrationGroup>
      )}
    </RegistrationContainer>
  );
}
