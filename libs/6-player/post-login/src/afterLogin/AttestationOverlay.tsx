/*
 * Shows players the details held about them, lets them correct each one, and sends the
 * confirmation. Corrections gather in local state and are sent together on Confirm. The answer
 * either settles the matter or brings a challenge, which swaps the list for a code sheet. Both
 * requests pass through run, which clears the old error, guards against a change of player and
 * turns a throw into a message; both end in finish, which reads the resulting status and decides
 * where the player goes next.
 */
import { formatCityStateZip, formatPhone } from '@varantis/account-flow/format';
import { HoldingOverlay } from '@varantis/responsible-gaming/holding';
import { authService, useAuthState } from '@varantis/core-auth';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { Kyc, type KycResult } from '@varantis/core-kyc/store';
import { isUnanswered } from '@varantis/core-networking';
import { CodeSheet } from '@varantis/sign-up-journey/CodeSheet';
import { authenticateMfaCode } from '@varantis/sign-up-journey/details';
import { applyKycResultToStore, postProvideReAttestation } from '@varantis/identity/kyc';
import { playerScope, useOneRun } from '@varantis/platform';
import { Badge } from '@varantis/ui/Badge';
import { Button } from '@varantis/ui/Button';
import { showToast } from '@varantis/ui/Toast';
import { Body, Heading } from '@varantis/ui/Typography';
import { useState, type ComponentType } from 'react';
import { View } from 'react-native';
import { useBackOnWeb } from '../views/useBackOnWeb';
import { useWindowLook } from '../views/useWindowLook';
import { WindowStep } from '../views/WindowStep';
import { getAttestedDetails, getConfirmAttestationBody, type AttestedDetails, type DetailChanges } from './attestation';
import { ChangeAddress } from './ChangeAddress';
import {
  ChangeEmployerName,
  ChangeJobTitle,
  ChangeName,
  ChangeOccupation,
  ChangePhoneNumber,
  ChangePoliticalExposure,
  type ChangeProps,
} from './changeScreens';
import { hasGoneOn$, tellOnReturn, useHasGoneOn } from './useHasGoneOn';

/**
 * One row of the list and the screen that edits it. The row is left out when show gives undefined,
 * and marked as updated when one of its fields differs from the stored details, so typing the old
 * value again removes the mark.
 */
interface Section {
  header: string;
  fields: readonly (keyof AttestedDetails)[];
  show: (details: AttestedDetails) => string | undefined;
  Screen: ComponentType<ChangeProps>;
}

/**
 * Rows appear in this order. The header also serves as React key, as title of the edit screen and
 * as part of the test ID, so it has to be unique.
 */
const SECTIONS: readonly Section[] = [
  {
    header: 'Legal name',
    fields: ['firstName', 'lastName'],
    show: ({ firstName, lastName }) => `${firstName} ${lastName}`.trim(),
    Screen: ChangeName,
  },
  {
    header: 'Home address',
    fields: ['street', 'city', 'state', 'postCode'],
    show: ({ street, city, state, postCode }) => `${street}\n${formatCityStateZip(city, state, postCode)}`,
    Screen: ChangeAddress,
  },
  {
    header: 'Phone number',
    fields: ['mobileNumber'],
    show: ({ mobileNumber }) => formatPhone(mobileNumber),
    Screen: ChangePhoneNumber,
  },
  { header: 'Occupation', fields: ['occupation'], show: ({ occupation }) => occupation, Screen: ChangeOccupation },
  { header: 'Job title', fields: ['jobTitle'], show: ({ jobTitle }) => jobTitle, Screen: ChangeJobTitle },
  {
    header: 'Employer',
    fields: ['employerName'],
    show: ({ employerName }) => employerName,
    Screen: ChangeEmployerName,
  },
  {
    header: 'Political exposure',
    fields: ['isPepHio'],
    // The answer is shown only alongside a known occupation. Without one the row is left out, even
    // if isPepHio is set; with one, a false value reads 'None reported'.
    show: ({ occupation, isPepHio }) => (occupation === undefined ? undefined : isPepHio ? 'Yes' : 'None reported'),
    Screen: ChangePoliticalExposure,
  },
];

