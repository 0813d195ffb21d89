import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { type ImageSource, PictureView } from "@/components/cached-image/picture-view";
import { useStatusBarOverHero } from "@/components/hero/status-bar-over-hero";
import { useStatusBarHeight } from "@/components/layout/status-bar";
import { ScreenWrapperWithBarHeightOffset } from "@/components/pages/bar-height-offset";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { Spacer } from "@/components/screen/spacer";
import { WidthContainer } from "@/components/screen/width-container";
import { TextWithBold } from "@/components/text/text-with-bold";
import { Toaster } from "@/components/toast/toaster";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { TextBold2, TextMedium5, TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";

interface TipPageProps {
  /** Dark at its top, where the way back stands. */
  picture: ImageSource;
  title: MessageDescriptor;
  /** The words between two "**" stand out. */
  body: MessageDescriptor;
  /** Stands at the bottom of the screen, or at the end of a text that leaves no room there. */
  footer?: ReactNode;
  children?: ReactNode;
}

/** An advice under a picture that runs to the top edge. */
export function TipPage({ picture, title, body, footer, children }: TipPageProps) {
  const statusBarHeight = useStatusBarHeight();
  const { scrolling, hero, statusBarBand } = useStatusBarOverHero(statusBarHeight);
  return (
    <ScreenWrapperWithBarHeightOffset>
      <Container>
        <ResponsiveContainer fullHeight shouldSetBorderRadius={false}>
          <ScrollView style={styles.page} contentContainerStyle={styles.content} {...scrolling}>
            <View style={styles.hero} {...hero}>
              <PictureView source={picture} resizeMode="cover" style={styles.picture} />
              <View style={{ marginTop: statusBarHeight }}>
                <Header light transparent hideSettings />
              </View>
            </View>
            <WidthContainer>
              <View style={styles.texts}>
                <TextMedium5 role="heading">{title}</TextMedium5>
                <Spacer size={6} />
                <TextWithBold message={body} baseText={TextRegular2} activeText={TextBold2} />
              </View>
              {children}
            </WidthContainer>
            {footer && <WidthContainer style={styles.footer}>{footer}</WidthContainer>}
          </ScrollView>
        </ResponsiveContainer>
        {statusBarBand}
        <Toaster />
      </Container>
    </ScreenWrapperWithBarHeightOffset>
  );
}

/** Holds the one small button of a tip, at the right edge. */
export const TipButton = ({ children }: { children: ReactNode }) => (
  <View style={styles.button}>{children}</View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1 },
  /** On a phone held sideways it leaves room for the text. */
  hero: { width: "100%", aspectRatio: 375 / 236, ...css({ maxHeight: "50vh" }) },
  picture: { position: "absolute", inset: 0, width: "auto", height: "auto" },
  texts: { margin: size.ss8 },
  button: { minWidth: 149, marginRight: size.ss8, alignSelf: "flex-end" },
  footer: { marginTop: "auto", padding: size.ss8 },
});
