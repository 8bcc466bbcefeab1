/*
 * Catches what its children throw while they render and shows a fallback in their place. The
 * button of the built-in fallback clears the flag, which mounts the children anew, and they may
 * fail again.
 */
import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import { Component, type ErrorInfo, type ReactNode } from 'react';
import { View } from 'react-native';

interface Props {
  children?: ReactNode;
  fallback?: ReactNode;
  onError?: (error: Error, info: ErrorInfo) => void;
}

export class VideoErrorBoundary extends Component<Props, { hasError: boolean }> {
  state = { hasError: false };

  /**
   * Runs during rendering, so it may only return state. The callback waits for
   * `componentDidCatch`, where side effects are allowed.
   */
  static getDerivedStateFromError() {
    return { hasError: true };
  }

  componentDidCatch(error: Error, info: ErrorInfo) {
    this.props.onError?.(error, info);
  }

  render() {
    if (!this.state.hasError) return this.props.children;
    return (
      this.props.fallback ?? (
        <View role="alert" className="grow items-center justify-center gap-sm p-md" style={{ minHeight: 200 }}>
          <Body>Video failed to load</Body>
          <View>
            <Button text="Try Again" size="sm" onPress={() => this.setState({ hasError: false })} />
          </View>
        </View>
      )
    );
  }
}
