import { Component, type ReactNode } from "react";
import { captureException } from "@/log/crash-reports";
import { devConsole, TAGS } from "@/log/dev-console";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { ErrorScreen } from "./error-screen";

interface ErrorBoundaryProps {
  /** Tells in the crash report how far out the failure was caught. */
  id: "theme-error-boundary" | "redux-error-boundary" | "view-error-boundary";
  shouldHideBackButtonOnError: boolean;
  children: ReactNode;
}

/** Shows the error page in place of a screen that can't be drawn. It goes with its screen. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasError: boolean }> {
  override state = { hasError: false };

  static getDerivedStateFromError() {
    return { hasError: true };
  }

  override componentDidCatch(error: unknown) {
    devConsole.error(TAGS.ERROR_BOUNDARY, error);
    captureException(error, { tags: { boundaryId: this.props.id } });
  }

  override render() {
    const { children, shouldHideBackButtonOnError } = this.props;
    if (!this.state.hasError) return children;
    return (
      <ErrorScreen
        hideBackButton={shouldHideBackButtonOnError}
        onBackPress={() => void corvelNavigate.pop()}
      />
    );
  }
}
