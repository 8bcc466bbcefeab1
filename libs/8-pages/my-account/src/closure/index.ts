/*
 * Picks one of two views for closing an account by a feature flag, and passes on the reasons
 * schema and the reactivation gate.
 */
import { useAccountClosureV2Flag } from '@varantis/feature-flags';
import type { AccountViewProps } from '@varantis/account-flow/menu';
import { createElement } from 'react';
import { CloseAccountV2View } from './CloseAccountV2View';
import { CloseAccountView } from './CloseAccountView';

export { ClosureReasonsSchema } from './closureApi';
export { ReactivateAccountGate } from './ReactivateAccountGate';

/**
 * The flag is read by a hook, so this has to be rendered as a component.
 */
export const CloseAccountEntry = (props: AccountViewProps) =>
  useAccountClosureV2Flag() ? createElement(CloseAccountV2View, props) : createElement(CloseAccountView, props);
