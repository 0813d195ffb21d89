import { useEffect, useRef, useState } from "react";

export interface ParentScroll {
  disableParentScroll?: () => void;
  enableParentScroll?: () => void;
}

/** After a drag the finger often touches once more beside the arch. */
const UNLOCK_DELAY_MS = 1000;

function createLock(parent: { readonly current: ParentScroll }) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isLocked = false;
  const set = (isWanted: boolean) => {
    clearTimeout(timer);
    if (isWanted === isLocked) return;
    isLocked = isWanted;
    if (isWanted) parent.current.disableParentScroll?.();
    else parent.current.enableParentScroll?.();
  };
  return {
    lock: () => set(true),
    unlock: () => set(false),
    unlockLater() {
      timer = setTimeout(set, UNLOCK_DELAY_MS, false);
    },
  };
}

/** Keeps the page still while something in it is dragged. */
export function useScrollLock(parent: ParentScroll) {
  const latest = useRef(parent);
  latest.current = parent;
  const [lock] = useState(() => createLock(latest));
  useEffect(() => lock.unlock, [lock]);
  return lock;
}
