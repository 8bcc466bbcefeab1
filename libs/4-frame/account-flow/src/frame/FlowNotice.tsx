/*
 * Turns a step's notification into an announced callout, or draws nothing without one. The
 * description, the dismiss control and the action button appear only where their data is given, so
 * a notice without onDismiss can't be dismissed here.
 */
import { Callout } from '@varantis/ui/Callout';
import type { FlowNotification } from '../notices/types';

interface FlowNoticeProps {
  notification?: FlowNotification | null;
  onDismiss?: () => void;
}

export function FlowNotice({ notification, onDismiss }: FlowNoticeProps) {
  if (!notification) return null;
  const { status, title, description, primaryAction } = notification;
  return (
    <Callout
      announce
      status={status}
      title={title}
      description={description}
      showDescription={Boolean(description)}
      showDismiss={Boolean(onDismiss)}
      onClose={onDismiss}
      showPrimaryCta={Boolean(primaryAction)}
      primaryCta={primaryAction && { text: primaryAction.label, onPress: primaryAction.onPress }}
      showSecondaryCta={false}
    />
  );
}
