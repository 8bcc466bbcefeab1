/*
 * Hooks through which a component follows the latest Session message and the status of the push
 * connection.
 */
import { useValue } from '@varantis/state';
import { pamDiffusionState, type PamConnectionStatus, type PamSlot } from './pamDiffusionState';

export const usePamSession = (): PamSlot | null => useValue(pamDiffusionState.session);

export const usePamConnectionStatus = (): PamConnectionStatus => useValue(pamDiffusionState.connectionStatus);
