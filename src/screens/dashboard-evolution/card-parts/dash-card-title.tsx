import { StyleSheet, View } from "react-native";
import { CircleSnailLoadingIndicator } from "@/components/progress/circle-snail-loading-indicator";
import { Canvas } from "@/icons/canvas";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium2, TextRegular3, useLines } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import type { Colour } from "../colours";

/** A regular hexagon on a corner, with rounded corners. */
export const DashStatusHex = ({ color }: { color: string }) => (
  <Canvas width={28} height={32} viewBox="0 0 28 32">
    <path
      fill={color}
      d="M10.86 1.73Q13.86 0 16.86 1.73L24.71 6.27Q27.71 8 27.71 11.46V20.54Q27.71 24 24.71 25.73L16.86 30.27Q13.86 32 10.86 30.27L3 25.73Q0 24 0 20.54V11.46Q0 8 3 6.27Z"
    />
  </Canvas>
);

interface DashCardIconProps {
  type: IconType;
  color: Colour;
  backgroundColor: Colour;
  isLoading?: boolean;
}

export const DashCardIcon = ({ type, color, backgroundColor, isLoading = false }: DashCardIconProps) => (
  <View>
    <DashStatusHex color={theme.colors[backgroundColor]} />
    <View style={styles.icon}>
      {isLoading ? (
        <CircleSnailLoadingIndicator color={theme.colors[color]} strokeWidth={1} size={18} />
      ) : (
        <Icon type={type} size="SNORMAL" colour={theme.colors[color]} />
      )}
    </View>
  </View>
);

export interface DashCardTitleProps {
  label: string | MessageDescriptor;
  icon: IconType;
  iconColor: Colour;
  iconBackground: Colour;
  isLoading?: boolean;
  /** Stands under the label. */
  status?: string | MessageDescriptor;
}

export const DashCardTitle = (props: DashCardTitleProps) => (
  <View style={styles.title}>
    <DashCardIcon
      type={props.icon}
      color={props.iconColor}
      backgroundColor={props.iconBackground}
      isLoading={props.isLoading}
    />
    <View style={styles.texts}>
      <TextRegular3 numberOfLines={useLines(1)}>{props.label}</TextRegular3>
      {props.status && <TextMedium2>{props.status}</TextMedium2>}
    </View>
  </View>
);

const styles = StyleSheet.create({
  icon: { position: "absolute", inset: 0, alignItems: "center", justifyContent: "center" },
  // It makes room for what stands beside it, as long as it can still be read.
  title: { flexShrink: 100, minWidth: "45%", flexDirection: "row", alignItems: "center", gap: size.ss4 },
  texts: { flexShrink: 1, minWidth: 0 },
});
