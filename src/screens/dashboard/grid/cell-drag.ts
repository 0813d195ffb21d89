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
  let travel: Travel = { dx: 0, dy: 0 };

  const turns = createEdgeTurns((target, isForward) => {
    const { gotoNextPage, gotoPreviousPage, pageWidth, pageLeftMargin } = read();
    if (isForward) gotoNextPage();
    else gotoPreviousPage();
    const toValue = target * (pageWidth + pageLeftMargin);
    Animated.timing(pageOffset, { ...PAGE_TURN, toValue }).start(({ finished }) => {
      if (!finished || !isDragging) return;
      turns.finish(target);
      eventsHandler.emit("hovered", getMiddle());
    });
  });

  const getMiddle = (): Point => {
    const { coordinates, diameter } = read();
    return {
      x: coordinates.left + diameter / 2 + travel.dx + offset + centring.x,
      y: coordinates.top + diameter / 2 + travel.dy + centring.y,
    };
  };

  /** Tells the pages and the slots where the cell is. */
  function report(): void {
    if (!isDragging) return;
    const inputs = read();
    const middle = getMiddle();
    turns.follow(middle.x, { ...inputs, groupPosition: inputs.coordinates.groupPosition });
    eventsHandler.emit("hovered", middle);
  }

  function centreToPointer({ nativeEvent }: GestureResponderEvent): void {
    const radius = read().diameter / 2;
    // The cell hasn't followed this move yet.
    const toValue = {
      x: nativeEvent.locationX - radius - travel.dx,
      y: nativeEvent.locationY - radius - travel.dy,
    };
    // By then the finger may rest, as at the edge of the page.
    Animated.timing(touchCentre, { ...GLIDE, toValue }).start(report);
  }

  function start(): void {
    const { coordinates, customisationId, setCellBeingDragged } = read();
    isDragging = true;
    setCellBeingDragged({ ...coordinates, customisationId });
    onDragging(true);
    eventsHandler.emit("isDragging", true);
  }

  function move(event: GestureResponderEvent, { dx, dy }: Travel): void {
    if (!read().isEditModeOn) return;
    travel = { dx, dy };
    if (!isTouchCentred) {
      isTouchCentred = true;
      centreToPointer(event);
    }
    position.setValue({ x: dx, y: dy });
    report();
  }

  function drop({ dx, dy }: Travel): void {
    if (!isDragging) return;
    isDragging = false;
    travel = { dx, dy };
    const point = getMiddle();
    // What the centring has added is part of the way back.
    position.setValue({ x: dx + centring.x, y: dy + centring.y });
    touchCentre.stopAnimation();
    touchCentre.setValue({ x: 0, y: 0 });
    Animated.parallel([
      Animated.timing(position, { ...GLIDE, toValue: { x: 0, y: 0 } }),
      Animated.timing(pageOffset, { ...PAGE_TURN, toValue: 0 }),
      // On its way, too, it lies over the others.
    ]).start(() => onDragging(isDragging));
    read().updateCellPosition(point);
    turns.reset();
    isTouchCentred = false;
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
