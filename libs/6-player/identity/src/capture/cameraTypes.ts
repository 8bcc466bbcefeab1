import type { Ref } from 'react';

export interface CameraHandle {
  /** The picture's address. Quality lies between 0 and 1. */
  takePicture(quality: number): Promise<string>;
}

/** The player doesn't allow it, or there is none that the app could use. */
export type CameraProblem = 'refused' | 'missing';

export interface CameraProps {
  ref?: Ref<CameraHandle>;
  facing: 'front' | 'back';
  onReady: () => void;
  onProblem: (problem: CameraProblem) => void;
}
