import { type ReactNode, useEffect, useRef, useState } from "react";
import { View } from "react-native";
import { aroundScroller } from "./find-scroller";

/** So far beyond what can be seen there is something to scroll to, and for keys and screen readers to go on to. */
const MARGIN = 600;

interface NearWindowProps {
  /** Whether it is drawn before the browser has told where it lies. */
  startsNear: boolean;
  /** The room that it takes until it has been drawn. */
  estimatedHeight: number;
  children: ReactNode;
}

/** Draws its content only while that lies in the window or close to it, and keeps its place otherwise. */
export function NearWindow({ startsNear, estimatedHeight, children }: NearWindowProps) {
  const box = useRef<View>(null);
  const [{ isNear, height }, setPlace] = useState({ isNear: startsNear, height: estimatedHeight });
  useEffect(() => {
    const follow = ([entry]: IntersectionObserverEntry[]) => {
      if (!entry) return;
      const { isIntersecting, boundingClientRect } = entry;
      setPlace((place) =>
        place.isNear === isIntersecting
          ? place
          : { isNear: isIntersecting, height: isIntersecting ? place.height : boundingClientRect.height },
      );
    };
    const element = box.current as unknown as Element;
    const observer = new IntersectionObserver(follow, aroundScroller(element, MARGIN));
    observer.observe(element);
    return () => observer.disconnect();
  }, []);
  return (
    <View ref={box} style={isNear ? undefined : { height }}>
      {isNear && children}
    </View>
  );
}
