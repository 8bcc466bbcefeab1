import { createContext, type RefObject } from 'react';
import type { ScrollView, View } from 'react-native';

interface StepScroll {
  view: RefObject<ScrollView | null>;
  /** What scrolls: places are measured from its top. */
  content: RefObject<View | null>;
}

/** The scroll view of the step around a field. */
export const ScrollViewContext = createContext<StepScroll | null>(null);
