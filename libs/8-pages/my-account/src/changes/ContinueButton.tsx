/*
 * Gives the enter steps one shared button, which is disabled and pending while a send runs, and
 * one way to show a field's error.
 */
import { Button } from '@varantis/ui/Button';

export const ContinueButton = ({ isBusy, onPress }: { isBusy: boolean; onPress: () => void }) => (
  <Button
    fluid
    size="lg"
    type="primary"
    text="Continue"
    testID="change-continue"
    disabled={isBusy}
    status={isBusy ? 'pending' : undefined}
    onPress={onPress}
  />
);

/**
 * Callers spread the result, so an empty message adds no props at all.
 */
export const errorProps = (message: string) =>
  message ? ({ status: 'negative', statusMessage: message } as const) : undefined;
