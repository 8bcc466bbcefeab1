import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { queryClient } from '@varantis/sportsbook-shared';
import { useState, type ReactNode } from 'react';

/** What is loaded in a sheet ends with it. */
export function OverlayQueryProvider({ children }: { children: ReactNode }) {
  const [client] = useState(() => new QueryClient({ defaultOptions: queryClient.getDefaultOptions() }));
  return <QueryClientProvider client={client}>{children}</QueryClientProvider>;
}
