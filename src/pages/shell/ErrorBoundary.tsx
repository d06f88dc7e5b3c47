import { Component, type ErrorInfo, type ReactNode } from 'react';
import { crashReportCaptureException } from '~/api/crashReports';
import { ErrorDialog } from './ErrorDialog';

type ErrorBoundaryProps = { readonly children: ReactNode };

/** When a page cannot be drawn, nothing of the screen can be trusted: one dialog takes its place and offers a reload. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { readonly hasError: boolean }> {
  override state = { hasError: false };

  static getDerivedStateFromError = () => ({ hasError: true });

  override componentDidCatch(error: Error, info: ErrorInfo): void {
    console.warn('ErrorBoundary - error: ', error);
    console.warn('ErrorBoundary - info: ', info);
    crashReportCaptureException(error);
  }

  override render(): ReactNode {
    return this.state.hasError ? <ErrorDialog /> : this.props.children;
  }
}
