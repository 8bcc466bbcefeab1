/*
 * Draws the screens on which a player corrects one part of their attested details. Each keeps its
 * edits in local state, leaves the save button disabled until the input will do, and hands onSave
 * just the fields it is about. The name, job title and employer screens come from one factory;
 * phone, occupation and political exposure have their own because they ask a service, search a
 * list or offer fixed answers. Nothing here sends the change: comparing it with the current
 * details is left to getConfirmAttestationBody.
 */
import { findNameError, formatUsPhoneInput, toPlainText, toUsPhoneDigits } from '@varantis/account-flow';
import { getCurrentApiUniverse, getCurrentJurisdiction, isCanadianRegion } from '@varantis/core-jurisdiction';
import { useIsShown } from '@varantis/platform';
import {
  CANADA_PEP_HIO_OPTIONS,
  checkIdentifierUniqueness,
  getOccupations,
  type Occupation,
  PEP_HIO_ANSWERS,
  PEP_HIO_EXPLANATION,
  PEP_HIO_QUESTION,
} from '@varantis/sign-up-journey/details';
import { Icon } from '@varantis/ui/Icon';
import { ListRow } from '@varantis/ui/ListRow';
import { RadioGroup } from '@varantis/ui/RadioGroup';
import { TextField } from '@varantis/ui/TextField';
import { Body } from '@varantis/ui/Typography';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { AttestedDetails, DetailChanges } from './attestation';
import { ChangeFieldWrapper } from './ChangeFieldWrapper';

export interface ChangeProps {
  /** As they stand, with what was changed a moment ago. */
  current: AttestedDetails;
  /** Hands the change over and goes back to the list. */
  onSave: (changes: DetailChanges) => void;
}

/**
 * Counted on the text after toPlainText, not on what was typed.
 */
const SHORTEST = 2;

type TextKey = 'firstName' | 'lastName' | 'jobTitle' | 'employerName';

/**
 * A field without findError is held to the shortest length alone.
 */
interface TextChange {
  subtitle: string;
  description: string;
  fields: readonly { key: TextKey; label: string; maxLength: number; findError?: (text: string) => string | null }[];
}

const NEEDS_CHECK = 'may require additional verification to ensure compliance with local regulations.';

/** Screens of plain texts, each of which must be filled in. */
const changeTexts = ({ fields, ...frame }: TextChange) =>
  function ChangeTexts({ current, onSave }: ChangeProps) {
    // Takes in all of current, but only the keys named in fields are read later. It is an initial
    // value: a new current does not replace what is being typed.
    const [values, setValues] = useState<Partial<Record<TextKey, string>>>(current);
    // Built from fields, so onSave gets every field of this screen and no other. For a name both
    // parts go along even if one was edited, which the request needs because it takes first and
    // last from the changes.
    const texts = Object.fromEntries(fields.map(({ key }) => [key, toPlainText(values[key] ?? '')]));
    // Judges the text as typed, while the length is measured on the plain text. The || turns an
    // empty message into no error.
    const errorOf = ({ key, findError }: (typeof fields)[number]) => findError?.(values[key] ?? '') || undefined;
    const isComplete = Object.values(texts).every((text) => text.length >= SHORTEST) && !fields.some(errorOf);
    // The keyboard's submit key calls this too and knows nothing of the disabled button, so
    // completeness is tested here again.
    const save = () => isComplete && onSave(texts);
    return (
      <ChangeFieldWrapper {...frame} isDisabled={!isComplete} onSave={save}>
        {fields.map((field, index) => {
          const { key, label, maxLength } = field;
          const error = errorOf(field);
          return (
            <TextField
              key={key}
              label={label}
              status={error ? 'negative' : undefined}
              statusMessage={error}
              labelTextSize="md-bold"
              testID={`attestation-change-${key}`}
              autoFocus={index === 0}
              maxLength={maxLength}
              value={values[key] ?? ''}
              onChange={(text) => setValues((held) => ({ ...held, [key]: text }))}
              onSubmitEditing={save}
            />
          );
        })}
      </ChangeFieldWrapper>
    );
  };

/**
 * Made once, when the module loads. Calling changeTexts while drawing would give React a new
 * component type each time, and the typed text would be lost with the old one.
 */
export const ChangeName = changeTexts({
  subtitle: 'Change your legal name',
  description:
    'By submitting a name change request, you will be required to complete identity verification and provide updated documentation.',
  fields: [
    { key: 'firstName', label: 'First name', maxLength: 24, findError: findNameError },
    { key: 'lastName', label: 'Last name', maxLength: 24, findError: findNameError },
  ],
});

export const ChangeJobTitle = changeTexts({
  subtitle: 'Change your job title',
  description: `Changing your job title ${NEEDS_CHECK}`,
  fields: [{ key: 'jobTitle', label: 'Position or job title', maxLength: 48 }],
});

export const ChangeEmployerName = changeTexts({
  subtitle: 'Change your employer',
  description: `Changing your employer ${NEEDS_CHECK}`,
  fields: [{ key: 'employerName', label: 'Employer', maxLength: 48 }],
});

/**
 * Keeps bare digits in state and formats them only for display, so that the length test, the
 * comparison with the current number and the saved value all work on the same ten digits.
 */
