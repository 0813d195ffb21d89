/*
 * Draws an icon in the middle of a circle whose size and colours the caller gives.
 */
import { View } from "react-native";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { theme } from "@/theme/theme";

interface CircleAlertProps {
  /** The diameter. */
  size: number;
  color: string;
  borderColor?: string;
  borderWidth?: number;
  iconType: IconType;
  fill?: boolean;
}

/** An icon in a ring, or on a coloured disc. */
export function CircleAlert(props: CircleAlertProps) {
  // The ring takes the icon's colour unless it is given its own. `fill` swaps the two colours: a
  // white icon on a coloured disc, in place of a coloured one on white.
  const { size, color, borderColor = color, borderWidth = 1, iconType, fill = false } = props;
  const { white } = theme.colors;
  return (
    <View
      style={{
        width: size,
        height: size,
        alignItems: "center",
        justifyContent: "center",
        borderWidth,
        borderColor,
        borderRadius: size / 2,
        backgroundColor: fill ? color : white,
      }}
    >
      <Icon type={iconType} colour={fill ? white : color} />
    </View>
  );
}
