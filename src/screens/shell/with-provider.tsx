import type { Store } from "@reduxjs/toolkit";
import { Fragment, type ReactNode, useEffect, useState, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { captureException } from "@/log/crash-reports";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { screenIds } from "@/navigation/screen-ids";
import type { Screen } from "@/navigation/screen-table";
import { phoneProfile } from "@/phone/profile";
import { handleUncaughtErrors } from "@/phone/uncaught-errors";
import { getDeviceLocale } from "@/texts/locale";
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

/** The frame of every screen: below the phone's status bar, in the user's language. */
function Application({ children }: { children: ReactNode }) {
  const { insets } = useSyncExternalStore(phoneProfile.subscribe, phoneProfile.get);
  return (
    <View style={[styles.frame, { paddingTop: insets.top }]}>
      <Fragment key={getDeviceLocale()}>{children}</Fragment>
    </View>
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

const styles = StyleSheet.create({ frame: { flex: 1 } });
