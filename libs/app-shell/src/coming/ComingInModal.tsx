/*
 * Shows the message for an unfinished page inside a modal, below a header that closes it. No way
 * home is passed on, so the message has no button here and closing is the way out.
 */
import { ModalContentHeader, useModalShellScreen } from '@varantis/modal-shell';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ComingMessage } from './ComingMessage';

export function ComingInModal({ title, onClose }: { title: string; onClose: () => void }) {
  const { top } = useSafeAreaInsets();
  useModalShellScreen({ size: 'account', title });
  return (
    <View className="flex-1 bg-bg-default" style={{ paddingTop: top }}>
      <ModalContentHeader onClose={onClose} />
      <ComingMessage title={title} className="bg-bg-default" />
    </View>
  );
}
