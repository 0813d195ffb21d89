/*
 * Puts either the install list or the notice for a user without a home into the common install
 * wrapper. Selectors settle the rest: whether the page stands in for the home, whether it offers a
 * logout, and for which country the options are built. On mounting it registers the install sagas,
 * and as the home's page it also reports the dashboard as ready.
 */
import { useContext, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { Button } from "@/components/button/button";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { ScreenContext } from "@/navigation/screen-context";
import { screenIds } from "@/navigation/screen-ids";
import { NoHome } from "@/parts/home/home-notices";
import { DefaultScreen } from "@/parts/install/default-screen";
import { InstallItems, installScreenId } from "@/parts/install/install-items";
import { InstallScreenWrapper } from "@/parts/install/install-screen-wrapper";
import { messages as menuMessages } from "@/parts/navigation-menu/messages";
import { MY_ACCOUNT_ALERT_ID } from "@/state/alerts/ids";
import { logOutRN } from "@/state/application/actions";
import { dashboardCellsReady } from "@/state/dashboard/actions";
import { getHasNoHome } from "@/state/homes/selectors";
import { registerInstallSagas } from "@/state/install/register-install-sagas";
import { getShowLogoutOption, getShowsInstallAsHome } from "@/state/install/selectors";
import { getCountry } from "@/state/user/selectors";
import { messages } from "./messages";
import { installOptions } from "./options";

/**
 * The text belongs to the navigation menu's messages, so a change there shows here too.
 */
function LogoutButton() {
  const dispatch = useDispatch();
  return (
    <Button.Flat message={menuMessages.logOut} onPress={() => dispatch(logOutRN())} qaName="logout-button" />
  );
}

interface InstallProps {
  /** The side menu stands in place of the way back. */
  showNavigationMenu?: boolean;
}

/** All that can be added to the home. Without anything to control, it is the home's own page. */
export function Install({ showNavigationMenu = false }: InstallProps) {
  const dispatch = useDispatch();
  // The screen around this page, which need not be the install screen: under postAuth the drawer
  // is left out.
  const { id } = useContext(ScreenContext);
  const isHome = useSelector(getShowsInstallAsHome);
  const hasLogout = useSelector(getShowLogoutOption);
  const country = useSelector(getCountry);
  const hasNoHome = useSelector(getHasNoHome);
  // React takes what an effect returns for its cleanup, so void drops the result. The empty list
  // makes this run on mounting and not on later renders.
  useEffect(() => void registerInstallSagas(), []);
  // Runs again if isHome turns true while the page is open.
  useEffect(() => {
    // Nothing else ends the dashboard's loading.
    if (isHome) dispatch(dashboardCellsReady());
  }, [isHome, dispatch]);
  // React wants a key given by itself and warns about one inside spread props, so it is taken out
  // first.
  const { key, ...page } = getA11yQAProps({ accessible: false }, "screen.install");
  // As the home's page under postAuth, this shows the navigation menu but no drawer; under another
  // id it shows both. Without a home, the logout button goes together with the list, whatever
  // hasLogout says.
  return (
    <ViewTracker name={installScreenId}>
      <View key={key} {...page} style={styles.page}>
        <InstallScreenWrapper
          back={() => void corvelNavigate.pop()}
          includedAlerts={[MY_ACCOUNT_ALERT_ID]}
          showNavigationMenu={isHome || showNavigationMenu}
          // The dashboard has one already.
          showMenuDrawer={isHome && id !== screenIds.postAuth}
        >
          {hasNoHome ? (
            <NoHome />
          ) : (
            <DefaultScreen title={messages.installListTitle}>
              <InstallItems options={installOptions(country)} />
              {hasLogout && <LogoutButton />}
            </DefaultScreen>
          )}
        </InstallScreenWrapper>
      </View>
    </ViewTracker>
  );
}

/**
 * With a minHeight of 0 the page may become shorter than its content, which leaves the scrolling
 * to what is inside.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: "stretch", minHeight: 0 },
});
