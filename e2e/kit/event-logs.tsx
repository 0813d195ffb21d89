/*
 * Shows the event log components with made-up data: a calendar that keeps its own choice, a log
 * that reads a Redux store, headers, and small row parts. The store is built and filled once while
 * the module loads, first with a home and its sensor, then with the sensor's events, and a
 * `Provider` around the log hands it over. The sample dates start from one moment taken at load,
 * so they agree with each other.
 */
import { configureStore } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Provider } from "react-redux";
import { Calendar } from "@/components/calendar/calendar";
import { CellEvent, CellEventActive } from "@/components/cell/event-cell";
import { CalendarDaySelector } from "@/parts/event-log/calendar-day-selector";
import { EventLog } from "@/parts/event-log/event-log";
import { LeakSensorLog } from "@/parts/event-log/leak-sensor-log";
import { LogsHeader } from "@/parts/event-log/logs-header";
import { FloatingButton, IconSubtitle, LogEmpty, Options, Time } from "@/parts/event-log/row-parts";
import { PulsingBorder, RecordingDot } from "@/parts/event-log/signals";
import { dayKeyOf, daysBefore } from "@/state/event-logs/days";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { leakSensorReceiveEvents } from "@/state/leak-sensor/actions";
import { rootReducer } from "@/state/root-reducer";
import { TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { Sample } from "./sample";

/**
 * A fixed zone, so that days begin and end at the same moments on a machine set to another zone.
 */
const ZONE = "Europe/London";
/**
 * Read once, so the samples do not move on while the page stays open.
 */
const now = DateTime.now().setZone(ZONE);
const nothing = () => undefined;

/** A month to pick a day from, with marks where something has happened. */
function CalendarSample() {
  // Held as a day key, which is parsed again in `ZONE` at each render, so the key must stay
  // readable for `fromISO`.
  const [day, setDay] = useState(dayKeyOf(now));
  const [press, setPress] = useState("Press a day");
  // The places 0, 3, 6 and so on of this list become the selectable dates.
  const days = daysBefore(30, now);
  return (
    <Sample of={[CalendarDaySelector, Calendar]}>
      <CalendarDaySelector
        currentDay={DateTime.fromISO(day, { zone: ZONE })}
        timezone={ZONE}
        dayLimit={30}
        calendar={days}
        selectableDates={days.filter((_, place) => place % 3 === 0)}
        onChangeCurrentDay={(next) => {
          setDay(next);
          setPress(next);
        }}
        closeCalendar={nothing}
        onClickInactiveDay={() => setPress("Before the range")}
      />
      <TextRegular3>{press}</TextRegular3>
    </Sample>
  );
}

/** A home with a leak sensor that has noticed a drip, which still goes on. */
function openLeakyHome() {
  // The id "leak" links the product, the events and the `EventLog` below; change it in all three.
  const store = configureStore({
    reducer: rootReducer,
    // Both checks walk through state and actions in development builds and cost time there.
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  });
  const homes = { homes: [{ id: "home", name: "Elm Road", primary: true }] };
  const leak = {
    id: "leak",
    type: "leakdetector",
    sortOrder: 0,
    created: now.minus({ days: 20 }).toMillis(),
  };
  store.dispatch(
    receiveNodesSuccess({
      homes,
      homeId: "home",
      products: [{ ...leak, props: { leaking: "LOW" }, state: {} }],
    }),
  );
  // Hours before now. The flow of 53 hours ago was fixed 3 hours later; the leak of 1 hour ago has
  // no fix after it, so it is still open.
  const events = [
    ["LEAK_DETECTED", 1],
    ["LEAK_FIXED", 50],
    ["FLOW_DETECTED", 53],
  ] as const;
  // The type serves as the id, so a type may stand in the list only once.
  const data = events.map(([type, hours]) => {
    const timestamp = now.minus({ hours }).toMillis();
    return { id: type, type, timestamp, start: timestamp };
  });
  store.dispatch(leakSensorReceiveEvents({ id: "leak", data, batchSize: 100 }));
  return store;
}
const leakyHome = openLeakyHome();

/**
 * The inner `Provider` wins over one further out, so only this log sees the leaky home.
 */
export const EventLogsSection = () => (
  <>
    <CalendarSample />
    <Sample of={[EventLog, LeakSensorLog, CellEvent, CellEventActive]}>
      <Provider store={leakyHome}>
        <EventLog id="leak" />
      </Provider>
    </Sample>
    <Sample of={LogsHeader}>
      <LogsHeader currentDay={now} eventsCount={4} timezone={ZONE} onCalendarExpand={nothing} />
      <LogsHeader currentDay={now.minus({ days: 4 })} timezone={ZONE} />
    </Sample>
    <Sample of={[Time, RecordingDot, PulsingBorder]}>
      <View style={styles.row}>
        <Time date={now.set({ hour: 9, minute: 5 })} timezone={ZONE} />
        <Options onPress={nothing} />
        <IconSubtitle text="Recording" color={theme.colors.cranberry} />
        <FloatingButton icon="ARROW_UP" a11yMessage="Up" onPress={nothing} isStatic />
      </View>
      <View style={styles.framed}>
        <PulsingBorder radius={size.br1} />
        <LogEmpty showText />
      </View>
    </Sample>
  </>
);

/**
 * A `zIndex` of 0 gives the frame its own stacking context on the web, which keeps the layers of
 * its children inside it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: size.ss5 },
  framed: { zIndex: 0 },
});
