/*
 * Turns what a hint holds into a box of text or a picture, and into what a press on it does. The
 * cases are tried from the top and the first that fits wins, so their order is a ranking: route,
 * url, external url, image, base64 image, video, plain text. No state is kept; the delay and the
 * dimming go on to the boxes as they came.
 */
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { openLink } from "@/phone/open-link";
import type { ChatTooltip } from "@/state/troubleshooting/chat-items";
import { showImageModal } from "./image-preview";
import { spokenMessages } from "./messages";
import { TooltipComponent, TooltipImageComponent } from "./tooltip-boxes";

const closeWebPage = () => void corvelNavigate.dismissModal();

/**
 * Puts the type in front, so the input must be bare base64 without a prefix of its own.
 */
const toJpeg = (base64: string) => `data:image/jpeg;base64,${base64}`;

interface ChatHintProps {
  tooltip: ChatTooltip;
  isDisabled?: boolean;
  animationDelay?: number;
}

/** The hint of an item. What it looks like and opens follows from what it holds. */
export function ChatHint({ tooltip, ...common }: ChatHintProps) {
  const { description, route, url, externalurl, image, isLargeImage, isFullScreen, video, thumb } = tooltip;
  const { isTipLabelVisible } = tooltip;
  const tip = (onPress?: () => void) =>
    description && (
      <TooltipComponent
        {...common}
        text={description}
        isTipLabelVisible={isTipLabelVisible}
        onPress={onPress}
      />
    );
  // A link counts only together with a description, which is the text to press. Without one, the
  // cases further down are tried.
  if (description && route) return tip(() => void corvelNavigate.push(route));
  if (description && url) {
    return tip(() => void corvelNavigate.showModal(screenIds.webView, { url, backAction: closeWebPage }));
  }
  if (description && externalurl) return tip(() => void openLink(externalurl));
  if (image) {
    const preview = () => showImageModal(image, isFullScreen);
    const picture = (
      <TooltipImageComponent
        {...common}
        source={image}
        label={description}
        isLargeImage={isLargeImage}
        onPress={preview}
      />
    );
    // A large picture takes the description as its label instead of a box of text. Another one
    // with a description waits behind that text, which opens it, unless isImageInline puts both in
    // the chat.
    if (!description || isLargeImage) return picture;
    if (!tooltip.isImageInline) return tip(preview);
    return (
      <>
        {tip()}
        {picture}
      </>
    );
  }
  if (tooltip.base64Image) {
    return <TooltipImageComponent {...common} source={toJpeg(tooltip.base64Image)} height={140} />;
  }
  // Both are needed: the thumb is the picture to press, and the video is what opens.
  if (video && thumb) {
    return (
      <TooltipImageComponent
        {...common}
        source={toJpeg(thumb)}
        label={spokenMessages.video}
        hint={spokenMessages.videoHint}
        onPress={() => void openLink(video)}
      />
    );
  }
  return (
    description && (
      <TooltipComponent
        {...common}
        text={description}
        isTipLabelVisible={isTipLabelVisible}
        tipLabel={tooltip.tipLabel}
      />
    )
  );
}
