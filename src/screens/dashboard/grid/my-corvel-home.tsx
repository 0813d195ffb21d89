import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector, useStore } from "react-redux";
import { Button } from "@/components/button/button";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { cancelDashboardEdit } from "@/state/dashboard/actions";
import { getDashboard, getIsDashboardReceived, getIsEditingDashboard } from "@/state/dashboard/selectors";
import { getIsSwitching } from "@/state/homes/selectors";
import { refreshNodes } from "@/state/hub/actions";
import { getHasRefreshError } from "@/state/hub/selectors";
import { getHasProducts, getProductsIsLoaded } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { formatMessage } from "@/texts/format-message";
import { TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { dashboardMessages } from "../messages";
import { gridMessages } from "./messages";
import { Mordell } from "./mordell";

const getIsReady = (state: RootState) =>
  (getProductsIsLoaded(state) && getIsDashboardReceived(state)) || getDashboard(state).areCellsReady;

function Content() {
  const dispatch = useDispatch();
  const isSwitching = useSelector(getIsSwitching);
  const isReady = useSelector(getIsReady);
  const hasProducts = useSelector(getHasProducts);
  const hasError = useSelector(getHasRefreshError);

  if (!isSwitching && isReady && hasProducts) return <Mordell />;
  if (!isSwitching && isReady) {
    return (
      <View style={styles.notice}>
        <TextRegular3Center>{dashboardMessages.empty}</TextRegular3Center>
        <Button
          message={gridMessages.addDevice}
          onPress={() => void corvelNavigate.push(screenIds.installDevices)}
        />
      </View>
    );
  }
  if (!isSwitching && hasError) {
    return (
      <View style={styles.notice}>
        <TextRegular3Center>{dashboardMessages.notLoaded}</TextRegular3Center>
        <Button message={dashboardMessages.tryAgain} onPress={() => dispatch(refreshNodes())} />
      </View>
    );
  }
  return (
    <View role="progressbar" aria-label={formatMessage(dashboardMessages.loading)} style={styles.spinner}>
      <IndeterminateCircularIndicator color={theme.colors.slate} size={size.ss10} />
    </View>
  );
}

/** The home's products and quick actions as pages of round cells. */
export function MyCorvelHome() {
  const { dispatch, getState } = useStore<RootState>();
  // No edit survives the page. Flows that wait for a save of their own must not hear of any other end.
  useEffect(
    () => () => {
      if (getIsEditingDashboard(getState())) dispatch(cancelDashboardEdit());
    },
    [dispatch, getState],
  );
  return (
    <ResponsiveContainer verticalCenter>
      <Content />
    </ResponsiveContainer>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: "center", gap: size.ss8, padding: size.ss8 },
  spinner: { alignSelf: "center", marginTop: size.ss10 },
});
