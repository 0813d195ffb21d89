import { useEffect, useEffectEvent, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { aroundScroller } from "./find-scroller";

/** The list goes on before its end comes into view. */
const MARGIN = 200;

interface ListEndProps {
  /** How much the list holds. Once that has changed, the end may show again. */
  count: number;
  onReach: () => void;
}

/** Tells when the user has come to the end of a list, or close to it. */
export function ListEnd({ count, onReach }: ListEndProps) {
  const end = useRef<View>(null);
  const reach = useEffectEvent(onReach);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page may be too short to fill the screen
  useEffect(() => {
    const follow = ([entry]: IntersectionObserverEntry[]) => entry?.isIntersecting && reach();
    const element = end.current as unknown as Element;
    const observer = new IntersectionObserver(follow, aroundScroller(element, MARGIN));
    observer.observe(element);
    return () => observer.disconnect();
  }, [count]);
  return <View ref={end} style={styles.end} />;
}

const styles = StyleSheet.create({ end: { height: 1 } });
