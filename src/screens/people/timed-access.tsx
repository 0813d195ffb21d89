import isEqual from "lodash/isEqual";
import { DateTime, Info } from "luxon";
import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { Cell } from "@/components/cell/cell";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { SingleLine } from "@/components/cell/line-rows";
import { Selection } from "@/components/cell/selection-rows";
import { FormPage, FormRows } from "@/components/form/form-page";
import { DatePickerModal } from "@/components/picker/date-picker-modal";
import { TimePickerModal } from "@/components/picker/time-picker-modal";
import { useUnsavedChanges } from "@/components/screen/use-unsaved-changes";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { listDays } from "@/nodes/weekly";
import { useEndOf } from "@/parts/people/use-end-of";
import { getTodayAsString } from "@/state/hub/selectors";
import type { NewPerson } from "@/state/people/new-person";
import {
  type TimedAccess as Access,
  formatMinutes,
  readTimedAccess,
  writeTimedAccess,
} from "@/state/people/timed-access";
import { savePinSchedule } from "@/state/security/people-actions";
import { getPINSchedule } from "@/state/security/people-selectors";
import { useStored } from "@/state/use-stored";
import { formatShortDay } from "@/texts/dates";
import { getDeviceLocale } from "@/texts/locale";
import { TextRegular3 } from "@/theme/text";
import { DayPickerModal } from "./day-picker-modal";
import { inviteMessages, timedAccessMessages as messages } from "./messages";

/** Pickers speak of the phone's time. On this day, no clock changes. */
const toPhoneTime = (minutes: number) => new Date(2024, 0, 1, Math.floor(minutes / 60), minutes % 60);
const toMinutes = (time: Date) => 60 * time.getHours() + time.getMinutes();
/** The same day by the phone's clock. */
const toPhoneDate = (date: string) => DateTime.fromISO(date).toJSDate();
const toDate = (date: Date) => DateTime.fromJSDate(date).toISODate() ?? undefined;

const nameDate = (date: string) => formatShortDay(DateTime.fromISO(date), "MMM dd, yyyy");

function nameDays(days: Access["days"]) {
  if (days.length === listDays.length) return messages.everyDaySelected;
  const names = Info.weekdays("short", { locale: getDeviceLocale() });
  return listDays.flatMap((day, place) => (days.includes(day) ? (names[place] ?? []) : [])).join(", ");
}

type Field = "days" | "start" | "end" | "endDate";

interface TimedAccessProps {
  userId?: string;
  /** A guest who is being added. Their PIN comes next. */
  newPerson?: NewPerson;
}

/** Says when a person's PIN disarms the alarm, by the home's clock. */
export function TimedAccess({ userId = "", newPerson }: TimedAccessProps) {
  const dispatch = useDispatch();
  const today = useSelector(getTodayAsString);
  const held = useStored(getPINSchedule, { userId });
  const [edits, setEdits] = useState<Partial<Access>>({});
  const [open, setOpen] = useState<Field>();
  const access = { ...readTimedAccess(held), ...edits };
  const { isOn, isAllDay, days, start, end, endDate } = access;
  const write = (value: Access) => writeTimedAccess(value, { startTimeStamp: held?.startTimeStamp, today });
  const isOver = isOn && endDate !== undefined && endDate < today;
  // A page that was left open over night may still hold yesterday's choice.
  const isChoiceOver = isOver && endDate === edits.endDate;
  const hasChanges = !isEqual(write(access), write(readTimedAccess(held)));

  const isSaving = useEndOf("saveSchedule", () => {
    if (!hasChanges) void corvelNavigate.pop(screenIds.securityTimedAccess);
  });
  const goBack = useUnsavedChanges(hasChanges);
  const change = (edit: Partial<Access>) => setEdits({ ...edits, ...edit });
  const submit = () => {
    if (!newPerson) {
      dispatch(savePinSchedule({ userId, pinSchedule: write(access) }));
      return;
    }
    const schedule = isOn ? write(access) : undefined;
    void corvelNavigate.push(screenIds.securityInviteKeypad, { newPerson: { ...newPerson, schedule } });
  };
  const close = () => setOpen(undefined);
  const row = (field: Field) => ({ onPress: () => setOpen(field), isDisabled: !isOn || isSaving });
  const isNextDay = end <= start;
  const endTime = formatMinutes(end);
  return (
    <FormPage
      title={messages.title}
      backAction={goBack}
      actions={
        <Button
          message={newPerson ? inviteMessages.next : messages.save}
          isLoading={isSaving}
          isDisabled={isChoiceOver || (!newPerson && !hasChanges)}
          onPress={submit}
          qaName="timed-access.submit"
        />
      }
    >
      <FormRows>
        <SingleLineToggle
          text={messages.setTimedAccess}
          isToggleActive={isOn}
          isDisabled={isSaving}
          onPress={(value) => change({ isOn: value })}
          qaName="timed-access.on"
        />
        <Cell {...row("days")} height="auto" a11yMessage={[messages.setDayTitle, nameDays(days)]}>
          <Cell.Text text={messages.setDayTitle} subtext={nameDays(days)} />
          <Cell.Icon type="FORWARD" paddingLeft isSmallPadding />
        </Cell>
        <SingleLineToggle
          text={messages.allDay}
          isToggleActive={isAllDay}
          isDisabled={!isOn || isSaving}
          onPress={(value) => change({ isAllDay: value })}
          qaName="timed-access.all-day"
        />
        {!isAllDay && (
          <>
            <Selection label={messages.startTitle} value={formatMinutes(start)} {...row("start")} />
            <Selection
              label={messages.endTitle}
              value={isNextDay ? { ...messages.nextDay, values: { time: endTime } } : endTime}
              {...row("end")}
            />
          </>
        )}
        <Selection
          label={messages.endDateTitle}
          value={endDate ? nameDate(endDate) : messages.noEndDate}
          {...row("endDate")}
        />
        {endDate && isOn && (
          <SingleLine
            text={messages.removeEndDate}
            isDisabled={isSaving}
            onPress={() => change({ endDate: undefined })}
            isLight
          />
        )}
      </FormRows>
      {isOn && <TextRegular3>{isOver ? messages.isOver : messages.explanation}</TextRegular3>}
      <DayPickerModal
        isModalVisible={open === "days"}
        title={messages.setDayTitle}
        selectedDays={days}
        onChangeSelectedDays={(chosen) => change({ days: chosen })}
        onClose={close}
      />
      <TimePickerModal
        isModalVisible={open === "start"}
        title={messages.startTitle}
        date={toPhoneTime(start)}
        onDateChange={(time) => change({ start: toMinutes(time) })}
        onClose={close}
      />
      <TimePickerModal
        isModalVisible={open === "end"}
        title={messages.endTitle}
        date={toPhoneTime(end)}
        onDateChange={(time) => change({ end: toMinutes(time) })}
        onClose={close}
      />
      <DatePickerModal
        isModalVisible={open === "endDate"}
        title={messages.endDateTitle}
        date={toPhoneDate(endDate ?? today)}
        minimumDate={toPhoneDate(today)}
        onDateChange={(date) => change({ endDate: toDate(date) })}
        onClose={close}
      />
    </FormPage>
  );
}
