import { defineMessages } from "@/texts/messages";

/** What the pages of the set-up share. Other set-ups take the texts of buttons from here, too. */
export const installLeakSensorMessages = defineMessages({
  getStarted: { id: "install-leak-sensor.title.get-started", defaultMessage: "Get Started" },
  findOutMore: { id: "install-leak-sensor.title.find-out-more", defaultMessage: "Find Out More" },
  lightNotFlashing: {
    id: "install-leak-sensor.title.light-not-flashing",
    defaultMessage: "Light Not Flashing",
  },
  deviceTimedOut: { id: "install-leak-sensor.title.device-timed-out", defaultMessage: "Device Timed Out" },
  install: { id: "install-leak-sensor.title.install", defaultMessage: "2. Install" },
  connect: { id: "install-leak-sensor.title.connect", defaultMessage: "1. Connect" },
  connectionError: { id: "install-leak-sensor.title.connection-error", defaultMessage: "Connection Error" },
  registrationError: {
    id: "install-leak-sensor.title.registration-error",
    defaultMessage: "Registration Error",
  },
  lowWaterFlow: { id: "install-leak-sensor.title.low-water-flow", defaultMessage: "Low Water Flow" },
  highLowWaterUsage: {
    id: "install-leak-sensor.title.high-low-water-usage",
    defaultMessage: "High Water Usage",
  },
  setupNotifications: {
    id: "install-leak-sensor.title.setup-notifications",
    defaultMessage: "3. Personalise",
  },
  helpButton: { id: "install-leak-sensor.help-button", defaultMessage: "Need help?" },
  troubleshooting: {
    id: "install-leak-sensor.troubleshooting",
    defaultMessage: "If none of the above helps please call Corvel. We're open {openingHours}.",
  },
  buttonConnect: { id: "install-leak-sensor.button-connect", defaultMessage: "Find Wi-Fi network" },
  buttonTryAgain: { id: "install-leak-sensor.button-try-again", defaultMessage: "Try again" },
  buttonJoinAnotherNetwork: {
    id: "install-leak-sensor.button-join-another-network",
    defaultMessage: "Join another network",
  },
});

export const startMessages = defineMessages({
  introTitle: { id: "install-leak-sensor.intro.title", defaultMessage: "Corvel Leak Sensor" },
  introOne: {
    id: "install-leak-sensor.intro.content-one",
    defaultMessage:
      "Alerts you if we detect an unusual amount of water flowing in your home, then helps you identify the problem and find a plumber if you need one.",
  },
  introTwo: {
    id: "install-leak-sensor.intro.content-two",
    defaultMessage: "It can also help you monitor your water usage and gain some useful insights.",
  },
  introStart: { id: "install-leak-sensor.intro.get-started", defaultMessage: "Get started" },
  powerTitle: { id: "install-leak-sensor.power-up.title", defaultMessage: "Power up the Leak Sensor" },
  powerOne: {
    id: "install-leak-sensor.power-up.content-one",
    defaultMessage:
      "Remove the battery tab on the side of the leak sensor and it should display an amber flashing light. Please tell us what the light is showing:",
  },
  amber: {
    id: "install-leak-sensor.power-up.amber-light-flashing",
    defaultMessage: "Amber light is flashing",
  },
  noLight: { id: "install-leak-sensor.power-up.no-light", defaultMessage: "No light" },
});

export const powerUpHelpMessages = defineMessages({
  title: {
    id: "install-leak-sensor.power-up.troubleshooting.title",
    defaultMessage: "Can’t see a light?",
  },
  content: {
    id: "install-leak-sensor.power-up.troubleshooting.content",
    defaultMessage:
      "Check the batteries: lever the front and the back of the sensor apart at the gap in its base.\n\nMake sure that the metal connectors touch both ends of the batteries. Bend them in if there is a gap.\n\nPush the two halves together again and watch for the light. If there is still none, contact our support team.",
  },
  fixed: { id: "install-leak-sensor.power-up.troubleshooting.fixed", defaultMessage: "It’s fixed" },
  liveChat: {
    id: "install-leak-sensor.power-up.troubleshooting.live-chat",
    defaultMessage: "Start live chat",
  },
});

