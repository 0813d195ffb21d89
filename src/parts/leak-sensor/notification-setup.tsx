import type { UnknownAction } from "@reduxjs/toolkit";
import { useState } from "react";
import { View } from "react-native";
import { useDispatch } from "react-redux";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { CellSingleChoice } from "@/components/base-cell/single-choice";
import { setHighWaterNotification, setLowWaterNotification } from "@/state/leak-sensor/actions";
import { getEntry } from "@/state/leak-sensor/selectors";
import { getLowLeakSuppressionDuration, getMinimumDuration } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { durationMessages as messages } from "./messages";

interface Kind {
  name: string;
  label: MessageDescriptor;
  unit: MessageDescriptor;
  durations: readonly number[];
  usual: number;
  read: (state: RootState, props: { id: string }) => number | undefined;
  isSaving: (state: RootState, props: { id: string }) => boolean;
  /** As this phone has saved it last. */
  readSaved: (state: RootState, props: { id: string }) => number | undefined;
  save: (deviceId: string, duration: number, onEnd: (isSaved: boolean) => void) => UnknownAction;
}

export const highFlow: Kind = {
  name: "high",
  label: messages.high,
  unit: messages.minutes,
  durations: [15, 30, 60, 90, 120],
  usual: 60,
  read: getMinimumDuration,
  isSaving: (state, props) => getEntry(state, props).isSavingHighWaterNotification,
  readSaved: (state, props) => getEntry(state, props).highWaterNotification,
  save: (deviceId, minDuration, onEnd) => setHighWaterNotification({ deviceId, minDuration, onEnd }),
};
export const lowFlow: Kind = {
  name: "low",
  label: messages.low,
  unit: messages.hours,
  durations: [6, 12, 24, 48, 72],
  usual: 24,
  read: getLowLeakSuppressionDuration,
  isSaving: (state, props) => getEntry(state, props).isSavingLowWaterNotification,
  readSaved: (state, props) => getEntry(state, props).lowLeakSuppressionDuration,
  save: (deviceId, lowLeakSuppressionDuration, onEnd) =>
    setLowWaterNotification({ deviceId, lowLeakSuppressionDuration, onEnd }),
};

interface NotificationSetupProps {
  /** Of the sensor. */
  deviceId: string;
  /** Saves each choice at once. */
  canSaveOnChange?: boolean;
  /** Starts from the usual duration, whatever the sensor holds, until the user has chosen one. */
  useDefault?: boolean;
  onSave?: () => void;
}

/** The duration on show, and what saves it. A page with a button for that shows the choice by itself. */
export function useDurationSetup(kind: Kind, props: NotificationSetupProps) {
  const { deviceId, canSaveOnChange = false, useDefault = false, onSave } = props;
  const dispatch = useDispatch();
  const held = useStored(kind.read, { id: deviceId });
  const isSaving = useStored(kind.isSaving, { id: deviceId });
  const saved = useStored(kind.readSaved, { id: deviceId });
  const [chosen, setChosen] = useState(useDefault ? (saved ?? kind.usual) : undefined);
  const [hasGivenUp, setHasGivenUp] = useState(false);
  const duration = chosen ?? held ?? kind.usual;
  const save = (next: number) => {
    const end = (isSaved: boolean) => {
      // From then on the sensor decides, unless the user has gone on.
      setChosen((latest) => (latest === next ? undefined : latest));
      setHasGivenUp(!isSaved);
      if (isSaved) onSave?.();
    };
    dispatch(kind.save(deviceId, next, end));
  };
  /** Saves what shows. Whoever has given that up sees what the sensor holds, and is content with it. */
  const confirm = () => {
    if (hasGivenUp && chosen === undefined) onSave?.();
    else save(duration);
  };
  const choose = (next: number) => {
    // A second tap on the same choice would be a second question, should the save fail.
    if (isSaving && next === chosen) return;
    setChosen(next);
    if (canSaveOnChange) save(next);
  };
  return { kind, duration, isSaving, choose, confirm };
}

export function DurationChoice({ kind, duration, choose }: ReturnType<typeof useDurationSetup>) {
  const offered = [...new Set([...kind.durations, duration])].sort((a, b) => a - b);
  const { key, ...group } = getA11yQAProps({ label: kind.label, accessible: false }, "duration", kind.name);
  return (
    <View key={key} {...group} role="radiogroup">
      {offered.map((count) => (
        <CellSingleChoice
          key={count}
          text={{ ...kind.unit, values: { count } }}
          isSelected={count === duration}
          onPress={() => choose(count)}
        />
      ))}
    </View>
  );
}

/** For how long water may run before there is an alert. */
export const NotificationSetupHigh = (props: NotificationSetupProps) => (
  <DurationChoice {...useDurationSetup(highFlow, props)} />
);

/** For how long it may drip. */
export const NotificationSetupLow = (props: NotificationSetupProps) => (
  <DurationChoice {...useDurationSetup(lowFlow, props)} />
);
