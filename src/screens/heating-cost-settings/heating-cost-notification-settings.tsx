/*
 * Builds the page on which notifications about heating costs are switched, with links to related
 * settings below. The outer component reads the stored preferences and gives HeldFirst the means
 * to ask for them; Notifications is made once they are there, and so can take them as given. A
 * press dispatches a partial change, while the toggles show what useWanted makes of the stored
 * preferences and the current home's place. The links stand outside HeldFirst and Closable, so
 * neither a failed reading nor a missing right takes them away.
 */
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { useTrackView } from "@/components/analytics/use-track-view";
import { MultiLine } from "@/components/base-cell/toggle-cells";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { SingleLineIcon } from "@/components/cell/line-rows";
import { Closable } from "@/components/permissions/closable";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { ContentScrollView } from "@/components/text/content-styles";
import { Toaster } from "@/components/toast/toaster";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { PushNotice } from "@/parts/notification-settings/push-obstacle";
import { HeldFirst } from "@/parts/read-first/held-first";
import { heatingAlertsMessages } from "@/state/heating-alerts/messages";
import {
  getHeatingCostNotificationPreferences as readPreferences,
  setHeatingCostNotificationPreferences,
} from "@/state/heating-costs/actions";
import { eventScreens, notificationOptions } from "@/state/heating-costs/constants";
import {
  type NotificationPreferences,
  type PreferencesChange,
  placeOfPreferences,
} from "@/state/heating-costs/notification-preferences";
import {
  getHaveHeatingCostNotificationPreferencesFailed,
  getHeatingCostNotificationPreferences,
} from "@/state/heating-costs/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import { useWanted } from "@/state/use-wanted";
import { TextMedium4, TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";
import { notificationMessages as messages } from "./messages";
import { getNotificationSummary } from "./notification-summary";

/**
 * Follows the keys of notificationOptions, so a new option there brings a row here. It also needs
 * a message under its own name and one under that name with Body, such as weekly and weeklyBody.
 */
type Option = keyof typeof notificationOptions;
/**
 * Object.keys is typed as a list of plain strings, hence the cast. The order of the keys is the
 * order of the rows.
 */
const options = Object.keys(notificationOptions) as Option[];

/**
 * The main toggle decides whether the options are drawn at all. Switching it off sends enabled
 * alone, so the change says nothing about the single options. The spoken text names the chosen
 * options while the toggle is on; when it is off, false takes the place of the summary.
 */
function Notifications({ held }: { held: NotificationPreferences }) {
  const dispatch = useDispatch();
  // The rows and their presses both go by this result and not by held, so each press negates the
  // value that is on display.
  const { enabled, preferences } = useWanted(placeOfPreferences(useSelector(getCurrentHomeId)), held);
  // A change names just what is to differ: a press on weekly while it is true sends { preferences:
  // { weekly: false } }, with neither enabled nor the other options in it.
  const save = (change: PreferencesChange) => dispatch(setHeatingCostNotificationPreferences(change));
  return (
    <>
      <SingleLineToggle
        text={messages.enabled}
        a11yMessage={[messages.enabled, enabled && getNotificationSummary(preferences)]}
        isToggleActive={enabled}
        onPress={() => save({ enabled: !enabled })}
        qaName="heating-cost-notifications"
      />
      {enabled &&
        options.map((option) => (
          <MultiLine
            key={option}
            title={messages[option]}
            body={messages[`${option}Body`]}
            isActive={preferences[option]}
            onPress={() => save({ preferences: { [option]: !preferences[option] } })}
            qaName={`heating-cost-notifications-${option}`}
          />
        ))}
    </>
  );
}

/**
 * These screens are opened without parameters. The screen id is also the key of the row, so a
 * screen can stand here once.
 */
const rows = [
  { text: messages.savingsTarget, screen: screenIds.heatingSavingsTargetSettings },
  { text: messages.gasTariff, screen: screenIds.hctGasTariffInfo },
  { text: heatingAlertsMessages.heatingAlerts, screen: screenIds.heatingFailureAlertsSettings },
];

/** Of what the user hears about the home's heating costs, and what else can be set about them. */
export function HeatingCostNotificationSettings() {
  const dispatch = useDispatch();
  // Undefined means that there are no preferences to show yet. The page asks about it twice:
  // HeldFirst needs to know whether to show its children, and the check around Notifications is
  // needed because those children are built before HeldFirst can decide.
  const held = useSelector(getHeatingCostNotificationPreferences);
  const hasFailed = useSelector(getHaveHeatingCostNotificationPreferencesFailed);
  // Given to Closable around the toggles alone, which leaves the links below open to those without
  // the right.
  const missingRight = useStored(getMissingRight);
  useTrackView(eventScreens.HCT_NOTIFICATIONS_SCREEN);
  return (
    <Screen title={messages.title} hideSettings a11yFocusOnTitle contentAlignment="stretch">
      <Alert includedAlerts={[]} />
      <ContentScrollView>
        <WidthContainer>
          <View style={styles.texts}>
            <TextMedium4 role="heading">{messages.notifications}</TextMedium4>
            <TextRegular2>{messages.notificationsBody}</TextRegular2>
          </View>
          <PushNotice />
          <HeldFirst
            isHeld={held !== undefined}
            hasFailed={hasFailed}
            read={() => dispatch(readPreferences())}
          >
            <Closable reason={missingRight} name={messages.enabled}>
              {held && <Notifications held={held} />}
            </Closable>
          </HeldFirst>
          <View style={styles.rows}>
            {rows.map(({ text, screen }) => (
              <SingleLineIcon
                key={screen}
                text={text}
                icon="FORWARD"
                iconPosition="RIGHT"
                onPress={() => void corvelNavigate.push(screen)}
              />
            ))}
          </View>
        </WidthContainer>
      </ContentScrollView>
      <Toaster />
    </Screen>
  );
}

const styles = StyleSheet.create({
  texts: { gap: size.ss4, paddingTop: size.ss6, paddingHorizontal: size.ss8, paddingBottom: size.ss4 },
  rows: { marginTop: size.ss8 },
});
