import { memo, useContext, useEffect, useLayoutEffect, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { useTrackView } from "@/components/analytics/use-track-view";
import { useIsSideways } from "@/components/layout/use-is-sideways";
import { ScreenWrapperWithBarHeightOffset } from "@/components/pages/bar-height-offset";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { Tab } from "@/components/tabs/lockable-tabs";
import { TabContainer } from "@/components/tabs/tab-container";
import { Toaster } from "@/components/toast/toaster";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { ScreenContext } from "@/navigation/screen-context";
import { screenIds } from "@/navigation/screen-ids";
import { MFABanner } from "@/parts/mfa-banner/mfa-banner";
import { phoneProfile } from "@/phone/profile";
import { HUB_OFFLINE_ALERT_ID, REFRESH_FAILED_ALERT_ID, SERVICE_OUTAGE_ALERT_ID } from "@/state/alerts/ids";
import { getIsMfaActionRequired } from "@/state/application/selectors";
import { cancelSecurityModeSet, refreshSecurity, switchOnSecurityMode } from "@/state/security/actions";
import {
  getIsAlarmActive,
  getIsDeactivatingAlarm,
  getIsEmergency,
  getOngoingReportStart,
  getSecurityState,
} from "@/state/security/selectors";
import { AlarmingFooter, HEIGHT } from "./alarming/alarming-footer";
import { AlarmingHeader } from "./alarming/alarming-header";
import { Header } from "./header/header";
import { MenuBar } from "./menu-bar";
import { messages } from "./messages";
import { NotReady } from "./not-ready";
import { Notices } from "./notices";
import { KeepwardLiteHelpButton } from "./sheets/keepward-lite-help-button";
import { useHubTroubleshooting } from "./sheets/use-hub-troubleshooting";
import { ActivityTab } from "./tiles/activity-tab";
import { SecurityTimeline } from "./timeline/security-timeline";
import { eventScreens } from "./tracking";
import { useModeChoice } from "./use-mode-choice";

const tabTitles = [messages.tabDashboard, messages.tabEvemts];

/** While the alarm goes off, all other notices wait: a small phone needs the room for what the devices tell. */
const OF_ALARM = [HUB_OFFLINE_ALERT_ID, SERVICE_OUTAGE_ALERT_ID, REFRESH_FAILED_ALERT_ID];

/** What lies over the end of the tabs. The last entries can be scrolled out from under it. */
const scrollContentInset = { bottom: HEIGHT };

function Tabs() {
  const alarm = useSelector(getSecurityState);
  const isEmergency = useSelector(getIsEmergency);
  const isBannerShown = useSelector(getIsMfaActionRequired) && !isEmergency;
  return (
    <View style={styles.tabs}>
      <TabContainer tabTitles={tabTitles} qaName="security-dashboard-tab">
        <Tab>
          {alarm ? (
            <ActivityTab
              selectedMode={alarm.mode}
              contentInset={scrollContentInset}
              banner={isBannerShown && <MFABanner />}
            />
          ) : (
            <NotReady />
          )}
        </Tab>
        <Tab>{alarm ? <SecurityTimeline contentInset={scrollContentInset} /> : <NotReady />}</Tab>
      </TabContainer>
      <KeepwardLiteHelpButton />
    </View>
  );
}

interface PageProps {
  /** What the phone covers of the top. */
  topMargin: number;
  isTablet: boolean;
}

function Page({ topMargin, isTablet }: PageProps) {
  const dispatch = useDispatch();
  const alarm = useSelector(getSecurityState);
  const isAlarming = useSelector(getIsAlarmActive);
  const isDeactivating = useSelector(getIsDeactivatingAlarm);
  const isEmergency = useSelector(getIsEmergency);
  const reportStart = useSelector(getOngoingReportStart);
  const isSideways = useIsSideways();
  const openTroubleshooting = useHubTroubleshooting();
  const { isExpanded, unfold, fold, select, sheets } = useModeChoice();
  const headerMargin = isTablet ? 0 : topMargin;
  const openReport = () => {
    if (reportStart !== undefined) {
      void corvelNavigate.push(screenIds.securityReportDetail, { start: reportStart });
    }
  };
  return (
    <>
      <MenuBar topMargin={topMargin} isTablet={isTablet} />
      <ResponsiveContainer fullHeightNoMargin shouldSetBorderRadius={false}>
        <Toaster />
        <View style={[styles.content, isSideways && styles.sideBySide]}>
          <View style={isSideways && styles.beside}>
            {isAlarming && !isDeactivating ? (
              <AlarmingHeader openCurrentReport={openReport} topMargin={headerMargin} />
            ) : (
              <Header
                modeSelectorExpanded={isExpanded}
                onUnfoldModeSelector={unfold}
                onFoldModeSelector={fold}
                onSelectMode={select}
                onFinishActivation={() => dispatch(refreshSecurity())}
                onCancelActivation={() => dispatch(cancelSecurityModeSet())}
                onOpenHubTroubleshooting={openTroubleshooting}
                topMargin={headerMargin}
              />
            )}
          </View>
          <View style={styles.tabs}>
            {!isTablet && <Alert isOfAlarm includedAlerts={isAlarming ? OF_ALARM : undefined} />}
            <Tabs />
          </View>
        </View>
      </ResponsiveContainer>
      {isAlarming && (
        <View style={styles.footer}>
          <AlarmingFooter setSecurityMode={select} screenId={eventScreens.dashboardKeepward} />
        </View>
      )}
      {sheets}
      {alarm && !isEmergency && <Notices mode={alarm.mode} />}
    </>
  );
}

/** The time and the battery stand on the dark header. */
function useLightStatusBar(isWanted: boolean) {
  const { id } = useContext(ScreenContext);
  useEffect(() => {
    if (!isWanted) return;
    void corvelNavigate.mergeOptions(id, { statusBar: { style: "light" } });
    return () => void corvelNavigate.mergeOptions(id, { statusBar: { style: "dark" } });
  }, [id, isWanted]);
}

/** Opened by a link, the page stands by itself, without the menu: shows it in the dashboard's place instead. */
function useHomePlace() {
  const { id } = useContext(ScreenContext);
  const dispatch = useDispatch();
  useEffect(() => {
    if (id !== screenIds.security) return;
    dispatch(switchOnSecurityMode());
    void corvelNavigate.mergeOptions(id, { isAnimated: false });
    void corvelNavigate.popTo(screenIds.postAuth);
  }, [id, dispatch]);
}

/** The home's alarm: what it does now, what watches over the home and what has happened. */
export const SecurityDashboard = memo(function SecurityDashboard() {
  const dispatch = useDispatch();
  const { isTablet } = useSyncExternalStore(phoneProfile.subscribe, phoneProfile.get);
  useTrackView(eventScreens.dashboardKeepward);
  useLightStatusBar(!isTablet);
  useHomePlace();
  // Any later, the page would show for a moment that there is nothing to read.
  useLayoutEffect(() => void dispatch(refreshSecurity({ full: true })), [dispatch]);
  return (
    <ScreenWrapperWithBarHeightOffset>
      {(topMargin: number) => <Page topMargin={topMargin} isTablet={isTablet} />}
    </ScreenWrapperWithBarHeightOffset>
  );
});

const styles = StyleSheet.create({
  content: { flex: 1, minHeight: 0 },
  sideBySide: { flexDirection: "row", alignItems: "stretch" },
  /** However long its texts are, the tabs have their room. */
  beside: { width: 320 },
  tabs: { flex: 1, minWidth: 0, minHeight: 0 },
  footer: { position: "absolute", left: 0, right: 0, bottom: 0 },
});
