import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { logOutRN } from "@/state/application/actions";
import { getCurrentHomeName } from "@/state/homes/selectors";
import { size, theme } from "@/theme/theme";
import { DashboardListView } from "./dashboard-list-view";
import { dashboardMessages } from "./messages";

/** What a signed-in user lands on. */
export function Dashboard() {
  const dispatch = useDispatch();
  const homeName = useSelector(getCurrentHomeName);
  return (
    <View style={styles.page}>
      <Header title={homeName} hideBackButton a11yFocusOnTitle />
      <Alert includedAlerts={[]} isAbsolute />
      <ScrollView contentContainerStyle={styles.content}>
        <WidthContainer style={styles.column}>
          <DashboardListView />
          <Button.Flat message={dashboardMessages.logOut} onPress={() => dispatch(logOutRN())} />
        </WidthContainer>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.chalk },
  content: { flexGrow: 1 },
  column: { flexGrow: 1, justifyContent: "space-between", gap: size.ss8, padding: size.ss6 },
});
