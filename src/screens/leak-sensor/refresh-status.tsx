import { DateTime } from "luxon";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { getHomeZone } from "@/state/hub/selectors";
import { getSyncTime } from "@/state/leak-sensor/selectors";
import { useStored } from "@/state/use-stored";
import { formatLongDate, formatTime } from "@/texts/dates";
import { TextRegular2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { leakSensorMessages as messages } from "./messages";

const TURN_MS = 4000;
const HOURS_BETWEEN_SYNCS = 9;

/** When the sensor has last told of the water, and when it will next, in turn. */
export function RefreshStatus({ id }: { id: string }) {
  const syncTime = useStored(getSyncTime, { id }) ?? 0;
  const [isLastShown, setIsLastShown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLastShown(!isLastShown), TURN_MS);
    return () => clearTimeout(timer);
  }, [isLastShown]);
  const last = DateTime.fromMillis(syncTime, { zone: useStored(getHomeZone) });
  const next = last.plus({ hours: HOURS_BETWEEN_SYNCS });
  const lines = [
    {
      text: {
        ...messages.lastUpdated,
        values: { day: formatLongDate(last, "dd/MM"), time: formatTime(last) },
      },
      isShown: isLastShown,
    },
    { text: { ...messages.nextUpdate, values: { time: formatTime(next) } }, isShown: !isLastShown },
  ];
  return (
    // A screen reader hears both, whichever can be seen.
    <View aria-hidden={syncTime <= 0} style={styles.place}>
      {lines.map(({ text, isShown }, place) => (
        <TextRegular2Center
          key={text.id}
          style={[
            styles.line,
            place > 0 && styles.over,
            isShown && styles.coming,
            (!isShown || syncTime <= 0) && styles.hidden,
          ]}
        >
          {text}
        </TextRegular2Center>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { marginVertical: size.ss5 },
  line: {
    color: theme.colors.evening,
    transitionProperty: "opacity",
    transitionDuration: "2000ms",
    transitionTimingFunction: "ease-in-out",
  },
  // Both stand at the same place.
  over: { position: "absolute", top: 0, right: 0, left: 0 },
  coming: { transitionDelay: "1000ms" },
  hidden: { opacity: 0 },
});
