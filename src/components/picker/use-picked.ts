import { useState } from "react";

/** What the user has picked so far. Each opening starts from the given value. */
export function usePicked<T>(given: T, isOpen: boolean) {
  const [wasOpen, setWasOpen] = useState(isOpen);
  const [picked, setPicked] = useState(given);
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    if (isOpen) setPicked(given);
  }
  return [picked, setPicked] as const;
}
