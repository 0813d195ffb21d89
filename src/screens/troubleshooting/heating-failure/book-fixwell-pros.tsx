import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Button } from "@/components/button/button";
import { useBackControl } from "@/components/screen/back-handler";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { TextWithLink } from "@/components/text/formatted-text";
import { TextWithBold } from "@/components/text/text-with-bold";
import { openLink } from "@/phone/open-link";
import { openWebSSO } from "@/state/application/actions";
import { getConfig } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { TextBold2, TextMedium5, type TextProps, TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";
import { EngineerPicture } from "./engineer-picture";
import { fixwellProsMessages as messages } from "./messages";

/** The words that can be pressed. */
export const Link = (props: TextProps) => <TextBold2 {...props} style={[styles.link, props.style]} />;

interface BookFixwellProsProps {
  submit: () => void;
  close: () => void;
}

/** Leads to tradespeople who can mend the heating. */
export function BookFixwellPros({ submit, close }: BookFixwellProsProps) {
  const dispatch = useDispatch();
  const subscriptions = useStored(getConfig, "mySubscriptionsURL") as string | undefined;
  const engineers = useStored(getConfig, "troubleshooting:engineerUrlNonQK") as string | undefined;
  useBackControl(close);
  const book = () => {
    submit();
    if (engineers) openLink(engineers);
  };
  const openSubscriptions = () => {
    if (subscriptions) dispatch(openWebSSO(subscriptions));
  };
  return (
    <Screen
      backAction={close}
      backIcon="CLOSE"
      hideSettings
      contentAlignment="stretch"
      qaName="book-fixwell-pros-screen"
    >
      <ScrollView contentContainerStyle={styles.page}>
        <WidthContainer style={styles.content}>
          <View style={styles.picture}>
            <EngineerPicture />
          </View>
          <TextMedium5 role="heading">{messages.title}</TextMedium5>
          <TextWithBold message={messages.body1} baseText={TextRegular2} activeText={TextBold2} />
          <TextWithLink
            message={messages.body2}
            baseText={TextRegular2}
            activeText={Link}
            onPress={openSubscriptions}
          />
        </WidthContainer>
        <WidthContainer style={styles.button}>
          <Button message={messages.cta} onPress={book} hasNoMargin />
        </WidthContainer>
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  link: { textDecorationLine: "underline" },
  page: { flexGrow: 1, justifyContent: "space-between", gap: size.ss8, paddingBottom: size.ss8 },
  content: { gap: size.ss6, paddingHorizontal: size.ss8 },
  picture: { alignItems: "center" },
  button: { paddingHorizontal: size.ss8 },
});
