/*
 * Connects the search page to its route. The context and section are read from the URL's
 * parameters, so clearing the context means rewriting those parameters and letting the page draw
 * again.
 */
import { HOME_HEADER, subpageHeader, usePageHeaderConfig } from '@varantis/global-header';
import { ROUTES } from '@varantis/sportsbook-shared';
import { useLocalSearchParams, useRouter } from 'expo-router';

import { TabScreenContainer } from '../tabScreen';
import { ApiSearch } from './ApiSearch';

const header = subpageHeader({ title: ROUTES.SEARCH.title, background: HOME_HEADER.background });

/** A URL may repeat a parameter. */
const single = (value: string | string[] | undefined) => (Array.isArray(value) ? value[0] : value);

function SearchScreen() {
  usePageHeaderConfig(header);
  const router = useRouter();
  const params = useLocalSearchParams();
  const id = single(params.contextId);
  const type = single(params.contextType);
  // Both id and type are required, while the name may be missing. Clearing sets them to empty
  // strings, which fail this test, so the context becomes undefined and the section stays.
  const context = id && type ? { id, type, displayName: single(params.contextDisplayName) } : undefined;
  const clearContext = () => router.setParams({ contextId: '', contextType: '', contextDisplayName: '' });

  return (
    <TabScreenContainer testID="search-screen" bgColor="bg-bg-base">
      <ApiSearch context={context} section={single(params.section)} onClearContext={context && clearContext} />
    </TabScreenContainer>
  );
}

export const SearchRoute = () => <SearchScreen />;
