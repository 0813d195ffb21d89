/*
 * Fills the screen with an introduction to Keepward, with one button to close it and one to watch
 * a video. Both go through the same close function, which writes a flag to the app settings.
 * Nothing here hides the overlay: that is up to the caller, through isOpen.
 */
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { CorvelSafeView } from "@/components/layout/safe-view";
import { OverlayModal } from "@/components/modal/overlay-modal";
import { NO_SURFACE } from "@/components/modal/use-surface-tap";
import { Icon } from "@/icons/icon";
import { setAppSettings } from "@/state/app-settings/actions";
import { SEEN_KEEPWARD_LITE } from "@/state/app-settings/keys";
import { openWeb } from "@/state/application/actions";
import { getConfigText } from "@/state/config/selectors";
import type { RootState } from "@/state/root-reducer";
import { messages as general } from "@/texts/general";
import { TextMedium4, TextMedium6, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { introMessages as messages } from "./messages";

/**
 * The address is looked up in the config by its key, so it isn't written into the component.
 */
const getVideo = (state: RootState) => getConfigText(state, "help:keepwardVideoUrl");

/** Tells once what Keepward is. Every way out of it counts as having read it. */
export function KeepwardLiteIntro({ isOpen }: { isOpen: boolean }) {
  const dispatch = useDispatch();
  const video = useSelector(getVideo);
  // Stores only the flag that the introduction was seen. No local state changes, so the caller has
  // to derive isOpen from something that follows this flag.
  const close = () => void dispatch(setAppSettings({ [SEEN_KEEPWARD_LITE]: true }));
  // The flag is set before the browser is opened, so watching the video counts as seen even if the
  // user doesn't come back to the app.
  const watch = () => {
    close();
    dispatch(openWeb(video));
  };
  // A close request from the overlay itself runs the same function as the button, so it sets the
  // flag too.
  return (
    <OverlayModal isModalOpen={isOpen} animationType="fade" onRequestClose={close}>
      <CorvelSafeView style={styles.page}>
        <View style={styles.picture}>
          <Icon type="SHIELD" size="XXLARGE" colour={theme.colors.ultraTransparentWhite} />
        </View>
        <View {...NO_SURFACE} style={styles.close}>
          <Button.Secondary
            isXSmall
            inlineBlock
            message={general.close}
            a11yMessage={messages.closeButtonA11y}
            a11yHint={messages.closeButtonA11yHint}
            onPress={close}
          />
        </View>
        <View style={styles.content}>
          <TextMedium4 style={styles.text}>{messages.titleSmall}</TextMedium4>
          <TextMedium6 role="heading" style={styles.text}>
            {messages.titleLarge}
          </TextMedium6>
          <TextRegular3 style={styles.text}>{messages.body}</TextRegular3>
        </View>
        <View {...NO_SURFACE}>
          <Button.SemiTransparent
            message={messages.button}
            a11yRole="link"
            a11yMessage={messages.buttonA11y}
            a11yHint={messages.buttonA11yHint}
            hasNoMargin
            onPress={watch}
          />
        </View>
      </CorvelSafeView>
    </OverlayModal>
  );
}

/**
 * The picture lies behind the rest, because it is drawn first, and lets touches through. Its scale
 * changes only what is painted: a shield of 100 points appears 400 wide but still takes up 100 in
 * the layout. The automatic top margin of the content takes the free height, which leaves the
 * close button at the top and pushes the texts and the video button down.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    justifyContent: "space-between",
    gap: size.ss8,
    padding: size.ss8,
    backgroundColor: theme.colors.sapphire,
    backgroundImage: "linear-gradient(to right, rgba(0, 0, 0, 0.5), rgba(0, 0, 0, 0))",
  },
  picture: {
    position: "absolute",
    inset: 0,
    alignItems: "center",
    justifyContent: "center",
    transform: [{ scale: 4 }],
    pointerEvents: "none",
  },
  close: { flexDirection: "row" },
  content: { gap: size.ss5, marginTop: "auto", maxWidth: 480 },
  text: { color: theme.colors.white },
});
