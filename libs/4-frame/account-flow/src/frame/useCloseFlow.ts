import { useModalShellInternal } from '@varantis/modal-shell';
import { useNavigation, useRouter } from 'expo-router';
import { leaveFlow, type NestedNavigation } from './leaveFlow';

/** The way out of the flow that a screen belongs to, from any of its steps. */
export function useCloseFlow(): () => void {
  const shell = useModalShellInternal();
  const navigation = useNavigation<NestedNavigation>();
  const router = useRouter();
  return () => (shell ? shell.close() : leaveFlow(navigation, router));
}
