import { authState } from '@varantis/core-auth';
import { useValue } from '@varantis/state';

/** Who asks for a stream. A visitor's headers are sent empty. */
export function useViewer(): { playerId: string; sessionToken: string } {
  return { playerId: useValue(authState.playerId) ?? '', sessionToken: useValue(authState.sessionToken) ?? '' };
}
