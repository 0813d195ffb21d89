/*
 * Holds the default wording of the bridge set-up, grouped by step or dialog, as descriptors that
 * pair an id with an English text. Nothing is formatted here: components such as Modal.Button take
 * a descriptor as it is, while plain strings, as for showDialog or an aria-label, have to go
 * through formatMessage first. The screens read the property names, and the ids are written
 * separately, so renaming a property leaves its id alone. Some groups serve more than one view, so
 * look up who reads a group before rewording it.
 */
import { defineMessages } from "@/texts/messages";

/**
 * Ids are in kebab case and properties in camel case, as with content-one and contentOne. Neither
 * is derived from the other, so a new entry needs both written out.
 */
export const introMessages = defineMessages({
  title: { id: "install-cad.intro.title", defaultMessage: "Smart meter bridge" },
  contentOne: {
    id: "install-cad.intro.content-one",
    defaultMessage:
      "Your Smart meter bridge links the data from your smart meter(s) to the Corvel app, where you can track your energy usage in pounds and pence.",
  },
  getStarted: { id: "install-cad.intro.get-started", defaultMessage: "Get started" },
  learnMore: { id: "install-cad.intro.learn-more", defaultMessage: "Learn more" },
});

/**
 * Pairs of asterisks set off a phrase in content and in term1. They are ordinary characters of the
 * string, so a reworded or translated text has to keep both halves of the pair around the phrase.
 * The third term makes a promise about the password and must be reworded if the handling of the
 * password ever changes.
 */
export const privacyMessages = defineMessages({
  title: { id: "install-cad.privacy-policy.title", defaultMessage: "Link your energy supplier" },
  content: {
    id: "install-cad.privacy-policy.content",
    defaultMessage:
      "To read your smart meters, we link your Kelvane Energy account to your home. By going on, you accept the **terms and conditions**.",
  },
  subtitle: { id: "install-cad.privacy-policy.subtitle", defaultMessage: "Before you begin" },
  term1: {
    id: "install-cad.privacy-policy.term-1",
    defaultMessage:
      "Have the email address and the password of your Kelvane Energy account at hand. **Forgotten your password?**",
  },
  term2: {
    id: "install-cad.privacy-policy.term-2",
    defaultMessage: "The account must be for the address at which you set up the Bridge.",
  },
  term3: {
    id: "install-cad.privacy-policy.term-3",
    defaultMessage: "Your password goes to Kelvane Energy alone. We don’t keep it.",
  },
  accept: { id: "install-cad.privacy-policy.accept", defaultMessage: "Accept and link account" },
});

/**
 * PlacementPicture draws the same advice: the bridge at a socket, with the meter on one side and
 * the router on the other. If the advice changes, the picture has to follow.
 */
export const placementMessages = defineMessages({
  title: { id: "install-cad.placement.title", defaultMessage: "Where to place" },
  content: {
    id: "install-cad.placement.content",
    defaultMessage:
      "Place the Bridge near a power socket between your smart meter and your Wi-Fi router. An open space about a metre from the ground is best, not a cupboard or another closed space.",
  },
  next: { id: "install-cad.placement.next", defaultMessage: "Next" },
});

/**
 * The text and powerPictures tell of the same lights. The link light is the left one, green in the
 * second frame, while the cloud light stays grey in both. The ids number the buttons, so next is
 * button-1 and noLights is button-2.
 */
export const powerMessages = defineMessages({
  title: { id: "install-cad.power.title", defaultMessage: "Power the Bridge" },
  content: {
    id: "install-cad.power.content",
    defaultMessage:
      "Connect the Bridge to a wall socket with the supplied cable and USB power adapter, and switch it on. Its lights will flash, then the left link light will settle to solid green.",
  },
  next: { id: "install-cad.power.button-1", defaultMessage: "Next" },
  noLights: { id: "install-cad.power.button-2", defaultMessage: "No lights" },
});

/**
 * NoLightsModal has no button for cancel and hands that label to the live chat hook instead, so it
 * is needed although the markup doesn't show it. The ids share the prefix of the power step.
 * Without its "modal-" the title's id would be install-cad.power.title, which powerMessages
 * already uses.
 */
export const noLightsMessages = defineMessages({
  title: { id: "install-cad.power.modal-title", defaultMessage: "Can’t see any lights?" },
  content: {
    id: "install-cad.power.modal-content",
    defaultMessage:
      "First check the power cable is firmly connected to the Bridge through the USB power adapter. Then check the Bridge is switched on at the wall. If there are still no lights, contact our support team.",
  },
  fixed: { id: "install-cad.power.modal-button-1", defaultMessage: "It's fixed" },
  liveChat: { id: "install-cad.power.modal-button-2", defaultMessage: "Start live chat" },
  cancel: { id: "install-cad.power.cancel", defaultMessage: "Cancel" },
});

/**
 * The page has three ways on. Skipping is meant for a bridge that is already on the home Wi-Fi,
 * and content has to say so, because the button's label doesn't tell when it applies. The flashing
 * cloud light is what pairingPictures shows, grey in the first frame and green in the second.
 */
