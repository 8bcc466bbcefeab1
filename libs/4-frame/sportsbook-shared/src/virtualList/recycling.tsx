import { type ReactNode, useRef } from 'react';
import type { View } from 'react-native';

// Only a browser needs help with recycled views: a phone's screen reader goes by their places.

export const RecycledCell = ({ children }: { itemKey: string; children: ReactNode }) => children;

export function useVisualOrder() {
  // On a line of its own: React Compiler would memoise the call along with the object, and skip the hook.
  const container = useRef<View>(null);
  return { container, onCommit: undefined as (() => void) | undefined };
}
