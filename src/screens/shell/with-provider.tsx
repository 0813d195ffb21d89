import type { Store } from "@reduxjs/toolkit";
import { Fragment, type ReactNode, useEffect, useState } from "react";
import { useSelector } from "react-redux";
import { AccessibilityAnnouncement } from "@/components/accessibility/announcements";
import { NewsFrame } from "@/components/alert/news-frame";
import { DarkModeStatusBar, SafeView } from "@/components/layout/safe-view";
import { captureException } from "@/log/crash-reports";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { screenIds } from "@/navigation/screen-ids";
import type { Screen } from "@/navigation/screen-table";
import { phoneProfile } from "@/phone/profile";
import { handleUncaughtErrors } from "@/phone/uncaught-errors";
import type { RootState } from "@/state/root-reducer";
import { getTextSizeOffset } from "@/state/text-size/selectors";
import { getDeviceLocale } from "@/texts/locale";
import { loadTranslations } from "@/texts/translations";
import { showTextSizeOffset, TextSizeOffset } from "@/theme/text";
import { ErrorBoundary } from "./error-boundary";
import { ErrorScreen } from "./error-screen";
import { Provider } from "./provider";
import { WaitingScreen } from "./waiting-screen";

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

/** Screens that use the whole phone, also what lies under its status bar. */
const FULL_SCREENS: string[] = [screenIds.cameraActivityZonePicker, screenIds.securityReportDetail];
const NO_EDGES: [] = [];

/** The phone's language, once its texts are there. The user may change it while the app runs. */
function useTextLocale(): string {
  const [locale, setLocale] = useState(getDeviceLocale);
  useEffect(
    () =>
      phoneProfile.subscribe(() => {
        const next = getDeviceLocale();
        if (next !== locale) void loadTranslations(next).then(() => setLocale(next));
      }),
    [locale],
  );
  return locale;
}

/** A camera's picture can fill the screen. There are no cameras before the sign-in. */
const getIsPictureFull = ({ cameraLive }: Partial<RootState>) => cameraLive?.isFullScreen ?? false;

/** The frame of every screen: below the phone's status bar, in the user's language. */
function Application({ isFullScreen, children }: { isFullScreen: boolean; children: ReactNode }) {
  const isPictureFull = useSelector(getIsPictureFull);
  return (
    <AccessibilityAnnouncement>
      <SafeView edges={isFullScreen || isPictureFull ? NO_EDGES : undefined}>
        <DarkModeStatusBar />
        <Fragment key={useTextLocale()}>{children}</Fragment>
      </SafeView>
    </AccessibilityAnnouncement>
  );
}

/** Gives the texts, also those of the error page, the size that the user has chosen. */
function SizedTexts({ children }: { children: ReactNode }) {
  const offset = useSelector(getTextSizeOffset);
  useEffect(() => showTextSizeOffset(offset), [offset]);
  return <TextSizeOffset value={offset}>{children}</TextSizeOffset>;
}

const MOST_BYTES = 200_000;

/** Where the user was in a guided set-up. Too long a story would keep the report from being taken. */
function describeState(store: Store): Record<string, unknown> {
  const { stateMachineHistory, extraData } = (store.getState() as RootState).sentry;
  const extras = {
    ...(typeof extraData === "string" && extraData && { extra_data: extraData }),
    ...(stateMachineHistory && { state_machine_history: stateMachineHistory }),
  };
  const size = new TextEncoder().encode(Object.values(extras).join("")).length;
  return size < MOST_BYTES ? extras : {};
}

/** Puts the store, the frame and the error pages around a screen. */
export function withProvider(ScreenComponent: Screen, store: Store, id: string) {
  const isFullScreen = FULL_SCREENS.includes(id) && ScreenComponent !== WaitingScreen;
  // Nothing of the home shows behind the lock.
  const Frame = id === screenIds.enterPin ? Fragment : NewsFrame;

  return function WrappedScreen(props: Record<string, unknown>) {
    const { caught, dismiss } = useUncaughtError();
    return (
      <ErrorBoundary id="redux-error-boundary" screenId={id}>
        <Provider store={store}>
          <SizedTexts>
            <ErrorBoundary id="view-error-boundary" screenId={id} getExtras={() => describeState(store)}>
              <Application isFullScreen={isFullScreen}>
                {caught ? (
                  <ErrorScreen isFatal={caught.isFatal} isFramed={!isFullScreen} onBackPress={dismiss} />
                ) : (
                  <Frame>
                    <ScreenComponent {...props} />
                  </Frame>
                )}
              </Application>
            </ErrorBoundary>
          </SizedTexts>
        </Provider>
      </ErrorBoundary>
    );
  };
}
