/*
 * Displays the notice held in the flow state, with a link to each named field that still has an
 * error. It subscribes to both the notice and the form's errors, so links disappear one by one as
 * errors are cleared. A tap on a link focuses the field and reports the click.
 */
import { trackCTAClick } from '@varantis/sign-up-journey/analytics';
import {
  type FieldErrorNotice as Notice,
  type FieldId,
  registrationFlowState,
  registrationFormState,
} from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { cx } from '@varantis/ui/styling';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { focusField } from './focusRegistry';

interface FieldLinkProps {
  fieldId: FieldId;
  label: string;
}

/**
 * The label serves as visible text, as part of the spoken name and, in lower case, as the tracked
 * text.
 */
const FieldLink = ({ fieldId, label }: FieldLinkProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={`Go to ${label} field`}
    testID={`field-error-notice-link-${fieldId}`}
    hitSlop={{ top: 4, bottom: 4 }}
    className="flex-row gap-xs self-start"
    onPress={() => {
      focusField(fieldId, true);
      trackCTAClick({ ctaText: label.toLowerCase(), location: 'personal info missing' });
    }}
  >
    <Body size="sm">•</Body>
    <Body size="sm" className="underline">
      {label}
    </Body>
  </Pressable>
);

/**
 * Flattens a list of records into one list of links, in order: [{ a: 'A', b: 'B' }, { c: 'C' }]
 * gives three. Missing fields give an empty list, a missing label an empty string.
 */
const entriesOf = (fields: Notice['fields'] = []): FieldLinkProps[] =>
  fields.flatMap((field) =>
    Object.entries(field).map(([fieldId, label]) => ({ fieldId: fieldId as FieldId, label: label ?? '' })),
  );

/** What is still missing, with a way to each field. It goes once all that it names are mended. */
export function FieldErrorNotice() {
  const notice = useValue(registrationFlowState.fieldErrorNotice);
  // A copy, since the store changes its record in place.
  const errors = useValue(() => ({ ...registrationFormState.errors.get() }));
  // Must stay below the hooks, which React needs to run in the same order on each render.
  if (!notice) return null;
  // An error counts as mended only when its entry is undefined; an empty string would keep the
  // link.
  const links = entriesOf(notice.fields).filter(({ fieldId }) => errors[fieldId] !== undefined);
  // A notice without a `fields` list is general and stays until the flow state drops it. One with
  // a list, even an empty one, is hidden when no link is left.
  if (notice.fields && links.length === 0) return null;

  // Any type but 'error' gets the milder alert colors.
  const status = notice.type === 'error' ? 'negative' : 'alert';
  return (
    <View
      role="alert"
      testID="field-error-notice"
      className={cx(
        'flex-row gap-sm rounded-[8px] border p-md',
        status === 'negative'
          ? 'border-status-negative bg-status-negative-minimal'
          : 'border-status-alert bg-status-alert-minimal',
      )}
    >
      <Icon name={notice.icon} size={18} color={`status-${status}`} decorative />
      <View className="flex-1 gap-2xs">
        <Heading size="md" color={`status-${status}`}>
          {notice.message}
        </Heading>
        {notice.subMessage ? (
          <Body size="sm" color="fg-moderate">
            {notice.subMessage}
          </Body>
        ) : null}
        {links.map((link) => (
          <FieldLink key={link.fieldId} {...link} />
        ))}
      </View>
    </View>
  );
}
