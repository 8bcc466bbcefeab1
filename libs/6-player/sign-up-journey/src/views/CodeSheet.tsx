import { Button } from '@varantis/ui/Button';
import { CodeField, type CodeFieldHandle } from '@varantis/ui/CodeField';
import { Body, Heading } from '@varantis/ui/Typography';
import { useEffect, useRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { SheetOverlay } from './SheetOverlay';

interface CodeSheetProps {
  /** Begins the names of its controls in tests. */
  id: string;
  title: string;
  mobileNumber: string;
  error: string | null;
  /** The code is being checked, or a new one sent. */
  isBusy: boolean;
  /** No code was sent, so there is none to enter. */
  hasCode?: boolean;
  notice?: string | null;
  onComplete: (code: string) => void;
  onResend: () => void;
  onClose: () => void;
  /** Further ways on. */
  children?: ReactNode;
}

/** Asks for the code that was sent to the player's phone. */
export function CodeSheet(props: CodeSheetProps) {
  const {
    id,
    title,
    mobileNumber,
    error,
    notice,
    isBusy,
    hasCode = true,
    onComplete,
    onResend,
    onClose,
    children,
  } = props;
  const field = useRef<CodeFieldHandle>(null);
  // A refused code is typed anew, and a new one comes next.
  useEffect(() => {
    if ((error || notice) && !isBusy) field.current?.focus();
  }, [error, notice, isBusy]);
  return (
    <SheetOverlay
      open
      showClose
      accessibilityLabel={title}
      content={{ ids: { ctas: { close: { testID: `${id}-close` } } } }}
      onOpenChange={(isOpen) => !isOpen && onClose()}
    >
      <View className="w-full gap-lg pb-sm">
        <View className="gap-xs">
          <Heading size="xl-bold" role="heading" aria-level={2}>
            {title}
          </Heading>
          <Body size="md" color="fg-moderate">
            {hasCode
              ? `We sent a 6-digit code to your phone ending in ${mobileNumber.slice(-4)}.`
              : `We could not send a code to your phone ending in ${mobileNumber.slice(-4)}.`}
          </Body>
        </View>
        <CodeField
          ref={field}
          testID={`${id}-otp-input`}
          autoFocus
          disabled={isBusy || !hasCode}
          error={error ?? undefined}
          onComplete={onComplete}
        />
        {notice ? (
          <Body size="sm" color="status-positive" role="status">
            {notice}
          </Body>
        ) : null}
        <View className="gap-xs">
          <Button
            fluid
            type="secondary"
            text="Send a new code"
            testID={`${id}-resend`}
            status={isBusy ? 'pending' : undefined}
            disabled={isBusy}
            onPress={() => {
              field.current?.clear();
              onResend();
            }}
          />
          {children}
        </View>
      </View>
    </SheetOverlay>
  );
}
