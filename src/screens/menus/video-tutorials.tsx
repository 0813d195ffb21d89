import * as CellText from "@/components/base-cell/text-layouts";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { type HelpVideo, helpVideos } from "@/parts/help-videos/help-videos";
import { messages } from "@/parts/navigation-menu/messages";
import { getConfig } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { MenuPage } from "./menu-page";

const TUTORIALS = [
  helpVideos.howToGetStarted,
  helpVideos.addingExistingDevicesToYourKeepward,
  helpVideos.installingYourCorvelSiren,
  helpVideos.installingYourCorvelKeypad,
  helpVideos.howToSetupModes,
  helpVideos.settingUpHomeMode,
  helpVideos.settingUpWhenInSleepAndAwayMode,
  helpVideos.settingUpThenInSleepAndAwayMode,
  helpVideos.adjustTheCountdown,
  helpVideos.whatIsMultiTriggerInModeSettings,
  helpVideos.invitingFamilyFriendsToYourKeepward,
  helpVideos.howToUseYourCorvelKeypad,
];

/** Where the video service keeps a still picture of each video. */
const STILLS = "https://img.youtube.com";

const play = (video: HelpVideo) => void corvelNavigate.showModal(screenIds.youtubeModal, { video });

/** Explains the alarm in short videos. */
export function SecurityAppTutorials() {
  const stills = (useStored(getConfig, "videos:stills") as string | undefined) ?? STILLS;
  return (
    <MenuPage title={messages.tutorials} qaName="menu.help.keep-ward-app-tutorials">
      {TUTORIALS.filter(({ videoId }) => videoId !== "").map((video) => (
        <CellText.ThumbnailTitleSubIcon
          key={video.videoId}
          keyline="BLANK"
          title={video.title}
          subtitle={video.description}
          source={`${stills}/vi/${video.videoId}/${video.thumbnail}.jpg`}
          onPress={() => play(video)}
        />
      ))}
    </MenuPage>
  );
}
