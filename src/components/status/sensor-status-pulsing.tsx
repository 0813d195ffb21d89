import type { ComponentType, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4Center, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { CircleAlert } from "./circle-alert";
import { PulsingCircles } from "./pulsing-circles";
import { getColor, getStatusIcon, STATUS_TYPES } from "./status-types";

type TextOrMessage = MessageDescriptor | string;

interface SensorStatusPulsingProps {
  /** One of `STATUS_TYPES`. */
  status?: string;
  title?: TextOrMessage;
  statusMessage?: TextOrMessage;
  hideStatusMessage?: boolean;
  /** Of the circle and its rings, in place of that of the status. */
  color?: string;
  titleColor?: string;
  icon?: IconType;
  fill?: boolean;
  /** Shows the children in place of the title. */
  isTitleCustom?: boolean;
  children?: ReactNode;
  /** Stands in place of the circle with its rings. */
  CustomIconStatusComponent?: ComponentType;
  /** Opens more about the status. */
  onPress?: () => void;
  /** Says that there is more also where the texts can't be pressed. */
  showInfoIcon?: boolean;
}

const CIRCLE = 48;

/** How a device is: a circle that pulses in the colour of the status, with its words below. */
export function SensorStatusPulsing(props: SensorStatusPulsingProps) {
  const { status, title, statusMessage, onPress, showInfoIcon = false, fill = false } = props;
  const { color = getColor(status), icon = getStatusIcon(status), titleColor = theme.colors.slate } = props;
  const { CustomIconStatusComponent } = props;
  const content = (
    <>
      <View style={styles.drawing}>
        {CustomIconStatusComponent ? (
          <CustomIconStatusComponent />
        ) : (
          <PulsingCircles color={color} childrenSize={CIRCLE} animate={status !== STATUS_TYPES.OFFLINE}>
            <CircleAlert size={CIRCLE} color={color} borderWidth={2} iconType={icon} fill={fill} />
          </PulsingCircles>
        )}
      </View>
      <View style={styles.texts}>
        {props.isTitleCustom ? (
          props.children
        ) : (
          <TextMedium4Center style={{ color: titleColor }}>{title}</TextMedium4Center>
        )}
        {!props.hideStatusMessage && (
          <View style={styles.message}>
            <TextRegular3Center style={styles.messageText}>{statusMessage}</TextRegular3Center>
            {(onPress || showInfoIcon) && (
              <Icon type="INFO" size="SMALL" colour={showInfoIcon ? theme.colors.graphite : undefined} />
            )}
          </View>
        )}
      </View>
    </>
  );
  if (!onPress) return <View style={styles.box}>{content}</View>;
  // The circle is what most people tap.
  return (
    <Touchable a11y={{ role: "button" }} onPress={onPress} style={[styles.box, styles.target]}>
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // Large texts need more.
  box: { minHeight: 130, alignItems: "center" },
  // What lies beside it is no part of it.
  target: { alignSelf: "center", minWidth: 80, maxWidth: "100%" },
  drawing: { width: "100%", height: 80, alignItems: "center", justifyContent: "center" },
  texts: { alignItems: "center", paddingHorizontal: size.ss8 },
  message: { flexDirection: "row", alignItems: "center", gap: size.ss2 },
  messageText: { flexShrink: 1 },
});
