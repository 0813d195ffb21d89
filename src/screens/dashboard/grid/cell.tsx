import { memo, useEffect, useEffectEvent, useState } from "react";
import type { DashboardItem } from "@/state/dashboard/layout";
import { getIsGone } from "@/state/dashboard/selectors";
import { useStored } from "@/state/use-stored";
import { CellBackground, DropTargetHighlight } from "./cell-background";
import type { CellDragInputs } from "./cell-drag";
import type { Step } from "./cell-movers";
import { CellResponder } from "./cell-responder";
import { eventsHandler, type Point } from "./events-handler";
import { type Coordinates, positionOf } from "./geometry";

/** What all slots of the grid get alike. It stays the same object while the grid stands. */
export interface GridActions
  extends Pick<
    CellDragInputs,
    "gotoNextPage" | "gotoPreviousPage" | "setCellBeingDragged" | "updateCellPosition"
  > {
  onDeletePress: (cell: { position: string; id: string }) => void;
  onMove: (id: string, from: Coordinates, step: Step) => void;
  /** What has left the home may still hold the slot. */
  onAddPress: (position: string, goneId?: string) => void;
  onCellShortPress: (cell: { customisationId: string; deviceType?: string }) => void;
  dashboardEditOn: () => void;
  /** Whether a cell that is dropped there lands in the slot. */
  isTarget: (point: Point, slot: Coordinates) => boolean;
  /** The slot shows for the first time. */
  onMount: () => void;
}

export interface CellProps
  extends Pick<
    CellDragInputs,
    "coordinates" | "isEditModeOn" | "groupsLength" | "pageWidth" | "pageLeftMargin"
  > {
  cellDiameter: number;
  /** What lies in the slot. */
  dashboardItem?: DashboardItem;
  triggerDeleteAnimation: boolean;
  actions: GridActions;
}

/** One slot of the grid with what lies in it. */
export const Cell = memo(function Cell(props: CellProps) {
  const { coordinates, cellDiameter, isEditModeOn, actions } = props;
  const id = props.dashboardItem?.id;
  const isGone = useStored((state) => isEditModeOn && id !== undefined && getIsGone(state, id));
  const dashboardItem = isGone ? undefined : props.dashboardItem;
  const [isHighlighted, setIsHighlighted] = useState(false);

  const handleHover = useEffectEvent((point: Point | undefined) =>
    setIsHighlighted(point !== undefined && actions.isTarget(point, coordinates)),
  );
  const tellOfMount = useEffectEvent(actions.onMount);
  useEffect(() => {
    const listen = (point: Point | undefined) => handleHover(point);
    eventsHandler.on("hovered", listen);
    tellOfMount();
    return () => eventsHandler.off("hovered", listen);
  }, []);

  const place = { diameter: cellDiameter, leftPos: coordinates.left, topPos: coordinates.top };
  return (
    <>
      <DropTargetHighlight {...place} animate={isHighlighted} />
      <CellBackground
        {...place}
        cellIndex={coordinates.itemPosition}
        isEditModeOn={isEditModeOn}
        isCovered={dashboardItem !== undefined}
        onAddPress={() => actions.onAddPress(positionOf(coordinates), id)}
      />
      {dashboardItem && <CellResponder {...props} dashboardItem={dashboardItem} />}
    </>
  );
});
