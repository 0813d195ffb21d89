/*
 * Shows a card with a title, a reason and a button that opens the account security screen. The
 * component takes no props and reads no state, so it shows wherever it is rendered, and whether a
 * user needs it is for the caller to decide. With no props to compare, memo keeps a parent's
 * render from drawing it again.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { defineMessages } from "@/texts/messages";
import { TextMedium2, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

/**
 * The ids are also the keys in it-it.ts, so a renamed id has to change there too.
 */
const messages = defineMessages({
  title: { id: "mfa-banner.title", defaultMessage: "Two Factor Authentication" },
  reason: { id: "mfa-banner.reason", defaultMessage: "Keeps others out, even if they know your password." },
  secureNow: { id: "mfa-banner.secure-now", defaultMessage: "Secure now" },
});

/** Asks the user to make the account safer, and leads to where it is done. */
export const MFABanner = memo(function MFABanner() {
  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <TextMedium2>{messages.title}</TextMedium2>
        <TextRegular2 style={styles.reason}>{messages.reason}</TextRegular2>
      </View>
      <View style={styles.button}>
        <Button.Destructive
          isXSmall
          inlineBlock
          message={messages.secureNow}
          onPress={() => void corvelNavigate.push(screenIds.accountSecurity)}
        />
      </View>
    </View>
  );
});

/**
 * The texts take the spare width of the row, which keeps the button at its end. They can shrink
 * below their basis of 170 only once they have a line to themselves.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: size.ss5,
    marginHorizontal: size.ss6,
    padding: size.ss6,
    borderRadius: size.br2,
    backgroundColor: theme.colors.white,
    boxShadow: "0 2px 12px rgba(38, 50, 61, 0.15)",
  },
  /** The button goes below them before they get any narrower. */
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 170, gap: size.ss1 },
  reason: { color: theme.colors.evening },
  button: { flexShrink: 0 },
});
