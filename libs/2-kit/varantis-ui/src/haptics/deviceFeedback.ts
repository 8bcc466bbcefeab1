/*
 * Maps each kind of haptic feedback to the `expo-haptics` call that plays it on a device.
 */
import {
  ImpactFeedbackStyle,
  impactAsync,
  NotificationFeedbackType,
  notificationAsync,
  selectionAsync,
} from 'expo-haptics';
import type { HapticKind } from './types';

/**
 * The full `Record` makes a new kind a type error until it has an entry. The entries are
 * functions, so nothing plays before one is called.
 */
export const deviceFeedback: Record<HapticKind, () => Promise<void>> = {
  selection: () => selectionAsync(),
  light: () => impactAsync(ImpactFeedbackStyle.Light),
  medium: () => impactAsync(ImpactFeedbackStyle.Medium),
  heavy: () => impactAsync(ImpactFeedbackStyle.Heavy),
  success: () => notificationAsync(NotificationFeedbackType.Success),
  warning: () => notificationAsync(NotificationFeedbackType.Warning),
  error: () => notificationAsync(NotificationFeedbackType.Error),
};
