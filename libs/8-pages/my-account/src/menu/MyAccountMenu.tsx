/*
 * Shows the account menu one level at a time, or the view of an opened entry in its place. The
 * navigation hook knows where the player is and takes the steps; this component adds the title,
 * scroll positions, system back, outside close and a guard that a view may set. Back, close and
 * the way to the root ask that guard before they reach the hook, whether they come from the
 * header, the system, the shell or the view. Item presses and logout don't ask it.
 */
import { useSystemBack } from '@varantis/account-flow';
import { shownAccountSection$, type AccountViewProps } from '@varantis/account-flow/menu';
import { ViewLayout } from '@varantis/account-flow/views';
import { useModalShellInternal } from '@varantis/modal-shell';
import { Button } from '@varantis/ui/Button';
import { useIsFocused } from 'expo-router';
import { useEffect, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { logOut } from './logOut';
import { MenuItem } from './MenuItem';
import type { AccountMenuConfig } from './menuTree';
import { MenuViewTemplate } from './MenuViewTemplate';
import { useMenuNavigation } from './useMenuNavigation';

interface LevelProps {
  id: string;
  /** How far each level was scrolled: on the way back the player finds it so. */
  offsets: Map<string, number>;
  children: ReactNode;
}

function Level({ id, offsets, children }: LevelProps) {
  const scroll = useRef<ScrollView>(null);
  // A layout effect, so the position is restored before the level is painted and it doesn't flash
  // at the top. A level not seen yet, or left at 0, needs nothing.
  useLayoutEffect(() => {
    const y = offsets.get(id);
    if (y) scroll.current?.scrollTo({ y, animated: false });
  }, [id, offsets]);
  return (
    <ScrollView
      ref={scroll}
      className="flex-1"
      contentContainerClassName="pb-lg"
      scrollEventThrottle={100}
      onScroll={({ nativeEvent }) => offsets.set(id, nativeEvent.contentOffset.y)}
    >
      {children}
    </ScrollView>
  );
}

interface MyAccountMenuProps {
  menu: AccountMenuConfig;
  /** The ids of the entry to open first. */
  initialPath?: readonly string[];
  /** Before the session ends. */
  onLogout?: () => void;
  /** Around the entries of the first level. */
  header?: ReactNode;
  footer?: ReactNode;
}

export function MyAccountMenu({ menu, initialPath, onLogout, header, footer }: MyAccountMenuProps) {
  const logout = () => {
    onLogout?.();
    void logOut();
  };
  const navigation = useMenuNavigation(menu, initialPath, { logout });
  const { activeDetailItem, currentPath, isRoot, getMenuItem } = navigation;

  const isFocused = useIsFocused();
  // With currentPath ['section'] this is 'section'; with an empty path and the entry 'end' open it
  // is 'end'.
  const section = currentPath[0] ?? activeDetailItem?.id ?? '';
  useEffect(() => {
    if (isFocused) shownAccountSection$.set(section);
  }, [isFocused, section]);

  // Kept here because a Level is keyed by its path and unmounts when the path changes. The map is
  // changed in place, so scrolling causes no render.
  const [offsets] = useState(() => new Map<string, number>());
  const [viewTitle, setTitle] = useState<string | null>(null);
  // Read when a step is taken: a view may take its guard away and leave in one go.
  const guard = useRef<((way: 'back' | 'close') => boolean) | null>(null);
  // Wraps one way out. A guard that returns false stops it, and title and guard stay as they are;
  // with true or no guard both are cleared before the step is taken.
  const guarded = (way: 'back' | 'close', step: () => void) => () => {
    if (guard.current?.(way) === false) return;
    // What a view has set ends with it.
    guard.current = null;
    setTitle(null);
    step();
  };
  const setNavigationGuard = (next: typeof guard.current) => {
    guard.current = next;
  };
  const back = guarded('back', navigation.handleBack);
  const close = guarded('close', navigation.handleClose);
  // A guard knows just two ways. Going to the first level counts as 'close', since it is more than
  // a single step back.
  const toRoot = guarded('close', navigation.handleRoot);
  // An open entry counts too, even when the level behind it is the first.
  const canGoBack = !isRoot || activeDetailItem !== null;
  useSystemBack(canGoBack ? back : undefined, { inBrowser: true });
  const shell = useModalShellInternal();
  // Without a dependency list on purpose of freshness: `close` is a new function in each render,
  // and the shell has to hold the latest one.
  useEffect(() => {
    shell?.setOutsideClose(close);
    return () => shell?.setOutsideClose(null);
  });

  // Called just while an entry is open, which the non-null assertion on currentItem relies on.
  const viewProps = (): AccountViewProps => ({
    accountLinks: menu.accountLinks,
    notification: null,
    navigationContext: {
      currentPath,
      currentItem: activeDetailItem!,
      navigateTo: (id) => {
        // An id that isn't found is ignored; a found entry takes the same path as a tap on it.
        const item = getMenuItem(id);
        if (item) navigation.handleItemPress(item);
      },
      navigateBack: back,
      navigateToRoot: toRoot,
      getMenuItem,
      logout,
      close,
      setTitle,
      setNavigationGuard,
    },
  });

  // Null means that no entry is open, and the level is drawn instead. An open entry without a
  // component gets its link page, whose button passes the same item to handleItemPress once more.
  const view = () => {
    if (!activeDetailItem) return null;
    const { id, component: View, linkPage } = activeDetailItem;
    if (View) return <View key={id} {...viewProps()} />;
    return (
      <ViewLayout title={linkPage?.message}>
        <Button fluid size="lg" text={linkPage?.button} onPress={() => navigation.handleItemPress(activeDetailItem)} />
      </ViewLayout>
    );
  };
  return (
    <MenuViewTemplate
      title={viewTitle ?? activeDetailItem?.label ?? navigation.title}
      showBackButton={canGoBack}
      onBack={back}
      onClose={close}
    >
      {view() ?? (
        <Level key={currentPath.join()} id={currentPath.join()} offsets={offsets}>
          {isRoot && header}
          {navigation.currentItems.map((item) => (
            <MenuItem key={item.id} item={item} onPress={navigation.handleItemPress} />
          ))}
          {isRoot && footer}
        </Level>
      )}
    </MenuViewTemplate>
  );
}
