import type { ReactNode } from "react";
import { type ImageProps, StyleSheet, View } from "react-native";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Alert } from "@/components/alert/alert";
import { useBackControl } from "@/components/screen/back-handler";
import { Header } from "@/components/screen/screen-header";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { size, theme } from "@/theme/theme";
import type { SetUpPicture } from "./picture";
import { PictureLayout } from "./picture-layout";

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
  /** The texts speak of the picture, so it stays. */
  isPictureNeeded?: boolean;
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

/** A page of a set-up with a picture at its top. */
export function InstallScreen(props: InstallScreenProps) {
  const { children, backAction, hideBackButton = false, isCancel, title } = props;
  const { hasBackground, hasMask, isShort, resizeMode, hideHeader = false } = props;
  const { isFullWidth = false, collapse = false, collapseTop = false, qaName } = props;
  const hasWayBack = backAction !== undefined && !hideBackButton;
  useBackControl(() => backAction?.(), hasWayBack);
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
      <PictureLayout
        picture={props.imageSource}
        {...{ isShort, hasMask, hasBackground, resizeMode }}
        isNeeded={props.isPictureNeeded}
        contentStyle={[isFullWidth && styles.fullWidth, (collapse || collapseTop) && styles.collapse]}
      >
        {children}
      </PictureLayout>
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
  fullWidth: { maxWidth: "100%", paddingHorizontal: 0 },
  collapse: { paddingTop: size.ss4 },
});
