import { ScrollView, StyleSheet } from "react-native";
import { HOME_EDIT_SECURITY_MODES } from "@/api/rights";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Cell } from "@/components/cell/cell";
import { GuideElement } from "@/components/guide/guide-element";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import type { IconType } from "@/icons/glyphs";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { PlainScreen } from "@/navigation/screen-props";
import { screens } from "@/navigation/screen-table";
import { targets } from "@/state/guide/guides";
import { getIsOpen } from "@/state/permissions/selectors";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import { messages } from "./settings-messages";
import { eventScreens } from "./tracking";

interface Entry {
  screen: PlainScreen;
  icon: IconType;
  title: MessageDescriptor;
  /** Guests without this right don't see the entry. */
  permission?: string;
}

const modeSettings: Entry = {
  screen: screenIds.securityModeSettings,
  icon: "SETTINGS",
  title: messages.modeSettings,
};
const entries: readonly Entry[] = [
  {
    screen: screenIds.securityNotificationSettings,
    icon: "NOTIFICATIONS_SETTINGS",
    title: messages.notifications,
  },
  {
    screen: screenIds.securityGracePeriodSettings,
    icon: "CLOCK",
    title: messages.gracePeriod,
    permission: HOME_EDIT_SECURITY_MODES,
  },
  { screen: screenIds.securityKeypadSosSettings, icon: "ALARM", title: messages.keypadSos },
  { screen: screenIds.securityMyKeypadPINSettings, icon: "UNION", title: messages.keypadPin },
];

function EntryRow({ screen, icon, title, permission }: Entry) {
  const isAllowed = useStored((state) => !permission || getIsOpen(state, permission));
  if (!isAllowed) return null;
  return (
    <Cell
      onPress={() => void corvelNavigate.push(screen)}
      a11yMessage={title}
      a11yHint={messages.doubleTapToNavigateHint}
    >
      <Cell.Icon type={icon} paddingRight />
      <Cell.Text text={title} textLinesNumber={0} withIcon />
      <Cell.Icon type="FORWARD" />
    </Cell>
  );
}

const stayHere = () => {};

/** The way to all that can be set about the alarm. */
export function SecuritySettings() {
  useTrackView(eventScreens.settings);
  return (
    <Screen title={messages.title} hideSettings a11yFocusOnTitle contentAlignment="stretch">
      <ScrollView contentContainerStyle={styles.page}>
        <WidthContainer>
          <GuideElement id={targets.modeSettings} placement="bottom" onClose={stayHere}>
            <EntryRow {...modeSettings} />
          </GuideElement>
          {entries
            .filter(({ screen }) => screens.has(screen))
            .map((entry) => (
              <EntryRow key={entry.screen} {...entry} />
            ))}
        </WidthContainer>
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({ page: { paddingBottom: size.ss8 } });
