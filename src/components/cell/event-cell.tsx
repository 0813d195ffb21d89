import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { css } from "@/theme/browser-styles";
import { TextMedium3, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { Cell } from "./cell";
import type { Content } from "./cell-parts";

interface CellEventProps {
  title?: Content;
  subtitle?: Content;
  /** What a screen reader says in place of a subtitle that is short. */
  a11ySubtitle?: string;
  icon: IconType;
  iconColor?: string;
  /** Stands at the right end. */
  label?: string;
  onPress?: () => void;
  disabled?: boolean;
  isActive?: boolean;
}

/** Something that has happened, in a list of such things. */
export function CellEvent(props: CellEventProps) {
  const { title, subtitle, a11ySubtitle, icon, iconColor, label, onPress, disabled, isActive } = props;
  const press = disabled ? undefined : onPress;
  return (
    <Cell
      onPress={press}
      accessible={press !== undefined}
      a11yMessage={[title, a11ySubtitle ?? subtitle, label]}
      a11yHint={press && a11yMessages.a11yDoubleTapOpen}
      style={isActive && styles.active}
    >
      <View style={styles.icon}>
        <Icon type={icon} colour={iconColor} />
      </View>
      <View style={styles.texts}>
        <TextMedium3>{title}</TextMedium3>
        {subtitle && (
          <TextRegular2 style={styles.pale} aria-hidden={a11ySubtitle !== undefined || undefined}>
            {subtitle}
          </TextRegular2>
        )}
        {a11ySubtitle && <TextRegular2 style={styles.spoken}>{a11ySubtitle}</TextRegular2>}
      </View>
      {label && <TextRegular2 style={styles.label}>{label}</TextRegular2>}
      {press && <Cell.Icon type="FORWARD" paddingLeft isSmallPadding />}
    </Cell>
  );
}

/** The same for something that still goes on and wants the user's attention. */
export const CellEventActive = (props: CellEventProps) => <CellEvent {...props} isActive />;

const styles = StyleSheet.create({
  active: {
    paddingLeft: size.ss8 - size.ss2,
    borderLeftWidth: size.ss2,
    borderLeftColor: theme.colors.cranberry,
  },
  icon: { flexShrink: 0, marginRight: size.ss6 },
  /** No word is divided for the label's sake. */
  texts: { flex: 1, ...css({ minWidth: "min-content" }) },
  pale: { color: theme.colors.evening },
  label: { flexShrink: 1, marginLeft: size.ss5, textAlign: "right", color: theme.colors.evening },
  /** Only read. */
  spoken: { position: "absolute", width: 1, height: 1, overflow: "hidden", opacity: 0 },
});
