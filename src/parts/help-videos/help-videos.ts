import { getEnv } from "@/state/config/environments";

export interface HelpVideo {
  videoId: string;
  /** The number of the still picture that the video service has of each video. */
  thumbnail: string;
  title: string;
  description: string;
}

/** The ids belong to the service's own channel, and come with the environment's settings. */
const { ids = {} } = (getEnv()?.videos ?? {}) as { ids?: Record<string, string> };

/** Titles and topics. They stand in English everywhere, as in the videos. */
const titles = {
  settingUpWhenInSleepAndAwayMode: ["Setting up ‘When’", "Mode settings"],
  settingUpThenInSleepAndAwayMode: ["Setting up ‘Then’", "Mode settings"],
  corvelKeepwardCorvel: ["Corvel Keepward | Corvel", "Mode settings"],
  settingUpHomeMode: ["Setting up Home Mode", "Mode settings"],
  whatIsMultiTriggerInModeSettings: ["Avoiding false alarms", "Mode settings"],
  addingExistingDevicesToYourKeepward: ["Adding existing devices", "Install devices"],
  installingYourCorvelSiren: ["Installing your Siren", "Install devices"],
  installingYourCorvelKeypad: ["Installing your Keypad", "Install devices"],
  howToUseYourCorvelKeypad: ["Using your keypad", "Changing modes"],
  invitingFamilyFriendsToYourKeepward: ["Inviting family & friends", "People"],
  adjustTheCountdown: ["Adjusting the countdown", "Keepward settings"],
  howToGetStarted: ["How to get started", "Keepward"],
  howToSetupModes: ["How to set up Modes", "Mode settings"],
} satisfies Record<string, [title: string, description: string]>;
type VideoName = keyof typeof titles;

/** Short videos about the alarm. The screen `youtubeModal` plays them. */
export const helpVideos = Object.freeze(
  Object.fromEntries(
    Object.entries(titles).map(([name, [title, description]]) => [
      name,
      { videoId: ids[name] ?? "", thumbnail: "3", title, description },
    ]),
  ) as Record<VideoName, HelpVideo>,
);
