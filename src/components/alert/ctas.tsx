import type { Dispatch, UnknownAction } from "@reduxjs/toolkit";
import { StyleSheet, View } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import type { CallToAction } from "@/state/alerts/actions";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { Text, type TextProps, textStyles } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface CTATextProps extends TextProps {
  textStyle?: {
    size?: Parameters<typeof Text>[0]["size"];
    fontFamily?: "regular" | "medium" | "bold";
    textDecorationLine?: "none" | "underline";
  };
}

/** A link in a banner or an overlay. */
export function CTAText({ textStyle = {}, style, ...props }: CTATextProps) {
  const { size: step = 4, fontFamily = "medium", textDecorationLine = "underline" } = textStyle;
  return (
    <Text
      {...props}
      size={step}
      style={[
        textStyles[fontFamily],
        styles.text,
        textDecorationLine === "underline" && styles.underlined,
        style,
      ]}
    />
  );
}

const CtaLink = ({ label, onPress }: { label: MessageDescriptor; onPress: () => void }) => (
  <Touchable a11y={{ role: "button" }} qa={["button", label.id]} onPress={onPress} style={styles.link}>
    <CTAText>{label}</CTAText>
  </Touchable>
);

interface CTAsProps {
  dismissLabel?: MessageDescriptor;
  /** Without an id it dismisses the banner itself. */
  dismissAction: (id?: string) => void;
  ctas?: readonly CallToAction[];
  dispatch: Dispatch<UnknownAction>;
}

/** The links of a banner: the one that dismisses it, then its calls to action. */
export function CTAs({ dismissLabel, dismissAction, ctas = [], dispatch }: CTAsProps) {
  const follow = ({ navigation, onPress, type, payload }: CallToAction) => {
    if (navigation) void corvelNavigate.push(navigation.route, navigation.options);
    onPress?.(dismissAction);
    dispatch({ type, payload });
  };
  if (!dismissLabel && ctas.length === 0) return null;
  return (
    <View style={styles.row}>
      {dismissLabel && <CtaLink label={dismissLabel} onPress={() => dismissAction()} />}
      {ctas.map((cta, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two links may have the same label
        <CtaLink key={`${place} ${cta.label.id}`} label={cta.label} onPress={() => follow(cta)} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    ...{ flexDirection: "row", flexShrink: 1, flexWrap: "wrap", paddingBottom: size.ss6 },
    // They stay in sight where there is no room for the whole text.
    ...css({ position: "sticky" }),
    ...{ bottom: 0, backgroundColor: "inherit" },
  },
  link: { minHeight: 44, justifyContent: "center" },
  text: { marginRight: size.ss5, color: theme.colors.white },
  underlined: { textDecorationLine: "underline" },
});
