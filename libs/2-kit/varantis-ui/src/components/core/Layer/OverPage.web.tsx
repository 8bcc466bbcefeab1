import type { ReactNode, Ref } from 'react';
import { createPortal } from 'react-dom';
import { ScopedTheme, useUniwind } from 'uniwind';

interface OverPageProps {
  ref?: Ref<HTMLDivElement>;
  zIndex: number;
  /** Otherwise presses go through to what lies below. */
  takesPresses?: boolean;
  children: ReactNode;
}

/** The end of the body: no z-index inside the page reaches above it. */
export function OverPage({ ref, zIndex, takesPresses = false, children }: OverPageProps) {
  const { theme } = useUniwind();
  if (typeof document === 'undefined') return null;
  return createPortal(
    // Themes reach a subtree through a class above it, which the end of the body does not have.
    <ScopedTheme theme={theme}>
      <div
        ref={ref}
        style={{
          position: 'fixed',
          inset: 0,
          zIndex,
          display: 'flex',
          flexDirection: 'column',
          pointerEvents: takesPresses ? 'auto' : 'none',
        }}
      >
        {children}
      </div>
    </ScopedTheme>,
    document.body,
  );
}
