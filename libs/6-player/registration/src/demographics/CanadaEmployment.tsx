/*
 * Shows the step that asks for citizenship, occupation and employer. The answers belong to the
 * shared form state, where each field is known by its id. The occupations are loaded when the step
 * mounts, and serve both as the dropdown's options and to find the id that goes with the chosen
 * name. That id has no field of its own: an effect writes it.
 */
import { CITIZENSHIP_OPTIONS, getOccupations, type Occupation } from '@varantis/sign-up-journey/details';
import { flowActions, ID, registrationFormState } from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import { Link } from '@varantis/ui/Link';
import { Body } from '@varantis/ui/Typography';
import { useEffect, useState } from 'react';
import { Dropdown } from '../fields/Dropdown';
import { InstructionalHeading, InstructionalSubheading } from '../fields/headings';
import { PhoneField } from '../fields/PhoneField';
import { RegistrationGroup } from '../fields/RegistrationGroup';
import { RegistrationTextField } from '../fields/RegistrationTextField';
import { StateDropdown } from '../fields/StateDropdown';
import { FlowAwareContainer } from '../rewards/FlowAwareContainer';

/**
 * Gives an empty list until the occupations have arrived, so the dropdown has no options at first.
 * The effect has no dependencies and does not load them again on later renders.
 */
function useOccupations(): readonly Occupation[] {
  const [occupations, setOccupations] = useState<readonly Occupation[]>([]);
  useEffect(() => {
    // The cleanup turns this off, so a list that arrives after the step has gone is dropped.
    let isWanted = true;
    void getOccupations().then((known) => isWanted && setOccupations(known));
    return () => {
      isWanted = false;
    };
  }, []);
  return occupations;
}

/** What the player does for a living, which the law on money laundering asks for. */
export function CanadaEmployment() {
  const occupations = useOccupations();
  // Read with a subscription, so that a new choice renders the step again and the effect below
  // sees it.
  const chosen = useValue(registrationFormState.values[ID.OCCUPATION_TYPE]);
  // Keeps the id in line with the name. It depends on the list as well, because a name may already
  // be there when the step opens: it finds no id while the list is empty, and gets one when the
  // list arrives.
  useEffect(() => {
    // The dropdown stores the name as its value, so the name is what has to match. If two entries
    // had the same name, the first would give the id.
    const id = occupations.find(({ name }) => name === chosen)?.id;
    // If the list holds Nurse with the id 12, choosing Nurse writes 12. Without a match the id is
    // removed, so that one from an earlier choice does not stay beside another name.
    if (id) registrationFormState.values[ID.OCCUPATION_TYPE_ID].set(id);
    else registrationFormState.values[ID.OCCUPATION_TYPE_ID].delete();
  }, [chosen, occupations]);

  // The limit of 7 on the postal code leaves room for six characters and the space between them,
  // as in A1A 1A1.
  return (
    <FlowAwareContainer>
      <RegistrationGroup>
        <InstructionalHeading>Your employment</InstructionalHeading>
        <InstructionalSubheading>Canadian law requires us to ask for this.</InstructionalSubheading>
        <Link
          size="md-bold"
          className="self-start"
          testID="registration-canada-employment-help"
          onPress={() => flowActions.showOverlay({ kind: 'canada-employment-details' })}
        >
          Why do we ask?
        </Link>
      </RegistrationGroup>
      <RegistrationGroup className="gap-lg">
        <Dropdown id={ID.PLAYER_CITIZENSHIP} title="Citizenship" options={CITIZENSHIP_OPTIONS} />
        <Dropdown
          id={ID.OCCUPATION_TYPE}
          title="Occupation"
          placeholder="Select an occupation"
          options={occupations.map(({ name }) => ({ label: name, value: name }))}
        />
        <RegistrationTextField
          id={ID.JOB_TITLE}
          title="Job title (optional)"
          autoComplete={'organization-title' as never}
          autoCapitalize="words"
        />
      </RegistrationGroup>
      <RegistrationGroup className="gap-lg">
        <Body size="md-bold">Your employer, if you have one</Body>
        <RegistrationTextField
          id={ID.EMPLOYER}
          title="Name"
          autoComplete={'organization' as never}
          autoCapitalize="words"
        />
        <PhoneField id={ID.EMPLOYER_PHONE} title="Phone number" testID={ID.EMPLOYER_PHONE} />
        <RegistrationTextField id={ID.EMPLOYER_ADDRESS} title="Street address" autoComplete="off" />
        <RegistrationTextField id={ID.EMPLOYER_CITY} title="City" autoComplete="off" autoCapitalize="words" />
        <StateDropdown isCanadian optional id={ID.EMPLOYER_PROVINCE} testID={ID.EMPLOYER_PROVINCE} />
        <RegistrationTextField
          id={ID.EMPLOYER_POSTAL_CODE}
          title="Postal code"
          autoComplete="off"
          autoCapitalize="characters"
          maxLength={7}
          parse={(text) => text.toUpperCase()}
        />
      </RegistrationGroup>
    </FlowAwareContainer>
  );
}
