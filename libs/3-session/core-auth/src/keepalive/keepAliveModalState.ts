/*
 * Keeps the idle warning's visibility and its single pending timer outside React; each new
 * countdown first hides the warning and cancels the old timer, so two never compete.
 */
import { observable } from '@varantis/state';

/** One flag and one timer for the whole app. */
export const isKeepAliveModalVisible$ = observable(false);

let timer: ReturnType<typeof setTimeout> | undefined;

export function cancelKeepAliveTimer(): void {
  clearTimeout(timer);
  timer = undefined;
}

export function hideKeepAliveModal(): void {
  cancelKeepAliveTimer();
  isKeepAliveModalVisible$.set(false);
}

export function showKeepAliveModalAfter(delay: number): void {
  hideKeepAliveModal();
  timer = setTimeout(() => isKeepAliveModalVisible$.set(true), delay);
}