export const pairingMessages = defineMessages({
  title: { id: "install-cad.pairing.title", defaultMessage: "Enable the Bridge's Wi-Fi network" },
  content: {
    id: "install-cad.pairing.content",
    defaultMessage:
      "Press and hold the cloud button for at least five seconds. The cloud light should flash green. Tap skip if you've already connected the bridge to your Wi-Fi network.",
  },
  next: { id: "install-cad.pairing.button-1", defaultMessage: "Next" },
  noLight: { id: "install-cad.pairing.button-2", defaultMessage: "No green flashing light" },
  skip: { id: "install-cad.pairing.button-3", defaultMessage: "Skip Wi-Fi setup" },
});

/**
 * Offers the two ways into the bridge's network, by its code or by hand. The label for the second
 * way exists again in scanMessages under an id of its own, so a new wording has to be made in both
 * places.
 */
export const connectToBridgeMessages = defineMessages({
  title: { id: "install-cad.connect-to-bridge.title", defaultMessage: "Connect to the Bridge" },
  content: {
    id: "install-cad.connect-to-bridge.content",
    defaultMessage:
      "Next you’ll scan the QR code on the reverse of your Smart meter bridge with your phone’s camera.",
  },
  scan: { id: "install-cad.connect-to-bridge.button-1", defaultMessage: "Scan QR Code" },
  manually: { id: "install-cad.connect-to-bridge.button-2", defaultMessage: "Connect manually" },
});

/**
 * The title and the body are drawn in white over the camera's view. The joining text is never
 * drawn by the scan screen: it becomes the aria-label of the view around the spinner, so it has to
 * make sense when it is only heard.
 */
export const scanMessages = defineMessages({
  title: { id: "install-cad.scan-wifi-credentials.title", defaultMessage: "Scan the QR code" },
  body: {
    id: "install-cad.scan-wifi-credentials.body",
    defaultMessage: "Place your phone over the QR code on the back of your Bridge",
  },
  manually: { id: "install-cad.scan-wifi-credentials.button-1", defaultMessage: "Connect Manually" },
  joining: {
    id: "install-cad.scan-wifi-credentials.joining",
    defaultMessage: "Connecting to the Bridge",
  },
});

/** Android phones let an app join a network only where it may know the place. */
export const locationRequestMessages = defineMessages({
  title: {
    id: "network.connect-device.android-permission.title",
    defaultMessage: "Location permission is required for Wi-Fi connections",
  },
  subtitle: {
    id: "network.connect-device.android-permission.subtitle",
    defaultMessage: "This app needs location permission as this is required to scan for Wi-Fi networks.",
  },
  deny: { id: "network.connect-device.android-permission.deny", defaultMessage: "Deny" },
  allow: { id: "network.connect-device.android-permission.allow", defaultMessage: "Allow" },
});

/**
 * LocationPermissionModal reads the three modal properties, under the name locationMessages, and
 * the others are about joining the bridge's network. These texts are separate from
 * locationRequestMessages, which the scan screen puts in a dialog before it asks for the
 * permission. The network name in body starts with the same prefix that readBridgeCode tests for,
 * so the two have to change together.
 */
export const accessPointMessages = defineMessages({
  title: {
    id: "install-cad.connect-ap.title",
    defaultMessage: "Connect your phone to the Bridge’s Wi-Fi network",
  },
  body: {
    id: "install-cad.connect-ap.body",
    defaultMessage:
      "In your phone's settings connect to the network beginning with '**GEO CAD**' using the 12-digit password found on the reverse of the Bridge, then return to the app.",
  },
  goToSettings: { id: "install-cad.connect-ap.go-to-settings", defaultMessage: "Go to Settings" },
  modalTitle: { id: "install-cad.connect-ap.modal-title", defaultMessage: "Device Location" },
  modalContent: {
    id: "install-cad.connect-ap.modal-content",
    defaultMessage:
      "Corvel temporarily uses this device’s location to find your Bridge’s Wi-Fi network. Please allow this when prompted.",
  },
  modalButton: { id: "install-cad.connect-ap.modal-button", defaultMessage: "Okay" },
  connecting: {
    id: "install-cad.connect-ap.connecting.title",
    defaultMessage: "Connecting to your Bridge's Wi-Fi network",
  },
});

/**
 * Here the set-up turns from the bridge's own network to that of the home. The text warns of a
 * wait, so that a slow search isn't taken for a fault. Its id ends in "firmware", not in the name
 * of the property.
 */
export const searchMessages = defineMessages({
  title: {
    id: "install-cad.searching-wifi-networks.title",
    defaultMessage: "Searching for a Wi-Fi network",
  },
  text: {
    id: "install-cad.searching-wifi-networks.firmware",
    defaultMessage: "Now let’s connect the Bridge to your home Wi-Fi network. This might take a few moments…",
  },
});

/**
 * Covers two moments, the choice of the home network and the wait while the bridge joins it. The
 * ids follow that split, with connect-wifi for the first and connecting-to-wifi for the second,
 * which keeps the two titles apart. The waiting text asks about the phone's own network because
 * the phone may have been moved to the bridge's network earlier, as the scan screen does through
 * phoneWifi.join.
 */
