/** One link in the chain that a gateway request goes through. Adapters wrap one another. */
export interface FetchAdapter {
  fetch(url: RequestInfo | URL, init?: RequestInit): Promise<Response>;
}
