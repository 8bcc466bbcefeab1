/*
 * Checks what happens to the features' data when the player changes: each registered feature is
 * emptied, marks taken earlier stop being current, and a replaced registration can't remove its
 * successor. Each test creates a scope of its own, so none touches the app's shared ones.
 */
import { createScope } from './playerScope';

describe('playerScope', () => {
  it('empties every feature and its cached answers, whichever of them fails', () => {
    const scope = createScope();
    const seen: string[] = [];
    scope.connect({
      removeQueries: (key) => seen.push(`remove ${key.join('/')}`),
      reportFailure: (feature) => seen.push(`failed ${feature}`),
    });
    scope.register({ name: 'wallet', reset: () => seen.push('wallet'), keys: [['bets', 'open']] });
    scope.register({
      name: 'chat',
      reset: () => {
        throw new Error('gone');
      },
    });
    scope.register({ name: 'cashier', reset: () => seen.push('cashier') });
    scope.change();
    // Features are emptied in the order of registration, each with its reset before its query
    // keys. The error from chat is reported, and cashier still gets its turn.
    expect(seen).toEqual(['wallet', 'remove bets/open', 'failed chat', 'cashier']);
  });

  it('tells an answer that arrives after the player left from one that does not', () => {
    const scope = createScope();
    const mark = scope.mark();
    expect(scope.isCurrent(mark)).toBe(true);
    scope.change();
    expect(scope.isCurrent(mark)).toBe(false);
  });

  it('lets a renewed registration stand when the earlier one is taken back', () => {
    const scope = createScope();
    const reset = jest.fn();
    const takeBackFirst = scope.register({ name: 'wallet' });
    scope.register({ name: 'wallet', reset });
    // Both entries share a name, but the first one's way back removes only the very object it
    // registered, so the second stays.
    takeBackFirst();
    scope.change();
    expect(reset).toHaveBeenCalledTimes(1);
  });
});
