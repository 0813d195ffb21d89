import upperFirst from "lodash/upperFirst";
import { useEffect, useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { DualLine } from "@/components/cell/line-rows";
import { RefreshSpinner } from "@/components/responsive/refresh-spinner";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { usePullToRefresh } from "@/components/responsive/use-pull-to-refresh";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { LoadingActivity } from "@/components/status/loading-activity";
import { messages } from "@/parts/navigation-menu/messages";
import { NotRead } from "@/parts/read-first/not-read";
import { requestStatusSummary } from "@/state/help/actions";
import { getIsLoading, getIsRefreshing, getSummaryItems, getSummaryStatus } from "@/state/help/selectors";
import { getTrackingScreenName } from "@/state/help/tracking";
import { TextMedium4 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { statusMessages } from "./messages";

const StatusText = () => (
  <View style={styles.band}>
    <WidthContainer style={styles.status}>
      <TextMedium4>{useSelector(getSummaryStatus)}</TextMedium4>
    </WidthContainer>
  </View>
);

/** The parts of the service, read again when the list is pulled down. */
function StatusList({ onRefresh }: { onRefresh: () => void }) {
  const items = useSelector(getSummaryItems);
  const isRefreshing = useSelector(getIsRefreshing);
  const list = useRef<ScrollView>(null);
  const travel = usePullToRefresh(list, { isRefreshing, onRefresh });
  return (
    <ScrollView ref={list} style={styles.list}>
      <RefreshSpinner travel={travel} isRefreshing={isRefreshing} />
      <WidthContainer>
        {items.map(({ name, status }, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two parts may have the same name
          <DualLine key={`status-item-${place}`} text={name} subtext={upperFirst(status)} />
        ))}
      </WidthContainer>
    </ScrollView>
  );
}

/** Says whether the service works. */
export function ServiceStatus() {
  const dispatch = useDispatch();
  const isLoading = useSelector(getIsLoading);
  const isRefreshing = useSelector(getIsRefreshing);
  const status = useSelector(getSummaryStatus);
  const items = useSelector(getSummaryItems);
  const isKnown = Boolean(status) || items.length > 0;
  const read = () => void dispatch(requestStatusSummary());
  useEffect(() => {
    dispatch(requestStatusSummary());
  }, [dispatch]);
  return (
    <ViewTracker name={getTrackingScreenName("service")}>
      <Container>
        <Header title={messages.serviceStatus} hideSettings a11yFocusOnTitle />
        <ResponsiveContainer tabletHeight="85%" before={<Alert />}>
          {isLoading && !isRefreshing ? (
            <LoadingActivity />
          ) : !isKnown ? (
            <NotRead text={statusMessages.notRead} onRetry={read} />
          ) : (
            <>
              <StatusText />
              <StatusList onRefresh={read} />
            </>
          )}
        </ResponsiveContainer>
      </Container>
    </ViewTracker>
  );
}

const styles = StyleSheet.create({
  band: { paddingVertical: size.ss8, backgroundColor: theme.colors.chalk },
  status: { paddingHorizontal: size.ss8 },
  list: { flex: 1, overscrollBehaviorY: "contain" },
});
