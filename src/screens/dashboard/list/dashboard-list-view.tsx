import { useEffect, useRef, useState } from "react";
import { FlatList, type ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Modal } from "@/components/modal/modal";
import { PermissionsAwareFeature } from "@/components/permissions/permissions-aware-feature";
import { RefreshSpinner } from "@/components/responsive/refresh-spinner";
import { usePullToRefresh } from "@/components/responsive/use-pull-to-refresh";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { homeMessages, NoHome, UnreadHome } from "@/parts/home/home-notices";
import { useHomeRefresh } from "@/parts/product-control/pull-to-refresh";
import { dashboardCellsReady } from "@/state/dashboard/actions";
import { getCurrentHomeId, getHasNoHome } from "@/state/homes/selectors";
import { hasPermissionsDocument } from "@/state/permissions/selectors";
import { TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { getCanEditProducts } from "../grid/edit-rights";
import { getIsHomeReady } from "../home-ready";
import { EditList } from "./edit-list";
import { listMessages } from "./list-messages";
import { getListedActionIds, getListedProductIds } from "./list-order";
import { Container, EditButton, ListFooter, ListWrappers, Title } from "./list-parts";
import { QuickActionBlock } from "./quick-action-block";
import { useRows } from "./use-rows";

const openAddOptions = () => void corvelNavigate.push(screenIds.install);

function ListHeader({ openEdit }: { openEdit: () => void }) {
  const canEdit = useSelector(getCanEditProducts);
  const isUnknown = !useSelector(hasPermissionsDocument);
  return (
    <View style={styles.header}>
      <Title>{listMessages.devices}</Title>
      <View>
        <PermissionsAwareFeature permission="edit" isReady hasPermission={canEdit} isUnknown={isUnknown}>
          <EditButton onPress={openEdit} />
        </PermissionsAwareFeature>
      </View>
    </View>
  );
}

function QuickActions() {
  const ids = useSelector(getListedActionIds);
  const [width, setWidth] = useState(Math.min(useWindowDimensions().width, MAX_WIDTH));
  if (ids.length === 0) return null;
  return (
    <ListWrappers isQuickActions useRadius onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <Title>{listMessages.quickActions}</Title>
      <View style={styles.quickActionsListStyle}>
        {ids.map((id, index) => (
          <QuickActionBlock key={id} id={id} index={index} containerWidth={width} />
        ))}
      </View>
    </ListWrappers>
  );
}

function HomeList() {
  const dispatch = useDispatch();
  const ids = useSelector(getListedProductIds);
  const [isEditing, setIsEditing] = useState(false);
  const list = useRef<FlatList<string>>(null);
  const refreshControl = useHomeRefresh();
  const travel = usePullToRefresh(list as unknown as React.RefObject<ScrollView | null>, refreshControl);
  useEffect(() => void dispatch(dashboardCellsReady()), [dispatch]);
  const closeEdit = () => setIsEditing(false);
  return (
    <>
      <ListWrappers useRadius>
        <FlatList
          ref={list}
          data={ids}
          keyExtractor={(id) => id}
          {...useRows(ids)}
          initialNumToRender={12}
          windowSize={5}
          style={styles.list}
          contentContainerStyle={styles.content}
          ListHeaderComponent={
            <>
              <RefreshSpinner travel={travel} isRefreshing={refreshControl.isRefreshing} />
              <ListHeader openEdit={() => setIsEditing(true)} />
            </>
          }
          ListEmptyComponent={
            <TextRegular3Center style={styles.empty}>{homeMessages.empty}</TextRegular3Center>
          }
          ListFooterComponent={
            <>
              <QuickActions />
              <ListFooter openAddOptions={openAddOptions} />
            </>
          }
          ListFooterComponentStyle={styles.footer}
        />
      </ListWrappers>
      <Modal visible={isEditing} onRequestClose={closeEdit}>
        <EditList onClose={closeEdit} />
      </Modal>
    </>
  );
}

/** The home's products and quick actions, one below the other. */
export function DashboardListView() {
  const homeId = useSelector(getCurrentHomeId);
  const isReady = useSelector(getIsHomeReady);
  const hasNoHome = useSelector(getHasNoHome);
  return (
    <Container>
      {/* What is being rearranged belongs to its home. */}
      {isReady ? hasNoHome ? <NoHome /> : <HomeList key={homeId} /> : <UnreadHome />}
    </Container>
  );
}

/** Wider lines are hard to follow. */
const MAX_WIDTH = 688;

const styles = StyleSheet.create({
  list: { flex: 1, overscrollBehaviorY: "contain" },
  content: { flexGrow: 1, width: "100%", maxWidth: MAX_WIDTH, alignSelf: "center" },
  header: {
    flexDirection: "row",
    alignItems: "flex-end",
    justifyContent: "space-between",
    paddingBottom: size.ss3,
  },
  empty: { padding: size.ss8 },
  footer: { flexGrow: 1, backgroundColor: theme.colors.chalk },
  quickActionsListStyle: {
    flexDirection: "row",
    flexWrap: "wrap",
    paddingTop: size.ss6,
    paddingHorizontal: size.ss8,
    paddingBottom: size.ss8,
  },
});
