import type { ComponentType } from 'react';
import { GamblingHelpText } from './components/GamblingHelpText';

/** What the login shows of libraries that lie beside this one. */
export interface LoginParts {
  /** The jurisdiction's responsible-gaming texts and marks. */
  ResponsibleGamingFooter: ComponentType;
}

const parts: LoginParts = { ResponsibleGamingFooter: GamblingHelpText };

/** Start-up calls this before the first login shows. */
export function registerLoginParts(given: Partial<LoginParts>): void {
  Object.assign(parts, given);
}

export const getLoginParts = (): Readonly<LoginParts> => parts;
