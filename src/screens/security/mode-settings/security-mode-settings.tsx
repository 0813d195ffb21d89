import { ScrollView } from "react-native";
import { useTrackView } from "@/components/analytics/use-track-view";
import { DualLineIcon } from "@/components/cell/line-rows";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { SECURITY_MODES } from "@/nodes/alarm/security-state";
import { findModeObject } from "../modes";
import { messages } from "../settings-messages";
import { eventScreens } from "../tracking";

const rows = [
  { mode: SECURITY_MODES.sleep, content: messages.sleepContent },
  { mode: SECURITY_MODES.home, content: messages.homeContent },
  { mode: SECURITY_MODES.away, content: messages.awayContent },
];

/** The modes, each with the way to what it does. */
export function SecurityModeSettings() {
  useTrackView(eventScreens.settingsMode);
  return (
    <Screen title={messages.modeSettings} hideSettings a11yFocusOnTitle contentAlignment="stretch">
      <ResponsiveContainer tabletHeight="85%">
        <ScrollView>
          <WidthContainer>
            {rows.map(({ mode, content }) => {
              const { icon, message } = findModeObject(mode);
              return (
                <DualLineIcon
                  key={mode}
                  icon={icon}
                  text={message}
                  subtext={content}
                  isLarge
                  hasArrow
                  verticalIconPosition="TOP"
                  onPress={() => void corvelNavigate.push(screenIds.modeSettings, { mode })}
                />
              );
            })}
          </WidthContainer>
        </ScrollView>
      </ResponsiveContainer>
    </Screen>
  );
}
