/*
 * Tests the menu inside a real router: opening by path, stepping back, guards, actions and leaving
 * for another route. A small two-page form sets a guard of its own, and a fixed tree covers
 * entries with a page, an action, a route and a link page, and one that is hidden. Three tests
 * open the menu on top of a home route through a shared helper. The last one builds tabs and a
 * modal group instead, because it checks what remains of the modal afterwards.
 */
import type { AccountMenuItem, AccountViewProps } from '@varantis/account-flow/menu';
import { ModalLayout } from '@varantis/modal-shell';
import { act, fireEvent, renderRouter, screen, waitFor } from 'expo-router/testing-library';
import { Stack, router } from 'expo-router';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { MyAccountMenu } from './MyAccountMenu';

/** A form with a second page, as the gaming limits are. */
function Form({ navigationContext }: AccountViewProps) {
  const [isConfirming, setIsConfirming] = useState(false);
  const { setTitle, setNavigationGuard, navigateToRoot } = navigationContext!;
  useEffect(() => {
    if (!isConfirming) return;
    setTitle?.('Confirm');
    // Returning false tells the menu that the step has been dealt with here: the form is back on
    // its first page, title and guard are reset, and the entry stays open.
    setNavigationGuard?.(() => {
      setIsConfirming(false);
      setTitle?.(null);
      setNavigationGuard(null);
      return false;
    });
  }, [isConfirming, setTitle, setNavigationGuard]);
  const save = () => {
    // Has to come first. navigateToRoot asks the guard, and one still set would return to the
    // form's first page and stop the way to the root.
    setNavigationGuard?.(null);
    navigateToRoot();
  };
  return <Text onPress={isConfirming ? save : () => setIsConfirming(true)}>{isConfirming ? 'save' : 'form'}</Text>;
}

/**
 * Shared by the entries 'action' and 'end', so a test that counts calls has to mind those of the
 * tests before it.
 */
const act1 = jest.fn();
const items: AccountMenuItem[] = [
  {
    id: 'section',
    label: 'Section',
    children: [
      { id: 'form', label: 'The Form', component: Form },
      { id: 'action', label: 'Action', onPress: act1 },
      { id: 'hidden', label: 'Hidden', visible: false, component: Form },
    ],
  },
  { id: 'leave', label: 'Leave', route: '/other' },
  { id: 'end', label: 'End', linkPage: { message: 'End?', button: 'End It' }, onPress: act1 },
];

/**
 * Starts at home and pushes the menu, so there is a route below it. A path such as 'section.form'
 * is split into the ids ['section', 'form'].
 */
async function open(path?: string) {
  const view = renderRouter(
    {
      _layout: () => <Stack screenOptions={{ headerShown: false }} />,
      index: () => <Text>home</Text>,
      menu: () => <MyAccountMenu menu={{ version: '1', items }} initialPath={path?.split('.')} />,
      other: () => <Text>other</Text>,
    },
    { initialUrl: '/' },
  );
  await act(async () => router.push('/menu'));
  return view;
}
const press = (name: string) => act(async () => void fireEvent.press(screen.getByLabelText(name)));
const pressText = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)));

it('lets a view take the step back itself, and lead to the first level once its guard is gone', async () => {
  await open('section.form');
  // The header shows the label "The Form" in capitals.
  expect(screen.getByText('THE FORM')).toBeTruthy();
  await pressText('form');
  expect(screen.getByText('CONFIRM')).toBeTruthy();
  await press('Go back');
  expect(screen.getByText('THE FORM')).toBeTruthy();
  await pressText('form');
  await pressText('save');
  expect(screen.getByText('MY ACCOUNT')).toBeTruthy();
});

it('runs an action that a link names once, in its level', async () => {
  await open('section.action');
  expect(act1).toHaveBeenCalledTimes(1);
  // The path is that of the level, without the action's own id: 'section.action' leaves
  // ['section'].
  expect(act1).toHaveBeenCalledWith(expect.objectContaining({ currentPath: ['section'] }));
  expect(screen.getByText('SECTION')).toBeTruthy();
  expect(screen.queryByLabelText('Hidden')).toBeNull();
  await press('Go back');
  await press('Leave');
  expect(await screen.findByText('other')).toBeTruthy();
  // Still one call: neither the step back nor leaving has run the linked action again.
  expect(act1).toHaveBeenCalledTimes(1);
});

it('leaves it to the player to press what a link only leads to', async () => {
  act1.mockClear();
  await open('end');
  expect(act1).not.toHaveBeenCalled();
  await pressText('End It');
  expect(act1).toHaveBeenCalledTimes(1);
});

it('makes way for an entry that leads to another page', async () => {
  const view = renderRouter(
    {
      _layout: { unstable_settings: { anchor: '(tabs)' }, default: () => <Stack /> },
      '(tabs)/_layout': () => <Stack />,
      '(tabs)/index': () => <Text>home</Text>,
      '(tabs)/other': () => <Text>other</Text>,
      '(modal)/_layout': ModalLayout,
      '(modal)/menu': () => <MyAccountMenu menu={{ version: '1', items }} />,
    },
    { initialUrl: '/' },
  );
  await act(async () => router.push('/menu'));
  await press('Leave');
  await waitFor(() => expect(view.getPathname()).toBe('/other'));
  // Just the tabs are left in the root, so the modal group is gone and not merely covered by the
  // new page.
  expect(view.getRouterState()?.routes[0]?.state?.routes.map(({ name }) => name)).toEqual(['(tabs)']);
});
