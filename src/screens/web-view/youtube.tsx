/*
 * Shows a video in a full-screen modal, in an embedded player on a dark ground. Off iOS a touch
 * area lies over the player, so taps never reach it but lead to the watch page and dismiss the
 * modal. The configuration can replace the addresses of both the player and the watch page.
 */
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { FullScreenModalNative } from "@/components/pages/full-screen-modal";
import { StyledWebView } from "@/components/web-view/web-view";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { openLink } from "@/phone/open-link";
import { isIos } from "@/phone/profile";
import { getConfig } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";
import { theme } from "@/theme/theme";

const messages = defineMessages({ player: { id: "video.player", defaultMessage: "Video" } });

/** The video's id completes it. */
const PLAYER = "https://www.youtube-nocookie.com/embed/";
/** A phone that has the service's app opens this page in it. */
const WATCH_PAGE = "https://www.youtube.com/watch";

/**
 * The cast checks nothing, so a configured value has to be text. If it is absent, the callers fall
 * back to their constants.
 */
const useSetting = (key: string) => useStored(getConfig, key) as string | undefined;

const dismissModal = () => void corvelNavigate.dismissModal();

interface VideoProps {
  videoId: string;
  closeVideo: () => void;
}

/** Plays in place on an iPhone. Elsewhere a tap opens the video outside the app. */
function Video({ videoId, closeVideo }: VideoProps) {
  // The id is joined on directly, so a configured player address has to end where the id begins.
  // The watch page must come without a query, as one is added to it.
  const player = useSetting("videos:player") ?? PLAYER;
  const watchPage = useSetting("videos:watch") ?? WATCH_PAGE;
  // Keeps characters in an id from changing the address: "a/b" becomes "a%2Fb".
  const id = encodeURIComponent(videoId);
  const openOutside = () => {
    openLink(`${watchPage}?v=${id}`);
    // Closes the modal too, so a user who returns to the app is back on the screen below.
    closeVideo();
  };
  // Starts by itself only on iOS. Elsewhere the player is just what the user sees under the touch
  // area, and the video is watched outside.
  const query = isIos() ? "?playsinline=1&autoplay=1" : "?playsinline=1";
  return (
    <View style={styles.player}>
      <StyledWebView
        source={{ uri: `${player}${id}${query}` }}
        title={messages.player}
        allow="autoplay; fullscreen"
      />
      {!isIos() && (
        <Touchable
          a11y={{ label: messages.player, hint: a11yMessages.a11yExternalLink, role: "button" }}
          qa={["video", "player"]}
          onPress={openOutside}
          style={styles.cover}
        />
      )}
    </View>
  );
}

/** A help video over the current screen. */
export const Youtube = ({ video, componentId }: { video: { videoId: string }; componentId?: string }) => (
  <FullScreenModalNative close={dismissModal} closeButtonColor={theme.colors.white} componentId={componentId}>
    <View style={styles.container}>
      <Video videoId={video.videoId} closeVideo={dismissModal} />
    </View>
  </FullScreenModalNative>
);

const styles = StyleSheet.create({
  container: { flex: 1, justifyContent: "center", backgroundColor: "rgba(0, 0, 0, 0.9)" },
  player: { width: "100%", height: 240 },
  cover: { position: "absolute", inset: 0 },
});
