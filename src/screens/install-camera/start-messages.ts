/*
 * Holds the texts, as ids with English defaults, for the opening pages of a camera's set-up and
 * for the question asked before it is given up. Where the wording depends on the kind of camera, a
 * table is split into indoor and outdoor, and the page picks the half by its isOutdoor. Where
 * little differs, one flat table serves both kinds. Pages read the entries by key, and the
 * numbered steps of the overview are looked up by keys built at run time, so a renamed key has to
 * be followed on the page that uses it.
 */
import { defineMessages } from "@/texts/messages";

/**
 * SelectCameraType puts the title at the head of the screen and the subtitle above the choices as
 * body text. The last two entries label the rows that set isOutdoor to true and to false, so
 * swapping them would make a press choose the other kind.
 */
export const typeMessages = defineMessages({
  title: { id: "install-camera.select-camera-type.title", defaultMessage: "Camera" },
  subtitle: {
    id: "install-camera.select-camera-type.subtitle",
    defaultMessage: "Select the camera type you're setting up",
  },
  outdoor: { id: "install-camera.select-camera-type.outdoor", defaultMessage: "Vistel Outdoor" },
  indoor: { id: "install-camera.select-camera-type.indoor", defaultMessage: "Vistel" },
});

/** Asked before a set-up is given up. */
export const exitMessages = defineMessages({
  title: { id: "install-camera.exit.title", defaultMessage: "Quit the set-up?" },
  description: {
    id: "install-camera.exit.description",
    defaultMessage: "Your camera won't be ready to use. You can start again at any time.",
  },
  buttonDontQuit: { id: "install-camera.exit.button-dont-quit", defaultMessage: "Don't quit" },
  buttonQuit: { id: "install-camera.exit.button-quit", defaultMessage: "Quit" },
});

/**
 * OnboardingIntro takes the same four keys from whichever half it picks, so a key added or renamed
 * in one half belongs in the other too. The ids differ between the halves even where the words
 * agree, as with "Start", so each kind keeps an entry of its own and an edit to one leaves the
 * other as it was.
 */
export const introMessages = {
  indoor: defineMessages({
    title: { id: "install-camera.onboarding-intro.title", defaultMessage: "Corvel Vistel" },
    content1: {
      id: "install-camera.onboarding-intro.content1",
      defaultMessage: "Peace of mind when you're away.",
    },
    content2: {
      id: "install-camera.onboarding-intro.content2",
      defaultMessage:
        "Corvel Vistel starts recording when it detects motion or sound, and can send you a notification to your smartphone.",
    },
    buttonStart: { id: "install-camera.onboarding-intro.button-start", defaultMessage: "Start" },
  }),
  outdoor: defineMessages({
    title: { id: "install-camera.onboarding-intro-outdoor.title", defaultMessage: "Vistel Outdoor" },
    content1: {
      id: "install-camera.onboarding-intro-outdoor.content1",
      defaultMessage: "Protect your home with our smart outdoor security camera.",
    },
    content2: {
      id: "install-camera.onboarding-intro-outdoor.content2",
      defaultMessage:
        "Corvel Vistel Outdoor sends a notification to your smartphone when it detects motion, sound or people and helps you monitor the outside of your home wherever you are.",
    },
    buttonStart: { id: "install-camera.onboarding-intro-outdoor.button-start", defaultMessage: "Start" },
  }),
};

/**
 * One table for both kinds of camera, since the title alone depends on the kind. Each button has
 * two texts: the short one that is shown and an a11y one that is handed over as its label, so
 * "Accept" goes with "Accept button". The double asterisks in the link are part of the text that
 * TextWithLink receives, not a slip in the wording.
 */
export const privacyMessages = defineMessages({
  titleIndoor: { id: "install-camera.privacy-policy.title-indoor", defaultMessage: "Corvel Vistel" },
  titleOutdoor: { id: "install-camera.privacy-policy.title-outdoor", defaultMessage: "Vistel Outdoor" },
  description: {
    id: "install-camera.privacy-policy.description",
    defaultMessage: "This device is an advanced remote monitoring tool that collects data.",
  },
  link: {
    id: "install-camera.privacy-policy.link",
    defaultMessage: "Please see our **Privacy Policy** for details.",
  },
  buttonAccept: { id: "install-camera.privacy-policy.button-accept", defaultMessage: "Accept" },
  buttonDecline: { id: "install-camera.privacy-policy.button-decline", defaultMessage: "Decline" },
  a11yAccept: { id: "install-camera.privacy-policy.button-accept-a11y", defaultMessage: "Accept button" },
  a11yDecline: { id: "install-camera.privacy-policy.button-decline-a11y", defaultMessage: "Decline button" },
});

