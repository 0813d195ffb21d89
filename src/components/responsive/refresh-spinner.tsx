import { StyleSheet, View } from "react-native";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { size } from "@/theme/theme";

interface RefreshSpinnerProps {
  /** How far the list is pulled down. */
  travel: number;
  isRefreshing?: boolean;
}

/** Heads a list while it is pulled down or refreshed. */
export const RefreshSpinner = ({ travel, isRefreshing = false }: RefreshSpinnerProps) =>
  (travel > 0 || isRefreshing) && (
    <View style={[styles.spinner, travel > 0 && { height: travel }]}>
      <IndeterminateCircularIndicator />
    </View>
  );

const styles = StyleSheet.create({
  spinner: { height: size.ss12, alignItems: "center", justifyContent: "center", overflow: "hidden" },
});
