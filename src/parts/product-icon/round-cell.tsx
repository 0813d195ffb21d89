import type { ReactNode } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { TextMedium1Center, TextMedium2Center, TextMedium4Center, type TextProps } from "@/theme/text";
import { size, theme } from "@/theme/theme";

// The pieces that every round cell of the grid is put together from.

interface RoundCellState {
  online?: boolean;
  isError?: boolean;
}

const textStyleOf = ({ online = false, isError = false }: RoundCellState) =>
  online || isError ? styles.lightText : styles.darkText;

interface ContainerProps extends RoundCellState {
  children: ReactNode;
}

/** The cell's face. */
export const Container = ({ online = false, isError = false, children }: ContainerProps) => (
  <View style={[styles.face, isError && styles.failed, online && styles.online]}>{children}</View>
);

export const IconWrapper = (props: ViewProps) => <View {...props} style={styles.icon} />;

export const ProductIcon = ({ type, ...state }: RoundCellState & { type: IconType }) => (
  <Icon type={type} size="LARGE" colour={textStyleOf(state).color} />
);

interface StyledTextProps extends RoundCellState, TextProps {
  /** Half the cell's diameter. */
  radius: number;
}

/** The cell's name. */
export const StyledText = ({ radius, online, isError, ...text }: StyledTextProps) => (
  <TextMedium2Center
    {...text}
    style={[styles.name, textStyleOf({ online, isError }), { width: Math.round(radius * 2) - 2 * size.ss5 }]}
  />
);

/** One small line under the name. */
export const OfflineText = ({ online, isError, ...text }: RoundCellState & TextProps) => (
  <TextMedium1Center {...text} style={[styles.status, textStyleOf({ online, isError })]} />
);

export const Temperature = (props: TextProps) => <TextMedium4Center {...props} style={styles.temperature} />;

/** A dot on the cell's icon. */
export const CircleContainer = () => <View style={styles.dot} />;

const styles = StyleSheet.create({
  face: {
    width: "100%",
    height: "100%",
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 100,
    overflow: "hidden",
    backgroundColor: theme.colors.chalk,
  },
  online: { backgroundColor: theme.colors.slate },
  failed: { backgroundColor: theme.colors.cranberry },
  icon: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    marginBottom: size.ss3,
  },
  lightText: { color: theme.colors.white },
  darkText: { color: theme.colors.slate },
  name: { marginHorizontal: size.ss5, lineHeight: size.ss8 },
  // The circle is narrower there.
  status: { marginTop: -2, maxWidth: "75%" },
  temperature: { marginTop: size.ss4, lineHeight: size.ss8, color: theme.colors.white },
  dot: {
    width: size.ss5,
    height: size.ss5,
    borderRadius: size.br3,
    backgroundColor: theme.colors.cranberry,
  },
});
