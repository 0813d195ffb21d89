import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { VerticalScreen } from "@/components/pages/vertical-screen";
import { Closable } from "@/components/permissions/closable";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { formatCelsius } from "@/components/temperature/format-temperature";
import { ProductControlSelectPicker } from "@/parts/schedule/product-control-select-picker";
import { ProductControlTimePicker } from "@/parts/schedule/product-control-time-picker";
import { dismissAlert, requestAlert } from "@/state/alerts/actions";
import { trackAction } from "@/state/analytics/actions";
import { temperatureValues } from "@/state/heating-control/constants";
import { isAnyZoneOffline } from "@/state/heating-control/selectors";
import { holidayModeSettingsMessages, holidayModeMessages as messages } from "@/state/holiday-mode/messages";
import type { useSetHolidayMode } from "@/state/holiday-mode/operations";
import { getIsHolidayUnderWay, getWantedHolidaySchedule } from "@/state/holiday-mode/selectors";
import { getCurrentTime } from "@/state/hub/selectors";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { TextRegular2Center, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { DEVICES_OUT_OF_SYNC } from "./alert-ids";
import { ProductControlDatePicker } from "./product-control-date-picker";
import {
  changeRow,
  getFirstValues,
  isValidDateRange,
  isValidValue,
  type RowId,
  type SetUpValues,
  toHoliday,
} from "./set-up-values";

export const trackingEvents = { ACTIVATE_HOLIDAY_MODE: "activateHolidayMode" } as const;

const devicesOutOfSync = {
  id: DEVICES_OUT_OF_SYNC,
  type: "ERROR",
  text: holidayModeSettingsMessages.heatingZoneOffline,
} as const;

const temperatures = temperatureValues.map((value) => ({ value, label: formatCelsius(value) }));

const rowIds: RowId[] = ["startDate", "startTime", "endDate", "endTime", "temperature"];

interface RowProps {
  id: RowId;
  values: SetUpValues;
  expandedId?: RowId;
  expand: (id?: RowId) => void;
  change: (id: RowId, value: unknown) => void;
}

function Row({ id, values, expandedId, expand, change }: RowProps) {
  const value = values[id];
  const row = {
    id,
    qaName: id,
    title: formatMessage(messages[id]),
    open: () => expand(id),
    close: () => expand(),
    isExpanded: expandedId === id,
    onChange: (next: unknown) => change(id, next),
  };
  if (!isValidValue(id, value)) return null;
  if (value instanceof Date) {
    return <ProductControlDatePicker {...row} value={value} minimumDate={values.minDate} />;
  }
  if (id === "temperature") {
    return <ProductControlSelectPicker {...row} value={value} options={temperatures} hasKeyline />;
  }
  return <ProductControlTimePicker {...row} value={value} iosMinuteInterval={1} />;
}

interface SetUpProps {
  isEditing: boolean;
  cancelEditingHolidayMode: () => void;
  operation: ReturnType<typeof useSetHolidayMode>;
}

/** The form for a new holiday, and for changes to one that is still to come. */
export function SetUp({ isEditing, cancelEditingHolidayMode, operation }: SetUpProps) {
  const dispatch = useDispatch();
  const held = useStored(getWantedHolidaySchedule);
  const isUnderWay = useSelector(getIsHolidayUnderWay);
  const isAnyOffline = useSelector(isAnyZoneOffline);
  const closedReason = useSelector(getMissingRight);
  const action = isEditing ? messages.update : messages.set;
  const time = useSelector(getCurrentTime);
  const [chosen, choose] = useState<Partial<SetUpValues>>({});
  // What nobody has chosen moves on with the time.
  const values = { ...getFirstValues(held, time), ...chosen };
  const [expandedId, setExpandedId] = useState<RowId>();
  const change = (id: RowId, value: unknown) => choose({ ...chosen, ...changeRow(id, value, values) });

  const isValid = isValidDateRange(values);
  const { start, end } = toHoliday(values);

  const setHolidayMode = async () => {
    if (isAnyOffline) {
      dispatch(requestAlert(devicesOutOfSync));
      return;
    }
    dispatch(dismissAlert(DEVICES_OUT_OF_SYNC));
    if (!(await operation.setHolidayMode(toHoliday(values)))) return;
    dispatch(trackAction("holidayMode", trackingEvents.ACTIVATE_HOLIDAY_MODE));
    cancelEditingHolidayMode();
  };
  return (
    <ResponsiveContainer fullHeight>
      <VerticalScreen
        leftJustified
        top={
          <>
            <View style={styles.description}>
              <TextRegular3>{messages.description}</TextRegular3>
            </View>
            {rowIds.map((id) => (
              <Row
                key={id}
                id={id}
                values={values}
                expandedId={expandedId}
                expand={setExpandedId}
                change={change}
              />
            ))}
          </>
        }
        bottom={
          <View style={styles.button}>
            {!isValid && (
              <TextRegular2Center role="status" style={styles.reason}>
                {start < end ? messages.startHasPassed : messages.endsBeforeStart}
              </TextRegular2Center>
            )}
            <Closable reason={closedReason} name={action}>
              <Button
                message={action}
                a11yHint={messages.a11ySetHolidayMode}
                isDisabled={!isValid}
                isLoading={operation.isLoading || isUnderWay}
                onPress={() => void setHolidayMode()}
                hasNoMargin
              />
            </Closable>
          </View>
        }
      />
    </ResponsiveContainer>
  );
}

const styles = StyleSheet.create({
  reason: { marginBottom: size.ss5 },
  button: { padding: size.ss8 },
  description: { paddingVertical: size.ss6, paddingHorizontal: size.ss8 },
});
