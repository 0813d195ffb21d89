/*
 * Puts together a set-up page from a back handler, a header and a `HeroScreen` whose content
 * scrolls. `HeroPage` makes one header bar and places it above the content, or hands it to the
 * hero when there is a picture. The same `backAction` serves the header's button and the phone's
 * back control.
 */
import { memo, type ReactNode } from "react";
import { StyleSheet } from "react-native";
import type { ImageSource } from "@/components/cached-image/picture-view";
import { useStatusBarHeight } from "@/components/layout/status-bar";
import { CorvelBackHandler } from "@/components/screen/back-handler";
import { Container, Content } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { ContentBox } from "@/components/text/content-styles";
import type { MessageDescriptor } from "@/texts/messages";
import { HeroScreen } from "./hero-screen";
import { ContentScrollView, FlexWrapper, HeaderContent } from "./page-styles";

const doNothing = () => {};

interface HeaderBarProps {
  title?: MessageDescriptor | string;
  /** Without it neither the button nor the phone's back control does anything. */
  backAction?: () => void;
  /**
   * Must be set on its own: leaving out `backAction` does not hide the button.
   */
  hideBackButton?: boolean;
  /**
   * Changes the icon only; the press still runs `backAction`.
   */
  isCancel?: boolean;
}

function HeaderBar({ title, backAction = doNothing, hideBackButton, isCancel }: HeaderBarProps) {
  return (
    <HeaderContent marginTop={useStatusBarHeight()}>
      <Header
        transparent
        hideSettings
        title={title}
        backIcon={isCancel ? "CLOSE" : "BACK"}
        hideBackButton={hideBackButton}
        onPressBack={backAction}
      />
    </HeaderContent>
  );
}

interface ScreenProps extends HeaderBarProps {
  /** The cover picture. It starts under the status bar, with the header over it. */
  imageSource?: ImageSource;
  /**
   * Sets a least height of 150 for the hero, not a fixed one.
   */
  largerImage?: boolean;
  children?: ReactNode;
}

function HeroPage({ imageSource, largerImage = false, children, ...header }: ScreenProps) {
  // Given to `HeroScreen` as a function, since that one chooses the place: over the picture on an
  // upright screen, above both halves on a turned one.
  const headerBar = <HeaderBar {...header} />;
  // Pulls the page up by the height of the status bar, and `HeaderBar` moves the header down by
  // the same amount. With a bar of 24, the picture starts at -24 and the header keeps clear of the
  // bar. Change both together.
  return (
    <FlexWrapper marginTop={-useStatusBarHeight()}>
      <CorvelBackHandler backAction={header.backAction ?? doNothing}>
        <Container>
          {!imageSource && headerBar}
          <Content contentAlignment="stretch">
            <HeroScreen
              hasMask={false}
              coverImage={imageSource}
              tabletPortraitHeight={760}
              tabletLandscapeHeight={560}
              minHeight={largerImage ? 150 : undefined}
              renderHeaderContent={imageSource ? () => headerBar : undefined}
            >
              <ContentBox fullWidth style={styles.content}>
                <ContentScrollView>{children}</ContentScrollView>
              </ContentBox>
            </HeroScreen>
          </Content>
        </Container>
      </CorvelBackHandler>
    </FlexWrapper>
  );
}

/** A page of a set-up: a picture, and a text with buttons that scrolls. */
export const Screen = Object.assign(memo(HeroPage), { options: { popGesture: false } });

/**
 * With a basis of 0 the box is sized by the free room and not by its text, so a long text scrolls
 * inside.
 */
const styles = StyleSheet.create({ content: { flexGrow: 2, flexShrink: 1, flexBasis: 0 } });
