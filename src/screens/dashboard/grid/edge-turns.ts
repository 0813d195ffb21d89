/** So far from the sides of the visible page a held cell turns it. */
const EDGE_ZONE_WIDTH = 30;
const EDGE_DWELL_MS = 500;

interface Pages {
  /** The page on which the drag began. */
  groupPosition: number;
  groupsLength: number;
  pageWidth: number;
  pageLeftMargin: number;
}

/** Turns pages during a drag: to the one that is `pagesTurned` pages away from where the drag began. */
export function createEdgeTurns(turn: (pagesTurned: number, isForward: boolean) => void) {
  let pagesTurned = 0;
  /** The cell is in a zone. It has to leave it before it can ask for another turn. */
  let isTriggered = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  return {
    /** Takes the middle of the dragged cell. */
    follow(x: number, { groupPosition, groupsLength, pageWidth, pageLeftMargin }: Pages): void {
      const edge = (groupPosition + pagesTurned) * (pageWidth + pageLeftMargin);
      const isInLeftZone = x < edge + EDGE_ZONE_WIDTH;
      const isInRightZone = x > edge + pageWidth - EDGE_ZONE_WIDTH;
      if (isInLeftZone || isInRightZone) {
        if (isTriggered) return;
        isTriggered = true;
        clearTimeout(timer);
        const target = pagesTurned + (isInRightZone ? 1 : -1);
        const page = groupPosition + target;
        if (page >= 0 && page < groupsLength) timer = setTimeout(turn, EDGE_DWELL_MS, target, isInRightZone);
      } else if (isTriggered && x > edge + EDGE_ZONE_WIDTH && x < edge + pageWidth - EDGE_ZONE_WIDTH) {
        isTriggered = false;
        clearTimeout(timer);
      }
    },
    /** The page has been turned. */
    finish(target: number): void {
      isTriggered = false;
      pagesTurned = target;
    },
    reset(): void {
      clearTimeout(timer);
      isTriggered = false;
      pagesTurned = 0;
    },
  };
}
