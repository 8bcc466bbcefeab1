/*
 * Ties a field to the registry of fields and to the scroll view of its step. While mounted, the
 * field is registered under its id. A request in `focusField$` is taken by the field of that id on
 * the focused screen, which clears it, focuses the input and scrolls if asked. Submitting a field
 * sends such a request to the next one on display.
 */
import type { FieldId } from '@varantis/sign-up-journey/flow';
import { useNavigation } from 'expo-router';
import { useValue } from '@varantis/state';
import type { InputHandle } from '@varantis/ui/Input';
import { use, useEffect, useRef } from 'react';
import { Keyboard, type View } from 'react-native';
import { ScrollViewContext } from './ScrollViewContext';
import { focusField, focusField$, isFieldShown, registerField, unregisterField } from './focusRegistry';
import { StepSubmitContext } from './StepSubmitContext';
import { useStepConfig } from './stepConfig';

const MARGIN = 16;

/** Gives a field its place in the step: "next" leads from it to the field after it, and a notice or an error to it. */
export function useScrollToField(id: FieldId) {
  const fieldRef = useRef<View>(null);
  const inputRef = useRef<InputHandle>(null);
  const scroll = use(ScrollViewContext);
  const submitStep = use(StepSubmitContext);
  const fields = useStepConfig()?.fields ?? [];
  const navigation = useNavigation();
  const request = useValue(focusField$);

  useEffect(() => {
    // The cleanup must pass this same object, since the registry finds a registration by identity.
    const registration = { inputRef, fieldRef, isShown: () => navigation.isFocused() };
    registerField(id, registration);
    return () => unregisterField(id, registration);
  }, [id, navigation]);

  const scrollIntoView = (margin = MARGIN) => {
    requestAnimationFrame(() => {
      const content = scroll?.content.current;
      if (!content) return;
      // A field at 300 scrolls to 284, which leaves the margin above it; one at 10 scrolls to 0,
      // not to -6.
      fieldRef.current?.measureLayout(
        content,
        (_x, y) => scroll.view.current?.scrollTo({ y: Math.max(0, y - margin), animated: true }),
        () => {},
      );
    });
  };

  useEffect(() => {
    // A covered step may hold a field of the same id, which must leave the request to the one on
    // display.
    if (request?.id !== id || !navigation.isFocused()) return;
    focusField$.set(null);
    inputRef.current?.focus();
    if (request.scroll) scrollIntoView();
  });

  // For an id that isn't listed, `indexOf` gives -1 and this holds all fields, so each use of
  // `next` has to look at `isListed` too.
  const next = fields.slice(fields.indexOf(id) + 1);
  const isListed = fields.includes(id);
  return {
    fieldRef,
    inputRef,
    scrollIntoView,
    isLast: !isListed || next.length === 0,
    /** The keyboard's "next" or "go", and the end of a choice. False when no field follows. */
    handleSubmitEditing: (): boolean => {
      // Fields that aren't on display are passed over, so this can find nothing although `isLast`
      // is false.
      const following = isListed ? next.find(isFieldShown) : undefined;
      if (following) focusField(following, true);
      else Keyboard.dismiss();
      return following !== undefined;
    },
    submitStep,
  };
}
