/*
 * Keeps at most one running slide in a ref, with its timer and the callback that has to hear how
 * it ended. `endSlide` is the one way out for all cases, so a callback is called once.
 */
import { type RefObject, useEffect, useRef, useState } from "react";
import { onLeave } from "@/phone/on-leave";

export const SLIDE_MS = 100;

interface Slide {
  timer: ReturnType<typeof setTimeout>;
  onEnd: (isFinished: boolean) => void;
}

function endSlide(running: RefObject<Slide | undefined>, isFinished: boolean): void {
  const slide = running.current;
  if (!slide) return;
  // Emptied before `onEnd`, so that a slide started in there isn't wiped out.
  running.current = undefined;
  clearTimeout(slide.timer);
  slide.onEnd(isFinished);
}

/** Where a highlight stands or is moving to. A newer movement cuts the one before off, and so does leaving. */
export function useSlide(start: number) {
  const [target, setTarget] = useState(start);
  const running = useRef<Slide | undefined>(undefined);
  // What `onLeave` reports completes the slide early, while unmounting cuts it off.
  useEffect(() => {
    const unfollow = onLeave(() => endSlide(running, true));
    return () => {
      unfollow();
      endSlide(running, false);
    };
  }, []);

  const slideTo = (index: number, onEnd: Slide["onEnd"]) => {
    endSlide(running, false);
    setTarget(index);
    running.current = { timer: setTimeout(endSlide, SLIDE_MS, running, true), onEnd };
  };
  return { target, slideTo };
}
