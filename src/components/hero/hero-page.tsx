/*
 * Lays out an information page in one scroll view: the hero with header and badge, then the texts,
 * the caller's children and the buttons. `useStatusBarOverHero` ties the parts together: it
 * supplies props for the scroll view and for the hero, and a band that is rendered after them.
 * Pictures may be files or React elements, and `isValidElement` tells the two apart.
 */
import { isValidElement, type ReactElement, type ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Alert } from "@/components/alert/alert";
import { type ImageSource, PictureView } from "@/components/cached-image/picture-view";
import { useStatusBarHeight } from "@/components/layout/status-bar";
import { ScreenWrapperWithBarHeightOffset } from "@/components/pages/bar-height-offset";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { CtaBox } from "@/components/text/content-styles";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { TextMedium3, TextMedium5, TextRegular2, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { useStatusBarOverHero } from "./status-bar-over-hero";

/** A file, or a drawing. */
type Picture = ImageSource | ReactElement;

interface HeroPageProps {
  bgImage?: Picture;
  /** Lies over the picture. */
  badge?: Picture;
  title: MessageDescriptor;
  /**
   * The message ids serve as React keys, so a message may stand only once in a list. The same
   * message may appear in two different lists.
   */
  description: readonly MessageDescriptor[];
  /** Paragraphs with titles among them. */
  listContent?: readonly { title?: boolean; text: MessageDescriptor }[];
  /**
   * Independent of the numbered list: either shows without the other.
   */
  numericListTitle?: MessageDescriptor;
  numericListContent?: readonly MessageDescriptor[];
  buttons?: ReactNode;
  /** Stands between the texts and the buttons. */
  children?: ReactNode;
}

/**
 * Fills the hero without taking part in its layout, so the picture's own size never changes the
 * hero's height. A file is cropped to fit.
 */
const BackgroundPicture = ({ picture }: { picture: Picture }) =>
  isValidElement(picture) ? (
    <View style={styles.picture}>{picture}</View>
  ) : (
    <PictureView source={picture} resizeMode="cover" style={styles.picture} />
  );

/**
 * Unlike the background, the badge takes room in the hero and can make it taller. A file is shown
 * whole, not cropped.
 */
const Badge = ({ picture }: { picture: Picture }) =>
  isValidElement(picture) ? (
    <View style={[styles.badge, styles.drawing]}>{picture}</View>
  ) : (
    <PictureView source={picture} resizeMode="contain" style={styles.badge} />
  );

/** An information page under a picture that runs to the top edge. */
export function HeroPage(props: HeroPageProps) {
  // The empty defaults let the lists be mapped without a check. `description` has no default and
  // must be given, if only as an empty list.
  const { bgImage, badge, title, description, listContent = [], numericListContent = [], buttons } = props;
  // Keeps the header and the alerts below the status bar. The background picture does not use it,
  // which is why it reaches the top edge.
  const statusBarHeight = useStatusBarHeight();
  // `scrolling` and `hero` come from one call and belong on the scroll view and the hero view of
  // the same page. The band stands outside the scroll view, so it does not move with the content.
  const { scrolling, hero, statusBarBand } = useStatusBarOverHero(statusBarHeight);
  return (
    <ScreenWrapperWithBarHeightOffset>
      <ScrollView style={styles.page} contentContainerStyle={styles.scrolled} {...scrolling}>
        <View style={styles.hero} {...hero}>
          {bgImage && <BackgroundPicture picture={bgImage} />}
          <View style={{ marginTop: statusBarHeight }}>
            <Header light hideSettings transparent />
          </View>
          {badge && <Badge picture={badge} />}
        </View>
        <View style={[styles.alerts, { top: statusBarHeight }]}>
          <Alert />
        </View>
        <WidthContainer style={styles.content}>
          <TextMedium5 role="heading">{title}</TextMedium5>
          {description.map((text) => (
            <TextRegular3 key={text.id}>{text}</TextRegular3>
          ))}
          {listContent.map(({ title: isTitle, text }) =>
            isTitle ? (
              <TextMedium3 key={text.id} role="heading" aria-level={2}>
                {text}
              </TextMedium3>
            ) : (
              <TextRegular3 key={text.id}>{text}</TextRegular3>
            ),
          )}
          {props.numericListTitle && (
            <TextMedium3 role="heading" aria-level={2}>
              {props.numericListTitle}
            </TextMedium3>
          )}
          {numericListContent.map((text, place) => (
            <View key={text.id} style={styles.row}>
              <View style={styles.number}>
                <TextRegular2>{place + 1}</TextRegular2>
              </View>
              <TextRegular3 style={styles.text}>{text}</TextRegular3>
            </View>
          ))}
          {props.children}
        </WidthContainer>
        {buttons && <CtaBox style={styles.buttons}>{buttons}</CtaBox>}
      </ScrollView>
      {statusBarBand}
    </ScreenWrapperWithBarHeightOffset>
  );
}

/**
 * `scrolled` makes the content at least as high as the page, and the automatic margin of `buttons`
 * takes up what is left. On a short page the buttons thus sit at the bottom; on a long one they
 * follow the text. The hero's least height gives way on low windows: at a height of 600, 45vh is
 * 270 and wins over 280.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.white },
  scrolled: { flexGrow: 1 },
  // On a low screen, the text must show, too.
  hero: {
    ...css({ minHeight: "min(280px, 45vh)" }),
    paddingBottom: size.ss8,
    backgroundColor: theme.colors.slate,
  },
  picture: { position: "absolute", inset: 0, width: "auto", height: "auto" },
  drawing: { alignItems: "center", justifyContent: "center" },
  badge: { flexGrow: 1, width: "60%", minHeight: 96, alignSelf: "center" },
  // In sight, however far the page has scrolled.
  alerts: { zIndex: 1, ...css({ position: "sticky" }) },
  content: { gap: size.ss5, padding: size.ss8, paddingBottom: 0 },
  row: { flexDirection: "row", gap: size.ss5 },
  number: {
    width: size.ss8,
    minHeight: size.ss8,
    alignSelf: "flex-start",
    alignItems: "center",
    justifyContent: "center",
    borderRadius: size.br1,
    backgroundColor: theme.colors.chalk,
  },
  text: { flex: 1 },
  buttons: { marginTop: "auto" },
});
