import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { Component, type ReactNode } from 'react';

interface Props {
  /** Names the place in the report. */
  context: string;
  children?: ReactNode;
  /** Shown in place of what failed. Only what a page can do without may leave its place empty, with `null`. */
  fallback: ReactNode;
  /** A new value gives the children another try, as when a list hands this row to another event. */
  resetKey?: unknown;
}

interface State {
  hasFailed: boolean;
  resetKey: unknown;
}

/** What fails to draw inside is reported and left out; the page around it stands. */
export class ComponentErrorBoundary extends Component<Props, State> {
  state: State = { hasFailed: false, resetKey: this.props.resetKey };

  static getDerivedStateFromProps({ resetKey }: Props, state: State) {
    return resetKey === state.resetKey ? null : { hasFailed: false, resetKey };
  }

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  componentDidCatch(thrown: unknown) {
    const error = thrown instanceof Error ? thrown : new Error(String(thrown));
    monitoring.captureError(error, {
      domain: DOMAIN.FINDABILITY,
      metric: 'component_render.failure',
      context: createEventContext({ context: this.props.context, name: error.name, message: error.message }),
    });
  }

  render() {
    return this.state.hasFailed ? this.props.fallback : this.props.children;
  }
}
