/*
 * Decides whether a home can be shown and supplies what stands in its place until then. The home
 * counts as ready when no switch between homes is under way and either products and layout have
 * both arrived, the cells are ready, or the user has no home. The placeholder itself is a spinner,
 * or a notice with a retry button after a failed refresh. It doesn't check readiness, so the
 * caller has to choose between it and the products.
 */
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { getDashboard, getIsDashboardReceived } from "@/state/dashboard/selectors";
import { getHomeItems, getIsSwitching } from "@/state/homes/selectors";
import { refreshNodes } from "@/state/hub/actions";
import { getHasRefreshError } from "@/state/hub/selectors";
import { getProductsIsLoaded } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getUserId } from "@/state/user/selectors";
import { formatMessage } from "@/texts/format-message";
import { TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { dashboardMessages } from "./messages";

/** Of a user who has left the last one there is nothing to wait for. */
const getHasNoHome = (state: RootState) => getUserId(state) !== "" && getHomeItems(state).length === 0;

/** Whether the home's products and their layout are there to be shown. */
export const getIsHomeReady = (state: RootState) =>
  !getIsSwitching(state) &&
  ((getProductsIsLoaded(state) && getIsDashboardReceived(state)) ||
    getDashboard(state).areCellsReady ||
    getHasNoHome(state));

/** Stands in place of the products until they are known. */
export function UnreadHome() {
  const dispatch = useDispatch();
  const isSwitching = useSelector(getIsSwitching);
  const hasError = useSelector(getHasRefreshError);
  // During a switch of homes the spinner wins over the error, so a failure that is still in the
  // store doesn't show as one of the new home.
  if (hasError && !isSwitching) {
    return (
      <View style={styles.notice}>
        <TextRegular3Center>{dashboardMessages.notLoaded}</TextRegular3Center>
        <Button message={dashboardMessages.tryAgain} onPress={() => dispatch(refreshNodes())} />
      </View>
    );
  }
  // The spinner has no text, so the label tells a screen reader what is going on.
  return (
    <View role="progressbar" aria-label={formatMessage(dashboardMessages.loading)} style={styles.spinner}>
      <IndeterminateCircularIndicator color={theme.colors.slate} size={size.ss10} />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: "center", gap: size.ss8, padding: size.ss8 },
  spinner: { alignSelf: "center", marginTop: size.ss10 },
});
