import { type ComponentType, type ReactNode, useCallback, useLayoutEffect, useRef, useState } from "react";
import { type LayoutChangeEvent, StyleSheet, View } from "react-native";

export interface Layout {
  width: number;
  height: number;
}

/** What stands for a size that nobody has measured yet. */
export const nullLayout: Layout = { width: 0, height: 0 };

export const isSameLayout = (one: Layout, other: Layout) =>
  one.width === other.width && one.height === other.height;

function useLayout() {
  const [layout, setLayout] = useState(nullLayout);
  const measure = useCallback(
    ({ width, height }: Layout) =>
      setLayout((before) => (isSameLayout(before, { width, height }) ? before : { width, height })),
    [],
  );
  const onLayout = useCallback(
    ({ nativeEvent }: LayoutChangeEvent) => measure(nativeEvent.layout),
    [measure],
  );
  return { layout, measure, onLayout };
}

interface LayoutAwareProps {
  render: (measured: { layout: Layout; onLayout: (event: LayoutChangeEvent) => void }) => ReactNode;
}

/** Draws with the size of the element that got `onLayout`, and again after each change of it. */
export function LayoutAware({ render }: LayoutAwareProps) {
  const { layout, onLayout } = useLayout();
  return render({ layout, onLayout });
}

/** The size of an element that gets the returned props, from its first drawing on, and at once after a change of what moves it. */
export function useBox(movedBy?: unknown) {
  const ref = useRef<View>(null);
  const { layout, measure, onLayout } = useLayout();
  // The browser reports a size only after it has painted.
  // biome-ignore lint/correctness/useExhaustiveDependencies: what moves it is no value to measure with
  useLayoutEffect(() => {
    const { offsetWidth: width, offsetHeight: height } = ref.current as unknown as HTMLElement;
    measure({ width, height });
  }, [measure, movedBy]);
  return { layout, box: { ref, onLayout } };
}

interface OrientationLayoutAwareProps {
  render: (measured: { layout: Layout }) => ReactNode;
}

/** Takes all the room that its parent offers, and draws with the size of it. */
export function OrientationLayoutAware({ render }: OrientationLayoutAwareProps) {
  const { layout, box } = useBox();
  return (
    <View {...box} style={styles.greedy}>
      {render({ layout })}
    </View>
  );
}

/** Gives a component all the room that there is, and tells it how much that is. */
export const greedyLayoutAware =
  <P extends object>(Component: ComponentType<P & { layout: Layout }>) =>
  (props: P) => <OrientationLayoutAware render={({ layout }) => <Component {...props} layout={layout} />} />;

const styles = StyleSheet.create({ greedy: { flex: 1, alignSelf: "stretch", minHeight: 0 } });
