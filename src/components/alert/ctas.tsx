import type { Dispatch, UnknownAction } from "@reduxjs/toolkit";
import { Pressable, StyleSheet, View } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import type { CallToAction } from "@/state/alerts/actions";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface LinkProps {
  label: MessageDescriptor;
  onPress: () => void;
}

function CtaLink({ label, onPress }: LinkProps) {
  return (
    <Pressable
      {...getA11yQAProps({ role: "button" }, "button", label.id)}
      onPress={onPress}
      style={styles.link}
    >
      <TextMedium3 style={styles.text}>{label}</TextMedium3>
    </Pressable>
  );
}

interface CTAsProps {
  dismissLabel?: MessageDescriptor;
  dismissAction: () => void;
  ctas?: CallToAction[];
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
      {dismissLabel && <CtaLink label={dismissLabel} onPress={dismissAction} />}
      {ctas.map((cta) => (
        <CtaLink key={cta.label.id} label={cta.label} onPress={() => follow(cta)} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", columnGap: size.ss5 },
  link: { minHeight: 44, justifyContent: "center" },
  text: { color: theme.colors.white, textDecorationLine: "underline" },
});
