import type { ComponentType } from 'react';
import type { NavPressableProps } from './NavPressable';

/** In browsers a plain press is heard inside a pager too. */
export const TapArea = null as ComponentType<NavPressableProps> | null;
