import { Component, type ErrorInfo, type ReactNode } from 'react';
import { openModal } from '../store/navigation';

/** A view that can't be drawn ends in the error modal, which resets it. */
export class CashierErrorBoundary extends Component<{ children: ReactNode }, { hasError: boolean }> {
  override state = { hasError: false };

  static getDerivedStateFromError = () => ({ hasError: true });

  override componentDidCatch(error: Error, { componentStack }: ErrorInfo): void {
    console.error('Cashier Error:', error, componentStack);
    openModal({ type: 'CASHIER_ERROR', data: { origin: 'crash' } });
  }

  reset = (): void => this.setState({ hasError: false });

  override render(): ReactNode {
    return this.state.hasError ? null : this.props.children;
  }
}
