import { type ReactNode, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import type { SchedulePeriod, ChargingSchedule as Wanted } from "@/api/ev-charger";
import { Alert } from "@/components/alert/alert";
import { SingleLineRadio } from "@/components/cell/choice-rows";
import { SingleLineIcon } from "@/components/cell/line-rows";
import { Selection } from "@/components/cell/selection-rows";
import { Closable } from "@/components/permissions/closable";
import { TimePickerModal } from "@/components/picker/time-picker-modal";
import { WidthContainer } from "@/components/screen/width-container";
import { Toaster } from "@/components/toast/toaster";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { useCharging } from "@/parts/ev-charger/use-charging";
import { HeldFirst } from "@/parts/read-first/held-first";
import { requestToast } from "@/state/alerts/actions";
import { getStartEndSeconds, startDurationToTimes } from "@/state/electricity-tariff/periods";
import { findCheapHours } from "@/state/electricity-tariff/rates";
import { getElectricTariff } from "@/state/energy-tariffs/selectors";
import {
  type ChargerSettings,
  getChargerSettings,
  getSmartCharging,
  postSchedule,
} from "@/state/ev-charger/actions";
import {
  CHARGING_SCHEDULES,
  DEFAULT_SCHEDULE_PERIOD,
  EV_SCHEDULE_API_TIME_INTERVAL,
} from "@/state/ev-charger/constants";
import { getCharger } from "@/state/ev-charger/selectors";
import { formatSeconds, formatTime, fromPickerDate, toPickerDate } from "@/state/ev-charger/times";
import { getClosedReason } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import { TextMedium4, TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";
import { scheduleMessages as messages } from "./messages";

interface ById {
  /** Of the charger. */
  id: string;
}

const { OFF, MANUAL, ECO, OPTIMISATION } = CHARGING_SCHEDULES;

const Note = ({ children }: { children: ReactNode }) => <View style={styles.note}>{children}</View>;

interface PeriodProps {
  period: SchedulePeriod;
  onChange: (period: SchedulePeriod) => void;
}

/** The two times between which the car charges. */
function PeriodRows({ period, onChange }: PeriodProps) {
  const dispatch = useDispatch();
  const {
    startSeconds = DEFAULT_SCHEDULE_PERIOD.startSeconds,
    endSeconds = DEFAULT_SCHEDULE_PERIOD.endSeconds,
  } = period;
  const times = { from: startSeconds / 60, to: endSeconds / 60 };
  const [picked, setPicked] = useState<keyof typeof times>();
  const rows = [
    { name: "from", label: messages.startTime },
    { name: "to", label: messages.endTime },
  ] as const;
  const choose = (name: keyof typeof times, date: Date) => {
    const next = getStartEndSeconds({ ...times, [name]: fromPickerDate(date) });
    if (formatSeconds(next.startSeconds) === formatSeconds(next.endSeconds)) {
      dispatch(requestToast({ id: messages.sameTimes.id, message: messages.sameTimes, isHappy: false }));
    } else onChange(name === "from" ? { startSeconds: next.startSeconds } : { endSeconds: next.endSeconds });
  };
  return rows.map(({ name, label }) => (
    <View key={name}>
      <Selection
        label={label}
        value={formatTime(times[name])}
        a11yMessage={[label, formatTime(times[name])]}
        qaName={name}
        onPress={() => setPicked(name)}
      />
      <TimePickerModal
        title={label}
        date={toPickerDate(times[name])}
        isModalVisible={picked === name}
        minuteInterval={EV_SCHEDULE_API_TIME_INTERVAL}
        onClose={() => setPicked(undefined)}
        onDateChange={(date) => choose(name, date)}
      />
    </View>
  ));
}

/** The hours that the tariff gives. */
function CheapHours() {
  const hours = findCheapHours(useSelector(getElectricTariff));
  const { startTime, endTime } = startDurationToTimes(hours ?? { start: 0, duration: 480 });
  if (hours) return <Selection label={messages.cheapHours} value={`${startTime} - ${endTime}`} />;
  return (
    <Note>
      <TextRegular2>{{ ...messages.noCheapHours, values: { start: startTime, end: endTime } }}</TextRegular2>
    </Note>
  );
}

function Modes({ id, settings }: ById & { settings: ChargerSettings }) {
  const dispatch = useDispatch();
  const reason = useStored(getClosedReason, id);
  const { schedule, schedulePeriod, isSmart } = useCharging(id, settings);
  const save = (wanted: Partial<Wanted>) => dispatch(postSchedule({ id, wanted }));
  const choose = (mode: string) => {
    // A refused change may have left smart charging as another mode needs it.
    if (mode === schedule && isSmart === (mode === OPTIMISATION)) return;
    const { startSeconds, endSeconds } = schedulePeriod;
    // A period that means nothing would be refused.
    const hasPeriod = endSeconds !== undefined && startSeconds !== endSeconds;
    save({ type: mode, ...(mode === MANUAL && !hasPeriod && DEFAULT_SCHEDULE_PERIOD) });
  };
  const extras: Record<string, ReactNode> = {
    [MANUAL]: <PeriodRows period={schedulePeriod} onChange={save} />,
    [ECO]: <CheapHours />,
    [OPTIMISATION]: (
      <SingleLineIcon
        text={messages.readyBy}
        icon="FORWARD"
        iconPosition={SingleLineIcon.iconPosition.RIGHT}
        onPress={() => void corvelNavigate.push(screenIds.evChargerReadyBy, { id })}
      />
    ),
  };
  return (
    <Closable reason={reason} name={messages.whenToCharge}>
      <View role="radiogroup">
        {[OFF, MANUAL, ECO, OPTIMISATION].map((mode) => (
          <View key={mode}>
            <SingleLineRadio
              text={messages[mode]}
              isActive={mode === schedule}
              onValueChange={() => choose(mode)}
            />
            {mode === schedule && extras[mode]}
          </View>
        ))}
      </View>
    </Closable>
  );
}

/** When a plugged-in car charges. Each change is saved at once. */
export function ChargingSchedule({ id }: ById) {
  const dispatch = useDispatch();
  const { settings, isSmart, failed } = useStored(getCharger, { id });
  return (
    <>
      <Alert />
      <Toaster />
      <ScrollView style={styles.page}>
        <WidthContainer style={styles.content}>
          <HeldFirst
            isHeld={settings !== undefined && isSmart !== undefined}
            hasFailed={Boolean(failed.settings || failed.smartCharging)}
            read={() => {
              dispatch(getChargerSettings({ id }));
              dispatch(getSmartCharging({ id }));
            }}
          >
            <Note>
              <TextMedium4 role="heading">{messages.whenToCharge}</TextMedium4>
            </Note>
            {settings && <Modes id={id} settings={settings} />}
          </HeldFirst>
        </WidthContainer>
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  page: { alignSelf: "stretch" },
  content: { paddingVertical: size.ss4 },
  note: { paddingVertical: size.ss5, paddingHorizontal: size.ss8 },
});