export const homeWifiMessages = defineMessages({
  title: { id: "install-cad.connect-wifi.title", defaultMessage: "Select your home Wi-Fi network" },
  subtitle: {
    id: "install-cad.connect-wifi.subtitle",
    defaultMessage:
      "To connect the Bridge to the cloud, we need you to select and authenticate your home Wi-Fi network.",
  },
  otherTitle: { id: "install-cad.connect-wifi.other-title", defaultMessage: "Other network" },
  otherDesc: {
    id: "install-cad.connect-wifi.other-desc",
    defaultMessage: "The Smart meter only works with 2.4GHz Wi-Fi networks.",
  },
  next: { id: "install-cad.connect-wifi.next", defaultMessage: "Next" },
  connecting: {
    id: "install-cad.connecting-to-wifi.title",
    defaultMessage: "Connecting to your home Wi-Fi network",
  },
  connectingText: {
    id: "install-cad.connecting-to-wifi.firmware",
    defaultMessage:
      "Please check if your phone has switched from the bridge's Wi-Fi network back to your home's Wi-Fi network.",
  },
});

/**
 * Feeds both forms of Failure in outcome.tsx. They share changeNetwork, and each has its own label
 * for the retry, reEnter or tryAgain, though both labels send the same event. The ids don't mirror
 * this: tryAgain and tryAgainBody sit under incorrect-password, yet it is UnexpectedError that
 * shows them.
 */
export const errorMessages = defineMessages({
  incorrectPassword: { id: "install-cad.error.incorrect-password", defaultMessage: "Incorrect password" },
  incorrectPasswordBody: {
    id: "install-cad.error.incorrect-password.body",
    defaultMessage: "Please re-enter your password or choose a different Wi-Fi network.",
  },
  reEnter: { id: "install-cad.error.incorrect-password.re-enter", defaultMessage: "Re-enter password" },
  changeNetwork: {
    id: "install-cad.error.incorrect-password.change-network",
    defaultMessage: "Change network",
  },
  somethingWentWrong: {
    id: "install-cad.error.something-went-wrong",
    defaultMessage: "Something went wrong",
  },
  tryAgainBody: {
    id: "install-cad.error.incorrect-password.try-again-body",
    defaultMessage: "Please try again or choose a different Wi-Fi network.",
  },
  tryAgain: { id: "install-cad.error.incorrect-password.try-again", defaultMessage: "Try again" },
});

/**
 * Three closing pages share this group and are told apart by the prefixes complete, sync and
 * taken; exit belongs to the first and tryAgain to the second. This tryAgain sends RESTART, while
 * the entry of the same name and wording in errorMessages sends RETRY_PASSWORD, so one can't stand
 * in for the other.
 */
export const outcomeMessages = defineMessages({
  completeTitle: {
    id: "install-cad.connect-complete.title",
    defaultMessage: "Your Bridge setup is complete",
  },
  completeBody: {
    id: "install-cad.connect-complete.body",
    defaultMessage:
      "You are now able to view your home’s live energy usage and keep track of your spending. This may take up to 15 minutes to show.",
  },
  exit: { id: "install-cad.connect-complete.next", defaultMessage: "Exit Bridge setup" },
  syncTitle: { id: "install-cad.sync-unsuccessful.title", defaultMessage: "Sync unsuccessful" },
  syncBody: {
    id: "install-cad.sync-unsuccessful.body",
    defaultMessage: "Unfortunately, your Bridge wasn't able to sync with Corvel.",
  },
  tryAgain: { id: "install-cad.sync-unsuccessful.try-again", defaultMessage: "Try again" },
  syncHelp: { id: "install-cad.sync-unsuccessful.help", defaultMessage: "Help" },
  takenTitle: { id: "install-cad.already-registered.title", defaultMessage: "Bridge already registered" },
  takenBody: {
    id: "install-cad.already-registered.body",
    defaultMessage: "Please contact our customer support. We’re open from 8am - 9pm, seven days a week.",
  },
  takenHelp: { id: "install-cad.already-registered.help", defaultMessage: "Help" },
});

/**
 * The ids speak of the already registered page, but HelpModal is opened from SyncUnsuccessful too,
 * so a change of wording is seen on both pages. As in noLightsMessages, cancel goes to the live
 * chat hook and not to a button.
 */
export const helpMessages = defineMessages({
  title: {
    id: "install-cad.already-registered.modal-title",
    defaultMessage: "Please contact our customer support",
  },
  content: {
    id: "install-cad.already-registered.modal-content",
    defaultMessage:
      "First check the power cable is securely connected to the Bridge through the USB power adapter. Secondly, check the Bridge is powered on at the wall. If there are still no lights, contact our support team.",
  },
  liveChat: { id: "install-cad.already-registered.modal-button-1", defaultMessage: "Start live chat" },
  exit: { id: "install-cad.already-registered.modal-button-2", defaultMessage: "Exit setup" },
  cancel: { id: "install-cad.already-registered.cancel", defaultMessage: "Cancel" },
});
