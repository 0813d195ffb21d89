import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useIsSideways } from "@/components/layout/use-is-sideways";
import { Alert } from "./alert";

interface BelowAlertsProps {
  includedAlerts: readonly string[];
  children: ReactNode;
}

/** Content that stands below the alerts, or beside them on a phone that is held sideways: there, both need the height. */
export function BelowAlerts({ includedAlerts, children }: BelowAlertsProps) {
  const isSideways = useIsSideways();
  return (
    <View style={[styles.page, isSideways && styles.row]}>
      <Alert includedAlerts={includedAlerts} style={isSideways && styles.beside} />
      <View style={styles.page}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, minWidth: 0, minHeight: 0 },
  row: { flexDirection: "row" },
  beside: { maxWidth: "40%", maxHeight: "100%" },
});
