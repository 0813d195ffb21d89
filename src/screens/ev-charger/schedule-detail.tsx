import { DateTime } from "luxon";
import { useState } from "react";
import { useDispatch } from "react-redux";
import type { ReadyByTimes } from "@/api/ev-charger";
import { useTrackView } from "@/components/analytics/use-track-view";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { Selection } from "@/components/cell/selection-rows";
import { FormPage, FormRows } from "@/components/form/form-page";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { Closable } from "@/components/permissions/closable";
import { TimePickerModal } from "@/components/picker/time-picker-modal";
import { Toaster } from "@/components/toast/toaster";
import { useCharging } from "@/parts/ev-charger/use-charging";
import { HeldFirst } from "@/parts/read-first/held-first";
import { WhileInHome } from "@/parts/support/while-in-home";
import { type ChargerSettings, getChargerSettings, postSchedule } from "@/state/ev-charger/actions";
import { EMPTY_READY_BY, EV_SCHEDULE_API_TIME_INTERVAL, EVERYDAY } from "@/state/ev-charger/constants";
import { readyByDays } from "@/state/ev-charger/hours";
import { getCharger } from "@/state/ev-charger/selectors";
import { formatSeconds, fromPickerDate, toPickerDate } from "@/state/ev-charger/times";
import { getClosedReason } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import { formatWeekday } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { scheduleMessages as messages } from "./messages";

interface ById {
  /** Of the charger. */
  id: string;
}
type TimeName = Exclude<keyof ReadyByTimes, typeof EVERYDAY>;

/** As the user's language has it. Monday is 0. */
const dayName = (weekday: number) => formatWeekday(DateTime.fromObject({ weekday: (weekday + 1) as 1 }));

function Times({ id, settings }: ById & { settings: ChargerSettings }) {
  const dispatch = useDispatch();
  const reason = useStored(getClosedReason, id);
  const times = { ...EMPTY_READY_BY, ...useCharging(id, settings).readyByTimeScheduler };
  const [picked, setPicked] = useState<TimeName>("readyBySeconds");
  const picker = useModalVisible(false);
  const save = (wanted: Partial<ReadyByTimes>) => dispatch(postSchedule({ id, wanted }));
  const everyDay = { name: "readyBySeconds" as const, label: formatMessage(messages.everyDay) };
  const rows: { name: TimeName; label: string }[] = times[EVERYDAY]
    ? [everyDay]
    : readyByDays.map((name, weekday) => ({ name, label: dayName(weekday) }));
  return (
    <Closable reason={reason} name={messages.readyBy}>
      <FormRows>
        <SingleLineToggle
          text={messages.sameEveryDay}
          isToggleActive={times[EVERYDAY]}
          onPress={(isOn) => save({ [EVERYDAY]: isOn })}
          qaName="every-day"
        />
        {rows.map(({ name, label }) => (
          <Selection
            key={name}
            label={label}
            value={formatSeconds(times[name])}
            a11yMessage={[label, formatSeconds(times[name])]}
            qaName={name}
            onPress={() => {
              setPicked(name);
              picker.open();
            }}
          />
        ))}
      </FormRows>
      <TimePickerModal
        title={rows.find(({ name }) => name === picked)?.label ?? everyDay.label}
        date={toPickerDate(times[picked] / 60)}
        isModalVisible={picker.isVisible}
        minuteInterval={EV_SCHEDULE_API_TIME_INTERVAL}
        onClose={picker.close}
        onDateChange={(date) => save({ [picked]: fromPickerDate(date) * 60 })}
      />
    </Closable>
  );
}

function ReadyByPage({ id }: ById) {
  const dispatch = useDispatch();
  const { settings, failed } = useStored(getCharger, { id });
  useTrackView("EVCharger.settings.ready-by");
  return (
    <FormPage title={messages.readyBy}>
      <Toaster />
      <HeldFirst
        isHeld={settings !== undefined}
        hasFailed={failed.settings ?? false}
        read={() => dispatch(getChargerSettings({ id }))}
      >
        {settings && <Times id={id} settings={settings} />}
      </HeldFirst>
    </FormPage>
  );
}

/** By when the car is to be charged, on each day or on every day. Each change is saved at once. */
export const ScheduleDetail = ({ id }: ById) => (
  <WhileInHome id={id}>
    <ReadyByPage id={id} />
  </WhileInHome>
);