export const privacyMessages = defineMessages({
  title: { id: "install-leak-sensor.privacy.title", defaultMessage: "Your privacy" },
  one: {
    id: "install-leak-sensor.privacy.one",
    defaultMessage:
      "Your Leak Sensor measures how water flows through a pipe in your home. Here is what we do with what it tells us.",
  },
  two: {
    id: "install-leak-sensor.privacy.two",
    defaultMessage:
      "**What we collect.** When water flows, for how long, and whether that looks like a drip, a constant flow or normal use.",
  },
  three: {
    id: "install-leak-sensor.privacy.three",
    defaultMessage: "The sensor also tells us how its batteries are and how well it is connected.",
  },
  four: {
    id: "install-leak-sensor.privacy.four",
    defaultMessage:
      "**What we use it for.** To warn you of leaks, to show you your water usage, and to make the sensor better at telling one from the other.",
  },
  five: {
    id: "install-leak-sensor.privacy.five",
    defaultMessage:
      "**Your Wi-Fi.** The name and password of your home's network go straight to the sensor. We don't keep them.",
  },
  six: {
    id: "install-leak-sensor.privacy.six",
    defaultMessage:
      "**Who sees it.** You, and the people with whom you share your home in the app. We never sell it.",
  },
  seven: {
    id: "install-leak-sensor.privacy.seven",
    defaultMessage:
      "**How long we keep it.** As long as the sensor belongs to your home. Remove the sensor from the app, and its history goes.",
  },
  eight: {
    id: "install-leak-sensor.privacy.eight",
    defaultMessage:
      "**Your rights.** You can ask us at any time what we hold about you, and have it corrected or deleted.",
  },
  nine: {
    id: "install-leak-sensor.privacy.nine",
    defaultMessage: "The full privacy policy is in the app's menu, under Help.",
  },
  accept: { id: "install-leak-sensor.privacy.accept", defaultMessage: "Accept" },
});

export const connectMessages = defineMessages({
  apTitle: { id: "install-leak-sensor.connect-ap.title", defaultMessage: "Connect to the Leak Sensor" },
  apBody: {
    id: "install-leak-sensor.connect-ap.body",
    defaultMessage:
      "In your phone's settings connect to the **QLK_ABC123** network using the password below, then return to the app.",
  },
  copy: { id: "install-leak-sensor.connect-ap.copy", defaultMessage: "Copy" },
  copied: { id: "install-leak-sensor.connect-ap.copied", defaultMessage: "Copied" },
  goToSettings: { id: "install-leak-sensor.connect-ap.go-to-settings", defaultMessage: "Go to settings" },
  introTitle: {
    id: "install-leak-sensor.connect-wifi-intro.title",
    defaultMessage: "Searching for a Wi-Fi network",
  },
  introBody: {
    id: "install-leak-sensor.connect-wifi-intro.body",
    defaultMessage:
      "Now let’s connect the Leak Sensor to your home Wi-Fi network. This might take a few moments...",
  },
  infoTitle: { id: "install-leak-sensor.connect-wifi-info.title", defaultMessage: "Syncing with Corvel" },
  infoBody: {
    id: "install-leak-sensor.connect-wifi-info.body",
    defaultMessage: "This might take a few moments...",
  },
  completeTitle: { id: "install-leak-sensor.connect-complete.title", defaultMessage: "Sync successful" },
  completeBody: {
    id: "install-leak-sensor.connect-complete.body",
    defaultMessage: "Your Corvel Leak Sensor is now connected. Continue to get it fitted onto the pipe.",
  },
  completeNext: { id: "install-leak-sensor.connect-complete.next", defaultMessage: "Next" },
});

export const statusMessages = defineMessages({
  searching: {
    id: "install-leak-sensor.connect-access-point.status-searching",
    defaultMessage: "Searching for your Leak Sensor",
  },
  searching2: {
    id: "install-leak-sensor.connect-access-point.status-searching-2",
    defaultMessage: "Your mobile is looking for the Leak Sensor's Wi-Fi connection",
  },
  connecting: {
    id: "install-leak-sensor.connect-access-point.status-connecting",
    defaultMessage: "Connecting...",
  },
  configuring: {
    id: "install-leak-sensor.connect-access-point.status-configuring",
    defaultMessage: "Leak Sensor connected. Configuring...",
  },
  failedPermission: {
    id: "install-leak-sensor.connect-access-point.status-failed-permission",
    defaultMessage:
      "We cannot find your Wi-Fi network because your Location permission isn't enabled. Please turn it on in App Settings to complete your onboarding.",
  },
  failedNotFound: {
    id: "install-leak-sensor.connect-access-point.status-failed-not-found",
    defaultMessage: "Failed - Leak Sensor not found",
  },
  failedConnection: {
    id: "install-leak-sensor.connect-access-point.status-failed-connection",
    defaultMessage: "Failed - could not connect to Leak Sensor",
  },
});

