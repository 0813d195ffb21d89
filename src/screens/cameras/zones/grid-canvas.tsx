import { type KeyboardEvent, type PointerEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import { Icon } from "@/icons/icon";
import { type GridFrame, GridFrameRecord } from "@/state/cameras/zones";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium2, TextMedium2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import {
  type Anchor,
  cellAt,
  convertGridFrameToCornerPoints,
  deleteSelectedZone,
  dragZone,
  type EditMode,
  editModeForPoint,
  type Point,
  type Size,
} from "./geometry";
import { zoneMessages as messages } from "./messages";
import { Tiles } from "./tiles";
import { Toast } from "./zone-toast";

interface GridCanvasProps {
  /** Of one cell, in points. */
  unitSize: Size;
  /** Of the grid, in cells. */
  dimension: Size;
  gridFrames: readonly GridFrame[];
  gridFramesChanged: (gridFrames: GridFrame[]) => void;
  maxFrames: number;
  /** Shown as long as there is no zone. */
  hint?: MessageDescriptor;
  /** Nothing can be changed meanwhile. */
  saving: boolean;
}

const steps: Record<string, readonly [number, number] | undefined> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

/** The zones of a picture, to be drawn, moved and removed by finger, mouse or keys. */
export function GridCanvas(props: GridCanvasProps) {
  const { unitSize: unit, dimension: grid, gridFrames, gridFramesChanged, maxFrames, hint, saving } = props;
  const [editMode, setEditMode] = useState<EditMode>();
  /** The zones as the running touch has changed them. */
  const [gridFramesInEdit, setGridFramesInEdit] = useState<GridFrame[]>();
  const [isFull, setIsFull] = useState(false);
  const touch = useRef<{ cell: Point; editMode: EditMode }>(undefined);
  const shown = gridFramesInEdit ?? gridFrames;
  const selected = editMode && shown[editMode.selectedGridFrameIndex];

  const pointOf = ({ clientX, clientY, currentTarget }: PointerEvent): Point => {
    const { left, top } = currentTarget.getBoundingClientRect();
    return { x: clientX - left, y: clientY - top };
  };
  const begin = (event: PointerEvent) => {
    if (!event.isPrimary || unit.width <= 0) return;
    const point = pointOf(event);
    const next = editModeForPoint(point, { gridFrames, editMode, unit, grid });
    if (next.selectedGridFrameIndex >= maxFrames) {
      setIsFull(true);
      return;
    }
    event.currentTarget.setPointerCapture(event.pointerId);
    const cell = cellAt(point, unit, grid);
    touch.current = { cell, editMode: next };
    setEditMode(next);
    setGridFramesInEdit(dragZone(gridFrames, next, [cell, cell], grid));
  };
  const move = (event: PointerEvent) => {
    if (!touch.current) return;
    const { cell, editMode: current } = touch.current;
    const to = cellAt(pointOf(event), unit, grid);
    setGridFramesInEdit(dragZone(gridFrames, current, [cell, to], grid));
  };
  const end = () => {
    if (!touch.current) return;
    touch.current = undefined;
    if (gridFramesInEdit) gridFramesChanged(gridFramesInEdit);
    setGridFramesInEdit(undefined);
  };
  const abandon = () => {
    touch.current = undefined;
    setGridFramesInEdit(undefined);
  };

  const select = (index: number, frames = gridFrames, anchor: Anchor = "MOVE") => {
    const gridFrame = frames[index];
    setEditMode(gridFrame && { anchor, selectedGridFrameIndex: index, gridFrame });
  };
  const remove = () => {
    if (!editMode) return;
    const next = deleteSelectedZone(gridFrames, editMode);
    gridFramesChanged(next.gridFrames);
    setEditMode(next.editMode);
  };
  const add = () => {
    if (gridFrames.length >= maxFrames) {
      setIsFull(true);
      return;
    }
    const width = Math.floor(grid.width / 4);
    const height = Math.floor(grid.height / 3);
    const x = Math.floor((grid.width - width) / 2);
    const y = Math.floor((grid.height - height) / 2);
    const next = [...gridFrames, GridFrameRecord({ x, y, width, height })];
    gridFramesChanged(next);
    select(next.length - 1, next);
  };
  const changeByKey = (index: number) => (event: KeyboardEvent) => {
    const gridFrame = gridFrames[index];
    const step = steps[event.key];
    if (saving || !gridFrame) return;
    if (event.key === "Delete" || event.key === "Backspace") {
      remove();
      event.currentTarget.parentElement?.focus();
    } else if (step) {
      const anchor = event.shiftKey ? "BOTTOM-RIGHT" : "MOVE";
      const mode = { anchor, selectedGridFrameIndex: index, gridFrame } as const;
      const to = { x: step[0], y: step[1] };
      gridFramesChanged(dragZone(gridFrames, mode, [{ x: 0, y: 0 }, to], grid));
    } else return;
    event.preventDefault();
    event.stopPropagation();
  };
  const addByKey = (event: KeyboardEvent) => {
    if (event.key !== "Enter" || event.target !== event.currentTarget || saving) return;
    event.preventDefault();
    add();
  };

  const touchProps = {
    onPointerDown: begin,
    onPointerMove: move,
    onPointerUp: end,
    onPointerCancel: abandon,
    onKeyDown: addByKey,
    tabIndex: 0,
    role: "group",
    "aria-label": formatMessage(messages.grid),
    "aria-description": formatMessage(messages.gridHint),
  };
  return (
    <View style={styles.area}>
      <View {...(touchProps as object)} style={[styles.touchLayer, saving && styles.still]}>
        <Tiles grid={grid} unit={unit} zones={shown} />
        {shown.map((frame, index) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a zone is known by its place
            key={index}
            {...({
              tabIndex: 0,
              role: "button",
              "aria-pressed": index === editMode?.selectedGridFrameIndex,
              "aria-label": formatMessage(messages.zone, { number: index + 1 }),
              "aria-description": [
                formatMessage(messages.zonePlace, {
                  column: frame.x + 1,
                  row: frame.y + 1,
                  width: frame.width,
                  height: frame.height,
                }),
                formatMessage(messages.zoneHint),
              ].join(". "),
              onFocus: () => !touch.current && select(index),
              onKeyDown: changeByKey(index),
            } as object)}
            style={[
              styles.zone,
              {
                left: frame.x * unit.width,
                top: frame.y * unit.height,
                width: frame.width * unit.width,
                height: frame.height * unit.height,
              },
            ]}
          />
        ))}
        {selected &&
          convertGridFrameToCornerPoints(selected, unit).map(({ anchor, x, y }) => (
            <View key={anchor} style={[styles.anchor, { left: x - ANCHOR / 2, top: y - ANCHOR / 2 }]} />
          ))}
      </View>
      {hint && shown.length === 0 && (
        <View style={styles.hint}>
          <TextMedium2Center style={styles.hintText}>{hint}</TextMedium2Center>
        </View>
      )}
      <TextMedium2
        role="img"
        aria-label={formatMessage(messages.count, { count: gridFrames.length, maxFrames })}
        style={styles.count}
      >
        {[gridFrames.length, maxFrames].join("/")}
      </TextMedium2>
      {gridFrames.length > 0 && (
        <View style={styles.trash}>
          <Touchable
            a11y={{
              label: messages.remove,
              role: "button",
              forceUpdate: false,
              accessibilityState: { disabled: !editMode || saving },
            }}
            qa={["remove-zone"]}
            disabled={!editMode || saving}
            hitSlop={10}
            onPress={remove}
            style={(!editMode || saving) && styles.pale}
          >
            <Icon type="TRASH" colour={theme.colors.white} />
          </Touchable>
        </View>
      )}
      {isFull && (
        <Toast text={{ ...messages.limit, values: { maxFrames } }} onHide={() => setIsFull(false)} />
      )}
    </View>
  );
}

const ANCHOR = 6;

const styles = StyleSheet.create({
  area: { position: "absolute", inset: 0 },
  touchLayer: { position: "absolute", inset: 0, touchAction: "none", userSelect: "none" },
  still: { pointerEvents: "none" },
  zone: {
    position: "absolute",
    borderWidth: 0.5,
    borderColor: theme.colors.white,
    pointerEvents: "none",
  },
  anchor: {
    position: "absolute",
    width: ANCHOR,
    height: ANCHOR,
    borderRadius: 3,
    backgroundColor: theme.colors.white,
    pointerEvents: "none",
  },
  hint: {
    position: "absolute",
    inset: 0,
    alignItems: "center",
    justifyContent: "center",
    padding: size.ss5,
    pointerEvents: "none",
  },
  hintText: { maxWidth: 280, color: theme.colors.white },
  count: {
    position: "absolute",
    right: size.ss5,
    bottom: size.ss5,
    color: theme.colors.white,
    pointerEvents: "none",
  },
  trash: { position: "absolute", left: size.ss5, bottom: size.ss5 },
  pale: { opacity: 0.5 },
});
