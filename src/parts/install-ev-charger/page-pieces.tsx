import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { Button as KitButton } from "@/components/button/button";
import type { MessageDescriptor } from "@/texts/messages";
import { styledBox, styledText } from "@/theme/styled";
import { TextMedium4Center, TextMedium5, TextRegular2, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

// What the pages of the set-up of a charger are made from.

export const getQAName = (suffix: string) => `install-ev-charger.${suffix}`;

interface ButtonProps extends Pick<ComponentProps<typeof KitButton>, "onPress" | "isLoading" | "qaName"> {
  message: MessageDescriptor;
  /** Is spoken after the text on the button. */
  a11yMessage: MessageDescriptor;
  a11yHint: MessageDescriptor;
}

const PrimaryButton = ({ a11yMessage, ...props }: ButtonProps) => (
  <View style={styles.button}>
    <KitButton {...props} a11yMessage={[props.message, a11yMessage]} isXtraSmall hasNoMargin />
  </View>
);
const SecondaryButton = (props: Omit<ButtonProps, "isLoading">) => (
  <View style={styles.button}>
    <KitButton.Secondary {...props} isXtraSmall hasNoMargin />
  </View>
);
/** The way on, at the end of its line. */
export const Button = Object.assign(PrimaryButton, { Secondary: SecondaryButton });

const styles = StyleSheet.create({
  title: { color: theme.colors.slate },
  body: { color: theme.colors.evening },
  button: { minWidth: 112, alignSelf: "flex-end" },
  list: { width: "100%", gap: size.ss6 },
  item: { flexDirection: "row", alignItems: "center", gap: size.ss6 },
  badge: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: theme.colors.lightGrey,
  },
  itemText: { flex: 1 },
});

export const Title = styledText(TextMedium5, styles.title);
export const BodyCopy = styledText(TextRegular2, styles.body);

export const NumberedList = styledBox(styles.list);
export const Item = styledBox(styles.item);
export const ItemText = styledText(TextRegular3, styles.itemText);
export const ItemNumber = ({ children }: { children: number }) => (
  <View style={styles.badge}>
    <TextMedium4Center allowResize={false}>{children}</TextMedium4Center>
  </View>
);