export const fittingMessages = defineMessages({
  stopTapTitle: { id: "install-leak-sensor.stop-tap.title", defaultMessage: "Find your stop tap" },
  stopTapOne: {
    id: "install-leak-sensor.stop-tap.content-one",
    defaultMessage:
      "The Leak Sensor goes on the cold water pipe close to your stop tap. That is often under the kitchen sink, in a cupboard by the front door, or in a garage or cellar.",
  },
  stopTapTwo: {
    id: "install-leak-sensor.stop-tap.content-two",
    defaultMessage: "Where is your stop tap?",
  },
  inside: { id: "install-leak-sensor.stop-tap.inside", defaultMessage: "Inside my home" },
  outside: { id: "install-leak-sensor.stop-tap.outside", defaultMessage: "Outside my home" },
  clipTitle: {
    id: "install-leak-sensor.attach-clip.title",
    defaultMessage: "Attach clip to Leak Sensor",
  },
  clipOne: {
    id: "install-leak-sensor.attach-clip.content-one",
    defaultMessage: "The clip should fit firmly around the pipe.",
  },
  clipSmall: {
    id: "install-leak-sensor.attach-clip.bullet-one",
    defaultMessage: "Small for 15mm pipes",
  },
  clipLarge: {
    id: "install-leak-sensor.attach-clip.bullet-two",
    defaultMessage: "Large for 22mm pipes",
  },
  clipTwo: {
    id: "install-leak-sensor.attach-clip.content-two",
    defaultMessage:
      "Once you have chosen the clip, lower onto the brass sensor and turn so the arrows are aligned with each other, as shown to the right of the image above.",
  },
  clipNext: { id: "install-trv.attach-clip.next", defaultMessage: "Next" },
  toiletTitle: { id: "install-leak-sensor.flush-toilet.title", defaultMessage: "Flush a toilet" },
  toiletOne: {
    id: "install-leak-sensor.flush-toilet.content-one",
    defaultMessage:
      "Before you clip the sensor on, let some water flow: flush a toilet or open a cold tap for a minute. The pipe cools down, and the sensor learns faster how your water flows.",
  },
  toiletTwo: {
    id: "install-leak-sensor.flush-toilet.content-two",
    defaultMessage: "Then turn all taps off again.",
  },
  toiletNext: { id: "install-leak-sensor.flush-toilet.next", defaultMessage: "Done, next" },
  toiletLater: { id: "install-leak-sensor.flush-toilet.later", defaultMessage: "I'll do this later" },
  pipeTitle: {
    id: "install-leak-sensor.clip-on-pipe.title",
    defaultMessage: "Clip the sensor onto the pipe",
  },
  pipeOne: {
    id: "install-leak-sensor.clip-on-pipe.content-one",
    defaultMessage: "Push the sensor onto the pipe until the clip snaps in.",
  },
  pipeTwo: {
    id: "install-leak-sensor.clip-on-pipe.content-two",
    defaultMessage: "The best place for it is:",
  },
  pipeThree: {
    id: "install-leak-sensor.clip-on-pipe.content-three",
    defaultMessage:
      "• a flat, clean stretch of copper pipe\n• after the stop tap, and before any other tap\n• away from nuts, bends and hot pipes",
  },
  flat: { id: "install-leak-sensor.clip-on-pipe.flat", defaultMessage: "It's on a flat copper pipe" },
  noAccess: { id: "install-leak-sensor.clip-on-pipe.no-access", defaultMessage: "I can't get to the pipe" },
  plastic: { id: "install-leak-sensor.clip-on-pipe.plastic", defaultMessage: "My pipe is plastic" },
  sheetTitle: { id: "install-leak-sensor.clip-on-pipe.sheet-title", defaultMessage: "Good to know" },
  noAccessText: {
    id: "install-leak-sensor.clip-on-pipe.no-access-text",
    defaultMessage:
      "Any other stretch of the cold water pipe will do, as long as the water for your whole home flows through it. You can clip the sensor on later, too.",
  },
  plasticText: {
    id: "install-leak-sensor.clip-on-pipe.plastic-text",
    defaultMessage:
      "The sensor feels how the pipe cools down, which it can't do well through plastic. Look for a stretch of copper, such as the one at the stop tap itself.",
  },
  sheetNext: { id: "install-leak-sensor.clip-on-pipe.sheet-next", defaultMessage: "Next" },
});

