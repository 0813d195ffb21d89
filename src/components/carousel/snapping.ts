/** What the carousel is at the moment. It is asked anew each time, since a new list alone doesn't redraw it. */
interface Measures {
  count: number;
  width: number;
  /** 0 until it is known. */
  itemWidth: number;
}

interface List {
  measures: () => Measures;
  scrollTo: (offset: number, animated: boolean) => void;
  /** Holds the user's drags back until the list has come to rest. */
  setLocked: (isLocked: boolean) => void;
  report: (index: number) => void;
}

/** How far beside the middle an item may end and still be the current one. */
const WINDOW = 20;
const ARRIVAL_TOLERANCE = 5;
const SWIPE_THRESHOLD = 20;
/** A list that is held up may never reach its target. */
const LOCK_MS = 1000;

export type Snapping = ReturnType<typeof createSnapping>;

/** Brings a horizontal list to rest with one item in the middle, and tells which. */
export function createSnapping({ measures, scrollTo, setLocked, report }: List) {
  let activeItem: number | undefined;
  let previousActiveItem: number | undefined;
  let targetSnapIndex: number | undefined;
  let scrollOffset = 0;
  let currentContentOffset = 0;
  let canFireCallback = false;
  let scrollStartActive = 0;
  let lock: ReturnType<typeof setTimeout> | undefined;

  const unlock = () => {
    clearTimeout(lock);
    setLocked(false);
  };

  function getCurrentItem(offset: number): number {
    const { count, width, itemWidth } = measures();
    const innerMargin = (width - itemWidth) / 2;
    const centre = offset + width / 2 - innerMargin;
    for (let index = 0; index < count; index += 1) {
      const start = index * itemWidth;
      if (start <= centre + WINDOW && start + itemWidth >= centre - WINDOW) return index;
    }
    return centre - WINDOW > count * itemWidth ? Math.max(count - 1, 0) : 0;
  }

  function snapToItem(index = 0, animated = true, fireCallback = true, lockScroll = true): void {
    const { count, itemWidth } = measures();
    const clamped = Math.max(count > 0 ? Math.min(index, count - 1) : index, 0);
    if (clamped !== previousActiveItem) {
      previousActiveItem = clamped;
      if (lockScroll) {
        clearTimeout(lock);
        setLocked(true);
        lock = setTimeout(unlock, LOCK_MS);
      }
      if (fireCallback) canFireCallback = true;
    }
    targetSnapIndex = clamped;
    if (itemWidth === 0) return;
    scrollOffset = clamped * itemWidth;
    scrollTo(scrollOffset, animated);
  }

  return {
    getCurrentItem,
    snapToItem,
    /** Without an offset the last one counts again. */
    onScroll(offset = currentContentOffset): void {
      const current = getCurrentItem(offset);
      const hasArrived =
        current !== activeItem &&
        current === targetSnapIndex &&
        Math.abs(offset - scrollOffset) <= ARRIVAL_TOLERANCE;
      currentContentOffset = offset;
      if (!hasArrived) return;
      activeItem = current;
      unlock();
      if (canFireCallback) report(current);
      canFireCallback = false;
    },
    /** Answers where the list is. */
    startDrag(): number {
      scrollStartActive = getCurrentItem(currentContentOffset);
      return currentContentOffset;
    },
    /** Ends a drag that has gone so far towards later items. */
    snapScroll(delta: number): void {
      const scrollEndActive = getCurrentItem(currentContentOffset);
      if (scrollEndActive !== scrollStartActive) snapToItem(scrollEndActive);
      else if (Math.abs(delta) > SWIPE_THRESHOLD) snapToItem(scrollStartActive + Math.sign(delta));
      else snapToItem(scrollEndActive);
    },
    /** Stands on an item at once and without a word: the active one, unless another is given. */
    standOn(index = activeItem): void {
      activeItem = index;
      snapToItem(index, false, false, false);
    },
    /** For when the carousel goes away. */
    stop: () => clearTimeout(lock),
  };
}
