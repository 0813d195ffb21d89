/*
 * Places one cell on its page and routes its touches, with an error boundary around its content.
 * Outside edit mode a short press goes to onCellShortPress, while a long press runs
 * LongPressProgress, which turns edit mode on when it finishes. In edit mode the handlers from
 * createCellDrag move the whole cell by an animated transform. The layout isn't changed here:
 * deletes, moves and drops are passed on through the actions.
 */
import { Component, type ReactNode, useEffect, useRef, useState } from "react";
import { Animated, Pressable, StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { captureException } from "@/log/crash-reports";
import { opens } from "@/phone/launch-press";
import { heatSageStatusMessages } from "@/state/boiler-monitor/messages";
import type { DashboardItem } from "@/state/dashboard/layout";
import { isProductActive, isSensorLeaking } from "@/state/dashboard/product-status";
import { getProductItemById, getTypeForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import type { CellProps } from "./cell";
import { CellContent } from "./cell-content";
import { type CellDragInputs, createCellDrag } from "./cell-drag";
import { CELLS_PER_PAGE } from "./constants";
import { getCanEditProducts } from "./edit-rights";
import { positionOf } from "./geometry";
import { LongPressProgress } from "./long-press-progress";
import { ProductCellError } from "./product-cell-error";
import { isBoilerFailing } from "./product-readings";

interface CellBoundaryProps {
  fallback: ReactNode;
  children: ReactNode;
}

/** Keeps a cell that can't be drawn from taking the others with it. */
class CellBoundary extends Component<CellBoundaryProps, { hasError: boolean }> {
  override state = { hasError: false };

  /**
   * React calls this during rendering, so it only returns the new state; the report waits for
   * componentDidCatch.
   */
  static getDerivedStateFromError() {
    return { hasError: true };
  }

  override componentDidCatch(error: unknown) {
    captureException(error, { tags: { boundaryId: "dashboard-cell" } });
  }

  override render() {
    // Nothing sets hasError back. CellResponder gives the boundary the item's id as its key, so
    // another item in the slot mounts a new boundary and is tried afresh.
    return this.state.hasError ? this.props.fallback : this.props.children;
  }
}

/** A drag that begins on a cell moves the cell and not the pages. */
const keepTouch = { onPointerDown: (event: { stopPropagation(): void }) => event.stopPropagation() };

/** What the cell shows by a badge or a colour alone. */
function getLook(state: RootState, id: string): MessageDescriptor | undefined {
  const product = getProductItemById(state, { id });
  if (!product) return undefined;
  // Trouble goes before activity, as only one description is given: a product that leaks and is
  // active as well gets the failure text.
  if (isSensorLeaking(product) || isBoilerFailing(product)) return heatSageStatusMessages.statusFailureTitle;
  return isProductActive(product, state) ? a11yMessages.a11yActive : undefined;
}

/** Turns touches of a cell into what they mean: open it, rearrange the dashboard, move the cell. */
export function CellResponder(props: CellProps & { dashboardItem: DashboardItem }) {
  const { coordinates, cellDiameter: diameter, dashboardItem, isEditModeOn, actions } = props;
  const { groupPosition, itemPosition, left, top } = coordinates;
  const { id } = dashboardItem;
  const deviceType = useStored(getTypeForProduct, { id });
  const look = useStored(getLook, id);
  // The right to edit products decides who can begin an edit by holding a cell, and this goes for
  // quick action cells too.
  const canEditDashboard = useSelector(getCanEditProducts);
  const [isHeld, setIsHeld] = useState(false);
  const [isDragging, setIsDragging] = useState(false);

  // The diameter and the id are set by hand because the props carry them under other names, as
  // cellDiameter and inside dashboardItem.
  const inputs: CellDragInputs = { ...props, ...actions, diameter, customisationId: id };
  const latest = useRef(inputs);
  latest.current = inputs;
  // Built once per mounted cell, since a new one at each render would lose the travel and the
  // animated values of a drag under way. It reads the ref, which is renewed at each render, and so
  // sees the current coordinates and page count.
  const [drag] = useState(() => createCellDrag(() => latest.current, setIsDragging));
  // The cleanup is drag.stop itself. If the cell is unmounted in the middle of a drag, this tells
  // the slots that it is over; otherwise they would keep their highlight and go without their
  // plus.
  useEffect(() => drag.stop, [drag]);

  const turnEditModeOn = () => {
    // The finger may still be down when the progress finishes, so onPressOut can't be relied on to
    // end the hold here.
    setIsHeld(false);
    if (!isEditModeOn) actions.dashboardEditOn();
  };
  return (
    <>
      <LongPressProgress
        diameter={diameter}
        leftPos={left}
        topPos={top}
        running={isHeld}
        onFinish={turnEditModeOn}
      />
      <Animated.View
        {...drag.panHandlers}
        {...(isEditModeOn && keepTouch)}
        style={[
          styles.cell,
          isDragging && styles.dragged,
          { left, top, width: diameter, height: diameter, borderRadius: diameter / 2 },
          // A cell's cross may stand over the cell above it.
          !isDragging && { zIndex: 1 + Math.round(top) },
          { transform: drag.transform },
        ]}
      >
        <Pressable
          // A button would be another element, and the finger that has begun the edit would lose its hold.
          {...(isEditModeOn ? { tabIndex: -1 } : { role: "link", ...(deviceType && opens(id)) })}
          accessibilityHint={look && formatMessage(look)}
          onLongPress={() => setIsHeld(canEditDashboard && !isEditModeOn)}
          onPressOut={() => setIsHeld(false)}
          onPress={() => !isEditModeOn && actions.onCellShortPress({ customisationId: id, deviceType })}
          style={styles.content}
        >
          <View style={styles.content}>
            <CellBoundary key={id} fallback={<ProductCellError productId={id} radius={diameter / 2} />}>
              <CellContent
                customisationId={id}
                radius={diameter / 2}
                cellIndex={itemPosition}
                groupIndex={groupPosition}
                isEditModeOn={isEditModeOn}
                triggerDeleteAnimation={props.triggerDeleteAnimation}
                canMove={(step) => {
                  // Numbers the slots through over all pages, so a step can cross from one page to
                  // the next: from item 0 of group 1 a step of -1 gives CELLS_PER_PAGE - 1, the
                  // last slot of group 0.
                  const place = groupPosition * CELLS_PER_PAGE + itemPosition + step;
                  // Only the two outer ends stop a move: item 0 of group 0 with a step of -1 gives
                  // -1 and is refused.
                  return place >= 0 && place < props.groupsLength * CELLS_PER_PAGE;
                }}
                onMove={(step) => actions.onMove(id, coordinates, step)}
                onDeletePress={() => actions.onDeletePress({ position: positionOf(coordinates), id })}
              />
            </CellBoundary>
          </View>
        </Pressable>
      </Animated.View>
    </>
  );
}

/**
 * A resting cell has a z-index of 1 plus its rounded top, so one at 130 has 131; the 9999 lifts
 * the dragged cell above such values.
 */
const styles = StyleSheet.create({
  cell: { position: "absolute" },
  dragged: { zIndex: 9999, willChange: "transform" },
  content: { width: "100%", height: "100%", borderRadius: 9999 },
});