export const alertMessages = defineMessages({
  leakTitle: { id: "install-leak-sensor.notifications.title", defaultMessage: "Leak alerts" },
  leakBody: {
    id: "install-leak-sensor.notifications.body",
    defaultMessage:
      "Your sensor tells a drip from a tap that was left on. Choose when either of them is worth an alert.",
  },
  setThresholds: { id: "install-leak-sensor.notifications.set-thresholds", defaultMessage: "Set up alerts" },
  doneBody: {
    id: "install-leak-sensor.notifications.done",
    defaultMessage: "Your alerts are set. You can change them at any time in the settings of your sensor.",
  },
  next: { id: "install-leak-sensor.notifications.next", defaultMessage: "Next" },
  highTitle: { id: "install-leak-sensor.notifications.high.title", defaultMessage: "Constant flow" },
  highBody: {
    id: "install-leak-sensor.notifications.high.body",
    defaultMessage: "Tell me when water has been running for longer than this. **What is a constant flow?**",
  },
  lowTitle: { id: "install-leak-sensor.notifications.low.title", defaultMessage: "Steady drip" },
  lowBody: {
    id: "install-leak-sensor.notifications.low.body",
    defaultMessage: "Tell me when water has been dripping for longer than this. **What is a steady drip?**",
  },
  leakNotificationsHow: {
    id: "install-leak-sensor.notifications.how",
    defaultMessage: "How should we tell you about leaks?",
  },
  completeTitle: { id: "install-leak-sensor.complete.title", defaultMessage: "All done" },
  completeBody: {
    id: "install-leak-sensor.complete.body",
    defaultMessage:
      "Your Leak Sensor is watching your water now. It will show how much you use after its first update.",
  },
  installAnother: {
    id: "install-leak-sensor.complete.install-another",
    defaultMessage: "Set up another device",
  },
  exit: { id: "install-leak-sensor.complete.exit", defaultMessage: "Go to my home" },
});

export const errorMessages = defineMessages({
  noWifi: { id: "install-leak-sensor.error.no-wifi", defaultMessage: "No Wi-Fi networks found" },
  noWifiBody: {
    id: "install-leak-sensor.error.no-wifi.body",
    defaultMessage: "Please check your internet connection and try again",
  },
  tryAgain: { id: "install-leak-sensor.error.no-wifi.try-again", defaultMessage: "Try again" },
  advanced: { id: "install-leak-sensor.error.no-wifi.advanced", defaultMessage: "Advanced" },
  otherNetwork: { id: "install-leak-sensor.error.no-wifi.other-network", defaultMessage: "Advanced" },
  otherNetworkBody: {
    id: "install-leak-sensor.error.no-wifi.other-network-body",
    defaultMessage: "The Corvel Leak Sensor only works with 2.4GHz Wi-Fi networks.",
  },
  otherNetworkName: {
    id: "install-leak-sensor.error.no-wifi.other-network-name",
    defaultMessage: "Network name",
  },
  otherNetworkPassword: {
    id: "install-leak-sensor.error.no-wifi.other-network-password",
    defaultMessage: "Password",
  },
  otherNetworkNext: { id: "install-leak-sensor.error.no-wifi.other-network-next", defaultMessage: "Next" },
  cantFindWifi: {
    id: "install-leak-sensor.error.cant-find-wifi.title",
    defaultMessage: 'Can\'t find Wi-Fi network "{ssid}"',
  },
  cantFindWifiBody: {
    id: "install-leak-sensor.error.cant-find-wifi.body",
    defaultMessage: "Ensure that your Wi-Fi router is powered on and connected to the internet",
  },
  incorrectPassword: {
    id: "install-leak-sensor.error.incorrect-password",
    defaultMessage: "Incorrect password",
  },
  incorrectPasswordBody: {
    id: "install-leak-sensor.error.incorrect-password.body",
    defaultMessage: "Please re-enter your password or choose a different Wi-Fi network.",
  },
  incorrectPasswordReEnter: {
    id: "install-leak-sensor.error.incorrect-password.re-enter",
    defaultMessage: "Re-enter password",
  },
  changeNetwork: {
    id: "install-leak-sensor.error.incorrect-password.change-network",
    defaultMessage: "Change network",
  },
  alreadyRegistered: {
    id: "install-leak-sensor.error.already-registered",
    defaultMessage: "Leak Sensor already registered",
  },
  alreadyRegisteredBody: {
    id: "install-leak-sensor.error.already-registered-body",
    defaultMessage: "Please contact our customer support. We're open from 8am - 9pm, seven days a week",
  },
  syncUnsuccessful: {
    id: "install-leak-sensor.error.sync-unsuccessful",
    defaultMessage: "Sync unsuccessful",
  },
  syncUnsuccessfulBody: {
    id: "install-leak-sensor.error.sync-unsuccessful.body",
    defaultMessage: "Unfortunately, your Leak Sensor wasn't able to sync with Corvel",
  },
  installLeakSensorHelp: { id: "install-leak-sensor.error.help", defaultMessage: "Help" },
});
