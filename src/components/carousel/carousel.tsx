import {
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
} from "react";
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from "react-native";
import { styleFor } from "@/components/base-cell/style-for";
import { useHorizontalDrag } from "@/components/gestures/use-horizontal-drag";
import { backGestureStripIOSWidth } from "@/components/tabs/lockable-tabs";
import { isIos } from "@/phone/profile";
import { createSnapping, type Snapping } from "./snapping";

export type CarouselHandle = Pick<Snapping, "snapToItem" | "getCurrentItem">;

interface CarouselProps<Item> {
  /** One page each. A new list shows with the next new `renderItem`. */
  data: readonly Item[];
  renderItem: (page: { item: Item; index: number }) => ReactNode;
  width: number;
  itemWidth: number;
  /** The item to stand on. A change moves there. */
  firstIndex?: number;
  /** Told of each item that the user has moved to. */
  onSnapToItem?: (index: number) => void;
  scrollEnabled?: boolean;
  ref?: Ref<CarouselHandle>;
}

/** A row of pages that comes to rest with one of them in the middle. It follows finger and mouse. */
export function Carousel<Item>(props: CarouselProps<Item>) {
  const { data, renderItem, width, itemWidth, firstIndex = 0, scrollEnabled = true, ref } = props;
  const list = useRef<FlatList<Item>>(null);
  const latest = useRef(props);
  latest.current = props;
  const isLocked = useRef(false);
  const dragStart = useRef(0);

  const snapping = useMemo(
    () =>
      createSnapping({
        measures: () => ({
          count: latest.current.data.length,
          width: latest.current.width,
          itemWidth: latest.current.itemWidth,
        }),
        scrollTo: (offset, animated) => list.current?.scrollToOffset({ offset, animated }),
        setLocked: (next) => {
          isLocked.current = next;
        },
        report: (index) => latest.current.onSnapToItem?.(index),
      }),
    [],
  );
  useImperativeHandle(ref, () => snapping, [snapping]);
  useEffect(() => snapping.stop, [snapping]);

  // Before anything is painted, so that no other page flashes up.
  useLayoutEffect(() => snapping.standOn(firstIndex), [snapping, firstIndex]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another size leaves the same page in the middle
  useLayoutEffect(() => snapping.standOn(), [snapping, width, itemWidth]);

  const drag = useHorizontalDrag({
    canDrag: (x) => scrollEnabled && !isLocked.current && !(isIos() && x < backGestureStripIOSWidth),
    onStart: () => {
      dragStart.current = snapping.startDrag();
    },
    onMove: (travel) => list.current?.scrollToOffset({ offset: dragStart.current - travel, animated: false }),
    onEnd: (travel) => snapping.snapScroll(-travel),
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: new data alone draws nothing anew
  const pages = useMemo(() => {
    const initialCount = Math.ceil(width / (itemWidth || width || 1)) + 5;
    const batch = 1 + 2 * initialCount;
    return (
      <FlatList
        ref={list}
        horizontal
        data={data}
        keyExtractor={(_, index) => String(index)}
        getItemLayout={(_, index) => ({ length: itemWidth, offset: index * itemWidth, index })}
        renderItem={({ item, index }) => (
          <View style={styleFor("width", itemWidth)} onFocus={() => snapping.snapToItem(index)}>
            {renderItem({ item, index })}
          </View>
        )}
        initialNumToRender={initialCount}
        maxToRenderPerBatch={batch}
        windowSize={batch}
        scrollEventThrottle={1}
        onScroll={({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
          snapping.onScroll(nativeEvent.contentOffset.x)
        }
        showsHorizontalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={{ paddingHorizontal: (width - itemWidth) / 2 }}
      />
    );
  }, [itemWidth, width, scrollEnabled, firstIndex, renderItem]);

  return (
    <View {...drag} style={[styles.row, { width }, itemWidth === 0 && styles.hidden]}>
      {pages}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row" },
  hidden: { opacity: 0 },
  // Drags are followed by hand: a browser's list doesn't tell of them.
  list: { flex: 1, overflowX: "hidden", touchAction: "pan-y", userSelect: "none" },
});
