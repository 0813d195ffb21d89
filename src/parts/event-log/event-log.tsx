import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { WidthContainer } from "@/components/screen/width-container";
import { typeNames } from "@/nodes/profile";
import { getCurrentTimeWithTimezone } from "@/state/hub/selectors";
import { loadEvents } from "@/state/leak-sensor/actions";
import { getAllEvents, getHasLoadFailed, getIsLoading } from "@/state/leak-sensor/selectors";
import { getProductCreatedTimestamp } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { theme } from "@/theme/theme";
import { SensorLogFrame } from "./sensor-log-frame";

interface EventLogProps {
  /** Of the leak sensor. */
  id: string;
  isAbsolutePositioned?: boolean;
}

/** What a leak sensor has noticed, as a part of its page. */
export function EventLog({ id, isAbsolutePositioned = false }: EventLogProps) {
  const dispatch = useDispatch();
  const load = () => dispatch(loadEvents({ id }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each sensor
  useEffect(() => void load(), [id]);
  const now = useSelector(getCurrentTimeWithTimezone);
  const isLoading = useStored(getIsLoading, { id });
  const events = useSelector((state: RootState) => getAllEvents(state, { id }));
  const hasFailed = useStored(getHasLoadFailed, { id });
  const installedTimestamp = useStored(getProductCreatedTimestamp, { id });
  const eventful = new Map([...events].filter(([, { length }]) => length > 0));
  return (
    <View style={isAbsolutePositioned && styles.absolute}>
      <WidthContainer>
        {isLoading ? (
          <View style={styles.loading}>
            <IndeterminateCircularIndicator color={theme.colors.graphite} />
          </View>
        ) : (
          <SensorLogFrame
            key="leak-detector-logs"
            deviceId={id}
            type={typeNames.LEAK_SENSOR}
            calendar={[...eventful.keys()]}
            timezone={now.zoneName ?? ""}
            currentDay={now}
            events={eventful}
            isLoading={false}
            hasFailed={hasFailed}
            isDataComplete={!hasFailed}
            onSelectDay={load}
            installedTimestamp={installedTimestamp}
            hideLogOptions
            hideCalendar
            scrollEnabled={false}
          />
        )}
      </WidthContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  absolute: { position: "absolute", width: "100%" },
  loading: { width: "100%", height: 100, alignItems: "center", justifyContent: "center" },
});
