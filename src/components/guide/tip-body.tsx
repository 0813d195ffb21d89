import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextBold3, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface TipBodyProps {
  title?: MessageDescriptor | string;
  content: MessageDescriptor | string;
  close?: () => void;
  /** The buttons, at the end of the last row. */
  children?: ReactNode;
}

/** What a tip says, in white on the dark bubble. */
export const TipBody = ({ title, content, close, children }: TipBodyProps) => (
  <View style={styles.body}>
    <View style={styles.head}>
      {title && (
        <TextBold3 role="heading" style={[styles.text, styles.title]}>
          {title}
        </TextBold3>
      )}
      {close && (
        <Touchable
          a11y={{ label: a11yMessages.a11yClose, role: "button" }}
          qa={["guide", "button", "close"]}
          hitSlop={14}
          onPress={close}
          style={styles.close}
        >
          <Icon type="CLOSE" size="SMALL" colour={theme.colors.white} />
        </Touchable>
      )}
    </View>
    {/* Without a title, it is also what the tip is called. */}
    <TextRegular2 role={title ? undefined : "heading"} style={styles.text}>
      {content}
    </TextRegular2>
    {children && <View style={styles.buttons}>{children}</View>}
  </View>
);

const styles = StyleSheet.create({
  body: { gap: size.ss4 },
  head: { flexDirection: "row", gap: size.ss5 },
  title: { flexShrink: 1 },
  close: { marginLeft: "auto" },
  text: { color: theme.colors.white, whiteSpace: "pre-line" },
  buttons: { flexDirection: "row", flexWrap: "wrap", justifyContent: "flex-end", gap: size.ss4 },
});
