/*
 * Draws a list of rows, each with an icon in a round field on the left and a title above a text on
 * the right. IconSteps maps the steps it is given to rows in the same order and holds no state. An
 * empty array gives an empty list that still has its padding.
 */
import { StyleSheet, View } from "react-native";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface IconStep {
  icon: IconType;
  /**
   * Its id also serves as the React key of the row, so two steps in one list must not share a
   * title message.
   */
  title: MessageDescriptor;
  text: MessageDescriptor;
}

/**
 * The listitem role belongs with the list role on the parent, so that assistive technology can
 * present the rows as one list.
 */
const Step = ({ icon, title, text }: IconStep) => (
  <View role="listitem" style={styles.step}>
    <View style={styles.icon}>
      <Icon type={icon} colour={theme.colors.sapphire} size="NORMAL" />
    </View>
    <View style={styles.texts}>
      <TextMedium3>{title}</TextMedium3>
      <TextRegular2>{text}</TextRegular2>
    </View>
  </View>
);

/** Short texts with an icon each. */
export const IconSteps = ({ steps }: { steps: readonly IconStep[] }) => (
  <View role="list" style={styles.steps}>
    {steps.map((step) => (
      <Step key={step.title.id} {...step} />
    ))}
  </View>
);

/**
 * Has to stand above the styles, because StyleSheet.create reads it at once. Width and height are
 * 48 and the radius is half of that, 24, which makes the square a circle.
 */
const ICON_CIRCLE = 48;

/**
 * A long text must not squeeze the circle, hence flexShrink 0 on the icon. The texts take the
 * remaining width, and minWidth 0 lets them become narrower than their content and wrap.
 */
const styles = StyleSheet.create({
  steps: { gap: size.ss7, paddingVertical: size.ss7 },
  step: { flexDirection: "row", alignItems: "center", gap: size.ss6 },
  icon: {
    flexShrink: 0,
    alignItems: "center",
    justifyContent: "center",
    width: ICON_CIRCLE,
    height: ICON_CIRCLE,
    borderRadius: ICON_CIRCLE / 2,
    backgroundColor: theme.colors.chalk,
  },
  texts: { flex: 1, minWidth: 0 },
});
