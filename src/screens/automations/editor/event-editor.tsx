/*
 * Shows the page on which one event of an automation is set. The event comes in from the form,
 * each change is dispatched back to its place there, and the page renders again from the result,
 * so no draft is kept here. A schedule gets the week editor, and other kinds get rows for their
 * device, settings and duration. Leaving is the one guarded step: what Done and the way back do
 * depends on whether the event is new and whether a notification still has a channel.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { useBackControl } from "@/components/screen/back-handler";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { CtaBox } from "@/components/text/content-styles";
import { formatTimeOfDay } from "@/components/text/formatted-time";
import { actionTypes } from "@/nodes/automations/kinds";
import type { WeeklySchedule } from "@/nodes/weekly";
import { messages as listMessages } from "@/parts/automations/messages";
import { TrashItem } from "@/parts/schedule/trash-item";
import { showDialog } from "@/phone/dialogs";
import { removeActionAttribute, setActionAttribute } from "@/state/automations/editor-actions";
import type { ExtendedEvent, FormEvent } from "@/state/automations/form-types";
import { getConfigJS } from "@/state/config/selectors";
import { getHubDaylightTimes } from "@/state/devices/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { ActionWeek } from "./action-week";
import { DeviceRow, DurationRow, SettingRows } from "./event-settings";
import { editorMessages } from "./messages";

const attributeIsSchedule = ({ type }: FormEvent) => type === actionTypes.SCHEDULE;

/** A notification without settings is a push. */
const hasNoChannel = ({ type, settings }: FormEvent) =>
  type === actionTypes.NOTIFICATION && settings !== undefined && !Object.values(settings).includes(true);

/**
 * Only tells the user what is missing. The page stays open and the form stays as it is.
 */
const noNotificationsSelectedAlert = () =>
  void showDialog({
    title: formatMessage(editorMessages.noNotificationsSelectedTitle),
    message: formatMessage(editorMessages.noNotificationsSelectedText),
    buttons: [formatMessage(editorMessages.ok)],
  });

/**
 * The kinds below whose settings the next sunrise and sunset are shown.
 */
const followsSun: readonly string[] = [actionTypes.SUNRISE_SUNSET, actionTypes.LIGHT_DARK];

/** In milliseconds. */
interface SunTimes {
  nextSunrise?: number;
  nextSunset?: number;
}

/** When the sun next rises and sets at the home. */
function SunRiseSunSet() {
  const { nextSunrise, nextSunset } = (useStored(getHubDaylightTimes) ?? {}) as SunTimes;
  const zone = useStored(getHomeZone);
  // Shows nothing unless both times are known, since the sentence names the two together. A time
  // of 0 counts as unknown too.
  if (!nextSunrise || !nextSunset) return null;
  const [sunrise, sunset] = [nextSunrise, nextSunset].map((time) => formatTimeOfDay(time, zone));
  return (
    <TextRegular3 style={styles.sun}>
      {{ ...editorMessages.sunTimes, values: { sunrise, sunset } }}
    </TextRegular3>
  );
}

interface EventEditorProps {
  event: ExtendedEvent;
  /** It was just added. */
  isNewAttribute: boolean;
  /** Leads back to the summary. */
  onClose: () => void;
}

/** Says what one event is about. Each change is in the form at once. */
export function EventEditor({ event, isNewAttribute, onClose }: EventEditorProps) {
  const dispatch = useDispatch();
  // Shown while the event has no schedule of its own. It enters the form only with the first
  // change to the week.
  const defaultWeek = useStored(getConfigJS, "actions:defaultSchedule");
  // Changes find the event by its group and index, whereas removal goes by its guid. The index
  // must therefore be the event's place in the form's own list, not in a list from which some
  // events were left out.
  const { guid, group, index: attributeIndex, definition, settings } = event;
  const named = { values: { name: formatMessage(definition.text) } };

  // The type parameter ties the value to its property, so settings can't be passed where an id
  // belongs.
  const change = <Property extends keyof FormEvent>(
    attributeProperty: Property,
    newValue: FormEvent[Property],
  ) => void dispatch(setActionAttribute({ group, attributeIndex, attributeProperty, newValue }));
  // Serves both the bin in the header and the way back from a new event. Closing follows at once,
  // because the event that this page shows is then gone from the form.
  const remove = () => {
    dispatch(removeActionAttribute({ guid }));
    onClose();
  };
  // A notification with push, email and sms all false opens the dialog instead of closing the
  // page.
  const confirm = hasNoChannel(event) ? noNotificationsSelectedAlert : onClose;
  // Back undoes an event that was just added and simply closes one that was there before, keeping
  // its changes. The check for a channel comes first: a new notification with every channel off
  // brings up the dialog and is not removed.
  const goBack = !hasNoChannel(event) && isNewAttribute ? remove : confirm;
  useBackControl(goBack);

  // Made once for both layouts, so Done follows the same rule under the week as under the rows.
  const done = <Button message={editorMessages.done} onPress={confirm} hasNoMargin qaName="event-done" />;
  return (
    <Container>
      <Header
        title={definition.text}
        a11yFocusOnTitle
        backAction={goBack}
        hideSettings
        renderRightAlignedIcon={() =>
          group !== "when" && (
            <TrashItem
              a11yMessage={{ ...listMessages.removeAction, ...named }}
              title={{ ...editorMessages.removeEventTitle, ...named }}
              description={editorMessages.removeEventText}
              onDelete={remove}
            />
          )
        }
      />
      <Alert />
      {attributeIsSchedule(event) ? (
        <View style={styles.page}>
          <ActionWeek
            week={(settings?.schedule ?? defaultWeek) as Partial<WeeklySchedule>}
            onChange={(schedule) => change("settings", { ...settings, schedule })}
          />
          <View style={styles.weekBar}>
            <View style={styles.weekButton}>{done}</View>
          </View>
        </View>
      ) : (
        <ScrollView style={styles.page} contentContainerStyle={styles.rows}>
          <WidthContainer>
            {definition.devices && <DeviceRow event={event} onChange={change} />}
            <SettingRows event={event} onChange={change} />
            <DurationRow event={event} onChange={change} />
            {followsSun.includes(event.type) && <SunRiseSunSet />}
          </WidthContainer>
          <CtaBox style={styles.end}>{done}</CtaBox>
        </ScrollView>
      )}
    </Container>
  );
}

/**
 * Together with the margin beside it, this is the width that the bar leaves free at the right, so
 * it doesn't cover the round button.
 */
const ROUND_BUTTON = 64;

const styles = StyleSheet.create({
  page: { flex: 1 },
  rows: { flexGrow: 1 },
  end: { marginTop: "auto" },
  /** Lies over the last events, beside the round button of the week. */
  weekBar: {
    position: "absolute",
    left: 0,
    right: size.ss8 + ROUND_BUTTON,
    bottom: 0,
    height: 104,
    justifyContent: "center",
    paddingLeft: size.ss8,
    backgroundColor: theme.colors.semiTransparentWhite,
    pointerEvents: "box-none",
  },
  weekButton: { width: 128 },
  sun: { padding: size.ss8, color: theme.colors.evening },
});
