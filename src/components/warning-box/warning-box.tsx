import { isValidElement, type ReactElement } from "react";
import { StyleSheet, View } from "react-native";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { TextBold2, TextBold3, TextRegular2, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

const messages = defineMessages({
  warning: { id: "info-box.warning", defaultMessage: "Warning" },
  tip: { id: "info-box.tip", defaultMessage: "Tip" },
  important: { id: "info-box.important", defaultMessage: "Important" },
  info: { id: "info-box.info", defaultMessage: "Info" },
});

interface WarningBoxProps {
  /** A component is shown as it is. */
  text?: string | MessageDescriptor | ReactElement;
  noTitle?: boolean;
  isTip?: boolean;
  isImportant?: boolean;
  isCranberry?: boolean;
  isSapphire?: boolean;
  isSmall?: boolean;
  isMedium?: boolean;
  showIcon?: boolean;
  showIconRight?: boolean;
  icon?: IconType;
  /** Spoken in place of the text. */
  a11yLabel?: string;
}

function colourOf({ isSapphire, isImportant, isCranberry, isTip }: WarningBoxProps) {
  if (isSapphire) return "sapphire";
  if (isImportant || isCranberry) return "cranberry";
  return isTip ? "frost" : "merigold";
}

function titleOf({ isImportant, isTip, isSapphire }: WarningBoxProps) {
  if (isImportant) return messages.important;
  if (isTip) return messages.tip;
  return isSapphire ? messages.info : messages.warning;
}

/** Sets a short notice apart from the text of a screen. */
export function WarningBox(props: WarningBoxProps) {
  const { text, noTitle, isSmall = false, isMedium = false, icon, a11yLabel } = props;
  const colour = colourOf(props);
  const hasLargeText = !isMedium && !isSmall;
  const Title = hasLargeText ? TextBold3 : TextBold2;
  const Text = hasLargeText ? TextRegular3 : TextRegular2;
  const shownIcon = (
    <Icon type={icon ?? (props.isTip ? "IDEA" : "INFO")} colour={theme.colors[colour]} size="NORMAL" />
  );
  return (
    <View role="note" aria-label={a11yLabel} style={[styles.box, washes[colour], isSmall && styles.small]}>
      {props.showIcon && <View style={styles.icon}>{shownIcon}</View>}
      {/* A component may hold a link, which has to stay in reach. */}
      <View style={styles.content} aria-hidden={Boolean(a11yLabel) && !isValidElement(text)}>
        {!noTitle && <Title style={styles.title}>{titleOf(props)}</Title>}
        {isValidElement(text) ? text : <Text>{text}</Text>}
      </View>
      {props.showIconRight && <View style={styles.icon}>{shownIcon}</View>}
    </View>
  );
}

/** A colour at a tenth of its strength. */
const wash = (colour: string) => ({ backgroundColor: `${colour}1A` });

const washes = StyleSheet.create({
  sapphire: wash(theme.colors.sapphire),
  cranberry: wash(theme.colors.cranberry),
  frost: wash(theme.colors.frost),
  merigold: wash(theme.colors.merigold),
});

const styles = StyleSheet.create({
  box: { flexDirection: "row", gap: size.ss5, padding: size.ss7, borderRadius: 10 },
  small: { padding: size.ss5 },
  icon: { flexShrink: 0 },
  content: { flex: 1, minWidth: 0 },
  title: { marginBottom: size.ss4 },
});
