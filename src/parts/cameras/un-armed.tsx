/*
 * Draws a fixed column for a camera whose monitoring is off: an icon in a translucent rounded box,
 * with a centred label under it. It takes no props and reads no state, so whoever renders it
 * decides when it applies.
 */
import { StyleSheet } from "react-native";
import { Icon } from "@/icons/icon";
import { styledBox } from "@/theme/styled";
import { size, theme } from "@/theme/theme";
import { messages } from "./messages";
import { CenterLabel } from "./overlay-grid";

const styles = StyleSheet.create({
  container: { alignItems: "center", gap: size.ss4, padding: size.ss5 },
  icon: {
    width: size.ss10,
    height: size.ss10,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: size.br3,
    backgroundColor: theme.colors.semiTransparentWhite,
  },
});
const UnArmedContainer = styledBox(styles.container);
const MonitoringIconContainer = styledBox(styles.icon);

/** Stands for the picture of a camera that is told not to look. */
export const UnArmed = () => (
  <UnArmedContainer>
    <MonitoringIconContainer>
      <Icon type="MONITORING_OFF" />
    </MonitoringIconContainer>
    <CenterLabel>{messages.monitoringOff}</CenterLabel>
  </UnArmedContainer>
);
