import { useContext, useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ForKeys } from "@/components/accessibility/for-keys";
import { Touchable } from "@/components/accessibility/touchable";
import { findScroller } from "@/components/list/find-scroller";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { TextRegular3, TextSizeOffset } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { listMessages } from "./list-messages";

const ROW_HEIGHT = 56;
/** By how much the page scrolls with each picture while a row is held at its edge. */
const SCROLL_STEP = 6;

/** Follows the finger only as far as the page can be seen, and scrolls on while it is held at the edge or beyond. */
function pullToSight(scroller: Element | undefined, y: number): number {
  if (!scroller) return y;
  const { top, bottom } = scroller.getBoundingClientRect();
  if (y > bottom - ROW_HEIGHT / 2) scroller.scrollTop += SCROLL_STEP;
  if (y < top + ROW_HEIGHT / 2) scroller.scrollTop -= SCROLL_STEP;
  return Math.min(Math.max(y, top), Math.max(bottom - ROW_HEIGHT / 2, top));
}

export interface OrderedItem {
  id: string;
  name: string;
}

interface ReorderListProps {
  items: readonly OrderedItem[];
  /** Gets the ids in their new order. */
  onChange: (ids: string[]) => void;
}

interface MoverProps {
  label: MessageDescriptor;
  isUp?: boolean;
  isDisabled: boolean;
  onPress: () => void;
}

/** Moves a row by one place. */
const Mover = ({ label, isUp, isDisabled, onPress }: MoverProps) => (
  <Touchable
    a11y={{ label, role: "button", accessibilityState: { disabled: isDisabled } }}
    disabled={isDisabled}
    onPress={onPress}
    style={[styles.handle, isUp && styles.up]}
  >
    <Icon type="ARROW_DOWN" colour={isDisabled ? theme.colors.stone : undefined} />
  </Touchable>
);

/** Rows that are dragged into another order. For keys and screen readers, buttons move them. */
export function ReorderList({ items, onChange }: ReorderListProps) {
  const list = useRef<View>(null);
  const [heldId, setHeldId] = useState<string>();

  const move = (id: string, place: number) => {
    const others = items.flatMap((item) => (item.id === id ? [] : [item.id]));
    const next = others.toSpliced(Math.min(Math.max(place, 0), others.length), 0, id);
    if (next.some((other, index) => other !== items[index]?.id)) onChange(next);
  };
  // Large names may take two lines.
  const height = ROW_HEIGHT + 3 * useContext(TextSizeOffset);
  const follow = useEffectEvent((clientY: number) => {
    const element = list.current as unknown as HTMLElement;
    const y = pullToSight(findScroller(element), clientY);
    const place = Math.floor((y - element.getBoundingClientRect().top) / height);
    if (heldId) move(heldId, place);
  });
  // The row moves through the document while it is held, so its own events would end.
  useEffect(() => {
    if (!heldId) return;
    const ending = new AbortController();
    const { signal } = ending;
    const release = () => setHeldId(undefined);
    let y: number | undefined;
    let frame = requestAnimationFrame(function step() {
      if (y !== undefined) follow(y);
      frame = requestAnimationFrame(step);
    });
    signal.addEventListener("abort", () => cancelAnimationFrame(frame));
    const keep = ({ clientY }: PointerEvent) => {
      y = clientY;
    };
    window.addEventListener("pointermove", keep, { signal });
    window.addEventListener("pointerup", release, { signal });
    window.addEventListener("pointercancel", release, { signal });
    return () => ending.abort();
  }, [heldId]);

  return (
    <View ref={list}>
      {items.map(({ id, name }, place) => (
        <View key={id} style={[styles.row, { height }, id === heldId && styles.held]}>
          <TextRegular3 numberOfLines={2} style={styles.name}>
            {name}
          </TextRegular3>
          <View
            aria-hidden
            {...{ onPointerDown: () => setHeldId(id) }}
            testID="grip"
            style={[styles.handle, styles.grip]}
          >
            <View style={styles.line} />
            <View style={styles.line} />
            <View style={styles.line} />
          </View>
          <ForKeys style={styles.movers}>
            <Mover
              label={{ ...listMessages.moveUp, values: { name } }}
              isUp
              isDisabled={place === 0}
              onPress={() => move(id, place - 1)}
            />
            <Mover
              label={{ ...listMessages.moveDown, values: { name } }}
              isDisabled={place === items.length - 1}
              onPress={() => move(id, place + 1)}
            />
          </ForKeys>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    paddingLeft: size.ss8,
    paddingRight: size.ss6,
    borderBottomWidth: 1,
    borderColor: theme.colors.lightGrey,
    backgroundColor: theme.colors.white,
  },
  held: { backgroundColor: theme.colors.lightGrey },
  name: { flex: 1, minWidth: 0 },
  handle: { width: 48, height: 48, alignItems: "center", justifyContent: "center" },
  movers: {
    position: "absolute",
    right: size.ss6,
    flexDirection: "row",
    backgroundColor: theme.colors.white,
  },
  up: { transform: [{ rotate: "180deg" }] },
  grip: { gap: 4, ...css({ cursor: "grab" }), touchAction: "none", userSelect: "none" },
  line: { width: 20, height: 2, borderRadius: 1, backgroundColor: theme.colors.graphite },
});
