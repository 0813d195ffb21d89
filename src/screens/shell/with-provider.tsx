import type { Store } from "@reduxjs/toolkit";
import { Fragment, type ReactNode, useEffect, useState } from "react";
import { useSelector } from "react-redux";
import { AccessibilityAnnouncement } from "@/components/accessibility/announcements";
import { DarkModeStatusBar, SafeView } from "@/components/layout/safe-view";
import { captureException } from "@/log/crash-reports";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { screenIds } from "@/navigation/screen-ids";
import type { Screen } from "@/navigation/screen-table";
import { handleUncaughtErrors } from "@/phone/uncaught-errors";
import { getTextSizeOffset } from "@/state/text-size/selectors";
import { getDeviceLocale } from "@/texts/locale";
import { TextSizeOffset } from "@/theme/text";
import { ErrorBoundary } from "./error-boundary";
import { ErrorScreen } from "./error-screen";
import { Provider } from "./provider";

interface UncaughtError {
  error: unknown;
  isFatal: boolean;
}

/** Errors of callbacks and timers end on the screen that the user is looking at. */
function useUncaughtError() {
  const [caught, setCaught] = useState<UncaughtError | null>(null);
  const isVisible = useIsScreenVisible();
  useEffect(() => {
    if (!isVisible) return;
    handleUncaughtErrors((error, isFatal) => {
      setCaught({ error, isFatal });
      captureException(error, { tags: { boundaryId: "provider-error-boundary" }, extras: { isFatal } });
    });
  }, [isVisible]);
  return { caught, dismiss: () => setCaught(null) };
}

/** The frame of every screen: below the phone's status bar, in the user's language and text size. */
function Application({ children }: { children: ReactNode }) {
  return (
    <TextSizeOffset value={useSelector(getTextSizeOffset)}>
      <AccessibilityAnnouncement>
        <SafeView>
          <DarkModeStatusBar />
          <Fragment key={getDeviceLocale()}>{children}</Fragment>
        </SafeView>
      </AccessibilityAnnouncement>
    </TextSizeOffset>
  );
}

/** Puts the store, the frame and the error pages around a screen. */
export function withProvider(ScreenComponent: Screen, store: Store, id: string) {
  // The signed-in root has nothing to go back to.
  const shouldHideBackButtonOnError = id === screenIds.postAuth;
  const boundary = { shouldHideBackButtonOnError };

  return function WrappedScreen(props: Record<string, unknown>) {
    const { caught, dismiss } = useUncaughtError();
    return (
      <ErrorBoundary id="redux-error-boundary" {...boundary}>
        <Provider store={store}>
          <ErrorBoundary id="view-error-boundary" {...boundary}>
            <Application>
              {caught ? (
                <ErrorScreen isFatal={caught.isFatal} onBackPress={dismiss} />
              ) : (
                <ScreenComponent {...props} />
              )}
            </Application>
          </ErrorBoundary>
        </Provider>
      </ErrorBoundary>
    );
  };
}
