/*
 * Defines the English texts of the set-up, one group for each page or question, as descriptors
 * made of an id and a default text. Pages import a group and pass its descriptors on, and the text
 * is formatted where it is shown. The id is the key under which it-it.ts holds the Italian, so it
 * has to stay the same in both places, while the field names matter to the components. Several
 * texts quote a button or carry a step number, which ties groups to one another.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The title is what a home without a hub sees first, and the test of the opening page looks for it
 * word for word.
 */
export const getStartedMessages = defineMessages({
  buttonStart: { id: "install-quenta.get-started.button-start", defaultMessage: "Start" },
  contentOne: {
    id: "install-quenta.get-started.content-one",
    defaultMessage: "Hub Orbit is the heart of your smart home.",
  },
  contentTwo: {
    id: "install-quenta.get-started.content-two",
    defaultMessage:
      "It connects your Corvel devices, detects important sounds around your home, and lets you listen to them in the app.",
  },
  title: { id: "install-quenta.get-started.title", defaultMessage: "Our most advanced Hub yet" },
});

/**
 * Stands in for the first page when the home already has an audio hub. The button closes the
 * set-up and opens the settings of that hub, where its Wi-Fi can be changed, which is what the
 * content promises.
 */
export const hubOfHomeMessages = defineMessages({
  title: { id: "install-quenta.hub-of-home.title", defaultMessage: "Your home has a Hub Orbit" },
  content: {
    id: "install-quenta.hub-of-home.content",
    defaultMessage: "There can be only one in a home. If it needs another Wi-Fi, go to its settings.",
  },
  buttonSettings: { id: "install-quenta.hub-of-home.button-settings", defaultMessage: "Hub settings" },
});

/**
 * Tells the user to go by the spinning blue light, the same sign that `positionPowerIntroMessages`
 * and `bluetoothCantFindDeviceMessages` name. If the sign of a hub that is ready changes, these
 * texts change together.
 */
export const otherHubMessages = defineMessages({
  title: { id: "install-quenta.other-hub.title", defaultMessage: "That's another Hub Orbit" },
  content: {
    id: "install-quenta.other-hub.content",
    defaultMessage:
      "It isn't the one in your home. Make sure that the blue light on yours is spinning, and choose that one.",
  },
});

/**
 * The double asterisks in `contentTwo` mark the part that stands out, and a translation needs them
 * around its own words for it. "Decline" leads to the question in `exitMessages` during an
 * ordinary set-up.
 */
export const privacyPolicyMessages = defineMessages({
  buttonAccept: { id: "install-quenta.privacy-policy.button-accept", defaultMessage: "Accept" },
  buttonDecline: { id: "install-quenta.privacy-policy.button-decline", defaultMessage: "Decline" },
  contentOne: {
    id: "install-quenta.privacy-policy.content-one",
    defaultMessage: "This device is an advanced remote monitoring tool that collects data.",
  },
  contentTwo: {
    id: "install-quenta.privacy-policy.content-two",
    defaultMessage: "Please see our **Privacy Policy** for details.",
  },
  title: { id: "install-quenta.privacy-policy.title", defaultMessage: "Hub Orbit" },
});

/**
 * A title and a description with the same ending belong to one step. The ids don't quite follow
 * the field names: the one for `buttonNext` also lies under `description`, so look an id up here
 * instead of deriving it.
 */
export const onboardingStepsListMessages = defineMessages({
  buttonNext: { id: "install-quenta.onboarding-steps-list.description.button-next", defaultMessage: "Next" },
  descriptionBluetooth: {
    id: "install-quenta.onboarding-steps-list.description.bluetooth",
    defaultMessage: "Connect Hub Orbit to your phone",
  },
  descriptionPositionPower: {
    id: "install-quenta.onboarding-steps-list.description.position-power",
    defaultMessage: "Find a location for Hub Orbit",
  },
  descriptionWifi: {
    id: "install-quenta.onboarding-steps-list.description.wifi",
    defaultMessage: "Connect Hub Orbit to the internet",
  },
  titleBluetooth: { id: "install-quenta.onboarding-steps-list.title.bluetooth", defaultMessage: "Bluetooth" },
  titlePositionPower: {
    id: "install-quenta.onboarding-steps-list.title.position-power",
    defaultMessage: "Position & Power",
  },
  titleWifi: { id: "install-quenta.onboarding-steps-list.title.wifi", defaultMessage: "Wi-Fi" },
});

