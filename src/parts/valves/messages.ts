/*
 * Declares the default English texts for choosing how a valve is mounted and for explaining its
 * calibration. The ids are the keys of the Italian texts, so the two files have to change
 * together.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The names vertical and horizontal are also those of the drawings, and the page uses one name to
 * look up both. The hint is filled with the button's own text, as in "mounted like this:
 * Vertical".
 */
export const orientationMessages = defineMessages({
  description: {
    id: "trv-orientation.description",
    defaultMessage:
      "Your Radiator Valve needs to know how it's mounted to measure the temperature accurately. Choose the picture that looks like your radiator.",
  },
  vertical: { id: "trv-orientation.vertical", defaultMessage: "Vertical" },
  horizontal: { id: "trv-orientation.horizontal", defaultMessage: "Horizontal" },
  buttonHint: {
    id: "trv-orientation.button-hint",
    defaultMessage: "Double tap if your Radiator Valve is mounted like this: {orientation}",
  },
});

/**
 * The picture's text is the label of the drawing and isn't printed on the page. The title appears
 * only where the page asks for it.
 */
export const calibrationProcessMessages = defineMessages({
  title: { id: "trv.about-calibration.title", defaultMessage: "About calibration" },
  picture: {
    id: "trv.about-calibration.picture",
    defaultMessage: "The small metal pin that stands out where a valve is screwed on to a radiator",
  },
  paragraph1: {
    id: "trv.about-calibration.paragraph1",
    defaultMessage:
      "A Radiator Valve presses on a small pin to let less hot water into your radiator, and lets go of it to let in more.",
  },
  paragraph2: {
    id: "trv.about-calibration.paragraph2",
    defaultMessage:
      "No two pins are the same. During calibration your Radiator Valve learns exactly how far to press yours, so that the room gets warm without wasting heat.",
  },
  paragraph3: {
    id: "trv.about-calibration.paragraph3",
    defaultMessage:
      "Your radiator is turned off for one hour to cool down. Then the heat slowly goes up until the valve has found the right place. This may take up to four hours in total.",
  },
  paragraph4: {
    id: "trv.about-calibration.paragraph4",
    defaultMessage:
      "Leave your heating on until calibration has finished. You don't need to keep the app open: we'll let you know here.",
  },
});
