/*
 * Centres a turning indicator below some space at the top, and marks the box as a status. The
 * wrapper is exported as well, so other content can stand in the same place.
 */
import { StyleSheet } from "react-native";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { styledBox } from "@/theme/styled";
import { size, theme } from "@/theme/theme";

const styles = StyleSheet.create({ wrapper: { alignItems: "center", paddingTop: size.ss10 } });
export const LoadingSpinnerWrapper = styledBox(styles.wrapper);

/** For a page that has nothing to show yet. */
export const LoadingSpinner = () => (
  <LoadingSpinnerWrapper role="status">
    <IndeterminateCircularIndicator color={theme.colors.slate} />
  </LoadingSpinnerWrapper>
);
