import { type ReactNode, useRef } from 'react';
import type { View } from 'react-native';

// Only a browser needs help with recycled views: a phone's screen reader goes by their places.

export const RecycledCell = ({ children }: { itemKey: string; children: ReactNode }) => children;

export const useVisualOrder = () => ({
  container: useRef<View>(null),
  onCommit: undefined as (() => void) | undefined,
});
