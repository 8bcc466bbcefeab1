/*
 * Gathers every question and message of an opt-in under one root component, whose two conflict
 * dialogs are passed in by design. The remaining dialogs are defined here, read the opt-in store
 * and answer through topics. Several roots may be mounted at once, so they share a list of ids,
 * and only the last one in it draws.
 */
import { messageBus } from '@varantis/core-data-stream';
import { formatCurrency } from '@varantis/core-jurisdiction';
import { observable, useValue } from '@varantis/state';
import { useEffect, useId, type ComponentType } from 'react';

import { PromoCancelConfirmOverlay, PromoGenericErrorOverlay, PromoNotCancellableOverlay } from '../dialogs';
import { optInCancelConfirmed } from '../topics';
import { dismiss } from './ConflictDialogs';
import { getOptInStore } from './store';

function CancelConfirmModal() {
  const store = getOptInStore();
  const forfeited = store.useForfeitedAmount();
  const returned = store.useReturnedAmount();
  const isOptingIn = store.useIsOptingIn();
  // This hook runs after the others and before the return, so a hidden dialog still calls all of
  // them.
  if (!store.useShowCancelConfirmModal()) return null;
  return (
    <PromoCancelConfirmOverlay
      forfeitedAmount={formatCurrency(forfeited)}
      returnedAmount={formatCurrency(returned)}
      onConfirm={() => messageBus.emit(optInCancelConfirmed, {})}
      onDismiss={dismiss}
      confirmDisabled={isOptingIn}
    />
  );
}

function NotCancellableModal() {
  const store = getOptInStore();
  const gameName = store.useNotCancellableGameName();
  return store.useShowNotCancellableModal() ? (
    <PromoNotCancellableOverlay gameName={gameName} onDismiss={dismiss} />
  ) : null;
}

function CancelOptinErrorModal() {
  const store = getOptInStore();
  return store.useShowCancelOptinErrorModal() ? <PromoGenericErrorOverlay onDismiss={dismiss} /> : null;
}

/** For You stays open under the list, each with such a root. Both would draw the same question. */
const roots$ = observable<string[]>([]);

interface OptInRootSlots {
  DepositLimitModal: ComponentType;
  LossbackOverlapModal: ComponentType;
}

/** An opt-in has no page: only what has to be asked or told. */
export const createOptInRoot = ({ DepositLimitModal, LossbackOverlapModal }: OptInRootSlots) =>
  function OptInRoot() {
    const id = useId();
    useEffect(() => {
      // Reads with `peek`, as an effect has no need to follow the list. The id is added at the
      // end, which makes this root the newest.
      roots$.set([...roots$.peek(), id]);
      // Removes by id, since roots may go in any order. With `a` and `b` mounted, `b` draws; if
      // `b` goes, `a` takes over, and if `a` goes first, `b` stays.
      return () => roots$.set(roots$.peek().filter((root) => root !== id));
    }, [id]);
    // False on the first render, because the id joins the list only in the effect.
    const isNewest = useValue(() => roots$.get().at(-1) === id);
    if (!isNewest) return null;
    return (
      <>
        <DepositLimitModal />
        <LossbackOverlapModal />
        <CancelConfirmModal />
        <NotCancellableModal />
        <CancelOptinErrorModal />
      </>
    );
  };