/**
 * The halves differ in shape: outdoor has a title, a content1 and four instructions, indoor has
 * three instructions and neither of the other two. InstallProcessOverview asks whether there is a
 * title before it uses one, and toSteps pairs instruction1Title with instruction1Subtitle, and so
 * on up to 4. A step numbered 5 wouldn't be shown until toSteps counts that far.
 */
export const overviewMessages = {
  indoor: defineMessages({
    instruction1Title: {
      id: "install-camera.install-process-overview.instruction-1-title",
      defaultMessage: "Bluetooth",
    },
    instruction1Subtitle: {
      id: "install-camera.install-process-overview.instruction-1-subtitle",
      defaultMessage: "Connect camera to your phone.",
    },
    instruction2Title: {
      id: "install-camera.install-process-overview.instruction-2-title",
      defaultMessage: "Wi-Fi",
    },
    instruction2Subtitle: {
      id: "install-camera.install-process-overview.instruction-2-subtitle",
      defaultMessage: "Connect camera to the internet.",
    },
    instruction3Title: {
      id: "install-camera.install-process-overview.instruction-3-title",
      defaultMessage: "Position and name",
    },
    instruction3Subtitle: {
      id: "install-camera.install-process-overview.instruction-3-subtitle",
      defaultMessage: "Find a location for your camera.",
    },
    buttonNext: { id: "install-camera.install-process-overview.button-next", defaultMessage: "Next" },
  }),
  outdoor: defineMessages({
    title: {
      id: "install-camera.outdoor-install-process-overview.title",
      defaultMessage: "Set up overview",
    },
    content1: {
      id: "install-camera.outdoor-install-process-overview.content1",
      defaultMessage: "Steps we'll take you through to set up your Vistel Outdoor",
    },
    instruction1Title: {
      id: "install-camera.outdoor-install-process-overview.instruction-1-title",
      defaultMessage: "Prepare camera",
    },
    instruction1Subtitle: {
      id: "install-camera.outdoor-install-process-overview.instruction-1-subtitle",
      defaultMessage: "Loosen security screw & plug in.",
    },
    instruction2Title: {
      id: "install-camera.outdoor-install-process-overview.instruction-2-title",
      defaultMessage: "Bluetooth",
    },
    instruction2Subtitle: {
      id: "install-camera.outdoor-install-process-overview.instruction-2-subtitle",
      defaultMessage: "Connect camera to your phone.",
    },
    instruction3Title: {
      id: "install-camera.outdoor-install-process-overview.instruction-3-title",
      defaultMessage: "Wi-Fi",
    },
    instruction3Subtitle: {
      id: "install-camera.outdoor-install-process-overview.instruction-3-subtitle",
      defaultMessage: "Connect camera to the internet.",
    },
    instruction4Title: {
      id: "install-camera.outdoor-install-process-overview.instruction-4-title",
      defaultMessage: "Name",
    },
    instruction4Subtitle: {
      id: "install-camera.outdoor-install-process-overview.instruction-4-subtitle",
      defaultMessage: "Name your camera.",
    },
    buttonNext: { id: "install-camera.outdoor-install-process-overview.button-next", defaultMessage: "Next" },
  }),
};

/**
 * The number in the subtitle is plain text, not counted: "1. Prepare camera" repeats the first
 * step of the outdoor overview, so reordering or renaming that step means changing this one by
 * hand. The table has no button text because SecurityScrew takes its "Next" from stepMessages.
 */
export const screwMessages = defineMessages({
  subtitle: { id: "install-camera.security-screw.subtitle", defaultMessage: "1. Prepare camera" },
  title: { id: "install-camera.security-screw.title", defaultMessage: "Loosen the security screw" },
  content1: {
    id: "install-camera.security-screw.content1",
    defaultMessage:
      "Loosen the screw under the camera with the screwdriver from the box, and take the camera off its mount.",
  },
  content2: {
    id: "install-camera.security-screw.content2",
    defaultMessage: "Then plug the camera in near you. You'll fit it to the wall later.",
  },
});
