import { type PointerEvent, useRef } from "react";

/** A finger that moves less than this has only touched. */
export const SLACK = 8;
/** Whether what was touched has a use of its own for a drag. */
export const isDraggedItself = (target: EventTarget) =>
  (target as Element).closest("input, textarea, select, [role=slider], [role=listbox]") !== null;

interface HorizontalDrag {
  /** Asked as the finger touches, and again as it begins to move. */
  canDrag: (startX: number) => boolean;
  onStart?: () => void;
  /** By how far the finger has moved to the right since it touched. */
  onMove: (travel: number) => void;
  /** A drag that the phone takes over ends where it began. */
  onEnd: (travel: number) => void;
}

/** Handlers that let something be dragged sideways by finger or mouse. What was touched at first is not pressed then. */
export function useHorizontalDrag({ canDrag, onStart, onMove, onEnd }: HorizontalDrag): object {
  const start = useRef<{ x: number; y: number }>(undefined);
  const isDragging = useRef(false);

  const end = (travel: number) => {
    start.current = undefined;
    if (!isDragging.current) return;
    isDragging.current = false;
    onEnd(travel);
  };
  return {
    onPointerDown({ target, clientX, clientY, isPrimary }: PointerEvent) {
      const isFree = isPrimary && !isDraggedItself(target) && canDrag(clientX);
      start.current = isFree ? { x: clientX, y: clientY } : undefined;
    },
    onPointerMove(event: PointerEvent) {
      if (!start.current || event.buttons === 0) return;
      const travel = event.clientX - start.current.x;
      if (!isDragging.current) {
        const drift = Math.abs(event.clientY - start.current.y);
        if (drift > SLACK && drift > Math.abs(travel)) start.current = undefined;
        if (!start.current || Math.abs(travel) < SLACK || !canDrag(start.current.x)) return;
        isDragging.current = true;
        event.currentTarget.setPointerCapture(event.pointerId);
        onStart?.();
      }
      // Of two that lie in each other, the inner one moves.
      event.stopPropagation();
      onMove(travel);
    },
    onPointerUp: ({ clientX }: PointerEvent) => end(clientX - (start.current?.x ?? clientX)),
    onPointerCancel: () => end(0),
  };
}
