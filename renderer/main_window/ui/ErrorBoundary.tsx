import { rendererLogger } from '@app/logging/rendererLogger';
import { Component, type ComponentType, type ErrorInfo, type ReactNode } from 'react';
import { SectionFailure, type SectionFailureProps } from './SectionFailure';

interface ErrorBoundaryProps {
  /** Names the part of the screen to the pilot and in the log, such as "Aircraft List". */
  name: string;
  /** Tells the pilot of the failure; a message in the part's place unless given. */
  Failure?: ComponentType<SectionFailureProps>;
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
    const { name, Failure = SectionFailure, children } = this.props;
    const { failure } = this.state;
    if (failure === null) return children;
    const retry = () => this.setState({ failure: null });
    return <Failure name={inWords(name)} failure={failure} onRetry={retry} />;
  }
}

/** "FlightPlanBuilder" as "Flight Plan Builder". */
function inWords(name: string): string {
  return name.replace(/(?<=[a-z])(?=[A-Z])/g, ' ');
}
