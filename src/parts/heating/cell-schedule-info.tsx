import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { formatCelsius } from "@/components/temperature/format-temperature";
import { Icon } from "@/icons/icon";
import { FROST_VALUE } from "@/state/heating-control/constants";
import { messages } from "@/state/heating-control/messages";
import { getTimeTextWithoutDayCount } from "@/state/schedules/times";
import { TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";

export const CELL_HEIGHT = 48;

export const cellScheduleStates = {
  NORMAL: "normal",
  /** Can't be pressed now. */
  INACTIVE: "inactive",
  /** Only tells what comes next. */
  NOT_TAPPABLE: "not-tappable",
} as const;
export type CellScheduleState = (typeof cellScheduleStates)[keyof typeof cellScheduleStates];

interface AdvanceCellProps {
  advance: () => void;
  state: CellScheduleState;
  label: SpokenText;
  /** What comes next, and when. */
  children: ReactNode;
}

/** What a schedule holds next. A press starts it now. */
export function AdvanceCell({ advance, state, label, children }: AdvanceCellProps) {
  const isInactive = state === cellScheduleStates.INACTIVE;
  return (
    <Touchable
      a11y={{
        label,
        hint: messages.advanceHint,
        role: "button",
        accessibilityState: { disabled: isInactive },
      }}
      qa={["cell-schedule-info"]}
      disabled={state !== cellScheduleStates.NORMAL}
      onPress={advance}
      style={[styles.cell, isInactive && styles.inactive]}
    >
      <View style={styles.next}>{children}</View>
      {state !== cellScheduleStates.NOT_TAPPABLE && <Icon type="ARROW_RIGHT_DOUBLE" />}
    </Touchable>
  );
}

interface CellScheduleInfoProps extends Pick<AdvanceCellProps, "advance" | "state"> {
  nextEvent?: { event: { value: { target?: number } }; relativeStart: number; relativeEnd?: number };
}

/** The next event of a zone or valve, with its target. */
export function CellScheduleInfo({ nextEvent, ...cell }: CellScheduleInfoProps) {
  // Nothing is foreseen.
  if (!nextEvent) {
    return (
      <AdvanceCell {...cell} label={messages.advanceTo}>
        <TextRegular3>{messages.advanceTo}</TextRegular3>
      </AdvanceCell>
    );
  }
  const target = nextEvent.event.value.target ?? FROST_VALUE;
  const isFrost = target === FROST_VALUE;
  const [start, end] = [nextEvent.relativeStart, nextEvent.relativeEnd].map(getTimeTextWithoutDayCount);
  const values = {
    nextTarget: isFrost ? "" : formatCelsius(target),
    nextStartTime: start,
    nextEndTime: end,
  };
  const time = `${start} - ${end}`;
  return (
    <AdvanceCell {...cell} label={{ ...messages.advance, values }}>
      <TextRegular3>{messages.advanceTo}</TextRegular3>
      {isFrost ? <Icon type="FROST_PROTECTION" /> : <TextRegular3>{values.nextTarget}</TextRegular3>}
      <TextRegular3>{time}</TextRegular3>
    </AdvanceCell>
  );
}

const styles = StyleSheet.create({
  cell: {
    minHeight: CELL_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss2,
    paddingHorizontal: size.ss5,
  },
  /** Large texts need a second line. */
  next: {
    flexShrink: 1,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "center",
    columnGap: size.ss2,
  },
  inactive: { opacity: 0.5 },
});
