/*
 * Checks that both ways of closing the account modal, the direct call and a change of player,
 * clear its open flag and its first path alike.
 */
import { playerScope } from '@varantis/platform';
import { accountModalInitialPath$, accountModalVisible$, closeAccountModal } from './modalStores';

it.each([
  ['when it is closed', closeAccountModal],
  ['when its player leaves', () => playerScope.change()],
])('the account modal forgets its page %s', (_when, close) => {
  accountModalInitialPath$.set('/account/limits');
  accountModalVisible$.set(true);
  close();
  expect([accountModalVisible$.peek(), accountModalInitialPath$.peek()]).toEqual([false, undefined]);
});
