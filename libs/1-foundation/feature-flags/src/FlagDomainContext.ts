import { createContext } from 'react';

/** The domain whose flags the views below read; none is the default domain. */
export const FlagDomainContext = createContext<string | undefined>(undefined);
