/*
 * Shows numbered hints on a scrolling page for somebody who can't sign in. The hint on the
 * password contains a link that pushes the forgotten password screen; the one on the username is
 * plain text.
 */
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { TextWithLink } from "@/components/text/formatted-text";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { MessageDescriptor } from "@/texts/messages";
import { styledText } from "@/theme/styled";
import { TextMedium2, TextMedium4, TextMedium4Center, TextMedium5 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { needHelpMessages as messages } from "./need-help-messages";

interface HintProps {
  /**
   * Shown as given. Hints aren't counted, so adding or moving one means renumbering by hand.
   */
  number: string;
  title: MessageDescriptor;
  children: ReactNode;
}

/**
 * The number ignores the user's text size because its circle has a fixed size; the title and the
 * hint's text beside it carry no such limit.
 */
const Hint = ({ number, title, children }: HintProps) => (
  <View style={styles.hint}>
    <View style={styles.circle}>
      <TextMedium4Center allowResize={false}>{number}</TextMedium4Center>
    </View>
    <View style={styles.texts}>
      <TextMedium4 role="heading">{title}</TextMedium4>
      {children}
    </View>
  </View>
);

/** Helps somebody who can't sign in. */
export const NeedHelp = () => (
  <Screen hideSettings contentAlignment="stretch" qaName="screen.need-help">
    <ScrollView>
      <WidthContainer style={styles.page}>
        <TextMedium5 role="heading" aria-level={1}>
          {messages.needHelp}
        </TextMedium5>
        <Hint number="1" title={messages.username}>
          <TextMedium2>{messages.usernameHelper}</TextMedium2>
        </Hint>
        <Hint number="2" title={messages.password}>
          <TextWithLink
            message={messages.passwordHelper}
            onPress={() => void corvelNavigate.push(screenIds.forgottenPassword)}
            baseText={TextMedium2}
            activeText={UnderlinedText}
          />
        </Hint>
      </WidthContainer>
    </ScrollView>
  </Screen>
);

/**
 * The radius of 20 is half of the 40 by 40 box, which makes it a circle. The texts take 80% of the
 * row and the circle must fit into the rest: in a row of 300 they get 240, leaving 60 for the
 * circle's 40 and a gap of 20.
 */
const styles = StyleSheet.create({
  page: { gap: size.ss8, padding: size.ss8 },
  hint: { flexDirection: "row", justifyContent: "space-between" },
  circle: {
    width: 40,
    height: 40,
    justifyContent: "center",
    borderWidth: 2,
    borderColor: theme.colors.slate,
    borderRadius: 20,
  },
  texts: { width: "80%", gap: size.ss2 },
  underlined: { textDecorationLine: "underline" },
});
/**
 * Must come after the styles, which it reads as soon as the module loads. The screen above reads
 * this constant only when it renders, so it may stand before it.
 */
const UnderlinedText = styledText(TextMedium2, styles.underlined);
