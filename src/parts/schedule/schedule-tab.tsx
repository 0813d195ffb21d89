import { type ReactNode, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import type { RefreshLocks } from "@/parts/product-control/pull-to-refresh";
import { DisplaySchedule } from "./display-schedule";
import { ScheduleConnect } from "./schedule-connect";

interface ScheduleTabProps extends RefreshLocks {
  productId: string;
  /** The name under which analytics know the page. */
  trackingScreenId?: string;
  /** What stands above the week. */
  title?: ReactNode;
}

/** The week of a product as a tab of its page. */
export function ScheduleTab({ title, disableRefreshControl, ...schedule }: ScheduleTabProps) {
  // The list of events scrolls inside the tab, and is pulled down itself.
  useEffect(() => disableRefreshControl(), [disableRefreshControl]);
  return (
    <View style={styles.tab}>
      {title}
      <ScheduleConnect
        productId={schedule.productId}
        trackingScreenId={schedule.trackingScreenId}
        render={DisplaySchedule}
      />
    </View>
  );
}

/** No higher than what its page leaves, whatever it holds. */
const styles = StyleSheet.create({ tab: { flexGrow: 1, flexBasis: 0, minHeight: 0 } });
