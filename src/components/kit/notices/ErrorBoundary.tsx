/*
 * Swaps a crashed tree for `ErrorUI` and, on reload, draws the children afresh.
 */
import { Component, type ErrorInfo, type ReactNode } from 'react';

import { crashReporter } from '@/services/crashReporter';
import { toError } from '@/utilities/toError';
import { ErrorUI } from './ErrorUI';

interface State {
  hasError: boolean;
  error: unknown;
  errorInfo: ErrorInfo | null;
}

const NO_ERROR: State = { hasError: false, error: null, errorInfo: null };

/** Catches what a component throws while it is drawn, reports it and offers to start over. */
export class ErrorBoundary extends Component<{ children?: ReactNode }, State> {
  override state = NO_ERROR;

  /**
   * Runs while React is still drawing, so it only switches the view; reporting waits for
   * `componentDidCatch`.
   */
  static getDerivedStateFromError(): Partial<State> {
    return { hasError: true };
  }

  override componentDidCatch(error: unknown, errorInfo: ErrorInfo) {
    this.setState({ error, errorInfo });
    // Anything can be thrown, hence `toError`.
    crashReporter.recordError(toError(error), 'ErrorBoundary');
  }

  override render() {
    if (!this.state.hasError) return this.props.children;
    // The children were unmounted, so they start with new state; if they throw again, they are
    // caught again.
    return <ErrorUI onReload={() => this.setState(NO_ERROR)} />;
  }
}

/** @public */
export default ErrorBoundary;
