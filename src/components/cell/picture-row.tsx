/*
 * Draws one pressable row: a picture at the left, a title with an optional description beside it,
 * and a forward icon at the end. The whole row is a single Touchable, so a press on any part of it
 * calls onPress, and its spoken label is put together from the same title and description that are
 * shown.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface PictureRowProps {
  picture: ReactNode;
  title: MessageDescriptor | string;
  /**
   * Without it the second text isn't drawn, and the spoken label gets undefined in its second
   * place.
   */
  description?: MessageDescriptor;
  qa: readonly string[];
  onPress: () => void;
}

/** Leads to a page of what its picture shows. */
export const PictureRow = ({ picture, title, description, qa, onPress }: PictureRowProps) => (
  <Touchable
    a11y={{ label: [title, description], role: "button" }}
    qa={qa}
    onPress={onPress}
    style={styles.row}
  >
    <View style={styles.picture}>{picture}</View>
    <View style={styles.texts}>
      <TextMedium4>{title}</TextMedium4>
      {description && <TextRegular2>{description}</TextRegular2>}
    </View>
    <Icon type="FORWARD" colour={theme.colors.slate} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 88,
    flexDirection: "row",
    alignItems: "center",
    gap: size.ss5,
    paddingVertical: size.ss4,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.stone,
  },
  picture: { flexShrink: 0 },
  texts: { flex: 1, minWidth: 0 },
});
