/*
 * Offers two buttons that move a cell by one slot and keeps the keyboard focus with the cell. A
 * press notes the id and the direction in a variable of the module before it calls onMove. The
 * cell that next renders with this id takes the note, clears it and focuses a button; the note is
 * kept outside the component so that it outlasts the one that was pressed.
 */
import { useLayoutEffect, useRef } from "react";
import { StyleSheet, type View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { ForKeys } from "@/components/accessibility/for-keys";
import { Touchable } from "@/components/accessibility/touchable";
import { Icon } from "@/icons/icon";
import { size, theme } from "@/theme/theme";
import { CELLS_PER_PAGE } from "./constants";
import { gridMessages } from "./messages";

/** To the slot before or after. */
export type Step = -1 | 1;

const STEPS = [
  { step: -1, message: gridMessages.moveBack, icon: "ARROW_LEFT" },
  { step: 1, message: gridMessages.moveOn, icon: "ARROW_RIGHT" },
] as const;

/** The cell that moves now. In its new slot it is drawn anew, and the focus goes with it. */
let moved: { id: string; step: Step } | undefined;

interface CellMoversProps {
  id: string;
  name: string;
  cellIndex: number;
  canMove: (step: Step) => boolean;
  onMove: (step: Step) => void;
}

/** Move a cell without a drag. */
export function CellMovers({ id, name, cellIndex, canMove, onMove }: CellMoversProps) {
  const buttons = useRef<Partial<Record<Step, View | null>>>({});
  // Without a dependency list this runs after each render, so it also works for a cell that stays
  // mounted through the move. React sets the refs before layout effects, so the buttons are known
  // by then.
  useLayoutEffect(() => {
    if (moved?.id !== id) return;
    const { step } = moved;
    // Cleared at once, or each later render would pull the focus back here.
    moved = undefined;
    // A disabled button can't take the focus, so at the end of the way the other one gets it:
    // after a step of 1 into the last slot, canMove(1) is false and -1 is chosen.
    const next = canMove(step) ? step : step === 1 ? -1 : 1;
    buttons.current[next]?.focus();
  });
  // Counts from 1 and within the page: a cellIndex of 3 is place 4 on whichever page it lies.
  const place = { ...a11yMessages.a11yCount, values: { count: cellIndex + 1, total: CELLS_PER_PAGE } };
  return (
    <ForKeys style={styles.movers}>
      {STEPS.map(({ step, message, icon }) => (
        <Touchable
          key={step}
          ref={(button) => {
            buttons.current[step] = button;
          }}
          a11y={{
            label: [{ ...message, values: { name } }, place],
            role: "button",
            accessibilityState: { disabled: !canMove(step) },
          }}
          disabled={!canMove(step)}
          onPress={() => {
            // Noted first, because the cell may be drawn in its new slot before onMove returns.
            moved = { id, step };
            onMove(step);
          }}
          style={styles.mover}
        >
          <Icon type={icon} colour={canMove(step) ? undefined : theme.colors.stone} />
        </Touchable>
      ))}
    </ForKeys>
  );
}

const styles = StyleSheet.create({
  movers: {
    position: "absolute",
    bottom: 0,
    zIndex: 5,
    alignSelf: "center",
    flexDirection: "row",
    gap: size.ss2,
  },
  mover: {
    padding: size.ss1,
    borderWidth: 2,
    borderRadius: size.ss8,
    borderColor: theme.colors.slate,
    backgroundColor: theme.colors.white,
  },
});
