import { isValidElement, type ReactNode, useSyncExternalStore } from "react";
import { type ImageProps, StyleSheet, View } from "react-native";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Alert } from "@/components/alert/alert";
import { HeroScreen } from "@/components/hero/hero-screen";
import { useBox } from "@/components/layout-aware/layout-aware";
import { useBackControl } from "@/components/screen/back-handler";
import { Header } from "@/components/screen/screen-header";
import { MAX_WIDTH } from "@/components/screen/width-container";
import { windowSize } from "@/phone/window";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { size, theme } from "@/theme/theme";
import type { SetUpPicture } from "./picture";

interface InstallScreenProps {
  children?: ReactNode;
  /** The way back, also by the phone's own button. */
  backAction?: () => void;
  hideBackButton?: boolean;
  /** Leaving here gives the set-up up, so a cross stands in place of the arrow. */
  isCancel?: boolean;
  a11yBackMessage?: MessageDescriptor;
  a11yBackHintMessage?: SpokenText;
  a11yFocusOnTitle?: boolean;
  imageSource?: SetUpPicture;
  resizeMode?: ImageProps["resizeMode"];
  hasBackground?: boolean;
  hasMask?: boolean;
  /** A lower picture. */
  isShort?: boolean;
  qaName?: string;
  hideSettings?: boolean;
  title?: MessageDescriptor;
  hideHeader?: boolean;
  /** The content takes the whole width. */
  isFullWidth?: boolean;
  /** Less room below the picture, and above it. */
  collapse?: boolean;
  collapseTop?: boolean;
  /** The alerts with a fixed id that show here besides the generic ones; without the list all do. */
  includedAlerts?: readonly string[];
}

/** How much there must be for a picture to leave enough to its page, upright and sideways. */
const ROOM = { upright: 520, sideways: 180 };

/** Under a long alert on a small screen, a picture would push the content out. */
function useRoomForPicture() {
  const { layout, box } = useBox();
  const { width, height } = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  const needed = height > width ? ROOM.upright : ROOM.sideways;
  return { box, hasRoom: layout.height === 0 || layout.height >= needed };
}

/** A page of a set-up with a picture at its top. */
export function InstallScreen(props: InstallScreenProps) {
  const { children, backAction, hideBackButton = false, isCancel, title } = props;
  const { hasBackground = true, hasMask = false, isShort, resizeMode, hideHeader = false } = props;
  const { isFullWidth = false, collapse = false, collapseTop = false, qaName } = props;
  const hasWayBack = backAction !== undefined && !hideBackButton;
  useBackControl(() => backAction?.(), hasWayBack);
  const { box, hasRoom } = useRoomForPicture();
  const imageSource = hasRoom ? props.imageSource : undefined;
  const isDrawing = isValidElement(imageSource);
  const { key, ...spoken } = getA11yQAProps({ accessible: false }, ...(qaName ? [qaName] : []));
  return (
    <View key={key} {...spoken} style={styles.page}>
      {!hideHeader && (
        <Header
          title={title}
          backAction={backAction}
          hideBackButton={!hasWayBack}
          backIcon={isCancel ? "CLOSE" : undefined}
          a11yBackMessage={props.a11yBackMessage}
          a11yBackHintMessage={props.a11yBackHintMessage}
          a11yFocusOnTitle={props.a11yFocusOnTitle}
          hideSettings={props.hideSettings}
        />
      )}
      <Alert includedAlerts={props.includedAlerts} />
      <View {...box} style={styles.room}>
        <HeroScreen
          coverImage={isDrawing ? undefined : imageSource}
          heroChildren={isDrawing && <View style={styles.drawing}>{imageSource}</View>}
          isGreedy={!isShort}
          verticalCenter
          {...{ isShort, hasMask, hasBackground, resizeMode }}
        >
          <View
            style={[
              styles.content,
              isFullWidth && styles.fullWidth,
              (collapse || collapseTop) && styles.collapse,
            ]}
          >
            {children}
          </View>
        </HeroScreen>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignSelf: "stretch",
    backgroundColor: theme.colors.white,
    // A focus on what lies below the screen would scroll the header out for good.
    ...css({ overflow: "clip" }),
  },
  room: { flex: 1, minHeight: 0 },
  drawing: { alignItems: "center", paddingVertical: size.ss6 },
  content: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: 0,
    alignSelf: "center",
    width: "100%",
    maxWidth: MAX_WIDTH,
    paddingHorizontal: size.ss8,
    paddingTop: size.ss8,
  },
  fullWidth: { maxWidth: "100%", paddingHorizontal: 0 },
  collapse: { paddingTop: size.ss4 },
});
