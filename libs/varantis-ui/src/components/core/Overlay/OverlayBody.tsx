/*
 * Stacks the overlay's content from the context: media, slot, body and footer, in this order,
 * leaving out what is absent. Children, when given, take the place of the body alone.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { cx } from '../../../styling/cx';
import { Body } from '../Typography/Typography';
import { useOverlayContext } from './OverlayContext';

/**
 * Zero counts as present, so a body of 0 is shown; a plain test for truth would drop it.
 */
const isAbsent = (value: ReactNode) => value === undefined || value === null || value === false || value === '';

function BodyContent() {
  const { content, _classes, _computedIds } = useOverlayContext();
  const { body } = content;
  if (isAbsent(body)) return null;
  // React Native allows bare text only inside a text element, so strings and numbers go to Body
  // below and other nodes into a View.
  if (typeof body !== 'string' && typeof body !== 'number') {
    return (
      <View className={_classes.body} {..._computedIds.bodyId}>
        {body}
      </View>
    );
  }
  return (
    <Body size="md" className={cx(_classes.body, _classes.text)} {..._computedIds.bodyId}>
      {body}
    </Body>
  );
}

export function OverlayBody({ children }: { children?: ReactNode }) {
  const { media, slot, footer } = useOverlayContext().content;
  return (
    <>
      {isAbsent(media) ? null : <View>{media}</View>}
      {isAbsent(slot) ? null : <View>{slot}</View>}
      {isAbsent(children) ? <BodyContent /> : children}
      {isAbsent(footer) ? null : <View>{footer}</View>}
    </>
  );
}
