import { StyleSheet } from "react-native";
import { TextMedium5Center, type TextProps } from "@/theme/text";
import { size } from "@/theme/theme";

/** The title in a sheet's content. */
export const Title = ({
  hasMarginBottom = false,
  style,
  ...props
}: TextProps & { hasMarginBottom?: boolean }) => (
  <TextMedium5Center role="heading" {...props} style={[hasMarginBottom && styles.spaced, style]} />
);

const styles = StyleSheet.create({ spaced: { marginBottom: size.ss4 } });
