import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { BelowAlerts } from "@/components/alert/below-alerts";
import { NearWindow } from "@/components/list/near-window";
import { WidthContainer } from "@/components/screen/width-container";
import { useLatestPictures } from "@/parts/camera-events/use-latest-pictures";
import { EmptyHome, UnreadHome } from "@/parts/home/home-notices";
import { PullToRefresh } from "@/parts/product-control/pull-to-refresh";
import { DASHBOARD_ALERTS } from "@/state/alerts/ids";
import { DASHBOARD_QA_SCREEN_NAME, FilterType, NODE_FILTERS } from "@/state/dashboard/node-filters";
import { getDashboardSections } from "@/state/dashboard-evolution/selectors";
import { getCurrentHomeId, getHasNoHome } from "@/state/homes/selectors";
import { selectNodesOfHome } from "@/state/nodes/selectors";
import type { RootState } from "@/state/root-reducer";
import { TextRegular3Center, TextRegular4 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { DeviceCard } from "./device-card";
import { FilterToolbar } from "./filter-toolbar";
import { HomeHeader } from "./home-header";
import { messages } from "./messages";

type FilterKey = keyof typeof NODE_FILTERS;

/** What fills a tall phone at once. */
const FIRST_CARDS = 8;
const CARD_HEIGHT = 64;

const getIsLoaded = (state: RootState) =>
  selectNodesOfHome(state, getCurrentHomeId(state)) !== undefined || getHasNoHome(state);

/** Stands in place of the cards while there are none. */
function Notice({ hasDevices }: { hasDevices: boolean }) {
  const isLoaded = useSelector(getIsLoaded);
  if (hasDevices) return <TextRegular3Center>{messages.noneOfKind}</TextRegular3Center>;
  return isLoaded ? <EmptyHome /> : <UnreadHome />;
}

function Sections({ filter }: { filter: FilterKey }) {
  const types: readonly string[] = NODE_FILTERS[filter].deviceTypes;
  return useSelector(getDashboardSections).map(({ group, data }) => {
    const cards = data.filter(({ type }) => types.includes(type));
    if (cards.length === 0) {
      return (
        <View key={group.order} style={styles.notice}>
          <Notice hasDevices={data.length > 0} />
        </View>
      );
    }
    return (
      <View key={group.order}>
        <View style={styles.sectionHeader}>
          <WidthContainer style={styles.sectionTitle}>
            <TextRegular4 role="heading">{messages.products}</TextRegular4>
          </WidthContainer>
        </View>
        <WidthContainer>
          {cards.map(({ id, type }, place) => (
            <NearWindow key={id} startsNear={place < FIRST_CARDS} estimatedHeight={CARD_HEIGHT}>
              <DeviceCard id={id} type={type} />
            </NearWindow>
          ))}
        </WidthContainer>
      </View>
    );
  });
}

/** The home as cards. */
export function DashboardEvolution() {
  const [filter, setFilter] = useState<FilterKey>(FilterType.ALL);
  const refreshPictures = useLatestPictures();
  return (
    <View {...getA11yQAProps(DASHBOARD_QA_SCREEN_NAME)} style={styles.page}>
      <HomeHeader />
      <BelowAlerts includedAlerts={DASHBOARD_ALERTS}>
        <FilterToolbar filters={NODE_FILTERS} filter={filter} setFilter={setFilter} />
        <PullToRefresh onRefresh={refreshPictures}>
          <View style={styles.column}>
            <Sections key={filter} filter={filter} />
          </View>
        </PullToRefresh>
      </BelowAlerts>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.chalk },
  column: { flexGrow: 1, paddingBottom: size.ss8 },
  sectionHeader: { paddingVertical: size.ss4, backgroundColor: theme.colors.white },
  sectionTitle: { paddingHorizontal: size.ss6 },
  notice: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    padding: size.ss8,
  },
});
