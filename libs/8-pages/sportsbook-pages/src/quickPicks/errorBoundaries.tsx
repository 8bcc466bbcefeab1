/*
 * Keeps a quick pick component that throws while rendering from taking the page with it: a shared
 * boundary logs a warning that names the subject and draws nothing in its place. Two thin wrappers
 * supply the subject.
 */
import { Component, type ReactNode } from 'react';

class WarningBoundary extends Component<{ subject: string; children?: ReactNode }, { hasError: boolean }> {
  state = { hasError: false };

  static getDerivedStateFromError() {
    return { hasError: true };
  }

  componentDidCatch(error: unknown) {
    console.warn(`[QuickPickCarousel] ${this.props.subject} threw:`, error);
  }

  /**
   * Nothing sets `hasError` back, so the children return only when the boundary is mounted anew.
   */
  render() {
    return this.state.hasError ? null : this.props.children;
  }
}

export function QuickPickCarouselErrorBoundary({ groupId, children }: { groupId?: string; children?: ReactNode }) {
  return <WarningBoundary subject={`Carousel for group "${groupId}"`}>{children}</WarningBoundary>;
}

export function QuickPickCardErrorBoundary({ quickPickId, children }: { quickPickId?: string; children?: ReactNode }) {
  return <WarningBoundary subject={`Card "${quickPickId}"`}>{children}</WarningBoundary>;
}
