/*
 * Runs leaveFlow against a hand-made chain of navigations: a screen, the stack that presents it
 * and, for a nested flow, a root above that. The stack's index decides between taking one entry
 * off and going home.
 */
import { leaveFlow, type NestedNavigation } from './leaveFlow';

function setUp(index: number, isNested: boolean) {
  const root: NestedNavigation = { getState: () => undefined, getParent: () => undefined, dispatch: jest.fn() };
  const presenting = {
    getState: () => ({ key: 'root', index }),
    getParent: () => (isNested ? root : undefined),
    dispatch: jest.fn(),
  };
  // The key 'root' belongs to the presenting stack's state, so that is the target the pop must
  // name.
  const screen: NestedNavigation = { getState: () => undefined, getParent: () => presenting, dispatch: jest.fn() };
  // With nothing to dismiss or go back to, the screen without a flow can only end in replace.
  const router = { canDismiss: () => false, canGoBack: () => false, dismiss: jest.fn(), replace: jest.fn() };
  leaveFlow(screen, router as unknown as Parameters<typeof leaveFlow>[1]);
  return { presenting, router };
}

it('takes the flow with all its steps off the stack that presents it', () => {
  const { presenting, router } = setUp(2, true);
  expect(presenting.dispatch).toHaveBeenCalledWith({ type: 'POP', payload: { count: 1 }, target: 'root' });
  expect(router.replace).not.toHaveBeenCalled();
});

it.each([
  ['a flow that was opened by its address', true],
  ['a screen without a flow or a past', false],
])('leads home from %s', (_case, isNested) => {
  expect(setUp(0, isNested).router.replace).toHaveBeenCalledWith('/');
});