/**
 * `contentTwo` quotes the text of `buttonNext`, so the two must change together. The "1." in the
 * subtitle is plain text: position and power is step 1, Bluetooth step 2 and Wi-Fi step 3, and a
 * change of order means renumbering by hand.
 */
export const positionPowerIntroMessages = defineMessages({
  buttonNext: { id: "install-quenta.position-power-intro.button-next", defaultMessage: "Next" },
  contentOne: {
    id: "install-quenta.position-power-intro.content-one",
    defaultMessage:
      "To get the best coverage within your home, place your hub on a table or shelf in a central location.",
  },
  contentTwo: {
    id: "install-quenta.position-power-intro.content-two",
    defaultMessage: "When your hub shows a spinning blue light, tap 'Next'.",
  },
  subtitle: { id: "install-quenta.position-power-intro.subtitle", defaultMessage: "1. Position & Power" },
  title: { id: "install-quenta.position-power-intro.title", defaultMessage: "Plug in your Hub Orbit" },
});

/**
 * Also the first page of a change of Wi-Fi, where step 1 is skipped although the subtitle still
 * says "2.". The text "Find Hub" is quoted by `bluetoothEnableMessages.contentThree`.
 */
export const bluetoothConnectIntroMessages = defineMessages({
  buttonFindHub: { id: "install-quenta.bluetooth-connect-intro.button-find-hub", defaultMessage: "Find Hub" },
  contentOne: {
    id: "install-quenta.bluetooth-connect-intro.content-one",
    defaultMessage: "Now you need to connect your Hub Orbit to your phone using Bluetooth.",
  },
  contentTwo: {
    id: "install-quenta.bluetooth-connect-intro.content-two",
    defaultMessage: "Keep your phone near to Hub Orbit during setup.",
  },
  subtitle: { id: "install-quenta.bluetooth-connect-intro.subtitle", defaultMessage: "2. Bluetooth" },
  title: { id: "install-quenta.bluetooth-connect-intro.title", defaultMessage: "Connect to Hub Orbit" },
});

/**
 * Titles for the progress of connecting. Bluetooth has a text just for the time it is connecting,
 * while Corvel has one for connecting and one for connected.
 */
export const connectingMessages = defineMessages({
  titleBluetoothConnecting: {
    id: "install-quenta.connecting-to.title-bluetooth-connecting",
    defaultMessage: "Connecting to Bluetooth",
  },
  titleCorvelConnected: {
    id: "install-quenta.connecting-to.title-corvel-connected",
    defaultMessage: "Connected to Corvel",
  },
  titleCorvelConnecting: {
    id: "install-quenta.connecting-to.title-corvel-connecting",
    defaultMessage: "Connecting to Corvel",
  },
});

/**
 * Two cases told apart by the light, each a title with the description of the same ending: a solid
 * light calls for a restart of the hub, a spinning one for coming closer and trying again. Mixing
 * the pairs would give the wrong advice.
 */
export const bluetoothConnectionFailedMessages = defineMessages({
  buttonTryAgain: {
    id: "install-quenta.bluetooth-connection-failed.button-try-again",
    defaultMessage: "Try Again",
  },
  descriptionSolidBlueLight: {
    id: "install-quenta.bluetooth-connection-failed.description-solid-blue-light",
    defaultMessage: "You will need to switch the Hub off and on again.",
  },
  descriptionSpinningBlueLight: {
    id: "install-quenta.bluetooth-connection-failed.description-spinning-blue-light",
    defaultMessage: "Move closer to the Hub and try again.",
  },
  subtitle: {
    id: "install-quenta.bluetooth-connection-failed.subtitle",
    defaultMessage: "Bluetooth connection failed",
  },
  title: { id: "install-quenta.bluetooth-connection-failed.title", defaultMessage: "Check Hub Orbit status" },
  titleSolidBlueLight: {
    id: "install-quenta.bluetooth-connection-failed.title-solid-blue-light",
    defaultMessage: "Solid blue light?",
  },
  titleSpinningBlueLight: {
    id: "install-quenta.bluetooth-connection-failed.title-spinning-blue-light",
    defaultMessage: "Spinning blue light?",
  },
});

