/*
 * Fetches the record of one game round when its sheet opens, and shows it in an embedded page. An
 * effect moves a single state from idle to loading and then to success or error, and that state
 * picks the body of the sheet. Retrying raises `attempt`, which the effect depends on, so the same
 * request runs again. Closing goes back to idle.
 */
import { ViewFailed, ViewLoading } from '@varantis/account-flow/views';
import { PageView } from '@varantis/platform';
import { Overlay } from '@varantis/ui/Overlay';
import { useEffect, useReducer, useState } from 'react';
import { View } from 'react-native';
import { fetchTransactionDetail, type TransactionDetailResult } from './roundRecall';
import type { Transaction } from './transactionHistoryApi';

/**
 * `result` exists only with 'success', so the compiler rejects reading it in another state.
 */
type TransactionDetailState =
  | { status: 'idle' | 'loading' | 'error' }
  | { status: 'success'; result: TransactionDetailResult };

/**
 * Each new value replaces the state whole, so the dispatch function works as a plain setter and no
 * old `result` lingers.
 */
const detailReducer = (_state: TransactionDetailState, next: TransactionDetailState) => next;

const FILL = { flex: 1 };

/** A page of the studio's: it gets neither the app's origin nor a way to speak to the app. */
const TransactionDetailModalContent = ({ result: { type, content } }: { result: TransactionDetailResult }) => (
  <PageView
    title="Game round"
    {...(type === 'html' ? { html: content } : { url: content, sandbox: 'allow-scripts allow-forms' })}
    style={FILL}
    testID="round-recall"
  />
);

interface TransactionDetailModalProps {
  visible: boolean;
  /**
   * With null, nothing is fetched and the sheet falls back to its general title.
   */
  transaction: Transaction | null;
  roundRecallBaseUrl: string;
  playerId: string;
  onClose: () => void;
}

/** What happened in a round of a casino game, as its studio shows it. */
export function TransactionDetailModal(props: TransactionDetailModalProps) {
  const { visible, transaction, roundRecallBaseUrl, playerId, onClose } = props;
  const [state, setState] = useReducer(detailReducer, { status: 'idle' });
  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    // Dropping the result here keeps the former round from showing when the sheet opens for
    // another one.
    if (!visible) return setState({ status: 'idle' });
    if (!transaction?.transactionId) return;
    // Belongs to this run of the effect alone, so each request has a flag of its own.
    let isWanted = true;
    setState({ status: 'loading' });
    fetchTransactionDetail(roundRecallBaseUrl, playerId, transaction).then(
      (result) => isWanted && setState({ status: 'success', result }),
      () => isWanted && setState({ status: 'error' }),
    );
    // Runs before the effect's next run and on unmounting. The request itself goes on, but its
    // answer is ignored: a slow one for an earlier round can't replace the round chosen after it.
    return () => {
      isWanted = false;
    };
  }, [visible, transaction, roundRecallBaseUrl, playerId, attempt]);

  return (
    <Overlay
      open={visible}
      onOpenChange={onClose}
      type="sheet"
      scrollable={false}
      content={{ title: transaction?.description ?? 'Game Round' }}
    >
      <View className="min-h-[320px] flex-1">
        {state.status === 'loading' && <ViewLoading />}
        {state.status === 'error' && (
          <ViewFailed
            title="This round can’t be shown"
            message="Its game may not keep a record. Try again, or ask customer support."
            onRetry={() => setAttempt(attempt + 1)}
          />
        )}
        {state.status === 'success' && <TransactionDetailModalContent result={state.result} />}
      </View>
    </Overlay>
  );
}
