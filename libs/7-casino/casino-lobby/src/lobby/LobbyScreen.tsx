/*
 * Draws the casino's first page: a search field, links to kinds of games and the lobby's rows.
 * Games holds the typed text and the lobby query, and chooses what stands below the field. Typed
 * text puts GameSearch in place of the links and rows; otherwise the lobby goes to Rows, which
 * draws a few collections at once and adds the others one by one.
 */
import type { CasinoRegion } from '@varantis/casino-bridge/region';
import { CasinoLoaderTypeEnum, SovrelBackground } from '@varantis/casino-ui/loaders';
import { PlayGate } from '@varantis/casino-ui/playGate';
import { authState } from '@varantis/core-auth';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { HOME_HEADER, tabRootHeader, UNBRANDED_PAGE_BACKGROUND, usePageHeaderConfig } from '@varantis/global-header';
import { BottomSpacer, PageScrollView } from '@varantis/sportsbook-shared';
import { whenIdle } from '@varantis/platform';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { useValue } from '@varantis/state';
import { Loading } from '@varantis/ui/Loading';
import { SearchInput } from '@varantis/ui/SearchInput';
import { QuickLinks } from '@varantis/ui/sbk/QuickLinks';
import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { categoryPath, FAVORITES } from './categoryPath';
import { FavoritesRow } from './FavoritesRow';
import { GameSearch } from './GameSearch';
import { LobbyRow } from './LobbyRow';
import { useLobbyQuery } from './queries';
import type { Lobby } from './schema';

/**
 * Made once, outside the component, so that each render hands over the same object.
 */
const HEADER = tabRootHeader({ title: 'Casino', titleIcon: 'icon_ui_casino', background: UNBRANDED_PAGE_BACKGROUND });

/** As many as a window shows at first. */
const FIRST_ROWS = 4;

function Rows({ lobby: { collections, lobbyType } }: { lobby: Lobby }) {
  // With ten collections, four are drawn at first and one more in each idle moment, so the tenth
  // comes after six of them.
  const [drawn, setDrawn] = useState(FIRST_ROWS);
  // Row after row, so that a press never waits for all of them.
  useEffect(() => {
    if (drawn >= collections.length) return undefined;
    // Each new row runs the effect again, which asks for the next. What whenIdle returns becomes
    // React's clean-up for this step.
    return whenIdle(() => setDrawn(drawn + 1));
  }, [drawn, collections.length]);
  // The favourites hang below the first collection, so a lobby without collections shows no
  // favourites row. Places count from 1, and the favourites don't take one.
  return collections.slice(0, drawn).map((collection, index) => (
    <View key={collection.id} className="gap-lg">
      <LobbyRow collection={collection} row={index + 1} lobbyType={lobbyType ?? undefined} />
      {index === 0 && <FavoritesRow />}
    </View>
  ));
}

function Links({ links }: { links: Lobby['quicklinks'] }) {
  const router = useRouter();
  // Also while they are awaited: their page says so when they don't come.
  const isLoggedIn = useValue(() => Boolean(authState.playerId.get()));
  const all = isLoggedIn ? [...links, { id: FAVORITES, title: 'Favorites', icon: 'icon_ui_heart_outline' }] : links;
  return (
    <QuickLinks
      items={all.map(({ id, title, icon }) => ({
        id,
        label: title,
        leadingIcon: icon,
        // Favourites use the same path as collections; CollectionScreen tells them apart by their
        // id.
        onClick: () => router.push(categoryPath(id)),
      }))}
      accessibilityLabel="Kinds of games"
      type="minimal"
      size="xs"
      showFade={false}
      allowReselect
      leftPadding={8}
      rightPadding={8}
      itemSpacing={4}
    />
  );
}

export const Building = () => (
  <View accessibilityLabel="Loading games" className="flex-1 bg-bg-base">
    <SovrelBackground type={CasinoLoaderTypeEnum.Lobby_Loader} header="Casino Lobby">
      <View className="mt-xl">
        <Loading />
      </View>
    </SovrelBackground>
  </View>
);

/** The casino's first page. */
export function LobbyScreen({ region }: { region: CasinoRegion }) {
  // An app with the casino alone uses the home header, as this is its home page.
  usePageHeaderConfig(isCasinoOnly ? HOME_HEADER : HEADER);
  return (
    <PlayGate>
      <Games region={region} />
    </PlayGate>
  );
}

/**
 * A component of its own inside PlayGate, so that its query and state start only when the gate
 * draws its children.
 */
function Games({ region }: { region: CasinoRegion }) {
  const [text, setText] = useState('');
  const { data: lobby, isError, isFetching, refetch } = useLobbyQuery(region);
  // Spaces alone don't count as a search, so the rows stay.
  const isSearching = text.trim() !== '';
  // The loading page has no search field. Without the test for a search, a new fetch after a
  // failed one would take the field away from somebody who is typing.
  if (!lobby && isFetching && !isSearching) return <Building />;
  // Search is tested before the lobby, so it can work when the lobby didn't load. A lobby that is
  // already there goes before an error from a later fetch. The last case, null, is for a query
  // that neither runs nor has failed, such as one paused while offline.
  return (
    <PageScrollView testID="casino-lobby" className="flex-1 bg-bg-base" keyboardShouldPersistTaps="handled">
      <View className="gap-lg py-md">
        <View className="gap-sm">
          <View className="w-full max-w-[480px] px-md">
            <SearchInput value={text} onChange={setText} placeholder="Search games" dictation={false} />
          </View>
          {lobby && !isSearching && <Links links={lobby.quicklinks} />}
        </View>
        {isSearching ? (
          <GameSearch region={region} text={text} />
        ) : lobby ? (
          <Rows lobby={lobby} />
        ) : isError ? (
          <PageNotice
            isError
            title="The Casino Didn’t Load"
            description="Please check your connection and try again."
            action={{ text: 'Try Again', onPress: () => void refetch() }}
          />
        ) : null}
      </View>
      <BottomSpacer additionalHeight={16} />
    </PageScrollView>
  );
}
