import { ScrollView, StyleSheet, View } from "react-native";
import { HOME_EDIT_SECURITY_MODES, HOME_EDIT_SOS } from "@/api/rights";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Cell } from "@/components/cell/cell";
import { CellSectionTitle } from "@/components/cell/cell-section-title";
import { GuideElement } from "@/components/guide/guide-element";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import type { IconType } from "@/icons/glyphs";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { type ScreenId, screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { SECURITY_MODES } from "@/nodes/alarm/security-state";
import { getDeviceById } from "@/state/devices/selectors";
import { targets } from "@/state/guide/guides";
import { getHomePermissionKey, hasPermission } from "@/state/permissions/selectors";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getSecurityState } from "@/state/security/selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { findModeObject } from "./modes";
import { messages } from "./settings-messages";
import { eventScreens } from "./tracking";

const { sleep, home, away } = SECURITY_MODES;

const modes = [
  { mode: sleep, content: messages.sleepContent },
  { mode: home, content: messages.homeContent },
  { mode: away, content: messages.awayContent },
] as const;

const getDeviceName = (state: RootState, id: string) =>
  (getProductItemById(state, { id }) ?? getDeviceById(state, { id }))?.state.name;

/** The names of the devices that watch in a mode. */
const getWatching = (state: RootState, mode: (typeof modes)[number]["mode"]) =>
  (getSecurityState(state)?.triggers[mode] ?? []).flatMap((id) => getDeviceName(state, id) ?? []).join(", ");

function ModeRow({ mode, content }: (typeof modes)[number]) {
  const devices = useStored(getWatching, mode);
  const { icon, message } = findModeObject(mode);
  return (
    <Cell height="auto" alignItems="flex-start" isLarge accessible={false}>
      <Cell.Icon type={icon} paddingRight />
      <View style={styles.mode}>
        <TextMedium3>{message}</TextMedium3>
        <TextRegular2 style={styles.content}>{content}</TextRegular2>
        <TextRegular2>
          {devices ? formatMessage(messages.watching, { devices }) : messages.nobodyWatching}
        </TextRegular2>
      </View>
    </Cell>
  );
}

interface Entry {
  screen: ScreenId;
  icon: IconType;
  title: MessageDescriptor;
  /** The right that it takes. */
  permission?: string;
}

const entries: readonly Entry[] = [
  {
    screen: screenIds.securityModeSettings,
    icon: "SETTINGS",
    title: messages.modeSettings,
    permission: HOME_EDIT_SECURITY_MODES,
  },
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
  {
    screen: screenIds.securityKeypadSosSettings,
    icon: "ALARM",
    title: messages.keypadSos,
    permission: HOME_EDIT_SOS,
  },
  { screen: screenIds.securityMyKeypadPINSettings, icon: "PIN", title: messages.keypadPin },
];

function EntryRow({ screen, icon, title, permission }: Entry) {
  const isAllowed = useStored(
    (state) => !permission || hasPermission(state, getHomePermissionKey(state, permission)),
  );
  if (!isAllowed) return null;
  return (
    <Cell
      onPress={() => void corvelNavigate.push(screen)}
      a11yMessage={title}
      a11yHint={messages.doubleTapToNavigateHint}
    >
      <Cell.Icon type={icon} paddingRight />
      <Cell.Text text={title} withIcon />
      <Cell.Icon type="FORWARD" />
    </Cell>
  );
}

const stayHere = () => {};

/** What each mode of the alarm does, and the way to all that can be set. */
export function SecuritySettings() {
  useTrackView(eventScreens.settings);
  return (
    <Screen title={messages.title} hideSettings a11yFocusOnTitle contentAlignment="stretch">
      <ScrollView contentContainerStyle={styles.page}>
        <WidthContainer>
          {entries
            .filter(({ screen }) => screens.has(screen))
            .map((entry) => (
              <EntryRow key={entry.screen} {...entry} />
            ))}
          <GuideElement id={targets.modeSettings} placement="bottom" onClose={stayHere}>
            <CellSectionTitle>{messages.modes}</CellSectionTitle>
          </GuideElement>
          {modes.map((row) => (
            <ModeRow key={row.mode} {...row} />
          ))}
        </WidthContainer>
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: size.ss8 },
  mode: { flex: 1, gap: size.ss2 },
  content: { color: theme.colors.evening },
});