/**
 * The title speaks of Bluetooth and the content of Location Services, because on Android a
 * Bluetooth scan can depend on location being switched on.
 */
export const locationServiceEnableMessages = defineMessages({
  buttonTryAgain: {
    id: "install-quenta.location-service-enable.button-try-again",
    defaultMessage: "Try Again",
  },
  contentOne: {
    id: "install-quenta.location-service-enable.content-one",
    defaultMessage: "Please enable Location Services and try again.",
  },
  title: { id: "install-quenta.location-service-enable.title", defaultMessage: "Bluetooth scanning failed" },
});

/**
 * Step 3, as numbered in the subtitle. `contentTwo` prepares the user for what follows the
 * connection, registering and downloading, so that the wait is expected.
 */
export const wifiConnectIntroMessages = defineMessages({
  buttonFindWifi: { id: "install-quenta.wifi-connect-intro.button-find-wifi", defaultMessage: "Find Wi-Fi" },
  contentOne: {
    id: "install-quenta.wifi-connect-intro.content-one",
    defaultMessage: "Now you need to connect Hub Orbit to your Wi-Fi network.",
  },
  contentTwo: {
    id: "install-quenta.wifi-connect-intro.content-two",
    defaultMessage: "Once connected we'll register your hub and download the latest updates.",
  },
  subtitle: { id: "install-quenta.wifi-connect-intro.subtitle", defaultMessage: "3. Wi-Fi" },
  title: { id: "install-quenta.wifi-connect-intro.title", defaultMessage: "Connect to Wi-Fi" },
});

/**
 * The ids end in `button1` and `button2`, so only the field names tell them apart: the first sends
 * NEXT, the second FINISH. The test compares both texts in this order.
 */
export const onboardingCompleteMessages = defineMessages({
  title: { id: "install-quenta.onboarding-complete.title", defaultMessage: "Hub Orbit setup complete" },
  contentOne: {
    id: "install-quenta.onboarding-complete.content-one",
    defaultMessage:
      "Your Corvel Hub Orbit is all set up! You can now set up your other Corvel devices and enable sound detection.",
  },
  installAnotherDevice: {
    id: "install-quenta.onboarding-complete.button1",
    defaultMessage: "Install a device",
  },
  exitKeepwardSetup: {
    id: "install-quenta.onboarding-complete.button2",
    defaultMessage: "Exit Keepward setup",
  },
});

/**
 * `contentTwo` begins with what happens "then", which refers to the end of the download in
 * `contentOne`. OnboardingCompleteClassic therefore lists them in this order.
 */
export const onboardingCompleteClassicMessages = defineMessages({
  buttonFinish: { id: "install-quenta.onboarding-complete-classic.button-finish", defaultMessage: "Finish" },
  contentOne: {
    id: "install-quenta.onboarding-complete-classic.content-one",
    defaultMessage:
      "Your Hub Orbit is now set up and downloading the latest updates; we'll let you know when it's done.",
  },
  contentTwo: {
    id: "install-quenta.onboarding-complete-classic.content-two",
    defaultMessage: "You will then be able to set up other Corvel devices and enable sound detection.",
  },
  title: { id: "install-quenta.onboarding-complete-classic.title", defaultMessage: "Complete" },
});

/**
 * The words of the id stand in another order than in the name of the group:
 * `wifi-password-change-complete` against `wifiChangePasswordComplete`. A search for one does not
 * find the other.
 */
export const wifiChangePasswordCompleteMessages = defineMessages({
  buttonDone: { id: "install-quenta.wifi-password-change-complete.button-done", defaultMessage: "Done" },
  contentOne: {
    id: "install-quenta.wifi-password-change-complete.content-one",
    defaultMessage: "Your Wi-Fi has been updated",
  },
  title: { id: "install-quenta.wifi-password-change-complete.title", defaultMessage: "Congratulations!" },
});

