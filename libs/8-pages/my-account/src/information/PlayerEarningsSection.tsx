/*
 * Shows the two earnings figures as read-only rows, or a spinner in their place while they load.
 * The figures come already formatted; one that is missing, as after a failed request, becomes a
 * dash.
 */
import { Loading } from '@varantis/ui/Loading';
import { View } from 'react-native';
import { FieldRow } from './FieldRow';

interface PlayerEarningsSectionProps {
  lifetimeEarnings?: string;
  sessionEarnings?: string;
  isLoading: boolean;
}

export const PlayerEarningsSection = ({ lifetimeEarnings, sessionEarnings, isLoading }: PlayerEarningsSectionProps) =>
  isLoading ? (
    <View className="items-center border-b border-fg-minimal py-sm">
      <Loading size="sm" accessibilityLabel="Loading earnings" />
    </View>
  ) : (
    <>
      <FieldRow label="Lifetime Earnings" value={lifetimeEarnings || '—'} />
      <FieldRow label="Session Earnings" value={sessionEarnings || '—'} />
    </>
  );
