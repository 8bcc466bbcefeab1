/*
 * Pairs the full-screen flag with its setter, and adds children for the modal's props.
 */
import type { Dispatch, ReactNode, SetStateAction } from 'react';

export interface FullscreenState {
  isFullscreen: boolean;
  onFullscreenChange: Dispatch<SetStateAction<boolean>>;
}

export interface GeniusFullscreenModalProps extends FullscreenState {
  children: ReactNode;
}
