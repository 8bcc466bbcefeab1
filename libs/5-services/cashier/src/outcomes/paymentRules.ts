import { getApiContext } from '../api/context';

/** What all requests that move money have in common: whose they are, and how long the service may be at work. */
export const PAYMENT_RULES = {
  owner: () => {
    const context = getApiContext();
    return context ? `${context.globalId}.${context.universe}` : undefined;
  },
  mayTakeMs: 90_000,
};

/** There is one deposit at a time, and one withdrawal. */
export const ONE = 'one';
