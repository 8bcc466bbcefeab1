import { type PermissionKind, permissions } from '@varantis/platform';
import { useState } from 'react';

/** Asks once at a time. A device that can't ask counts as a refusal. */
export function useAskPermission(kind: PermissionKind, onAnswer: (isGranted: boolean) => void) {
  const [isAsking, setIsAsking] = useState(false);
  async function ask() {
    setIsAsking(true);
    const { granted } = await permissions.ask(kind).catch(() => ({ granted: false }));
    setIsAsking(false);
    onAnswer(granted);
  }
  return { isAsking, ask: () => void ask() };
}
