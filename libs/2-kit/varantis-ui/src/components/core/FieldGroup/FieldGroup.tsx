/*
 * Lays out a group of controls: label and description on top, the controls in the middle, the
 * error below. The hook prepares classes and the description ids once, and the three parts each
 * take that whole result and pick what they need. The label and error parts are drawn only when
 * they have something to show.
 */
import { View } from 'react-native';
import type { ViewProps } from 'react-native';
import { StatusMessage } from '../StatusMessage/StatusMessage';
import { Body } from '../Typography/Typography';
import { useFieldGroup } from './useFieldGroup';
import type { FieldGroupProps } from './useFieldGroup';

/**
 * Derived from the hook, so a prop added there reaches the parts without a second list of types.
 */
type Resolved = ReturnType<typeof useFieldGroup>['_props'];

/**
 * The id sits on the wrapper, so a description inside it becomes part of the name that
 * aria-labelledby gives the content.
 */
const LabelContainer = ({ label, labelId, description, descriptionId, _classes }: Resolved) => (
  <View id={labelId} nativeID={labelId} className={_classes.labelContainer}>
    <Body tag="div" size="lg-bold" className={_classes.labelText}>
      {label}
    </Body>
    {description ? (
      <Body tag="div" id={descriptionId} nativeID={descriptionId} className={_classes.descriptionText}>
        {description}
      </Body>
    ) : null}
  </View>
);

/**
 * The name comes from the visible label or from ariaLabel, never from both.
 */
const ContentContainer = ({ role, label, labelId, ariaLabel, _describedBy, _classes, children }: Resolved) => (
  <View
    className={_classes.contentContainer}
    role={role as ViewProps['role']}
    aria-labelledby={label ? labelId : undefined}
    accessibilityLabel={label ? undefined : ariaLabel}
    // The phone's own types lack the description, which only the browser reads.
    {...({ 'aria-describedby': _describedBy } as ViewProps)}
  >
    {children}
  </View>
);

const ErrorContainer = ({ error, errorId, _classes }: Resolved) => (
  <View id={errorId} nativeID={errorId} className={_classes.errorContainer}>
    <StatusMessage status="negative" text={error} />
  </View>
);

/** Several controls under one label, with one line for what is wrong. */
export const FieldGroup = (props: FieldGroupProps) => {
  const { _props } = useFieldGroup(props);
  // What is taken out here stays off the outer view; the role, for one, belongs to the content
  // container alone.
  const {
    role,
    ariaLabel,
    label,
    description,
    error,
    labelId,
    errorId,
    descriptionId,
    size,
    children,
    _classes,
    _describedBy,
    ...rest
  } = _props;
  return (
    <View {...rest} className={_classes.container}>
      {label ? <LabelContainer {..._props} /> : null}
      <ContentContainer {..._props} />
      {error ? <ErrorContainer {..._props} /> : null}
    </View>
  );
};
