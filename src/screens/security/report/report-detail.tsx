import { useEffect, useEffectEvent, useState, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { useTrackView } from "@/components/analytics/use-track-view";
import { useIsSideways } from "@/components/layout/use-is-sideways";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { useBackControl } from "@/components/screen/back-handler";
import { LoadingActivity } from "@/components/status/loading-activity";
import { Toaster } from "@/components/toast/toaster";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { NotRead } from "@/parts/read-first/not-read";
import { phoneProfile } from "@/phone/profile";
import type { RootState } from "@/state/root-reducer";
import {
  downloadAllReportVideos,
  loadReportPage,
  setSecurityMode,
  unloadReportPage,
} from "@/state/security/actions";
import { getMayHaveRecordings, getSecurityReport } from "@/state/security/report-selectors";
import { getIsAlarmActive, getIsInSOS, getOngoingReportStart } from "@/state/security/selectors";
import { theme } from "@/theme/theme";
import { AlarmingFooter } from "../alarming/alarming-footer";
import { eventScreens } from "../tracking";
import { CameraMedia, type ReportPlayback } from "./camera-media";
import { messages } from "./messages";
import { NotifiedPeople } from "./notified-people";
import { ReportHeader } from "./report-header";
import { Timeline } from "./timeline";

/** Reads what the phone lacks of an alarm, and goes on as long as the page is open. */
function useReport(start: number) {
  const dispatch = useDispatch();
  const [isReading, setIsReading] = useState(true);
  const read = () => {
    setIsReading(true);
    dispatch(loadReportPage({ start, finished: () => setIsReading(false) }));
  };
  const open = useEffectEvent(read);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each alarm is read by itself
  useEffect(() => {
    open();
    return () => void dispatch(unloadReportPage());
  }, [dispatch, start]);
  return { report: useSelector((state: RootState) => getSecurityReport(state, { start })), isReading, read };
}

/** The top of the phone fits the header, and makes room for a picture that fills the screen. */
function useStatusBar(isDark: boolean, isVisible: boolean) {
  useEffect(() => {
    const statusBar = { style: isDark ? "light" : "dark", isVisible } as const;
    void corvelNavigate.mergeOptions(screenIds.securityReportDetail, { statusBar });
  }, [isDark, isVisible]);
}

/** What has happened during an alarm, also while it still goes on. */
export function ReportDetail({ start }: { start: number }) {
  const dispatch = useDispatch();
  const { insets } = useSyncExternalStore(phoneProfile.subscribe, phoneProfile.get);
  const isSideways = useIsSideways();
  const { report, isReading, read } = useReport(start);
  const isAlarmOngoing = useSelector(getIsAlarmActive);
  const isOngoing = useSelector(getOngoingReportStart) === start && isAlarmOngoing;
  const isInSOS = useSelector(getIsInSOS);
  const hasRecordings = useSelector((state: RootState) => getMayHaveRecordings(state, { start }));
  const [playback, setPlayback] = useState<ReportPlayback>();
  const [isFullScreen, setIsFullscreen] = useState(false);
  useTrackView(eventScreens.report);
  useStatusBar(isOngoing, !isFullScreen);
  useBackControl(() => setIsFullscreen(false), isFullScreen);
  const hasFooter = isAlarmOngoing && !isFullScreen;

  const content = report && (
    <View style={[styles.page, isSideways && styles.sideways]}>
      {(hasRecordings || playback) && (
        <CameraMedia
          start={start}
          playback={playback}
          setPlayback={setPlayback}
          isFullScreen={isFullScreen}
          setIsFullscreen={setIsFullscreen}
        />
      )}
      {!isFullScreen && (
        <Timeline
          report={report}
          setPlayback={setPlayback}
          isAlarmOngoing={isAlarmOngoing}
          header={<NotifiedPeople securityCycleId={report.securityCycleId ?? ""} />}
        />
      )}
    </View>
  );
  return (
    <View style={[styles.page, styles.white]}>
      <ReportHeader
        ongoing={isOngoing}
        topMargin={insets.top}
        start={start}
        isFullScreen={isFullScreen}
        isInSOS={isInSOS}
        onDownload={report && hasRecordings ? () => dispatch(downloadAllReportVideos({ start })) : undefined}
      />
      <View style={[styles.page, hasFooter && styles.aboveFooter]}>
        <ResponsiveContainer fullHeight isFullScreen={isFullScreen}>
          {!isFullScreen && <Alert />}
          <Toaster />
          {content ??
            (isReading ? (
              <LoadingActivity isOverlay={false} />
            ) : (
              <View style={[styles.page, styles.centred]}>
                <NotRead text={messages.notLoaded} onRetry={read} />
              </View>
            ))}
        </ResponsiveContainer>
      </View>
      {hasFooter && (
        <View style={styles.footer}>
          <AlarmingFooter
            setSecurityMode={(mode) => dispatch(setSecurityMode({ mode }))}
            screenId={eventScreens.report}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, minHeight: 0 },
  white: { backgroundColor: theme.colors.white },
  sideways: { flexDirection: "row" },
  aboveFooter: { paddingBottom: 80 },
  centred: { justifyContent: "center" },
  footer: { position: "absolute", left: 0, right: 0, bottom: 0 },
});
