import { useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Alert } from "@/components/alert/alert";
import { NavigationMenu } from "@/components/navigation-menu/navigation-menu";
import { NavigationMenuIcon } from "@/components/navigation-menu/navigation-menu-icon";
import { Header } from "@/components/screen/screen-header";
import { HorizontalSpacer } from "@/components/screen/spacer";
import { WidthContainer } from "@/components/screen/width-container";
import { type ScreenId, screenIds } from "@/navigation/screen-ids";
import { type Screen, screens } from "@/navigation/screen-table";
import { getIsNavigationVisible } from "@/state/app-menu/selectors";
import { getDeviceItems, getHubId, getIsDevicesLoaded } from "@/state/devices/selectors";
import { getCurrentHomeName } from "@/state/homes/selectors";
import { getHasHublessProducts } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getIsUserInSecurityMode } from "@/state/security/selectors";
import { size, theme } from "@/theme/theme";
import { DashboardListView } from "./dashboard-list-view";

const CURRENT_SCREEN = [a11yMessages.a11yCurrentScreen];

/** The home's products. */
export function Dashboard() {
  const homeName = useSelector(getCurrentHomeName);
  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <NavigationMenuIcon a11yFocusOnMount additionalA11yLabel={CURRENT_SCREEN} />
        <View style={styles.title}>
          <Header title={homeName} hideBackButton />
        </View>
        <HorizontalSpacer size={10} />
      </View>
      <Alert includedAlerts={[]} isAbsolute />
      <ScrollView contentContainerStyle={styles.content}>
        <WidthContainer style={styles.column}>
          <DashboardListView />
        </WidthContainer>
      </ScrollView>
    </View>
  );
}

/** Whether the home has nothing yet, or only a hub. */
const getIsNewCustomer = (state: RootState) =>
  getIsDevicesLoaded(state) &&
  !getHasHublessProducts(state) &&
  getDeviceItems(state).every(({ id }) => id === getHubId(state));

/** What takes the dashboard's place, once the app has it. The first that is wanted is shown. */
const substitutes: [ScreenId, (state: RootState) => boolean][] = [
  [screenIds.security, getIsUserInSecurityMode],
  [screenIds.install, getIsNewCustomer],
];
const getSubstitute = (state: RootState) =>
  substitutes.find(([id, isWanted]) => screens.has(id) && isWanted(state))?.[0];

/** A screen of the table that shows inside of another one. */
function TableScreen({ id }: { id: ScreenId }) {
  const [content, setContent] = useState<{ Component?: Screen }>({});
  useEffect(() => {
    const fail = (error: unknown) =>
      setContent(() => {
        // The error page around the screen catches it.
        throw error;
      });
    screens
      .get(id)?.()
      .then((Component) => setContent({ Component }), fail);
  }, [id]);
  const { Component } = content;
  return Component && <Component />;
}

/** What a signed-in user lands on, with the side menu over it. */
export function PostAuth() {
  const substitute = useSelector(getSubstitute);
  const isMenuOpen = useSelector(getIsNavigationVisible);
  return (
    <View style={styles.page}>
      <View style={styles.page} {...{ inert: isMenuOpen }}>
        {substitute ? <TableScreen key={substitute} id={substitute} /> : <Dashboard />}
      </View>
      <NavigationMenu />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.chalk },
  header: { flexDirection: "row", alignItems: "center", backgroundColor: theme.colors.white },
  title: { flex: 1, minWidth: 0 },
  content: { flexGrow: 1 },
  column: { flexGrow: 1, justifyContent: "space-between", gap: size.ss8, padding: size.ss6 },
});