/**
 * The keys are the props of SupportPage, into which the group is spread, so a renamed key no
 * longer reaches the page. SupportPage fills `{supportHours}`: with the hours "9 to 5" the content
 * ends in "We’re open 9 to 5".
 */
export const onboardingFailedMessages = defineMessages({
  buttonContactUs: { id: "install-quenta.onboarding-failed.button-contact-us", defaultMessage: "Contact us" },
  content: {
    id: "install-quenta.onboarding-failed.content",
    defaultMessage: "Please contact our customer support. We’re open {supportHours}",
  },
  title: { id: "install-quenta.onboarding-failed.title", defaultMessage: "Connecting to Corvel failed" },
});

/**
 * Carries the "2." of `bluetoothConnectIntroMessages`, since choosing a device is still part of
 * the Bluetooth step.
 */
export const bluetoothDiscoveryMessages = defineMessages({
  title: { id: "install-quenta.bluetooth-discovery.title", defaultMessage: "Select device" },
  subtitle: { id: "install-quenta.bluetooth-discovery.subtitle", defaultMessage: "2. Bluetooth" },
  buttonRefresh: { id: "install-quenta.bluetooth-discovery.button-refresh", defaultMessage: "Refresh" },
});

/**
 * `contentOne` quotes the text of `buttonRefresh` in this group. The page for choosing a device
 * has a "Refresh" with an id of its own, so each can be translated or changed without the other.
 */
export const bluetoothCantFindDeviceMessages = defineMessages({
  title: { id: "install-quenta.bluetooth-cant-find-device.title", defaultMessage: "Can't find Hub Orbit" },
  subtitle: { id: "install-quenta.bluetooth-cant-find-device.subtitle", defaultMessage: "2. Bluetooth" },
  contentOne: {
    id: "install-quenta.bluetooth-cant-find-device.content-one",
    defaultMessage:
      "Make sure that your Hub Orbit shows a spinning blue light, keep your phone near to it and tap 'Refresh'.",
  },
  buttonRefresh: {
    id: "install-quenta.bluetooth-cant-find-device.button-refresh",
    defaultMessage: "Refresh",
  },
});

/**
 * The three contents are meant to be read in order: why Bluetooth is needed, where to turn it on,
 * and what to do afterwards. The last one quotes 'Find Hub', the button in
 * `bluetoothConnectIntroMessages`, and has to follow it when that text changes.
 */
export const bluetoothEnableMessages = defineMessages({
  title: { id: "install-quenta.bluetooth-enable.title", defaultMessage: "Turn Bluetooth on" },
  contentOne: {
    id: "install-quenta.bluetooth-enable.content-one",
    defaultMessage: "Your phone uses Bluetooth to connect to your Hub Orbit during setup.",
  },
  contentTwo: {
    id: "install-quenta.bluetooth-enable.content-two",
    defaultMessage: "You can turn Bluetooth on in your phone's settings.",
  },
  contentThree: {
    id: "install-quenta.bluetooth-enable.content-three",
    defaultMessage: "Then close this page and tap 'Find Hub' again.",
  },
});

/**
 * useExitQuestion swaps this group for `cameraWifiMessages` during a change of Wi-Fi, so the keys
 * of the title and both buttons have to exist in both. The description is used for a set-up alone.
 * Which button counts as quitting depends on the order in that hook and not on the order here.
 */
export const exitMessages = defineMessages({
  cancelInstallationTitle: {
    id: "install-quenta.cancel-installation.title",
    defaultMessage: "Quit the set-up?",
  },
  cancelInstallationDescription: {
    id: "install-quenta.cancel-installation.description",
    defaultMessage: "Your Hub Orbit won't be ready to use. You can start again at any time.",
  },
  cancelInstallationButtonDontQuit: {
    id: "install-quenta.cancel-installation.button-dont-quit",
    defaultMessage: "Don't quit",
  },
  cancelInstallationButtonQuit: {
    id: "install-quenta.cancel-installation.button-quit",
    defaultMessage: "Quit",
  },
});