export function ChangePhoneNumber({ current, onSave }: ChangeProps) {
  const [digits, setDigits] = useState(current.mobileNumber);
  const [message, setMessage] = useState('');
  const [isPending, setIsPending] = useState(false);
  const isShown = useIsShown();
  const flag = isCanadianRegion(getCurrentJurisdiction()?.jurisdictionCode)
    ? 'flag_canada'
    : 'flag_united_states_of_america';

  async function save() {
    // Reached from the button and from the submit key; a second call while a check is pending ends
    // here.
    if (digits.length < 10 || isPending) return;
    // An unchanged number goes to onSave without a check, and getConfirmAttestationBody then finds
    // no difference to send.
    if (digits !== current.mobileNumber) {
      setIsPending(true);
      const universe = getCurrentApiUniverse() ?? '';
      // Both outcomes end as a text, and the empty one means the number is free. A failed request
      // becomes a message as well, so it does not throw out of save. For the digits 6015550142 the
      // value asked about is +16015550142.
      const refusal = await checkIdentifierUniqueness({ field: 'phone', value: `+1${digits}`, universe }).then(
        (isFree) => (isFree ? '' : 'This phone number is already in use'),
        () => 'Unable to validate phone number. Please try again.',
      );
      // Cleared before the refusal is looked at, or a refused number would leave the screen
      // pending with no second try.
      setIsPending(false);
      setMessage(refusal);
      // Whoever went back meanwhile has given the number up.
      if (refusal || !isShown.current) return;
    }
    // Saves the digits this call began with, which are the ones that were checked.
    onSave({ mobileNumber: digits });
  }

  return (
    <ChangeFieldWrapper
      subtitle="Change your phone number"
      description="To update your phone number, edit your information below. After submission, you'll need to verify the change using multi-factor authentication."
      isDisabled={digits.length < 10}
      isPending={isPending}
      onSave={() => void save()}
    >
      <TextField
        label="Mobile phone number"
        labelTextSize="md-bold"
        testID="attestation-change-phone"
        leadingIcon={<Icon name={flag} size={24} decorative />}
        autoFocus
        inputMode="tel"
        mostSigns={10}
        autoComplete="tel-national"
        textContentType="telephoneNumber"
        value={formatUsPhoneInput(digits)}
        status={message ? 'negative' : undefined}
        statusMessage={message || undefined}
        onChange={(text) => {
          // The message was about the former number, so it goes with the first edit.
          setDigits(toUsPhoneDigits(text));
          setMessage('');
        }}
        onSubmitEditing={() => void save()}
      />
    </ChangeFieldWrapper>
  );
}

/**
 * Lets the player search the known occupations and pick one. Typed text alone cannot be saved:
 * chosen is filled by pressing a row and by nothing else.
 */
export function ChangeOccupation({ onSave }: ChangeProps) {
  const [occupations, setOccupations] = useState<readonly Occupation[]>([]);
  const [query, setQuery] = useState('');
  const [chosen, setChosen] = useState('');
  useEffect(() => {
    // Keeps a list that arrives after the screen has gone from being put into its state.
    let isWanted = true;
    void getOccupations().then((known) => isWanted && setOccupations(known));
    return () => {
      isWanted = false;
    };
  }, []);

  const wanted = query.trim().toLowerCase();
  // An empty query is part of every name, so the whole list shows before anything is typed. Once a
  // name is chosen, the list closes.
  const found = chosen ? [] : occupations.filter(({ name }) => name.toLowerCase().includes(wanted));
  return (
    <ChangeFieldWrapper
      subtitle="Change your occupation"
      description={`Changing your occupation ${NEEDS_CHECK}`}
      isDisabled={!chosen}
      onSave={() => onSave({ occupation: chosen })}
    >
      <TextField
        label="Occupation"
        labelTextSize="md-bold"
        testID="attestation-change-occupation"
        autoFocus
        value={query}
        onChange={(text) => {
          // Editing after a choice drops it, so the saved occupation cannot differ from the one in
          // the field.
          setQuery(text);
          setChosen('');
        }}
      />
      <View>
        {found.map(({ name }, index) => {
          // Never -1, because found holds only names that contain wanted. With "eng", "Sales
          // Engineer" gives 6 and is cut into "Sales ", a bold "Eng" and "ineer"; cutting the name
          // itself keeps its capitals.
          const at = name.toLowerCase().indexOf(wanted);
          return (
            <ListRow
              key={name}
              label={name}
              testID={`attestation-occupation-suggestion-${index}`}
              onPress={() => {
                setQuery(name);
                setChosen(name);
              }}
            >
              <Body size="md">
                {name.slice(0, at)}
                <Body size="md-bold">{name.slice(at, at + wanted.length)}</Body>
                {name.slice(at + wanted.length)}
              </Body>
            </ListRow>
          );
        })}
      </View>
    </ChangeFieldWrapper>
  );
}

/**
 * Starts without an answer, whatever was said before, so the player has to choose. Any answer but
 * PEP_NONE is handed over as true; a false is later left out of the request.
 */
export function ChangePoliticalExposure({ onSave }: ChangeProps) {
  const [answer, setAnswer] = useState<string>();
  return (
    <ChangeFieldWrapper
      subtitle={PEP_HIO_QUESTION}
      description={PEP_HIO_EXPLANATION}
      isDisabled={!answer}
      onSave={() => onSave({ isPepHio: answer !== CANADA_PEP_HIO_OPTIONS.PEP_NONE })}
    >
      <RadioGroup
        options={PEP_HIO_ANSWERS}
        value={answer}
        accessibilityLabel={PEP_HIO_QUESTION}
        testID="attestation-pep-hio"
        onChange={setAnswer}
      />
    </ChangeFieldWrapper>
  );
}
