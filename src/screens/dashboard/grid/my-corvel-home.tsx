import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector, useStore } from "react-redux";
import { Button } from "@/components/button/button";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { cancelDashboardEdit } from "@/state/dashboard/actions";
import { getIsEditingDashboard } from "@/state/dashboard/selectors";
import { getHasProducts } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { dashboardMessages } from "../messages";
import { getIsHomeReady, UnreadHome } from "../unread-home";
import { gridMessages } from "./messages";
import { Mordell } from "./mordell";

const EmptyHome = () => (
  <View style={styles.empty}>
    <TextRegular3Center>{dashboardMessages.empty}</TextRegular3Center>
    <Button
      message={gridMessages.addDevice}
      onPress={() => void corvelNavigate.push(screenIds.installDevices)}
    />
  </View>
);

/** The home's products and quick actions as pages of round cells. */
export function MyCorvelHome() {
  const { dispatch, getState } = useStore<RootState>();
  const isReady = useSelector(getIsHomeReady);
  const hasProducts = useSelector(getHasProducts);
  // No edit survives the page. Flows that wait for a save of their own must not hear of any other end.
  useEffect(
    () => () => {
      if (getIsEditingDashboard(getState())) dispatch(cancelDashboardEdit());
    },
    [dispatch, getState],
  );
  return (
    <ResponsiveContainer verticalCenter>
      {isReady ? hasProducts ? <Mordell /> : <EmptyHome /> : <UnreadHome />}
    </ResponsiveContainer>
  );
}

const styles = StyleSheet.create({
  empty: { alignItems: "center", gap: size.ss8, padding: size.ss8 },
});
