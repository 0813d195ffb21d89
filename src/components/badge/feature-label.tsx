import { StyleSheet, View, type ViewProps } from "react-native";
import { TextMedium2, type TextProps } from "@/theme/text";
import { size, theme } from "@/theme/theme";

/** A pill that states what a feature is set to: an icon and a `FeatureText`. */
export const FeatureWrapper = (props: ViewProps) => <View {...props} style={[styles.wrapper, props.style]} />;

export const FeatureText = (props: TextProps) => (
  <TextMedium2 {...props} style={[styles.text, props.style]} />
);

const styles = StyleSheet.create({
  wrapper: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    alignSelf: "center",
    marginVertical: size.ss4,
    marginHorizontal: size.ss2,
    padding: size.ss4,
    borderRadius: size.br2,
    backgroundColor: theme.colors.lightGrey,
  },
  text: { paddingVertical: size.ss2, paddingHorizontal: size.ss5, color: theme.colors.slate },
});
