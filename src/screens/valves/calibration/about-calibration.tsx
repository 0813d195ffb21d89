/*
 * Modal page that explains calibration in a scrolling column. The explanation itself comes from
 * CalibrationProcess; a paragraph about failures joins it when the page is opened with
 * fromFailureScreen, as the incomplete screen does. A link to further help follows where the
 * config holds one, and pressing it dispatches openWeb with that address.
 */
import { ScrollView, StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { FullScreenModalNative } from "@/components/pages/full-screen-modal";
import { WidthContainer } from "@/components/screen/width-container";
import { TextWithLink } from "@/components/text/formatted-text";
import { CalibrationProcess } from "@/parts/valves/calibration-process";
import { openWeb } from "@/state/application/actions";
import { getConfig } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { TextRegular4 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { aboutMessages as messages } from "./messages";

/** Explains what a valve learns, and after a failure also what may have been in the way. */
export function AboutCalibrationModalScreen({ fromFailureScreen = false }: { fromFailureScreen?: boolean }) {
  const dispatch = useDispatch();
  /** Not every country has such a page. */
  const link = useStored(getConfig, "help:trvCalibrationFAQ") as string | undefined;
  // The paragraph on failures stays out unless the opener asks for it, since the flag defaults to
  // false.
  return (
    <FullScreenModalNative closeButtonColor={theme.colors.slate}>
      <ScrollView style={styles.page} contentContainerStyle={styles.scrolled}>
        <WidthContainer style={styles.content}>
          <CalibrationProcess hasTitle />
          {fromFailureScreen && <TextRegular4>{messages.paragraph5}</TextRegular4>}
          {link && <TextWithLink message={messages.faq} onPress={() => dispatch(openWeb(link))} />}
        </WidthContainer>
      </ScrollView>
    </FullScreenModalNative>
  );
}

/**
 * flexGrow makes the scrolled content at least as high as the page, so that justifyContent can
 * centre a short text; a longer one grows past the page and scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.white },
  scrolled: { flexGrow: 1, justifyContent: "center", paddingTop: size.ss12 },
  content: { minWidth: 0, gap: size.ss6, padding: size.ss8 },
});
