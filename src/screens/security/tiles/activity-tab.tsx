import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { styleFor } from "@/components/base-cell/style-for";
import { ResponsiveContainerList } from "@/components/responsive/responsive-container-list";
import { LastUpdated } from "@/components/screen/last-updated";
import type { SecurityMode } from "@/nodes/alarm/security-state";
import { useLatestPictures } from "@/parts/camera-events/use-latest-pictures";
import { refreshSecurity } from "@/state/security/actions";
import { getIsRefreshing } from "@/state/security/selectors";
import { TextMedium4, TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { SecurityDeviceTile } from "./device-tile";
import { messages } from "./messages";
import { getDeviceSections, getZoneTitle } from "./sections";
import { useRefreshControl } from "./use-refresh-control";

interface ActivityTabProps {
  selectedMode: SecurityMode;
  /** What lies over the end of the page. */
  contentInset: { bottom: number };
  /** Stands above the devices. */
  banner?: ReactNode;
}

/** What watches over the home, place by place. */
export function ActivityTab({ selectedMode, contentInset, banner }: ActivityTabProps) {
  const dispatch = useDispatch();
  const sections = useSelector(getDeviceSections);
  const refreshPictures = useLatestPictures();
  const { isRefreshing, refresh } = useRefreshControl({
    refresh() {
      dispatch(refreshSecurity({ full: true }));
      refreshPictures();
    },
    isRefreshing: useSelector(getIsRefreshing),
  });
  const blocks = sections.map(({ zone, products }) => (
    <View key={zone} style={styles.section}>
      <TextMedium4 role="heading">{getZoneTitle(zone)}</TextMedium4>
      <View style={styles.grid}>
        {products.map((product) => (
          <View key={product.id} style={styles.cell}>
            <SecurityDeviceTile product={product} selectedMode={selectedMode} />
          </View>
        ))}
      </View>
    </View>
  ));
  const empty = (
    <View style={styles.empty}>
      <TextRegular3Center>{messages.empty}</TextRegular3Center>
    </View>
  );
  return (
    <ResponsiveContainerList
      components={[
        banner && (
          <View key="banner" style={styles.banner}>
            {banner}
          </View>
        ),
        <View key="age" style={styles.age}>
          <LastUpdated />
        </View>,
        ...(blocks.length > 0 ? blocks : [empty]),
        <View key="inset" style={styleFor("height", contentInset.bottom)} />,
      ]}
      refreshControl={{ isRefreshing, onRefresh: refresh }}
    />
  );
}

const styles = StyleSheet.create({
  banner: { paddingTop: size.ss6 },
  age: { paddingTop: size.ss5 },
  section: { gap: size.ss4, paddingTop: size.ss6, paddingHorizontal: size.ss6 },
  grid: { flexDirection: "row", flexWrap: "wrap", gap: size.ss5 },
  cell: { flexGrow: 1, flexBasis: "44.4%", maxWidth: "50%" },
  empty: { padding: size.ss8 },
});
