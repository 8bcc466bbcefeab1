import { Callout } from '@varantis/ui/Callout';
import { createContext, type ReactNode, useContext, useEffect, useEffectEvent, useId, useState } from 'react';
import { View } from 'react-native';

import { PageNotice } from '../pageNotice';

interface Section {
  isMissing: boolean;
  isRetrying: boolean;
  retry: () => void;
}

interface Page {
  report: (id: string, section: Section | undefined) => void;
  /** None of its sections came, and it says so for all of them. */
  isMissing: boolean;
}

const PageContext = createContext<Page | undefined>(undefined);

const without = (sections: Record<string, Section>, id: string) =>
  Object.fromEntries(Object.entries(sections).filter(([key]) => key !== id));

interface PageSectionsProps {
  /** Says that nothing of the page came. */
  title: string;
  children: ReactNode;
}

/** Around the sections of a page that are fetched one by one: when all are missing, the player is told once. */
export function PageSections({ title, children }: PageSectionsProps) {
  const [sections, setSections] = useState<Record<string, Section>>({});
  const [report] = useState(() => (id: string, section: Section | undefined) => {
    setSections((known) => (section ? { ...known, [id]: section } : without(known, id)));
  });
  const all = Object.values(sections);
  const isMissing = all.length > 1 && all.every((section) => section.isMissing);
  return (
    <PageContext value={{ report, isMissing }}>
      {isMissing && (
        <PageNotice
          isError
          title={title}
          description="Please check your connection and try again."
          action={{
            text: 'Try Again',
            loading: all.some(({ isRetrying }) => isRetrying),
            onPress: () => all.forEach(({ retry }) => retry()),
          }}
        />
      )}
      {children}
    </PageContext>
  );
}

interface SectionNoticeProps {
  /** Says what is missing. */
  title: string;
  isRetrying?: boolean;
  onRetry: () => void;
}

/** In place of a part of a page. A page that is missing as a whole has a `PageNotice`. */
export const SectionNotice = ({ title, isRetrying, onRetry }: SectionNoticeProps) => (
  <Callout
    announce
    status="negative"
    title={title}
    description="Please check your connection and try again."
    primaryCta={{ text: 'Try Again', loading: isRetrying, onPress: onRetry }}
    showSecondaryCta={false}
  />
);

interface PageSectionProps extends SectionNoticeProps {
  hasFailed: boolean;
  /** What there is to show: nothing for a section that is empty, and part of it where one of several requests failed. */
  children?: ReactNode;
}

/** A section of a page. One that failed says so in its place. */
export function PageSection({ title, hasFailed, isRetrying = false, onRetry, children }: PageSectionProps) {
  const id = useId();
  const page = useContext(PageContext);
  const report = page?.report;
  const retry = useEffectEvent(onRetry);
  const isEmpty = !children;
  useEffect(() => {
    if (isEmpty && !hasFailed) return undefined;
    report?.(id, { isMissing: isEmpty, isRetrying, retry: () => retry() });
    return () => report?.(id, undefined);
  }, [report, id, isEmpty, hasFailed, isRetrying]);
  return (
    <>
      {hasFailed && !(isEmpty && page?.isMissing) && (
        <View className="px-md pt-md">
          <SectionNotice title={title} isRetrying={isRetrying} onRetry={onRetry} />
        </View>
      )}
      {children}
    </>
  );
}