interface InputSectionProps {
  header: string;
  value: string;
  isUpdated: boolean;
  isLast: boolean;
  onEdit: () => void;
}

/**
 * The test ID comes from the header: 'Home address' gives 'edit-button-home-address'.
 */
const InputSection = ({ header, value, isUpdated, isLast, onEdit }: InputSectionProps) => (
  <View className={isLast ? 'gap-2xs py-md' : 'gap-2xs border-b border-fg-minimal py-md'}>
    <View className="flex-row items-center justify-between">
      <Heading size="md-bold" color="fg-moderate">
        {header}
      </Heading>
      <Button
        type="minimal"
        size="xs"
        leftIcon="icon_ui_pencil"
        text="Edit"
        accessibilityLabel={`Edit ${header}`}
        testID={`edit-button-${header.replace(/\s+/g, '-').toLowerCase()}`}
        onPress={onEdit}
      />
    </View>
    <View className="flex-row items-start justify-between gap-sm pr-2xs">
      <Body size="lg" className="flex-1">
        {value}
      </Body>
      {isUpdated ? <Badge shape="square" status="info" type="minimal" text="Updated" /> : null}
    </View>
  </View>
);

const FAILED = 'Something went wrong. Please try again.';
const UNKNOWN = 'We can’t tell yet whether your details are confirmed. Check your connection and try again.';
// For whoever has gone on to their money or their limits since.
const CODE_SENT = 'We sent you a code to confirm your details with. You can enter it when you are done here.';
const CONFIRMED = 'Your details are confirmed';
const MORE_NEEDED = 'Your details are saved. “My Account” shows what we still need to verify you.';

/** Without an answer it may have been carried out all the same: then there is nothing left to ask. */
async function unlessConfirmed(error: unknown): Promise<null> {
  // The refetch brings the stored status up to date before the next line reads it.
  if (isUnanswered(error)) await Kyc.refetch('re-attestation');
  // An error that came as an answer is thrown on. A missing answer is thrown on only while the
  // status still awaits confirmation; otherwise the null tells the caller to carry on as if it had
  // succeeded.
  if (!isUnanswered(error) || Kyc.getStatus() === 'awaiting-reattest') throw error;
  return null;
}

