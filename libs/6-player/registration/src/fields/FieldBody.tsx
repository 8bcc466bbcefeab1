import type { FieldId } from '@varantis/sign-up-journey/flow';
import { Field } from '@varantis/ui/Field';
import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';

interface FieldBodyProps {
  ref?: Ref<View>;
  title: string;
  subtitle?: string;
  error?: string;
  id?: FieldId;
  /** Of the one control inside. Several controls are a group that bears the title. */
  inputId?: string;
  children: ReactNode;
}

/** The ids by which a screen reader joins a control to what is said about it. */
export const errorIdOf = (id: FieldId): string => `${id}-error`;

/** The frame of a field that is not a text: title, controls and what is wrong with them. */
export const FieldBody = ({ ref, title, subtitle, error, id, inputId, children }: FieldBodyProps) => (
  // Session replay leaves out what stands in an element of the class "fs-exclude".
  <View ref={ref} className="fs-exclude">
    <Field
      {...(inputId ? { inputId } : { role: 'group', 'aria-label': title })}
      label={title}
      labelTextSize="sm-bold"
      description={subtitle}
      status={error ? 'negative' : undefined}
      statusMessage={error}
      statusMessageId={id && errorIdOf(id)}
    >
      {children}
    </Field>
  </View>
);
