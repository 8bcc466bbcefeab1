import type { ModalFrameProps } from './types';

export type { ModalFrameProps };

/** A phone shows modals in full: the frame belongs to desktop pages. */
export const ModalFrame = ({ children }: ModalFrameProps) => children;
