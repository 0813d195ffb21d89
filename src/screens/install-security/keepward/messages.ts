/*
 * Gathers the texts of the Keepward pages into one object, so that a page needs a single import
 * whether a text belongs to this journey or is shared. Each of the journey's own texts pairs an id
 * with an English default, and the id is what the Italian table in keepward-it-it.ts is keyed by.
 * The three sources are spread in order and a later one wins: a key in own that also exists in the
 * shared or booking texts would silently replace that text for this journey. Before adding a key,
 * check that the other two don't use it.
 */
import { messages as secureAccount } from "@/parts/install/secure-account/messages";
import { defineMessages } from "@/texts/messages";
import { bookingMessages } from "../booking-messages";

/**
 * Pages use the keys and translations use the ids, so a key can be renamed within the code, while
 * a new id also needs its new entry in the Italian table. Similar keys differ in place:
 * installMyself labels a button of the question about a professional, and installMyselfTitle heads
 * the page that it leads to. selectHubContent is for a home without a hub model, replaceHubContent
 * for one whose hub has to give way. The tests find pages by some of the English defaults, such as
 * "Which Hub do you want to set up?", so rewording those means changing the tests too.
 */
const own = defineMessages({
  locationCheck: { id: "install-keepward.location-check.title", defaultMessage: "Is this your address?" },
  locationCheckContent: {
    id: "install-keepward.location-check.content",
    defaultMessage: "Before you set up Keepward, check that we have the right address for this home:",
  },
  yes: { id: "install-keepward.yes", defaultMessage: "Yes" },
  no: { id: "install-keepward.no", defaultMessage: "No" },
  proInstallQuestion: {
    id: "install-keepward.pro-install-question.title",
    defaultMessage: "Is a professional installing your Keepward?",
  },
  proInstallQuestionContent: {
    id: "install-keepward.pro-install-question.content",
    defaultMessage:
      "You can fit all devices yourself, and we show you how. If you'd rather not, one of our experts can do it for you.",
  },
  installMyself: { id: "install-keepward.install-myself", defaultMessage: "No, I'm installing it myself" },
  buyProInstall: {
    id: "install-keepward.buy-pro-install",
    defaultMessage: "No, but I'd like a professional",
  },
  proInstallIntro: {
    id: "install-keepward.pro-install-intro.title",
    defaultMessage: "Your installer will set everything up",
  },
  proInstallIntroContent: {
    id: "install-keepward.pro-install-intro.content",
    defaultMessage: "There is nothing for you to do until then. Meanwhile, see what Keepward can do for you.",
  },
  proInstallIntroOption1: {
    id: "install-keepward.pro-install-intro.learn-more",
    defaultMessage: "Learn about Keepward",
  },
  proInstallIntroOption2: {
    id: "install-keepward.pro-install-intro.shop",
    defaultMessage: "Visit our shop",
  },
  installMyselfTitle: {
    id: "install-keepward.install-myself-intro.title",
    defaultMessage: "Let's set up your Keepward",
  },
  installMyselfContent1: {
    id: "install-keepward.install-myself-intro.content-1",
    defaultMessage: "We take you through it step by step, one device at a time.",
  },
  installMyselfContent2: {
    id: "install-keepward.install-myself-intro.content-2",
    defaultMessage: "Have your devices at hand, and make sure that your Hub is connected.",
  },
  getStarted: { id: "install-keepward.get-started", defaultMessage: "Get started" },
  selectHub: { id: "install-keepward.select-hub.title", defaultMessage: "Which Hub do you want to set up?" },
  selectHubContent: {
    id: "install-keepward.select-hub.content",
    defaultMessage: "Keepward works with these Hubs.",
  },
  replaceHubContent: {
    id: "install-keepward.select-hub.replace-content",
    defaultMessage:
      "Your Hub can't run Keepward. Put one of these in its place, and your devices come along.",
  },
  firmwareFail: {
    id: "install-keepward.firmware-fail.title",
    defaultMessage: "Your Hub isn't ready for Keepward",
  },
  firmwareFailSubtitle: {
    id: "install-keepward.firmware-fail.content",
    defaultMessage:
      "It needs newer software, which it gets by itself. Leave your Hub connected, and try again tomorrow.",
  },
  help: { id: "install-keepward.help", defaultMessage: "Help" },
  devicesList: { id: "install-keepward.devices-list.title", defaultMessage: "What do you want to set up?" },
  devicesListExisting: {
    id: "install-keepward.devices-list.existing",
    defaultMessage: "Devices you already have",
  },
  devicesListExistingSubtext: {
    id: "install-keepward.devices-list.existing-subtext",
    defaultMessage: "Add them to your Keepward",
  },
  devicesListMore: { id: "install-keepward.devices-list.more", defaultMessage: "More for your home" },
  exit: { id: "install-keepward.devices-list.exit", defaultMessage: "Exit" },
  existingDevice: {
    id: "install-keepward.existing-devices.title",
    defaultMessage: "Which device do you want to add to your Keepward?",
  },
  noExistingDevice: {
    id: "install-keepward.existing-devices.none",
    defaultMessage: "There are no other devices in this home that can be part of your Keepward.",
  },
  instructionShort: {
    id: "install-keepward.list.instruction",
    defaultMessage: "What do you want to set up?",
  },
});

/** What all pages of the journey say. The result of the secure-account step and the offer to book have texts of their own. */
export const messages = { ...secureAccount, ...bookingMessages, ...own };
