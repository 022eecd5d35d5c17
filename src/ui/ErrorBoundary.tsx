/*
 * Catches an error thrown while the children render and shows the fallback in their place, until
 * `retry` clears the failed state and the children are mounted afresh.
 */
import { Component, type PropsWithChildren, type ReactNode } from 'react';

interface ErrorBoundaryProps extends PropsWithChildren {
  /** `retry` renders the children again. */
  fallback: ReactNode | ((retry: () => void) => ReactNode);
}

/** Shows `fallback` if the children fail to render. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  /**
   * An arrow property keeps `this` bound, because the fallback receives it as a bare function.
   */
  retry = () => this.setState({ failed: false });

  override render() {
    const { fallback, children } = this.props;
    if (!this.state.failed) return children;
    return typeof fallback === 'function' ? fallback(this.retry) : fallback;
  }
}
