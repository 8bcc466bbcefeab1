/*
 * Shows the hits of a search as cards, a notice when there are none, and a skeleton for the time
 * before an answer arrives. Cards are added gradually through a drawn count, and each sits in its
 * own error boundary, so one that fails disappears without taking the others along.
 */
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import type { SearchHitView } from '@varantis/sportsbook-shared/search';
import type { PageTrackingDetails } from '@varantis/sportsbook-shared/tracking';
import { Skeleton } from '@varantis/ui/Skeleton';
import { View } from 'react-native';

import { useDrawnCount } from '../groups';
import { SearchRestingGraphic } from './SearchRestingGraphic';
import { SearchResultCard } from './SearchResultCard';

interface SearchResultListProps {
  hits: readonly SearchHitView[];
  contextName?: string;
  onClearContext?: () => void;
  pageTrackingDetails: PageTrackingDetails;
  onHitUsed?: () => void;
}

export function SearchResultList(props: SearchResultListProps) {
  const { hits, contextName, onClearContext, pageTrackingDetails, onHitUsed } = props;
  // One at a time: the player is still typing.
  const count = useDrawnCount(hits.length, 1);

  if (hits.length === 0) {
    return <SearchRestingGraphic variant="no-results" contextName={contextName} onClearContext={onClearContext} />;
  }
  // Hits without an event are skipped. The key joins object id and record type, because several
  // hits may share one event and the event's id wouldn't tell them apart.
  return (
    <View testID="search-result-list" className="gap-xs p-xs">
      {hits.slice(0, count).map(
        (hit) =>
          hit.event && (
            <ComponentErrorBoundary
              key={`[${hit.objectId}][${hit.recordType?.name}]`}
              context="DOM-SbkSearchResultItem"
              resetKey={hit}
              fallback={null}
            >
              <SearchResultCard hit={hit} pageTrackingDetails={pageTrackingDetails} onUsed={onHitUsed} />
            </ComponentErrorBoundary>
          ),
      )}
    </View>
  );
}

/**
 * Announced as "Searching" to screen readers, for which the grey blocks alone would mean nothing.
 */
export function SearchResultSkeleton() {
  return (
    <View testID="search-result-skeleton" role="progressbar" aria-label="Searching" className="gap-xs p-xs">
      {[0, 1, 2, 3, 4].map((key) => (
        <View key={key} className="gap-xs rounded-md bg-bg-default p-sm">
          <Skeleton width="100%" height={60} rounded="md" />
          <Skeleton width="70%" height={16} rounded="sm" />
        </View>
      ))}
    </View>
  );
}
