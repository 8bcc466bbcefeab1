import { type ReactNode, use, useEffect, useState } from 'react';
import { PortalContext } from './PortalContext';

let lastPortal = 0;

function nextKey(): string {
  lastPortal += 1;
  return `portal-${lastPortal}`;
}

/** Declares content here and has it drawn above everything by the nearest host. */
export function Portal({ children }: { children?: ReactNode }) {
  const host = use(PortalContext);
  const [key] = useState(nextKey);

  useEffect(() => {
    host?.mount(key, children);
  });
  useEffect(() => () => host?.unmount(key), [host, key]);

  return null;
}
