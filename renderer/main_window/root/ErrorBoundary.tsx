import { rendererLogger } from '@app/logging/rendererLogger';
import { Component, type ErrorInfo, type ReactNode } from 'react';
import { SectionFailure } from './SectionFailure';

interface ErrorBoundaryProps {
  /** Names the part of the screen to the pilot and in the log, such as "Aircraft List". */
  name: string;
  children: ReactNode;
}

/** Keeps a failure while drawing to the part of the screen where it happened. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { failure: unknown }> {
  override state: { failure: unknown } = { failure: null };

  static getDerivedStateFromError(error: unknown) {
    return { failure: error ?? new Error('Unknown failure') };
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo): void {
    rendererLogger.error(`${this.props.name} failed to draw`, error, componentStack);
  }

  override render(): ReactNode {
    const { name, children } = this.props;
    const { failure } = this.state;
    if (failure === null) return children;
    const retry = () => this.setState({ failure: null });
    return <SectionFailure name={name} failure={failure} onRetry={retry} />;
  }
}
