/*
 * Shows one leak sensor with its status, a way to its alert settings, and tabs for water usage and
 * the event log. LeakSensor settles which sensor is meant, waits for the products and then chooses
 * between the online page and the offline notice. The online page asks for the events when it
 * opens and on a pull, and draws name and status from the store. Once the large status has
 * scrolled away, a one-line copy takes its place at the top.
 */
import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { Button } from "@/components/button/button";
import { useIsGone } from "@/components/layout/use-is-gone";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { CompactStatus } from "@/components/status/compact-status";
import { LoadingActivity } from "@/components/status/loading-activity";
import { SensorStatusPulsing } from "@/components/status/sensor-status-pulsing";
import { getColor } from "@/components/status/status-types";
import { TopTabBar } from "@/components/tabs/top-tab-bar";
import { useOpenSetting } from "@/parts/device-settings/open-setting";
import { settingTypes } from "@/parts/device-settings/setting-types";
import { EventLog } from "@/parts/event-log/event-log";
import { PullToRefresh } from "@/parts/product-control/pull-to-refresh";
import { ProductOffline } from "@/parts/support/device-offline";
import { getLeakSensors } from "@/state/devices/field-selectors";
import { leakSensorUnloadPage, loadEvents } from "@/state/leak-sensor/actions";
import { getStatus } from "@/state/leak-sensor/selectors";
import { getIsProductOnline, getNameForProduct, getProductsIsLoaded } from "@/state/products/selectors";
import { useStored } from "@/state/use-stored";
import { css } from "@/theme/browser-styles";
import { size, theme } from "@/theme/theme";
import { leakSensorMessages as messages } from "./messages";
import { describeStatus } from "./status";
import { WaterUsage } from "./water-usage";

interface LeakSensorProps {
  /** Of the sensor. */
  id: string;
}

/**
 * The order counts: index 0 is the water usage, and any other index shows the log.
 */
const TABS = [{ title: messages.waterUsage }, { title: messages.eventLog }];

/**
 * Mounted while the sensor is online. If it drops out, the page goes, its cleanup runs and the
 * chosen tab is forgotten; on its return the events are loaded afresh.
 */
function OnlinePage({ id }: LeakSensorProps) {
  const dispatch = useDispatch();
  const openSetting = useOpenSetting();
  const name = useStored(getNameForProduct, { id });
  // Both status displays use this one result, so colour and words agree.
  const { type, message } = describeStatus(useStored(getStatus, { id }));
  const [tab, setTab] = useState(0);
  const statusBox = useRef<View>(null);
  // Follows the large status box through its ref, which must therefore stay on that box.
  const isCompact = useIsGone(statusBox);

  // The log and the home are read again and again while the page is open.
  useEffect(() => {
    // When the id changes from a to b, React first runs the cleanup of a and then loads b, so the
    // unloading does not hit the new request.
    dispatch(loadEvents({ id }));
    // The action names no sensor; it is meant for the page as a whole.
    return () => void dispatch(leakSensorUnloadPage());
  }, [dispatch, id]);

  // The one-line status stays mounted and is merely hidden, so that it can fade. While hidden it
  // is also kept from screen readers, which would otherwise meet the status twice. The tab not
  // chosen is unmounted and loses its local state.
  return (
    <Container>
      <Header title={name} id={id} a11yFocusOnTitle />
      <Alert />
      <View style={styles.page}>
        <View aria-hidden={!isCompact} style={[styles.compact, !isCompact && styles.hidden]}>
          <CompactStatus message={message} color={getColor(type)} />
        </View>
        <PullToRefresh onRefresh={() => dispatch(loadEvents({ id }))}>
          <View ref={statusBox} style={styles.status}>
            <SensorStatusPulsing title={messages.currentStatus} status={type} statusMessage={message} />
          </View>
          <View style={styles.alerts}>
            <Button.Secondary
              message={messages.alertsButton}
              onPress={() => openSetting({ id, item: settingTypes.HIGH_WATER_USAGE })}
              isXtraSmall
              hasNoMargin
            />
          </View>
          <View style={styles.tabs}>
            <WidthContainer>
              <TopTabBar tabItems={TABS} selectedIndex={tab} onChangeTab={setTab} qaName="leak-sensor" />
            </WidthContainer>
          </View>
          <WidthContainer style={styles.content}>
            {tab === 0 ? <WaterUsage id={id} /> : <EventLog id={id} />}
          </WidthContainer>
        </PullToRefresh>
      </View>
    </Container>
  );
}

/** What a leak sensor tells of the water in the home. A link names none: it means the first one. */
export function LeakSensor({ id: givenId }: Partial<LeakSensorProps>) {
  const isLoaded = useSelector(getProductsIsLoaded);
  const [first] = useSelector(getLeakSensors);
  // A given id wins. Without one, sensors a and b give a; without any sensor the selectors still
  // get a string.
  const id = givenId ?? first?.id ?? "";
  // Stands before the early return because hooks must run in the same order on each render.
  const isOnline = useStored(getIsProductOnline, { id });
  // Without this wait, a sensor that is not in the store yet could be taken for an offline one.
  if (!isLoaded) return <LoadingActivity />;
  return (
    <ViewTracker name="leakSensor.control">
      {isOnline ? <OnlinePage id={id} /> : <ProductOffline id={id} />}
    </ViewTracker>
  );
}

/** Room for the status in one line. */
const COMPACT_HEIGHT = 44;

/**
 * The height of 44 is used twice: for the one-line status and as the place where the tabs stick,
 * so they come to rest right below it. Its zIndex of 2 keeps it over the tabs' 1. Visibility is
 * part of the transition so that the line does not vanish before it has faded.
 */
const styles = StyleSheet.create({
  page: { flex: 1, minHeight: 0 },
  compact: {
    position: "absolute",
    top: 0,
    right: 0,
    left: 0,
    zIndex: 2,
    height: COMPACT_HEIGHT,
    justifyContent: "center",
    paddingHorizontal: size.ss8,
    backgroundColor: theme.colors.white,
    transitionProperty: "opacity, visibility",
    transitionDuration: "200ms",
  },
  hidden: { opacity: 0, visibility: "hidden" },
  status: { paddingTop: size.ss6 },
  alerts: { alignItems: "center", paddingVertical: size.ss5 },
  tabs: {
    zIndex: 1,
    top: COMPACT_HEIGHT,
    backgroundColor: theme.colors.white,
    ...css({ position: "sticky" }),
  },
  content: { flexGrow: 1 },
});
