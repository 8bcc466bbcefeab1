import { type ReactNode, useRef } from 'react';
import { View } from 'react-native';

// Only a browser needs help with recycled views: a phone's screen reader goes by their places.

interface RecycledCellProps {
  itemKey: string;
  stackOrder?: number;
  children: ReactNode;
}

export const RecycledCell = ({ stackOrder, children }: RecycledCellProps) =>
  stackOrder === undefined ? children : <View style={{ zIndex: stackOrder }}>{children}</View>;

export function useVisualOrder() {
  // On a line of its own: React Compiler would memoise the call along with the object, and skip the hook.
  const container = useRef<View>(null);
  return { container, onCommit: undefined as (() => void) | undefined };
}
