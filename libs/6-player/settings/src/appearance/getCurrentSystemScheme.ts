/*
 * Reads the device's colour scheme anew on each call, without subscribing to changes.
 */
import { Appearance } from 'react-native';

export const getCurrentSystemScheme = (): string | null | undefined => Appearance.getColorScheme();
