/*
 * Shows the last page of a change flow and guards it. ChangeSuccess reads the flow's memory and
 * sends anyone without a confirmed change back to the start. Otherwise it turns the remembered
 * value into text and hands that to Changed, which reports the success and offers ways to close
 * the flow.
 */
import { AccountFlowLayout, BackToStart, useCloseFlow, useOnFirstShow } from '@varantis/account-flow';
import { trackFormFlow } from '@varantis/account-flow/analytics';
import { Button } from '@varantis/ui/Button';
import { SuccessMark } from '@varantis/ui/SuccessMark';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import type { FlowMemory } from './createFlowMemory';

interface ChangeSuccessProps<Value> {
  flow: string;
  /** Where a player begins who opened this page by its address: nothing has been changed for them. */
  start: string;
  memory: FlowMemory<Value>;
  message: (value: Value) => string;
  note?: string;
}

/**
 * Kept apart from ChangeSuccess so that its hooks run only past the guard: someone sent back to
 * the start is not tracked as a success.
 */
function Changed({ flow, message, note }: { flow: string; message: string; note?: string }) {
  const closeFlow = useCloseFlow();
  useOnFirstShow(() => trackFormFlow(flow, 'success'));
  return (
    <AccountFlowLayout
      headerTitle="SUCCESS"
      onBack={closeFlow}
      onClose={closeFlow}
      footer={<Button fluid size="lg" type="primary" text="Done" testID="change-done" onPress={closeFlow} />}
    >
      <View className="grow items-center justify-center gap-md py-xl" role="status">
        <SuccessMark outlined />
        <Body size="md" color="fg-moderate" className="text-center">
          {message}
        </Body>
        {note ? (
          <Body size="sm" color="fg-moderate" className="text-center">
            {note}
          </Body>
        ) : null}
      </View>
    </AccountFlowLayout>
  );
}

export function ChangeSuccess<Value>({ flow, start, memory, message, note }: ChangeSuccessProps<Value>) {
  const { value, mfaVerified } = memory;
  // A stored value alone is not enough, since it is kept before the code is confirmed.
  if (value === null || !mfaVerified) return <BackToStart href={start} />;
  return <Changed flow={flow} message={message(value)} note={note} />;
}
