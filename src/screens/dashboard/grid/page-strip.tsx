import { useLayoutEffect, useMemo, useRef, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { useHorizontalDrag } from "@/components/gestures/use-horizontal-drag";
import { useDrawnInTurn } from "@/components/list/use-drawn-in-turn";
import { phoneProfile } from "@/phone/profile";
import type { DashboardPage } from "@/state/dashboard/layout";
import { Cell, type CellProps, type GridActions } from "./cell";
import { PAGE_TURN } from "./cell-drag";
import {
  type GridMeasures,
  generateCellCoordinates,
  pageLeftMarginFromCellDiameter,
  positionOf,
} from "./geometry";

/** A swipe over this part of the page turns it. */
const TURNING_TRAVEL = 0.2;
/** Beyond the first and the last page there is nothing to see. */
const RESISTANCE = 0.25;

interface PageStripProps extends Pick<CellProps, "isEditModeOn"> {
  pages: readonly DashboardPage[];
  page: number;
  onTurn: (page: number) => void;
  measures: GridMeasures;
  /** It is drawn as long as the drag lasts, wherever that leads. */
  pageOfDrag?: number;
  deletedPosition?: string;
  actions: GridActions;
}

/** All pages side by side in one frame, which moves until the wanted one can be seen. */
export function PageStrip(props: PageStripProps) {
  const { pages, page, onTurn, measures, pageOfDrag, deletedPosition, isEditModeOn, actions } = props;
  const { pageWidth, diameter } = measures;
  const pageLeftMargin = pageLeftMarginFromCellDiameter(diameter);
  const step = pageWidth + pageLeftMargin;

  const [offset] = useState(() => new Animated.Value(-page * step));
  const settle = () => {
    if (phoneProfile.get().isMotionReduced) offset.setValue(-page * step);
    else Animated.timing(offset, { ...PAGE_TURN, toValue: -page * step }).start();
  };
  const lastStep = useRef(step);
  // biome-ignore lint/correctness/useExhaustiveDependencies: these are what moves the frame
  useLayoutEffect(() => {
    if (lastStep.current === step) settle();
    else offset.setValue(-page * step);
    lastStep.current = step;
  }, [page, step, pageOfDrag]);

  // A long press has begun an edit, and the same finger now moves the cell.
  const isCellHeld = pageOfDrag !== undefined;
  const swipe = useHorizontalDrag({
    canDrag: () => pages.length > 1 && !isCellHeld,
    onMove: (travel) => {
      if (isCellHeld) return;
      const isOutwards = travel > 0 ? page === 0 : page === pages.length - 1;
      offset.setValue(-page * step + travel * (isOutwards ? RESISTANCE : 1));
    },
    onEnd: (travel) => {
      if (isCellHeld) return;
      const turn = Math.abs(travel) > pageWidth * TURNING_TRAVEL ? -Math.sign(travel) : 0;
      const next = Math.min(Math.max(page + turn, 0), pages.length - 1);
      if (next === page) settle();
      else onTurn(next);
    },
  });

  const slots = useMemo(
    () => generateCellCoordinates({ ...measures, productGroups: pages }),
    [measures, pages],
  );
  // The page that the user sees comes first, then the ones beside it.
  const near = [page, page + 1, page - 1];
  const drawn = near.slice(0, useDrawnInTurn(near.length, 1));
  const isNear = (group: number) => drawn.includes(group) || group === pageOfDrag;
  return (
    <View {...swipe} style={styles.window}>
      <Animated.View style={[styles.frame, { transform: [{ translateX: offset }] }]}>
        {pages.map(
          ({ items }, group) =>
            isNear(group) && (
              // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place
              <View key={group} {...{ inert: group !== page && group !== pageOfDrag }} style={styles.page}>
                {slots
                  .filter(({ groupPosition }) => groupPosition === group)
                  .map((coordinates) => (
                    <Cell
                      // A notice that moves it takes it neither the focus nor the finger that lies on it.
                      key={coordinates.itemPosition}
                      coordinates={coordinates}
                      cellDiameter={diameter}
                      dashboardItem={items.find(({ position }) => position === coordinates.itemPosition)}
                      isEditModeOn={isEditModeOn}
                      groupsLength={pages.length}
                      pageWidth={pageWidth}
                      pageLeftMargin={pageLeftMargin}
                      triggerDeleteAnimation={deletedPosition === positionOf(coordinates)}
                      actions={actions}
                    />
                  ))}
              </View>
            ),
        )}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Nothing in it scrolls, marks texts or opens the browser's menu: every touch is a press or a drag.
  window: { position: "absolute", inset: 0, touchAction: "none", userSelect: "none" },
  /** All cells lie in the one frame, so that a dragged one can be over any other. */
  page: { display: "contents" },
  frame: { position: "absolute", top: 0, left: 0, width: "100%", height: "100%" },
});
