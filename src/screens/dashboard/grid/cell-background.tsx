/*
 * Draws what lies beneath the cell of a slot: a disc that can be pressed to add a product, and a
 * slightly wider ring for the drop target. The ring follows its animate prop alone. The disc also
 * listens to the shared eventsHandler, so a drag of any cell takes away its plus and its press
 * until the drag ends.
 */
import { useEffect, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Icon } from "@/icons/icon";
import { theme } from "@/theme/theme";
import { eventsHandler } from "./events-handler";
import { gridMessages } from "./messages";

/**
 * How far the full ring stands out on each side. A slot of 120 at left 0 gets a ring of 128 that
 * starts at -4, so both have the same middle. At rest the ring is scaled by 0.8 to about 102 and
 * is smaller than the disc.
 */
const RIM = 4;

interface DropTargetHighlightProps {
  animate: boolean;
  diameter: number;
  leftPos: number;
  topPos: number;
}

/** A ring that grows out from under the slot where the dragged cell would land. */
export const DropTargetHighlight = ({ animate, diameter, leftPos, topPos }: DropTargetHighlightProps) => (
  <View
    style={[
      styles.highlight,
      { left: leftPos - RIM, top: topPos - RIM, width: diameter + 2 * RIM, height: diameter + 2 * RIM },
      animate && styles.grown,
    ]}
  />
);

interface CellBackgroundProps {
  cellIndex: number;
  diameter: number;
  leftPos: number;
  topPos: number;
  isEditModeOn: boolean;
  /** A cell lies over it and takes all touches. */
  isCovered: boolean;
  onAddPress: () => void;
}

/** The disc of a slot. While the user rearranges the dashboard, an empty one takes a product. */
export function CellBackground(props: CellBackgroundProps) {
  const { cellIndex, diameter, leftPos, topPos, isEditModeOn, isCovered, onAddPress } = props;
  const [isDragging, setIsDragging] = useState(false);
  // React keeps a state setter the same between renders, so off gets the very function that on was
  // given, and the empty dependency list is enough.
  useEffect(() => {
    eventsHandler.on("isDragging", setIsDragging);
    return () => eventsHandler.off("isDragging", setIsDragging);
  }, []);
  // The cover is left out here on purpose of the two flags: the plus is drawn under a cell as well
  // and is there when the cell shrinks away, but only an uncovered slot can be pressed.
  const hasPlus = isEditModeOn && !isDragging;
  const canAdd = hasPlus && !isCovered;
  // The key is taken out because React wants it set directly and not through spread props.
  const { key, ...spoken } = getA11yQAProps(
    canAdd ? { label: gridMessages.subTitleShort, role: "button" } : undefined,
    "dashboard",
    "slot",
    String(cellIndex),
  );
  return (
    <Pressable
      key={key}
      {...spoken}
      disabled={!canAdd}
      onPress={onAddPress}
      style={[
        styles.disc,
        { left: leftPos, top: topPos, width: diameter, height: diameter, borderRadius: diameter / 2 },
      ]}
    >
      {hasPlus && <Icon type="PLUS" colour={theme.colors.slate} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  highlight: {
    position: "absolute",
    borderRadius: 9999,
    backgroundColor: theme.colors.merigold,
    transform: [{ scale: 0.8 }],
    transitionProperty: "transform",
    transitionDuration: "150ms",
  },
  grown: { transform: [{ scale: 1 }] },
  disc: {
    position: "absolute",
    zIndex: 1,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: theme.colors.chalk,
  },
});
