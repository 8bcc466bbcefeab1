/*
 * Decides whether a notice replaces the markets of an event page, and draws it with one button.
 * `noticeOf` turns the loading flags into a kind, which selects the text and the action.
 */
import { ROUTES } from '@varantis/sportsbook-shared';
import { removePipes } from '@varantis/sportsbook-shared/api';
import { useRouter } from 'expo-router';

import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import type { useEventDetailData } from './useEventDetailData';

type EventPageData = ReturnType<typeof useEventDetailData>;

const NOTICES = {
  gone: { title: 'Event not available', description: 'It may have ended or been taken off the board.' },
  failed: { title: 'We couldn’t load this event', description: 'Check your connection and try again.', isError: true },
  ended: { title: 'This event has ended', description: 'Betting on it is closed.', icon: 'icon_ui_check' },
  empty: { title: 'No markets right now', description: 'There is nothing to bet on here.', icon: 'icon_ui_lock' },
};

type NoticeKind = keyof typeof NOTICES;

/** What stands in place of the markets. A refetch that fails leaves them: pushes keep their prices current. */
export function noticeOf(page: EventPageData): NoticeKind | undefined {
  // The order matters: an ended event is reported as ended even if it still has markets.
  if (page.isNotFound) return 'gone';
  if (page.hasEnded) return 'ended';
  // A retry sets `isFetching`, so the failure notice gives way to the loading state until the
  // answer comes.
  if (!page.data) return page.isError && !page.isFetching ? 'failed' : undefined;
  return page.data.event.keyMarketGroups.length === 0 ? 'empty' : undefined;
}

export function EventNotice({ kind, page: { event, refetch } }: { kind: NoticeKind; page: EventPageData }) {
  const router = useRouter();
  const retry = { text: 'Try Again', onPress: () => void refetch() };
  // Without an event or its sport there is no path, and the button leads home instead.
  const competitionPath = event?.sportId && ROUTES.SPORT.path(event.sportId, undefined, event.competitionId);
  const leave = competitionPath
    ? {
        text: `More ${removePipes(event.competitionName) || 'Events'}`,
        onPress: () => router.dismissTo(competitionPath),
      }
    : { text: 'Go Home', onPress: () => router.dismissTo(ROUTES.HOME.path()) };
  // Only a failed load can be helped by trying again; the other kinds lead away from the page.
  return <PageNotice {...NOTICES[kind]} action={kind === 'failed' ? retry : leave} />;
}
