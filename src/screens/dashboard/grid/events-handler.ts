export interface Point {
  x: number;
  y: number;
}

interface GridEvents {
  isDragging: boolean;
  /** Where the middle of the dragged cell is; nothing once it is dropped. */
  hovered: Point | undefined;
}

type Listener<Name extends keyof GridEvents> = (payload: GridEvents[Name]) => void;
type Listeners = { [Name in keyof GridEvents]: Listener<Name>[] };

const listeners: Listeners = { isDragging: [], hovered: [] };

/** Lets the slots of the grid follow a drag, without drawing those anew that it doesn't concern. */
export const eventsHandler = {
  on<Name extends keyof GridEvents>(name: Name, listener: Listener<Name>): void {
    listeners[name].push(listener);
  },
  off<Name extends keyof GridEvents>(name: Name, listener: Listener<Name>): void {
    listeners[name] = listeners[name].filter((other) => other !== listener) as Listeners[Name];
  },
  emit<Name extends keyof GridEvents>(name: Name, payload: GridEvents[Name]): void {
    for (const listener of listeners[name]) listener(payload);
  },
};
