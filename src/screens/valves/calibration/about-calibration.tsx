import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { FullScreenModalNative } from "@/components/pages/full-screen-modal";
import { WidthContainer } from "@/components/screen/width-container";
import { TextWithLink } from "@/components/text/formatted-text";
import { PinDrawing } from "@/parts/valves/pin-drawing";
import { openWeb } from "@/state/application/actions";
import { getConfig } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { TextMedium5, TextRegular4 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { aboutMessages as messages } from "./messages";

const paragraphs = [messages.paragraph1, messages.paragraph2, messages.paragraph3, messages.paragraph4];

/** Explains what a valve learns, and after a failure also what may have been in the way. */
export function AboutCalibrationModalScreen({ fromFailureScreen = false }: { fromFailureScreen?: boolean }) {
  const dispatch = useDispatch();
  /** Not every country has such a page. */
  const link = useStored(getConfig, "help:trvCalibrationFAQ") as string | undefined;
  return (
    <FullScreenModalNative closeButtonColor={theme.colors.slate}>
      <ScrollView style={styles.page} contentContainerStyle={styles.scrolled}>
        <WidthContainer style={styles.content}>
          <View style={styles.picture}>
            <PinDrawing label={messages.picture} size={180} />
          </View>
          <TextMedium5 role="heading" aria-level={1}>
            {messages.title}
          </TextMedium5>
          {[...paragraphs, ...(fromFailureScreen ? [messages.paragraph5] : [])].map((text) => (
            <TextRegular4 key={text.id}>{text}</TextRegular4>
          ))}
          {link && <TextWithLink message={messages.faq} onPress={() => dispatch(openWeb(link))} />}
        </WidthContainer>
      </ScrollView>
    </FullScreenModalNative>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.white },
  scrolled: { flexGrow: 1, justifyContent: "center", paddingTop: size.ss12 },
  content: { minWidth: 0, gap: size.ss6, padding: size.ss8 },
  picture: {
    minHeight: 200,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: size.br2,
    backgroundColor: theme.colors.chalk,
  },
});
