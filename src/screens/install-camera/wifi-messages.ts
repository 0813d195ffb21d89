/*
 * Holds the texts for bringing a camera onto the Wi-Fi and for what can go wrong on the way. The
 * failure texts are keyed by cause, with shared sentences and button texts beside them. Some texts
 * carry placeholders in braces, and whoever shows one has to supply the value with it, as
 * nameCamera does for {uuid}.
 */
import { defineMessages } from "@/texts/messages";

/**
 * Both halves have the same four keys, which ConnectToWiFi reads from either. The defaults read
 * alike at present, but the ids differ, so a change of wording meant for both kinds has to be made
 * twice.
 */
export const connectToWifiMessages = {
  indoor: defineMessages({
    title: { id: "install-camera.connect-to-wifi.title", defaultMessage: "Connect to Wi-Fi" },
    content1: {
      id: "install-camera.connect-to-wifi.content1",
      defaultMessage: "Now we need to connect your camera to the internet.",
    },
    content2: {
      id: "install-camera.connect-to-wifi.content2",
      defaultMessage: "You'll need to have your Wi-Fi password to hand.",
    },
    buttonFindWifi: { id: "install-camera.connect-to-wifi.button-find-wifi", defaultMessage: "Find Wi-Fi" },
  }),
  outdoor: defineMessages({
    title: { id: "install-camera.connect-to-wifi-outdoor.title", defaultMessage: "Connect to Wi-Fi" },
    content1: {
      id: "install-camera.connect-to-wifi-outdoor.content1",
      defaultMessage: "Now we need to connect your camera to the internet.",
    },
    content2: {
      id: "install-camera.connect-to-wifi-outdoor.content2",
      defaultMessage: "You'll need to have your Wi-Fi password to hand.",
    },
    buttonFindWifi: {
      id: "install-camera.connect-to-wifi-outdoor.button-find-wifi",
      defaultMessage: "Find Wi-Fi",
    },
  }),
};

/**
 * Used by UnableToConnectWifi for both kinds of camera. The network isn't named in these texts:
 * the page sets its id from the store as a subtitle.
 */
export const unableMessages = defineMessages({
  title: {
    id: "install-camera.unable-to-connect-wifi.title",
    defaultMessage: "We're having trouble connecting to your Wi-Fi",
  },
  connect: {
    id: "install-camera.unable-to-connect-wifi.connect",
    defaultMessage:
      "Please check your Wi-Fi password is correct and that your Wi-Fi access point is available, then try again",
  },
  buttonTryAgain: {
    id: "install-camera.unable-to-connect-wifi.try-again-button",
    defaultMessage: "Try Again",
  },
});

/**
 * Puts the common prefix before a name, so named("timeout") gives
 * "install-camera.camera-error.timeout". The const assertion keeps that prefix in the type instead
 * of widening it to string. It is called while the module loads, so it has to stand above the
 * tables that use it, and changing the prefix changes the ids in both of them.
 */
const named = (name: string) => `install-camera.camera-error.${name}` as const;

/** The titles come first. */
export const errorMessages = defineMessages({
  corvelVistelAlreadyRegistered: {
    id: named("corvelVistelAlreadyRegistered"),
    defaultMessage: "Camera already registered",
  },
  corvelVistelNotRegistered: {
    id: named("corvelVistelNotRegistered"),
    defaultMessage: "Corvel Vistel not registered",
  },
  corvelVistelNotReserved: {
    id: named("corvelVistelNotReserved"),
    defaultMessage: "Your camera was not recognised",
  },
  cantConnectCorvel: {
    id: named("cantConnectCorvel"),
    defaultMessage: "Your camera can't connect to Corvel",
  },
  cameraNotResponding: { id: named("cameraNotResponding"), defaultMessage: "Your camera isn't responding" },
  timeout: { id: named("timeout"), defaultMessage: "Your camera is taking too long to connect" },
  noInternet: { id: named("noInternet"), defaultMessage: "Your Wi-Fi has no internet connection" },
  server: { id: named("server"), defaultMessage: "Our service isn't available right now" },
  domainName: { id: named("domainName"), defaultMessage: "Your camera can't find our service" },
  certificate: { id: named("certificate"), defaultMessage: "Your camera can't connect securely" },
  camera: { id: named("camera"), defaultMessage: "There's a problem with your camera" },
  date: { id: named("date"), defaultMessage: "The time on your camera is wrong" },
  unknown: { id: named("unknown"), defaultMessage: "Something went wrong" },

  sorryEncounteredIssue: {
    id: named("sorryEncounteredIssue"),
    defaultMessage: "Sorry, but we encountered an issue.",
  },
  pleaseCheckYourConnection: {
    id: named("pleaseCheckYourConnection"),
    defaultMessage: "Please check your internet connection and try again.",
  },
  content1: {
    id: named("content1"),
    defaultMessage: "Please contact our customer support. We’re open {supportHours}.",
  },
  buttonContact: { id: named("button-contact-us"), defaultMessage: "Contact Us" },
  uniqueCameraId: { id: named("your-unique-camera-id"), defaultMessage: "Your unique camera ID: {uuid}" },
});

/**
 * These ids sit under the same prefix as the errors, one level deeper: the title's is
 * "install-camera.camera-error.more-info.title". A key and its id needn't match, as contactUs has
 * an id that ends in "subtitle", so look an entry up by its full id and don't derive that from the
 * key.
 */
export const moreInfoMessages = defineMessages({
  button: { id: named("more-info.button"), defaultMessage: "More info" },
  title: { id: named("more-info.title"), defaultMessage: "Camera info" },
  contactUs: { id: named("more-info.subtitle"), defaultMessage: "Please contact our Customer Services." },
  description: {
    id: named("more-info.description"),
    defaultMessage: "Below is a bit more information to help them identify the problem.",
  },
  cameraId: { id: named("more-info.camera-id"), defaultMessage: "Camera ID" },
  serialNumber: { id: named("more-info.serial-number"), defaultMessage: "Serial number" },
  firmware: { id: named("more-info.firmware"), defaultMessage: "Firmware" },
  lastStatus: { id: named("more-info.last-status"), defaultMessage: "Last status" },
});

/**
 * The content repeats the wording of content1 in errorMessages under another id, so the two are
 * edited separately. It needs supportHours as a value too.
 */
export const platformErrorMessages = defineMessages({
  title: { id: "install-camera.platform-error.title", defaultMessage: "Platform Error" },
  content: {
    id: "install-camera.platform-error.content1",
    defaultMessage: "Please contact our customer support. We’re open {supportHours}.",
  },
  buttonContact: {
    id: "install-camera.platform-error.button-contact-us",
    defaultMessage: "Contact Us",
  },
});
