/*
 * Lists the events of a boiler monitor under one heading per day, with the number of events on
 * that day. Each timestamp is first turned into a day name in the home's time zone, and these
 * names then serve for both the counting and the grouping. The events have to arrive sorted by
 * time, since a heading is drawn wherever the day name differs from the one before.
 */
import countBy from "lodash/countBy";
import { DateTime } from "luxon";
import { Fragment, useState } from "react";
import { StyleSheet } from "react-native";
import { useSelector } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Cell } from "@/components/cell/cell";
import { CellEventIcon } from "@/components/cell/text-rows";
import type { IconType } from "@/icons/glyphs";
import { trackingScreens } from "@/state/boiler-monitor/tracking";
import { getHomeZone } from "@/state/hub/selectors";
import { formatDay } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { toOrdinal } from "@/texts/ordinals";
import { TextMedium3 } from "@/theme/text";
import { theme } from "@/theme/theme";
import type { BoilerEvent } from "./boiler-status";

const messages = defineMessages({
  events: {
    id: "heat-sage-full.event-log.events",
    defaultMessage: "{count, plural, one {# event} other {# events}}",
  },
});

const { white, lightGrey, evening, stone } = theme.colors;

/**
 * A heading row in the shape of a cell, with an optional icon at its right. It is exported, so
 * other lists can use the same look.
 */
export const CellHeader = ({ title, icon }: { title: MessageDescriptor | string; icon?: IconType }) => (
  <Cell height={48} hasKeyline={false} style={styles.header} accessible={false}>
    <TextMedium3 role="heading" style={styles.headerText}>
      {title}
    </TextMedium3>
    {icon && <Cell.Icon type={icon} colour={evening} />}
  </Cell>
);

/** As "2024 July 1st". */
function nameDay(timestamp: number, zone: string): string {
  const day = DateTime.fromMillis(timestamp, { zone });
  // The quotes mark the ordinal as literal text. Without them the letters of "1st" would be read
  // as format tokens, such as s for the seconds.
  return formatDay(day, `yyyy MMMM '${toOrdinal(day.day)}'`);
}

interface EventLogProps {
  events: readonly BoilerEvent[];
  /** Whether the boiler needs attention now. */
  hasFailure: boolean;
}

/** What the boiler monitor has found, day by day. */
export function EventLog({ events, hasFailure }: EventLogProps) {
  // The state initialiser runs once, so the view is tracked with what was known at the first
  // render, and later events don't change it. The journey is the treatment of the first open
  // event.
  const [attributes] = useState(() => {
    const open = events.find(({ alertOpen }) => alertOpen);
    const troubleshootingJourney = open?.treatment ?? "";
    return hasFailure ? { troubleshootingEventAttributes: { troubleshootingJourney } } : undefined;
  });
  useTrackView(trackingScreens.dashboardEvents, attributes);

  const zone = useSelector(getHomeZone);
  const days = events.map(({ timestamp }) => nameDay(timestamp, zone));
  // Counts over the whole list, not over a run of neighbours. For the days A, A, B the headings
  // say 2 events and 1 event; for A, B, A the heading of A would appear twice, each time with 2.
  const counts = countBy(days);
  return events.map(({ title, subtitle, icon, iconColor, onPress, timestamp }, place) => {
    const day = days[place] ?? "";
    // For the first event the place before is -1, which gives undefined, so the list starts with a
    // heading.
    const isNewDay = day !== days[place - 1];
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: two faults may be found at once
      <Fragment key={`${timestamp} ${place}`}>
        {isNewDay && (
          <CellHeader title={`${day} • ${formatMessage(messages.events, { count: counts[day] })}`} />
        )}
        <CellEventIcon
          {...{ title, subtitle, icon, iconColor, onPress }}
          iconBorderColor={iconColor ?? stone}
          rightIcon="OVERFLOW"
        />
      </Fragment>
    );
  });
}

const styles = StyleSheet.create({
  header: { backgroundImage: `linear-gradient(${white}, ${lightGrey})` },
  headerText: { flex: 1, minWidth: 0, color: evening },
});
