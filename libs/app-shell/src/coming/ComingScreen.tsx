/*
 * Looks up the page's title and picks the surroundings for the message. Inside a modal shell the
 * shell's own close is the way out; elsewhere a button leads home, and the page header is set only
 * when the route lies in the tabs.
 */
import { useModalShellInternal } from '@varantis/modal-shell';
import { useRouter, useSegments } from 'expo-router';
import { goHome } from '../root/goHome';
import { ComingInModal } from './ComingInModal';
import { ComingMessage } from './ComingMessage';
import { ComingPageHeader } from './ComingPageHeader';
import { comingPages, type ComingPage } from './comingPages';

/** Stands where a feature's page will be, in the app's own look, with a way on. */
export function ComingScreen({ page }: { page: ComingPage }) {
  const router = useRouter();
  const shell = useModalShellInternal();
  const isInTabs = useSegments()[0] === '(tabs)';
  const title = comingPages[page];

  // This return has to stay below the hooks above, which must run on every render.
  if (shell) return <ComingInModal title={title} onClose={shell.close} />;
  return (
    <>
      {isInTabs && <ComingPageHeader page={page} />}
      <ComingMessage title={title} onGoHome={() => goHome(router)} />
    </>
  );
}
