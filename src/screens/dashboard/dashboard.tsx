// The first cells come with their icons.
import "@/icons/all-glyphs";
import { lazy, Suspense, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector, useStore } from "react-redux";
import { BelowAlerts } from "@/components/alert/below-alerts";
import { RatingPrompt } from "@/components/rating/rating-prompt";
import { HEADER_HEIGHT } from "@/components/screen/header-height";
import { LoadingActivity } from "@/components/status/loading-activity";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { type ScreenId, screenIds } from "@/navigation/screen-ids";
import { type Screen, screens } from "@/navigation/screen-table";
import { LONGEST_STAY_MS } from "@/navigation/stack-view";
import { NavigationMenu } from "@/parts/navigation-menu/navigation-menu";
import { NavigationMenuIcon } from "@/parts/navigation-menu/navigation-menu-icon";
import { loadCode } from "@/phone/installed-app";
import { DASHBOARD_ALERTS } from "@/state/alerts/ids";
import { getIsSimplifiedView } from "@/state/application/selectors";
import { getIsBetaLabsDashboardEnabled } from "@/state/beta-labs/selectors";
import { getIsRedirectingToPostinstallGroups, getIsShowingAllProducts } from "@/state/dashboard/selectors";
import { getShowsInstallAsHome } from "@/state/install/selectors";
import type { RootState } from "@/state/root-reducer";
import { getIsUserInSecurityMode } from "@/state/security/selectors";
import { messages } from "@/texts/general";
import { size, theme } from "@/theme/theme";
import { DashboardHeader } from "./dashboard-header";
import { GeolocationPermissionModal } from "./geolocation-permission-modal";
import { MyCorvelHome } from "./grid/my-corvel-home";
import { DashboardListView } from "./list/dashboard-list-view";
import { loadNextScreens } from "./load-next-screens";
import { useStandInLayout } from "./use-stand-in-layout";

/** The home's products, as a list or as a grid that the user arranges. */
export function Dashboard() {
  const isShowingAllProducts = useSelector(getIsShowingAllProducts);
  const isSimplifiedView = useSelector(getIsSimplifiedView);
  const isList = isShowingAllProducts || isSimplifiedView;
  useStandInLayout();
  return (
    <View style={styles.page}>
      <DashboardHeader />
      <RatingPrompt analyticsMessage="dashboard.appRatingPrompt" />
      <GeolocationPermissionModal />
      <BelowAlerts includedAlerts={DASHBOARD_ALERTS}>
        {isList ? <DashboardListView /> : <MyCorvelHome />}
      </BelowAlerts>
    </View>
  );
}

const PostinstallGroups = lazy(async () => ({
  default: (await loadCode(() => import("./post-install-groups"))).PostinstallGroups,
}));

/** What takes the dashboard's place, once the app has it. The first that is wanted is shown. */
const substitutes: [ScreenId, (state: RootState) => boolean][] = [
  [screenIds.security, getIsUserInSecurityMode],
  [screenIds.install, getShowsInstallAsHome],
  [screenIds.dashboardEvolution, getIsBetaLabsDashboardEnabled],
];
const getSubstitute = (state: RootState) =>
  substitutes.find(([id, isWanted]) => screens.has(id) && isWanted(state))?.[0];

interface TableScreenProps {
  id: ScreenId;
  /** Whether there is nothing else to see any more. */
  isAlone: boolean;
  /** Told once there is something to show: the screen, or that its code is still on its way. */
  onReady: (isReady: true) => void;
}

/** A screen of the table that shows inside of another one. */
function TableScreen({ id, isAlone, onReady }: TableScreenProps) {
  const [content, setContent] = useState<{ Component?: Screen }>({});
  useEffect(() => {
    const timer = setTimeout(onReady, LONGEST_STAY_MS, true);
    const fail = (error: unknown) =>
      setContent(() => {
        // The error page around the screen catches it.
        throw error;
      });
    screens
      .get(id)?.()
      .then((Component) => {
        setContent({ Component });
        onReady(true);
      }, fail);
    return () => clearTimeout(timer);
  }, [id, onReady]);
  const { Component } = content;
  if (Component) return <Component />;
  if (!isAlone) return null;
  return (
    <View style={styles.page}>
      <View style={styles.menu}>
        <NavigationMenuIcon />
      </View>
      <LoadingActivity isOverlay={false} message={messages.loading} />
    </View>
  );
}

/** What a signed-in user lands on, with the side menu over it. */
export function PostAuth() {
  const { getState } = useStore<RootState>();
  const substitute = useSelector(getSubstitute);
  const hasNewLights = useSelector(getIsRedirectingToPostinstallGroups);
  // The dashboard stays until what takes its place has something to show.
  const [isReplaced, setIsReplaced] = useState(substitute !== undefined);
  if (!substitute && isReplaced) setIsReplaced(false);
  useEffect(() => void loadNextScreens().catch(() => undefined), []);
  useEffect(() => {
    corvelNavigate.getHomeForm = () => getSubstitute(getState());
  }, [getState]);
  return (
    <View style={styles.page}>
      <View style={styles.page}>
        {!isReplaced && <Dashboard />}
        {substitute && (
          <TableScreen key={substitute} id={substitute} isAlone={isReplaced} onReady={setIsReplaced} />
        )}
      </View>
      {hasNewLights && (
        <Suspense>
          <PostinstallGroups />
        </Suspense>
      )}
      <NavigationMenu />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.white },
  menu: { minHeight: HEADER_HEIGHT, alignItems: "flex-start", justifyContent: "center", padding: size.ss4 },
});
