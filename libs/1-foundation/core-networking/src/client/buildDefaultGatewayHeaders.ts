import type { HeaderMap } from './headers';

export interface GatewayHeaderOptions {
  /** The kind of answer that is wanted when a request doesn't say. */
  accept?: string;
}

/** No content type here: it would reach forms too, and without its boundary a form can't be read. */
export const buildDefaultGatewayHeaders = ({ accept = 'application/json' }: GatewayHeaderOptions): HeaderMap => ({
  Accept: accept,
});
