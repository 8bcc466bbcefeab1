import { rememberPlace } from '@varantis/platform';
import { useIsFocused } from 'expo-router';
import { useLayoutEffect, useRef, type ReactElement, type ReactNode } from 'react';

const fill = { display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 } as const;

/** Out of the keyboard's reach while covered; afterwards the focus is back on the control that led away. */
function CoverablePage({ children }: { children: ReactNode }) {
  const isCovered = !useIsFocused();
  const page = useRef<HTMLDivElement>(null);

  // Noted here and not by the page above: that one may still be loading when the browser drops the focus.
  useLayoutEffect(() => {
    const opener = document.activeElement;
    if (!isCovered || !opener || !page.current?.contains(opener)) return;
    const giveBack = rememberPlace(opener);
    // The page around this one is uncovered in the same commit, but perhaps after it.
    return () => queueMicrotask(() => giveBack());
  }, [isCovered]);

  return (
    <div ref={page} inert={isCovered} style={fill}>
      {children}
    </div>
  );
}

/** The `screenLayout` of a navigator whose pages may show below another one: tabs, and stacks with sheets or dialogs. */
export const coverablePage = ({ children }: { children: ReactElement }): ReactElement => (
  <CoverablePage>{children}</CoverablePage>
);
