/*
 * Defines texts of the chat as descriptors, each an id with an English default, which components
 * pass on or format when they draw. The ids tie them to the translations, so a key on the left can
 * be renamed within the code, an id only together with its translations.
 */
import { defineMessages } from "@/texts/messages";

/** What stands before a hint. */
export const tipLabels = defineMessages({
  tip: { id: "application.ts.tooltip.tip", defaultMessage: "Tip:" },
  efficiencyTip: { id: "application.ts.tooltip.efficiency-tip", defaultMessage: "Efficiency tip:" },
});

/** What a screen reader says of a picture or an icon. */
export const spokenMessages = defineMessages({
  picture: { id: "troubleshooting.a11y.picture", defaultMessage: "Picture" },
  pictureHint: { id: "troubleshooting.a11y.picture-hint", defaultMessage: "Double tap to see it large" },
  video: { id: "troubleshooting.a11y.video", defaultMessage: "Video" },
  videoHint: { id: "troubleshooting.a11y.video-hint", defaultMessage: "Double tap to watch it" },
  thumbUp: { id: "troubleshooting.a11y.thumb-up", defaultMessage: "Thumb up" },
  thumbDown: { id: "troubleshooting.a11y.thumb-down", defaultMessage: "Thumb down" },
});

/**
 * Unpacked at once, so that other modules import the one descriptor by its name.
 */
export const { troubleshoot } = defineMessages({
  troubleshoot: { id: "troubleshooting.troubleshoot", defaultMessage: "Troubleshoot" },
});
