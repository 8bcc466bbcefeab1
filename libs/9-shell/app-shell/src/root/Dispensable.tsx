import { Component, type ReactNode, Suspense } from 'react';
import { reportPageFailure } from './reportPageFailure';

/** Around something that the app can do without: if it fails, or its code never comes, it alone is missing. */
export class Dispensable extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  componentDidCatch(error: unknown) {
    reportPageFailure(error);
  }

  render() {
    return this.state.hasFailed ? null : <Suspense fallback={null}>{this.props.children}</Suspense>;
  }
}
