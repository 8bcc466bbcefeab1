import { coverablePage } from '@varantis/modal-shell';
import { hideSplash } from '@varantis/platform';
import { useTryAgain } from '@varantis/sportsbook-shared';
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { usePathname } from 'expo-router';
import { useEffect, useState, type ReactElement, type ReactNode } from 'react';
import { View } from 'react-native';

function PageFailed({ redraw }: { redraw: () => void }) {
  const { isWaiting, tryAgain, description } = useTryAgain(redraw);
  useEffect(() => void hideSplash(), []);
  return (
    <View className="flex-1 justify-center bg-bg-base">
      <PageNotice
        isError
        title="This page didn’t load"
        description={description}
        action={{ text: 'Try Again', onPress: tryAgain, loading: isWaiting }}
      />
    </View>
  );
}

/** Around a whole page: in place of a blank one the player gets a way to try again. `name` stands in the report. */
export function PageBoundary({ name, children }: { name: string; children: ReactNode }) {
  const path = usePathname();
  const [attempt, setAttempt] = useState(0);
  return (
    <ComponentErrorBoundary
      context={name}
      resetKey={`${path} ${attempt}`}
      fallback={<PageFailed redraw={() => setAttempt(attempt + 1)} />}
    >
      {children}
    </ComponentErrorBoundary>
  );
}

/** The same where pages never lie over one another. */
export const boundedSlot = ({ children }: { children: ReactElement }): ReactElement => (
  <PageBoundary name="TabPage">{children}</PageBoundary>
);

/**
 * The `screenLayout` of the tabs and of the stack in each: a page that can't be drawn, or whose code doesn't come,
 * leaves the frame standing.
 */
export const boundedPage = ({ children }: { children: ReactElement }): ReactElement =>
  coverablePage({ children: <PageBoundary name="TabPage">{children}</PageBoundary> });
