type Values = readonly unknown[];

/** The lines hold addresses and payment data of the page: no release build writes them. */
const write =
  (level: 'debug' | 'warn') =>
  (message: string, ...values: Values): void => {
    if (process.env.EXPO_PUBLIC_BUILD === 'release' || process.env.NODE_ENV === 'test') return;
    console[level](`[hosted cashier] ${message}`, ...values);
  };

export const logNuvei = write('debug');
export const warnNuvei = write('warn');
export const logNuveiAnalytics = write('debug');
