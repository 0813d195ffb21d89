import { useState } from "react";
import { View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { LabelText, TwoLines } from "@/components/base-cell/cell-texts";
import { TextCell } from "@/components/base-cell/text-cell";
import { MultiLine } from "@/components/base-cell/toggle-cells";
import { Cell } from "@/components/cell/cell";
import { CellSectionTitle } from "@/components/cell/cell-section-title";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { SelectPickerModal } from "@/components/picker/select-picker-modal";
import type { GraceChirp } from "@/nodes/alarm/security-state";
import { getSecurityState } from "@/state/security/selectors";
import {
  setAlarmingChirp,
  setAlarmingGracePeriod,
  setArmingGracePeriod,
  toggleFlashLights,
} from "@/state/security/settings-actions";
import { getHasLightInSecurity } from "@/state/security/settings-selectors";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { graceMessages as messages } from "../settings-messages";
import { AlarmPage } from "./alarm-page";
import { LightsActionSheet } from "./lights-action-sheet";
import { LightsTooltip } from "./tips";
import { useEditRight } from "./use-edit-right";

/** In seconds. */
const PERIODS = [15, 30, 45, 60, 90, 120, 180, 300];
const MINUTE = 60;

function describePeriod(period: number): string {
  const [minutes, seconds] = [Math.floor(period / MINUTE), period % MINUTE];
  if (minutes === 0) return formatMessage(messages.seconds, { seconds });
  return formatMessage(seconds === 0 ? messages.minutes : messages.minutesAndSeconds, { minutes, seconds });
}

interface PeriodProps {
  title: MessageDescriptor;
  body: MessageDescriptor;
  period: number;
  onChange: (period: number) => void;
  /** Opens the choice, for who may choose. */
  guard: (open: () => void) => () => void;
}

function Period({ title, body, period, onChange, guard }: PeriodProps) {
  const { isVisible, open, close } = useModalVisible(false);
  const periods = [...new Set([...PERIODS, period])].sort((a, b) => a - b);
  const change = (chosen: number) => {
    close();
    if (chosen !== period) onChange(chosen);
  };
  return (
    <>
      <TextCell
        isTall
        right={
          <Cell.Row>
            <LabelText>{describePeriod(period)}</LabelText>
            <Cell.Icon type="FORWARD" paddingLeft isSmallPadding />
          </Cell.Row>
        }
        onPress={guard(open)}
        a11yHint={a11yMessages.a11yDoubleTapEdit}
      >
        <TwoLines title={title} subtitle={body} />
      </TextCell>
      {isVisible && (
        <SelectPickerModal
          isModalVisible
          title={title}
          options={periods.map((value) => ({ value, label: describePeriod(value) }))}
          selectedValue={period}
          onValueChange={change}
          onClose={close}
        />
      )}
    </>
  );
}

const chirps = [
  { mode: "away", title: messages.chirpAway },
  { mode: "asleep", title: messages.chirpSleep },
] as const;
const ON: GraceChirp = "ON_GRACE_START";

/** How much time the household has to leave and to disarm the alarm, and what tells of it. */
export function GracePeriodSettings() {
  const dispatch = useDispatch();
  const alarm = useSelector(getSecurityState);
  const hasLight = useSelector(getHasLightInSecurity);
  const [isLightMissing, setIsLightMissing] = useState(false);
  const { guard, style } = useEditRight();
  const isFlashing = hasLight && alarm?.enableAlarmingGraceLightFlashing === true;
  const toggleFlashing = guard(() => {
    if (hasLight) dispatch(toggleFlashLights({ flashLights: !isFlashing }));
    else setIsLightMissing(true);
  });
  return (
    <AlarmPage title={messages.title}>
      <View style={style}>
        <Period
          title={messages.arming}
          body={messages.armingBody}
          period={alarm?.armingGracePeriod ?? 0}
          onChange={(gracePeriod) => dispatch(setArmingGracePeriod({ gracePeriod }))}
          guard={guard}
        />
        <Period
          title={messages.alarming}
          body={messages.alarmingBody}
          period={alarm?.alarmingGracePeriod ?? 0}
          onChange={(gracePeriod) => dispatch(setAlarmingGracePeriod({ gracePeriod }))}
          guard={guard}
        />
        <CellSectionTitle>{messages.meanwhile}</CellSectionTitle>
        {chirps.map(({ mode, title }) => {
          const isOn = alarm?.alarmingGraceChirp[mode] === ON;
          const value = { [mode]: isOn ? "OFF" : ON };
          return (
            <MultiLine
              key={mode}
              title={title}
              body={messages.chirpBody}
              isActive={isOn}
              onPress={guard(() => dispatch(setAlarmingChirp({ value })))}
            />
          );
        })}
        <LightsTooltip>
          <MultiLine
            title={messages.flashing}
            body={messages.flashingBody}
            isActive={isFlashing}
            onPress={toggleFlashing}
            keyline="BLANK"
          />
        </LightsTooltip>
      </View>
      <LightsActionSheet isVisible={isLightMissing} onClose={() => setIsLightMissing(false)} />
    </AlarmPage>
  );
}
