import { ScrollView, StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { Container } from "@/components/screen/screen";
import { Spacer } from "@/components/screen/spacer";
import { WidthContainer } from "@/components/screen/width-container";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { TextWithLink } from "@/components/text/formatted-text";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { styledText } from "@/theme/styled";
import { TextMedium2, TextMedium5, TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";
import { trustedDeviceMessages as messages } from "./messages";

async function goToSecurity() {
  await corvelNavigate.goHome();
  await corvelNavigate.push(screenIds.accountSecurity);
}

/** Tells that the phone has just become a trusted one. */
export const TrustedDevice = () => (
  <Container>
    <ScrollView contentContainerStyle={styles.page}>
      <WidthContainer style={styles.column}>
        <View>
          <StatusCircle />
          <Spacer size={8} />
          <TextMedium5 role="heading">{messages.title}</TextMedium5>
        </View>
        <TextWithLink
          message={messages.subtitle}
          onPress={() => void goToSecurity()}
          baseText={TextRegular2}
          activeText={LinkText}
        />
        <View style={styles.button}>
          <Button.Secondary
            isXSmall
            hasNoMargin
            inlineBlock
            message={messages.done}
            onPress={() => void corvelNavigate.goHome()}
            qaName="trusted-device-done"
          />
        </View>
      </WidthContainer>
    </ScrollView>
  </Container>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: "center" },
  column: { padding: size.ss8, gap: size.ss6 },
  link: { textDecorationLine: "underline" },
  button: { flexDirection: "row", justifyContent: "flex-end" },
});

const LinkText = styledText(TextMedium2, styles.link);
