/*
 * Draws one event of a day as a row, in a form chosen by the event's variation. Cameras go to
 * `CameraBubble`, heating events are drawn here with their temperature, and the rest end in
 * `GenericOnOffBubble`, to which `lightOf` adds a colour and a brightness if the event is a light.
 * The text of the time span is made once, before the choice, so that each form shows it alike.
 */
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { FROST_VALUE } from "@/state/heating-control/constants";
import type { ScheduleConfig } from "@/state/schedules/config";
import { getTimeSpan } from "@/state/schedules/times";
import type { Day, EditedEvent } from "@/state/schedules/variations";
import { CellBubble } from "./cell-bubble";
import { CameraBubble, GenericOnOffBubble, isEventOn, spokenTimes } from "./event-bubbles";
import { getHueColour, getTone, WARMEST_TONE } from "./light-colours";
import { isOffWhite } from "./light-modes";
import { messages } from "./messages";
import { nextDayName } from "./next-day-name";
import { getColourFromTemperature, handleTemperatureWithDegreeSign } from "./temperature-scale";

interface EventProps {
  event: EditedEvent;
  activeDay: Day;
  config: ScheduleConfig;
  /** When the next event starts, on the day with that place in the week if it is another one. */
  nextEventStart: number;
  nextDayIndex?: number;
  onPress: () => void;
  qaName: string;
}

/** The light that an event gives. */
function lightOf(event: EditedEvent, config: ScheduleConfig): { colour?: string; brightness?: number } {
  switch (event.variation) {
    case "WARM_WHITE_LIGHT":
      return { colour: WARMEST_TONE, brightness: event.value.brightness };
    case "TUNEABLE_LIGHT":
      return { colour: getTone(event.value.colourTemperature), brightness: event.value.brightness };
    case "COLOUR_TUNEABLE_LIGHT": {
      // The two modes keep their brightness in different fields: `value` for a colour,
      // `brightness` for white. A mode other than "COLOUR", or none, is read as white.
      const { colourMode, hue, value, colourTemperature, brightness } = event.value;
      return colourMode === "COLOUR"
        ? { colour: getHueColour(hue), brightness: value }
        : { colour: getTone(colourTemperature), brightness };
    }
    case "COLOUR_LIGHT": {
      // `getHueColour` leaves saturation out, so the pair that stands for white would show as a
      // full colour if it were not caught first.
      const { hue, value } = event.value;
      return {
        colour: isOffWhite(event.value, config) ? WARMEST_TONE : getHueColour(hue),
        brightness: value,
      };
    }
    // Other variations have no light to show, so their bubble keeps its own border and its plain
    // word for on.
    default:
      return {};
  }
}

/** One event of a day, from its start to that of the next one. */
export function Event(props: EventProps) {
  const { event, activeDay, config, nextEventStart, nextDayIndex, onPress, qaName } = props;
  const nextDay = nextDayName(nextDayIndex);
  const span = getTimeSpan(event.start, nextEventStart);
  // `nextDayName` gives empty text if no other day is named, and the span then stands without
  // brackets.
  const times = nextDay ? `${span} (${nextDay})` : span;
  const row = { event, times, activeDay, onPress, qaName };

  if (event.variation === "CORVEL_CAMERA") return <CameraBubble {...row} />;
  if (event.variation === "HEATING" || event.variation === "TRV_CONTROL") {
    // An event without a target is shown as frost protection, with the frost value as its
    // temperature.
    const { target = FROST_VALUE } = event.value;
    const isFrosty = target === FROST_VALUE;
    const temperature = handleTemperatureWithDegreeSign(target);
    return (
      <CellBubble
        text={times}
        bubbleText={temperature}
        bubbleBorderColor={getColourFromTemperature(target)}
        isFrosty={isFrosty}
        onPress={onPress}
        hasKeyline
        a11yMessage={[isFrosty ? messages.frostProtection : temperature, spokenTimes(activeDay, times)]}
        a11yHint={a11yMessages.a11yDoubleTapEditSchedule}
        qaName={qaName}
      />
    );
  }
  const { colour, brightness } = lightOf(event, config);
  // An event that is off passes no colour, so that the bubble's default border applies. The
  // brightness is compared with `undefined` because 0 is a value too and shows as "0%".
  return (
    <GenericOnOffBubble
      {...row}
      bubbleBorderColor={isEventOn(event) ? colour : undefined}
      textWhenOn={brightness === undefined ? undefined : `${brightness}%`}
    />
  );
}
