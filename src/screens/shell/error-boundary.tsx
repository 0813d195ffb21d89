import { Component, type ReactNode } from "react";
import { captureException } from "@/log/crash-reports";
import { devConsole, TAGS } from "@/log/dev-console";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { stackHost } from "@/navigation/stack-host";
import { type AppState, appState } from "@/phone/app-state";
import { countCrash } from "@/storage/crash-count";
import { ErrorScreen } from "./error-screen";
import { findStepBack, isOfJourney, leaveJourney } from "./journeys";

interface ErrorBoundaryProps {
  /** Tells in the crash report how far out the failure was caught. */
  id: "theme-error-boundary" | "redux-error-boundary" | "view-error-boundary";
  screenId: string;
  /** What was going on in the app, for the crash report. */
  getExtras?: () => Record<string, unknown>;
  children: ReactNode;
}

/** Shows the error page in place of a screen that can't be drawn. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasError: boolean }> {
  override state = { hasError: false };
  private unfollow?: () => void;

  static getDerivedStateFromError() {
    return { hasError: true };
  }

  override componentDidMount() {
    this.unfollow = appState.subscribe(this.onAppState);
  }

  override componentWillUnmount() {
    this.unfollow?.();
  }

  override componentDidCatch(error: unknown) {
    devConsole.error(TAGS.ERROR_BOUNDARY, error);
    countCrash();
    captureException(error, { tags: { boundaryId: this.props.id }, extras: this.props.getExtras?.() });
  }

  /** Restarts the whole screen, since its code may be what couldn't be loaded. */
  private startAnew = () => void stackHost.commands.restart(this.props.screenId, {});

  /** The signed-in root has nothing to go back to. A fault that has passed must not lock the user out. */
  private onAppState = (next: AppState) => {
    if (next === "active" && this.state.hasError && this.props.screenId === screenIds.postAuth) {
      this.startAnew();
    }
  };

  private leave = () => {
    const { screenId } = this.props;
    const isAlone = corvelNavigate.screenIdStack.length === 1;
    // The prompt for the PIN must stay, whatever happens.
    if (screenId === screenIds.enterPin || isAlone) this.startAnew();
    else if (isOfJourney(screenId)) (findStepBack(screenId) ?? leaveJourney)();
    else if (corvelNavigate.openModals.includes(screenId)) void corvelNavigate.dismissModal();
    else void corvelNavigate.pop();
  };

  override render() {
    if (!this.state.hasError) return this.props.children;
    return (
      <ErrorScreen hideBackButton={this.props.screenId === screenIds.postAuth} onBackPress={this.leave} />
    );
  }
}
