/*
 * Lays out the first page of the flow: a scrolling part with the picture and the explanation, and
 * two buttons that stay in place. The continue button calls start from useStart, and isStarting
 * puts it into its loading state meanwhile. The alert at the top is limited to the one about a
 * calculation error. The picture's size follows the window, so it adapts when the window changes.
 */
import { useSyncExternalStore } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { PictureView } from "@/components/cached-image/picture-view";
import { BackButton } from "@/components/screen/back-button";
import { Container } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { windowSize } from "@/phone/window";
import { SCHEDULE_ASSIST_CALCULATING_ERROR_ALERT_ID } from "@/state/alerts/ids";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3, TextMedium4, TextMedium6, TextRegular2Center, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import cover from "./intro-cover.svg";
import { introMessages as messages } from "./messages";
import { useStart } from "./use-start";

/** The picture with the name of the feature: square, unless a wide screen would show nothing else, or texts are large. */
function Hero() {
  // A window of 390 by 844 gives min(390, 506.4), so the picture part is 390 high, a square. One
  // of 1024 by 768 gives 460.8, which leaves room for the text below. As a minimum height it still
  // lets large texts make the part taller.
  const { width, height } = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  return (
    <View style={{ minHeight: Math.min(width, height * 0.6) }}>
      <PictureView source={cover} resizeMode="stretch" style={styles.cover} />
      <View style={styles.ground}>
        <WidthContainer style={styles.heroTexts}>
          <TextMedium3 style={styles.tagline}>{messages.introHeroTagline}</TextMedium3>
          <TextMedium6 role="heading" style={styles.light}>
            {messages.introHeroTitle}
          </TextMedium6>
          <TextRegular3 style={styles.light}>{messages.introHeroSubTitle}</TextRegular3>
        </WidthContainer>
      </View>
    </View>
  );
}

function SimpleInfoCard({ body }: { body: MessageDescriptor }) {
  // The key is taken out because React wants it written on the element and warns when it comes
  // with spread props.
  const { key, ...a11y } = getA11yQAProps(
    { label: body, hint: a11yMessages.a11yDoubleTapAccess },
    "simple-info-card-cell",
  );
  return (
    <View key={key} {...a11y} role="group" style={styles.card}>
      <TextRegular2Center>{body}</TextRegular2Center>
    </View>
  );
}

/** Tells what Schedule Assist does, and starts it for a heating zone. */
export function ScheduleAssistIntro({ id }: { id: string }) {
  const { start, isStarting } = useStart(id);
  // The continue button and the back button are outside the ScrollView, so they do not scroll
  // away. The back button comes last and is positioned absolutely, which draws it over the
  // picture.
  return (
    <Container>
      <Alert includedAlerts={[SCHEDULE_ASSIST_CALCULATING_ERROR_ALERT_ID]} />
      <View style={styles.page}>
        <ScrollView>
          <Hero />
          <WidthContainer style={styles.body}>
            <TextMedium4>{messages.introBodyTitle}</TextMedium4>
            <TextRegular3>{messages.introBodyLine1}</TextRegular3>
            <TextRegular3>{messages.introBodyLine2}</TextRegular3>
            <SimpleInfoCard body={messages.introBetaBody} />
          </WidthContainer>
        </ScrollView>
        <WidthContainer style={styles.bottom}>
          <Button message={messages.introPrimaryAction} onPress={start} isLoading={isStarting} hasNoMargin />
        </WidthContainer>
        <View style={styles.back}>
          <BackButton
            light
            onPress={() => void corvelNavigate.pop()}
            a11yBackMessage={messages.a11yBackMessage}
            a11yBackHintMessage={messages.a11yBackHintMessage}
          />
        </View>
      </View>
    </Container>
  );
}

/**
 * The cover grows to fill what the texts leave of the minimum height and keeps at least 120. The
 * pre-line in light makes the line break inside the English subtitle visible; without it the break
 * would show as a space.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  cover: { flexGrow: 1, minHeight: 120 },
  /** Goes on with the picture's dark ground. */
  ground: { backgroundColor: theme.colors.midnight },
  heroTexts: { gap: size.ss2, padding: size.ss8, paddingTop: size.ss4 },
  tagline: { color: theme.colors.emerald },
  light: { color: theme.colors.white, whiteSpace: "pre-line" },
  body: { gap: size.ss6, padding: size.ss8 },
  card: { padding: size.ss6, borderWidth: 1, borderColor: theme.colors.stone, borderRadius: size.br1 },
  bottom: { padding: size.ss8 },
  /** Dark like the picture, so that the button can be seen when that has scrolled away. */
  back: {
    position: "absolute",
    top: size.ss2,
    left: size.ss2,
    borderRadius: size.ss10,
    backgroundColor: theme.colors.slate,
  },
});
