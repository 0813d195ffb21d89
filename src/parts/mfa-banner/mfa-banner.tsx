import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { defineMessages } from "@/texts/messages";
import { TextMedium2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

const messages = defineMessages({
  title: { id: "mfa-banner.title", defaultMessage: "Two Factor Authentication" },
  secureNow: { id: "mfa-banner.secure-now", defaultMessage: "Secure now" },
});

/** Asks the user to make the account safer, and leads to where it is done. */
export const MFABanner = memo(function MFABanner() {
  return (
    <View style={styles.card}>
      <TextMedium2Center style={styles.title}>{messages.title}</TextMedium2Center>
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

const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "center",
    marginHorizontal: size.ss6,
    marginBottom: size.ss6,
    padding: size.ss4,
    borderRadius: size.br2,
    backgroundColor: theme.colors.white,
    boxShadow: "0 2px 12px rgba(38, 50, 61, 0.15)",
  },
  title: { flexGrow: 1, flexShrink: 0, maxWidth: "100%" },
  button: { flexShrink: 0, marginLeft: size.ss3 },
});
