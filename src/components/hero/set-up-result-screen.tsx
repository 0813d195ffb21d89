/*
 * Lays out a page in two parts, a hero with picture and words, and a column with progress,
 * results, paragraphs and buttons. The shape of the window decides whether the parts stand below
 * or beside each other, and the page is drawn anew when that changes. The column's order is fixed:
 * loader, result circles, title, paragraphs, children, buttons. Parts that the caller leaves out
 * are skipped.
 */
import { isValidElement, type ReactElement, type ReactNode, useSyncExternalStore } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { type ImageSource, PictureView } from "@/components/cached-image/picture-view";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { Spacer } from "@/components/screen/spacer";
import { WidthContainer } from "@/components/screen/width-container";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { BodyText, Title } from "@/components/text/content-styles";
import { FormattedText } from "@/components/text/formatted-text";
import { windowSize } from "@/phone/window";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextBold3, TextMedium5, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { Hero, LIGHTENED_CHALK } from "./hero-frame";

interface HeroScreenProps {
  /** A file, or a drawing. */
  image?: ImageSource | ReactElement;
  /** Both stand on the picture. Words between two "**" stand out in the subtitle. */
  heroTitle?: MessageDescriptor;
  /**
   * Made into a finished string before it is drawn, because the marks for bold words are looked
   * for in the text itself.
   */
  heroSubtitle?: MessageDescriptor;
  /**
   * Rounded corners also switch off the mask at the hero's bottom, upright or sideways.
   */
  roundImageBorder?: boolean;
  loader?: boolean;
  successIcon?: boolean;
  /**
   * Doesn't exclude successIcon or loader: with all of them set, the loader comes first, then
   * success, then error.
   */
  errorIcon?: boolean;
  contentTitle?: MessageDescriptor;
  /**
   * The id of each message serves as its React key, so one message must not appear twice here. The
   * same holds for the texts of the buttons.
   */
  content?: readonly MessageDescriptor[];
  /** Follows the paragraphs. */
  children?: ReactNode;
  buttons?: readonly { text: MessageDescriptor; onPress: () => void; isSecondary?: boolean }[];
}

/**
 * A square window counts as upright. As the snapshot is a plain boolean, a resize from 800 by 600
 * to 900 by 600 draws nothing anew, while one to 500 by 600 does.
 */
const isSideways = () => windowSize.get().width > windowSize.get().height;

/**
 * A page of a set-up that tells what is going on or how it has ended. On a phone held sideways, the picture stands beside
 * the text.
 */
export function HeroScreen(props: HeroScreenProps) {
  const { image, heroTitle, heroSubtitle, roundImageBorder = false, content = [], buttons = [] } = props;
  const isTurned = useSyncExternalStore(windowSize.subscribe, isSideways);
  // Each type can occur once at most, which lets it serve as the key below.
  const results = [
    ...(props.successIcon ? ["SUCCESS" as const] : []),
    ...(props.errorIcon ? ["ERROR" as const] : []),
  ];
  // The content grows to fill a tall page and scrolls on a low one. In a page 800 wide and held
  // sideways, the hero's side takes 40%, which is 320, and the text gets the other 480. Only the
  // upright hero needs a minimum height.
  return (
    <ScrollView style={styles.page} contentContainerStyle={[styles.grow, isTurned && styles.row]}>
      <View style={isTurned ? styles.side : styles.top}>
        <Hero
          isRounded={roundImageBorder}
          hasMask={!roundImageBorder && !isTurned}
          hasBackground={!isTurned}
          minHeight={isTurned ? undefined : 240}
        >
          {isValidElement(image) ? (
            <View style={styles.drawing}>{image}</View>
          ) : (
            image && <PictureView source={image} resizeMode="cover" style={styles.picture} />
          )}
          <View style={styles.onPicture}>
            {heroTitle && <TextMedium5 role="heading">{heroTitle}</TextMedium5>}
            {heroSubtitle && (
              <FormattedText
                message={formatMessage(heroSubtitle)}
                BaseText={TextRegular3}
                ActiveText={TextBold3}
              />
            )}
          </View>
        </Hero>
      </View>
      <WidthContainer style={[styles.content, isTurned && styles.beside]}>
        {props.loader && (
          <View style={[styles.indicator, styles.loader]}>
            <IndeterminateCircularIndicator thickness={2} size={51} color={theme.colors.sapphire} />
          </View>
        )}
        {results.map((type) => (
          <View key={type} style={styles.indicator}>
            <StatusCircle type={type} />
          </View>
        ))}
        {props.contentTitle && <Title role="heading">{props.contentTitle}</Title>}
        {content.map((text) => (
          <BodyText key={text.id}>{text}</BodyText>
        ))}
        {props.children}
        <Spacer size={6} />
        {buttons.map(({ text, onPress, isSecondary = false }) => {
          // The capital letter matters: JSX would take a lowercase name for a built-in element.
          const Member = isSecondary ? Button.Secondary : Button;
          return (
            <View key={text.id} style={styles.button}>
              <Member message={text} onPress={onPress} isXtraSmall hasNoMargin />
            </View>
          );
        })}
      </WidthContainer>
    </ScrollView>
  );
}

/**
 * The picture and the drawing lie outside the flow, so they add no height to the hero. The zero
 * minWidth of the text column lets long words shrink with it instead of pushing the row wider.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  grow: { flexGrow: 1 },
  row: { flexDirection: "row" },
  top: { flexGrow: 1, flexShrink: 0 },
  side: { width: "40%", backgroundColor: LIGHTENED_CHALK },
  beside: { flex: 1, minWidth: 0 },
  picture: { position: "absolute", inset: 0, width: "auto", height: "auto" },
  drawing: { position: "absolute", inset: 0, alignItems: "center", justifyContent: "center" },
  onPicture: { gap: size.ss4, padding: size.ss8 },
  content: { padding: size.ss8 },
  indicator: { alignSelf: "flex-start", marginBottom: size.ss6 },
  loader: { marginLeft: size.ss2 },
  button: { marginBottom: size.ss4 },
});
