import type { ModalShellScreenOptions } from './modalShellScreenOptions';

/** Size and close control belong to the frame of a desktop page; a phone shows modals in full. */
export function useModalShellScreen(_options: ModalShellScreenOptions): void {}
