/*
 * Draws the common row for a product: a round icon, a name on one line, a status text and whatever
 * the caller puts at the right end. The caller supplies finished texts, while the icon's colour is
 * worked out here from the online and active flags. The same content goes into a plain view or,
 * when there is a press handler, into a touchable with spoken label and hint.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { TextMedium3, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface ProductBlockProps {
  name: string;
  /** The status line. */
  description: string;
  iconType: IconType;
  active?: boolean;
  online?: boolean;
  a11yMessage?: SpokenText;
  /** Opens the product's screen. */
  onPress?: () => void;
  /** Stands at the right end. */
  children?: ReactNode;
}

/**
 * Offline beats active: a block with online false and active true is graphite, not orange. A
 * caller that leaves online out gets the colours of an online product.
 */
const iconColour = ({ active, online = true }: ProductBlockProps) => {
  if (!online) return theme.colors.graphite;
  return active ? theme.colors.orange : theme.colors.slate;
};

/** The frame of every product in the list: icon, name and one status line. */
export function ProductBlockTemplate(props: ProductBlockProps) {
  // Without a spoken message of its own, a block is read out as its name and then its status line.
  const { name, description, iconType, a11yMessage = [name, description], onPress, children } = props;
  const content = (
    <>
      <View style={styles.icon}>
        <Icon type={iconType} colour={iconColour(props)} />
      </View>
      <View style={styles.texts}>
        <TextMedium3 numberOfLines={1}>{name}</TextMedium3>
        <TextRegular2 style={styles.description}>{description}</TextRegular2>
      </View>
      {children}
    </>
  );
  if (!onPress) return <View style={styles.block}>{content}</View>;

  // The spread makes a new object, so the shared message stays as it is while this product's name
  // is filled in.
  const hint = { ...a11yMessages.a11yProductPage, values: { productName: name } };
  return (
    <Touchable
      a11y={{ label: a11yMessage, hint, role: "button" }}
      qa={["dashboard", name]}
      onPress={onPress}
      style={({ pressed }) => [styles.block, pressed && styles.held]}
    >
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  block: {
    flexDirection: "row",
    alignItems: "center",
    gap: size.ss6,
    padding: size.ss6,
    borderRadius: size.br2,
    backgroundColor: theme.colors.white,
  },
  held: { backgroundColor: theme.colors.lightGrey },
  icon: { padding: size.ss5, borderRadius: 9999, backgroundColor: theme.colors.chalk },
  texts: { flex: 1, gap: size.ss1 },
  description: { color: theme.colors.evening },
});
