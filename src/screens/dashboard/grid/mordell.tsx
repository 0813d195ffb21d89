import { useEffect, useMemo, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector, useStore } from "react-redux";
import { useBox } from "@/components/layout-aware/layout-aware";
import { getAlertItems } from "@/state/alerts/selectors";
import * as actions from "@/state/dashboard/actions";
import {
  getCurrentDashboardPage,
  getDashboardGroups,
  getIsAddMenuOpen,
  getIsEditingDashboard,
} from "@/state/dashboard/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { css } from "@/theme/browser-styles";
import { AddProducts } from "./add-products";
import type { GridActions } from "./cell";
import type { DraggedCell } from "./cell-drag";
import { CELLS_PER_PAGE } from "./constants";
import { DashboardCustomisationMenu } from "./customisation-menu";
import { eventsHandler, type Point } from "./events-handler";
import {
  findSlot,
  type GridMeasures,
  generateCellCoordinates,
  getCellDiameter,
  isTarget,
  positionOf,
} from "./geometry";
import { PageStrip } from "./page-strip";
import { Pagination } from "./pagination";
import { useCellDeletion } from "./use-cell-deletion";
import { WaterUsageInsightsBanner } from "./water-usage-insights-banner";

/** The last page may have gone with its items. */
function getVisiblePage(state: RootState): number {
  const last = getDashboardGroups(state).length - 1;
  return Math.max(0, Math.min(getCurrentDashboardPage(state), last));
}

/** While the user rearranges the dashboard, there is always an empty page to go on with. */
function useEmptyPage(isEditModeOn: boolean): void {
  const dispatch = useDispatch();
  const isNeeded = useStored((state) => getDashboardGroups(state).at(-1)?.items.length !== 0);
  useEffect(() => {
    if (isEditModeOn && isNeeded) dispatch(actions.addNewDashboardPage());
  }, [dispatch, isEditModeOn, isNeeded]);
}

/** The pages of round cells, with all that changes them. */
export function Mordell() {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const pages = useSelector(getDashboardGroups);
  const page = useSelector(getVisiblePage);
  const isEditModeOn = useSelector(getIsEditingDashboard);
  const isAddMenuOpen = useSelector(getIsAddMenuOpen);
  const { layout, box } = useBox(useSelector(getAlertItems));
  const measures = useMemo(
    (): GridMeasures => ({
      pageWidth: layout.width,
      pageHeight: layout.height,
      diameter: getCellDiameter(layout.width, layout.height),
    }),
    [layout],
  );
  const latestMeasures = useRef(measures);
  latestMeasures.current = measures;
  const dragged = useRef<DraggedCell>(undefined);
  const [pageOfDrag, setPageOfDrag] = useState<number>();
  // However a drag ends, the pages can be swiped again.
  useEffect(() => {
    const listen = (isDragging: boolean) => !isDragging && setPageOfDrag(undefined);
    eventsHandler.on("isDragging", listen);
    return () => eventsHandler.off("isDragging", listen);
  }, []);
  const deletion = useCellDeletion(isEditModeOn);
  useEmptyPage(isEditModeOn);

  const goTo = (next: number) => dispatch(actions.changeCurrentDashboardPage(next));
  const [gridActions] = useState(
    (): GridActions => ({
      gotoNextPage: () => goTo(getVisiblePage(getState()) + 1),
      gotoPreviousPage: () => goTo(getVisiblePage(getState()) - 1),
      setCellBeingDragged(cell) {
        dragged.current = cell;
        setPageOfDrag(cell.groupPosition);
      },
      updateCellPosition(point: Point) {
        const id = dragged.current?.customisationId;
        // The edit may have ended under the finger.
        if (!id || !getIsEditingDashboard(getState())) return;
        const { current } = latestMeasures;
        const slots = generateCellCoordinates({ ...current, productGroups: getDashboardGroups(getState()) });
        const target = findSlot(point, slots, current.diameter);
        if (target) dispatch(actions.updateCellPosition({ id, position: positionOf(target) }));
      },
      isTarget: (point, slot) => isTarget(point, slot, latestMeasures.current),
      onMove(id, { groupPosition, itemPosition }, step) {
        const place = groupPosition * CELLS_PER_PAGE + itemPosition + step;
        const slot = {
          groupPosition: Math.floor(place / CELLS_PER_PAGE),
          itemPosition: place % CELLS_PER_PAGE,
        };
        dispatch(actions.updateCellPosition({ id, position: positionOf(slot) }));
        if (slot.groupPosition !== groupPosition) goTo(slot.groupPosition);
      },
      onDeletePress: deletion.start,
      onAddPress(position, goneId) {
        if (goneId) dispatch(actions.deleteCell({ position, id: goneId }));
        dispatch(actions.addNextProductPosition(position));
        dispatch(actions.dashboardAddProductOn());
      },
      onCellShortPress: (cell) => dispatch(actions.onCellShortPress(cell)),
      dashboardEditOn: () => dispatch(actions.dashboardEditOn()),
      onMount() {
        if (!getState().dashboard.areCellsReady) dispatch(actions.dashboardCellsReady());
      },
    }),
  );

  const save = () => {
    deletion.finish();
    dispatch(actions.saveDashboardEdit(true));
  };
  return (
    <View {...box} style={styles.grid}>
      {measures.diameter > 0 && (
        <PageStrip
          pages={pages}
          page={page}
          onTurn={goTo}
          measures={measures}
          pageOfDrag={pageOfDrag}
          deletedPosition={deletion.deleted?.position}
          isEditModeOn={isEditModeOn}
          actions={gridActions}
        />
      )}
      <Pagination count={pages.length} page={page} onSelect={goTo} />
      <DashboardCustomisationMenu
        isEditModeOn={isEditModeOn}
        openAddMenu={() => dispatch(actions.dashboardAddProductOn())}
        save={save}
        turnOnEditMode={gridActions.dashboardEditOn}
      />
      <AddProducts
        isVisible={isAddMenuOpen}
        closeAddDeviceMenu={() => dispatch(actions.dashboardAddProductOff())}
      />
      <WaterUsageInsightsBanner />
    </View>
  );
}

const styles = StyleSheet.create({
  // A browser may not scroll the pages by itself to what has the focus.
  grid: { flex: 1, alignSelf: "stretch", ...css({ overflow: "clip" }) },
});
