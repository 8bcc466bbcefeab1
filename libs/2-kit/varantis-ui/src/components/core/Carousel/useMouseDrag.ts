import type { RefObject } from 'react';
import type { View } from 'react-native';

/** A finger drags every strip by itself. */
export function useMouseDrag(_strip: RefObject<View | null>, _enabled: boolean) {}
