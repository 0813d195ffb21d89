import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { styleFor } from "@/components/base-cell/style-for";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { isArmed, type SecurityMode, type SecurityState } from "@/nodes/alarm/security-state";
import {
  getIsAlarmInReach,
  getIsDeactivatingAlarm,
  getIsRefreshing,
  getIsSettingSecurityMode,
  getSecurityState,
} from "@/state/security/selectors";
import { TextMedium4Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { messages as dashboardMessages, headerMessages as messages } from "../messages";
import { getHasNoAlarm } from "../not-ready";
import { Grace } from "./grace";
import { ModeButton } from "./mode-button";
import { ModeSelector } from "./mode-selector";

export interface HeaderProps {
  /** Shows every mode in place of the current one. */
  modeSelectorExpanded: boolean;
  onUnfoldModeSelector: () => void;
  onFoldModeSelector: () => void;
  onSelectMode: (mode: SecurityMode) => void;
  /** The household's moment to leave is over. */
  onFinishActivation: () => void;
  onCancelActivation: () => void;
  /** Without it there is no page that could help. */
  onOpenHubTroubleshooting?: () => void;
  /** What the phone covers of the top. */
  topMargin: number;
}

const HEIGHT = 264;
const { slate, sapphire, evening, cranberry } = theme.colors;

/** Tells from afar whether the alarm would go off. */
function getColour(alarm: SecurityState | undefined, isOnline: boolean): string {
  if (!alarm) return slate;
  if (!isOnline) return evening;
  if (alarm.alarmingGraceEnd !== undefined || alarm.alarmReport) return cranberry;
  return isArmed(alarm) ? sapphire : slate;
}

function Loading() {
  const isDeactivating = useSelector(getIsDeactivatingAlarm);
  return (
    <View role="status" style={styles.loading}>
      <View style={styles.circle}>
        <IndeterminateCircularIndicator size={50} color={slate} />
      </View>
      <TextMedium4Center style={styles.text}>
        {isDeactivating ? messages.deactivatingSubtitle : messages.retrievingDataSubtitle}
      </TextMedium4Center>
    </View>
  );
}

function Content(props: HeaderProps): ReactNode {
  const alarm = useSelector(getSecurityState);
  const isOnline = useSelector(getIsAlarmInReach);
  const isRefreshing = useSelector(getIsRefreshing);
  const isChanging = useSelector(getIsSettingSecurityMode);
  const hasNoAlarm = useSelector(getHasNoAlarm);
  if (!alarm && !isRefreshing) {
    return hasNoAlarm ? (
      <ModeButton isLarge icon="SHIELD" title={dashboardMessages.noAlarm} qaName="no-alarm" />
    ) : (
      <ModeButton isLarge icon="EXCLAMATION" title={messages.notLoaded} qaName="not-loaded" />
    );
  }
  if (!alarm || isChanging) return <Loading />;
  if (isOnline && (alarm.armingGraceEnd ?? alarm.alarmingGraceEnd) !== undefined) {
    return <Grace alarm={alarm} {...props} />;
  }
  return <ModeSelector alarm={alarm} isOnline={isOnline} {...props} />;
}

/** What stands under the header keeps its place, whatever the alarm does. */
export const getHeaderSize = (topMargin: number) => [
  styleFor("paddingTop", topMargin + size.ss8),
  styleFor("minHeight", topMargin + HEIGHT),
  styles.fill,
];

/** The mode of the alarm at a glance, and the way to another one. */
export function Header(props: HeaderProps) {
  const alarm = useSelector(getSecurityState);
  const isOnline = useSelector(getIsAlarmInReach);
  return (
    <View
      style={[
        styles.header,
        getHeaderSize(props.topMargin),
        styleFor("backgroundColor", getColour(alarm, isOnline)),
      ]}
    >
      <Content {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flexGrow: 1 },
  header: {
    minWidth: 320,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: size.ss6,
    paddingBottom: size.ss8,
    transitionProperty: "background-color",
    transitionDuration: "300ms",
  },
  loading: { alignItems: "center", gap: size.ss5, pointerEvents: "none" },
  circle: {
    width: 88,
    height: 88,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 44,
    backgroundColor: theme.colors.white,
  },
  text: { color: theme.colors.white },
});