/** The operator wants to hear from time to time that what it knows of a player is still right. */
export function AttestationOverlay() {
  const { user } = useAuthState();
  const look = useWindowLook();
  const current = getAttestedDetails(user);
  // Holds only what was corrected. It is laid over the stored details for display and passed
  // separately to the request.
  const [changes, setChanges] = useState<DetailChanges>({});
  const [edited, setEdited] = useState<Section | null>(null);
  // Set while a code is awaited, and what decides between the code sheet and the list.
  const [challengeId, setChallengeId] = useState<string | null>(null);
  // Confirming and entering a code share this runner, so isPending and isLate cover both.
  const request = useOneRun((work: () => Promise<void>) => work());
  const isPending = request.isRunning;
  const [error, setError] = useState<string | null>(null);
  const isStuck = error !== null || request.isLate;
  // A wrong code is typed anew.
  const hasGoneOn = useHasGoneOn(isStuck && challengeId === null);
  useBackOnWeb(!hasGoneOn && current !== null, () => setEdited(null));
  // Has to stay below the hooks, which React needs called in the same order on every render.
  if (!current) return null;
  const details = { ...current, ...changes };

  /** Runs one request after another, each for the player who began it. */
  async function run(work: (isTheirs: () => boolean) => Promise<void>) {
    // The mark is taken before the request, so that after each wait the work can tell whether the
    // same player is still there.
    const player = playerScope.mark();
    setError(null);
    const outcome = await request.run(() => work(() => playerScope.isCurrent(player)));
    // No answer means the outcome is open, and the message says so. Other failures, the throw in
    // finish among them, are sorted by the same test.
    if (outcome && 'failed' in outcome) setError(isUnanswered(outcome.failed) ? UNKNOWN : FAILED);
  }

  function finish(result: KycResult | null) {
    // Applied first, because the status read on the next line has to reflect it.
    if (result) applyKycResultToStore(result, getCurrentJurisdiction()?.jurisdictionCode);
    const status = Kyc.getStatus();
    // Caught by run, which shows an error and leaves the player on the sheet to try again.
    if (status === 'awaiting-reattest') throw new Error('The details still count as unconfirmed');
    void authService.refreshUser();
    const isVerified = status === 'approved';
    // Someone who has gone on to another screen is told on their return and not pulled into
    // verification.
    if (hasGoneOn$.peek()) void tellOnReturn(isVerified ? CONFIRMED : MORE_NEEDED);
    // A new name, for one, has to be proved.
    else if (!isVerified) Kyc.openVerification();
  }

  const confirm = () =>
    run(async (isTheirs) => {
      const answer = await postProvideReAttestation(getConfirmAttestationBody(current, changes)).catch(unlessConfirmed);
      if (!isTheirs()) return;
      // Without a challenge there is no code to enter. That covers a direct confirmation as well
      // as the null from unlessConfirmed, where finish relies on the status just refetched.
      if (!answer?.challengeId) return finish(answer?.result ?? null);
      setChallengeId(answer.challengeId);
      if (hasGoneOn$.peek()) showToast(CODE_SENT);
    });

  const proveWith = (code: string) =>
    run(async (isTheirs) => {
      // A null proof means the status has already moved on. It passes the check for a wrong code,
      // since undefined is not false.
      const proof = await authenticateMfaCode(challengeId ?? '', code).catch(unlessConfirmed);
      if (!isTheirs()) return;
      // Set inside the work, this message stays: run clears the error beforehand and writes one
      // afterwards only for a throw.
      if (proof?.succeeded === false) return setError('Incorrect code. Please try again.');
      // The proof is not used as a status, so the new one is fetched before finish reads it.
      await Kyc.refetch('re-attestation');
      if (isTheirs()) finish(null);
    });

  if (challengeId && !hasGoneOn) {
    return (
      <CodeSheet
        id="attestation-code"
        title="Confirm your changes"
        mobileNumber={current.mobileNumber}
        error={error}
        isBusy={isPending}
        onComplete={(code) => void proveWith(code)}
        onResend={() => void confirm()}
        onClose={() => {
          // Closing the code sheet leads back to the list with the corrections kept. Confirm then
          // sends them again.
          setError(null);
          setChallengeId(null);
        }}
      />
    );
  }

  // Filtered by the corrected details, so a row follows what the player has just saved.
  const rows = SECTIONS.filter(({ show }) => show(details) !== undefined);
  return (
    <HoldingOverlay
      open={!hasGoneOn}
      isStuck={isStuck}
      {...look}
      dataQa="attestation"
      navTitle={edited?.header ?? 'Your details'}
      showBack={edited !== null}
      onBack={() => setEdited(null)}
      scrollable={false}
    >
      {edited ? (
        <edited.Screen
          current={details}
          onSave={(saved) => {
            // Merged into earlier corrections: saving a phone number keeps a name changed before
            // it.
            setChanges((held) => ({ ...held, ...saved }));
            setEdited(null);
          }}
        />
      ) : (
        <WindowStep
          footer={
            <>
              {error ? (
                <Body size="sm" color="status-negative" role="alert">
                  {error}
                </Body>
              ) : null}
              <Button
                fluid
                size="lg"
                text="Confirm"
                testID="attestation-confirm"
                loading={isPending}
                onPress={() => void confirm()}
              />
            </>
          }
        >
          <View className="gap-xs">
            <Heading size="xl-bold" role="heading" aria-level={2}>
              Is this still right?
            </Heading>
            <Body size="md" color="fg-moderate">
              Please confirm your details, or correct what has changed, before you play on.
            </Body>
          </View>
          {rows.map((section, index) => (
            <InputSection
              key={section.header}
              header={section.header}
              value={section.show(details) ?? ''}
              isUpdated={section.fields.some((field) => details[field] !== current[field])}
              isLast={index === rows.length - 1}
              onEdit={() => {
                // The message belongs to the last attempt and would otherwise still stand there
                // after the edit.
                setError(null);
                setEdited(section);
              }}
            />
          ))}
        </WindowStep>
      )}
    </HoldingOverlay>
  );
}
