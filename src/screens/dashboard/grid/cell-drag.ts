import { Animated, Easing, type GestureResponderEvent, PanResponder } from "react-native";
import { createEdgeTurns } from "./edge-turns";
import { eventsHandler, type Point } from "./events-handler";
import type { Coordinates } from "./geometry";

const GLIDE_MS = 250;
/** The pages and the cell that is held over them move alike, so that it stays under the finger. */
export const PAGE_TURN = { duration: GLIDE_MS, easing: Easing.elastic(1), useNativeDriver: false };
const GLIDE = { duration: GLIDE_MS, easing: Easing.inOut(Easing.ease), useNativeDriver: false };
/** A finger that rests on a cell drags nothing. */
const LEAST_TRAVEL = 1;

export interface DraggedCell extends Coordinates {
  customisationId: string;
}

export interface CellDragInputs {
  coordinates: Coordinates;
  diameter: number;
  customisationId: string;
  isEditModeOn: boolean;
  groupsLength: number;
  pageWidth: number;
  pageLeftMargin: number;
  gotoNextPage: () => void;
  gotoPreviousPage: () => void;
  setCellBeingDragged: (cell: DraggedCell) => void;
  /** Gets the middle of the cell as it is dropped. */
  updateCellPosition: (point: Point) => void;
}

interface Travel {
  dx: number;
  dy: number;
}

/** Lets one cell be dragged over the pages. Its inputs are read anew at each step. */
export function createCellDrag(read: () => CellDragInputs, onDragging: (isDragging: boolean) => void) {
  const position = new Animated.ValueXY();
  const pageOffset = new Animated.Value(0);
  /** Brings the middle of the cell under the finger. */
  const touchCentre = new Animated.ValueXY();
  let offset = 0;
  let centring: Point = { x: 0, y: 0 };
  pageOffset.addListener(({ value }) => {
    offset = value;
  });
  touchCentre.addListener((value) => {
    centring = value;
  });
  let isDragging = false;
  let isTouchCentred = false;

  const turns = createEdgeTurns((target, isForward) => {
    const { gotoNextPage, gotoPreviousPage, pageWidth, pageLeftMargin } = read();
    if (isForward) gotoNextPage();
    else gotoPreviousPage();
    const toValue = target * (pageWidth + pageLeftMargin);
    Animated.timing(pageOffset, { ...PAGE_TURN, toValue }).start(({ finished }) => {
      if (finished) turns.finish(target);
    });
  });

  const middleAt = ({ dx, dy }: Travel): Point => {
    const { coordinates, diameter } = read();
    return {
      x: coordinates.left + diameter / 2 + dx + offset + centring.x,
      y: coordinates.top + diameter / 2 + dy + centring.y,
    };
  };

  function centreToPointer({ nativeEvent }: GestureResponderEvent, { dx, dy }: Travel): void {
    const radius = read().diameter / 2;
    // The cell hasn't followed this move yet.
    const toValue = { x: nativeEvent.locationX - radius - dx, y: nativeEvent.locationY - radius - dy };
    Animated.timing(touchCentre, { ...GLIDE, toValue }).start();
  }

  function start(): void {
    const { coordinates, customisationId, setCellBeingDragged } = read();
    isDragging = true;
    setCellBeingDragged({ ...coordinates, customisationId });
    onDragging(true);
    eventsHandler.emit("isDragging", true);
  }

  function move(event: GestureResponderEvent, { dx, dy }: Travel): void {
    const inputs = read();
    if (!inputs.isEditModeOn) return;
    if (!isTouchCentred) {
      isTouchCentred = true;
      centreToPointer(event, { dx, dy });
    }
    position.setValue({ x: dx, y: dy });
    const middle = middleAt({ dx, dy });
    turns.follow(middle.x, { ...inputs, groupPosition: inputs.coordinates.groupPosition });
    eventsHandler.emit("hovered", middle);
  }

  function drop(travel: Travel): void {
    if (!isDragging) return;
    isDragging = false;
    const point = middleAt(travel);
    // What the centring has added is part of the way back.
    position.setValue({ x: travel.dx + centring.x, y: travel.dy + centring.y });
    touchCentre.stopAnimation();
    touchCentre.setValue({ x: 0, y: 0 });
    Animated.parallel([
      Animated.timing(position, { ...GLIDE, toValue: { x: 0, y: 0 } }),
      Animated.timing(pageOffset, { ...PAGE_TURN, toValue: 0 }),
    ]).start();
    read().updateCellPosition(point);
    turns.reset();
    isTouchCentred = false;
    onDragging(false);
    eventsHandler.emit("hovered", undefined);
    eventsHandler.emit("isDragging", false);
  }

  const { panHandlers } = PanResponder.create({
    // Taps and long presses are for the cell itself.
    onStartShouldSetPanResponder: () => false,
    onMoveShouldSetPanResponder: (_, { dx, dy }) =>
      read().isEditModeOn && Math.abs(dx) >= LEAST_TRAVEL && Math.abs(dy) >= LEAST_TRAVEL,
    onPanResponderTerminationRequest: () => !read().isEditModeOn,
    onPanResponderGrant: start,
    onPanResponderMove: move,
    onPanResponderRelease: (_, travel) => drop(travel),
    onPanResponderTerminate: (_, travel) => drop(travel),
  });

  const travelled = [
    { translateX: Animated.add(Animated.add(touchCentre.x, position.x), pageOffset) },
    { translateY: Animated.add(touchCentre.y, position.y) },
  ];
  /** The cell goes away. */
  function stop(): void {
    turns.reset();
    if (!isDragging) return;
    isDragging = false;
    eventsHandler.emit("hovered", undefined);
    eventsHandler.emit("isDragging", false);
  }
  return { panHandlers, transform: travelled, stop };
}
