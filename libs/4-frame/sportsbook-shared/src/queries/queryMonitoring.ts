/** In a query's `meta.monitoring`: its failures and load times are reported under these names. */
interface QueryMonitoring {
  /** One of `DOMAIN` of the monitoring library. */
  domain: string;
  metric: string;
  screen?: string;
}

interface QueryMeta extends Record<string, unknown> {
  monitoring?: QueryMonitoring;
}

declare module '@tanstack/react-query' {
  interface Register {
    queryMeta: QueryMeta;
  }
}
