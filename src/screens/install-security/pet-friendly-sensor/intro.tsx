/*
 * Shows the introduction of the sensor: a welcome, powering it on, and support for whoever sees no
 * light. Buttons send NEXT or SUPPORT to the journey, while the one to learn more opens a
 * configured web address.
 */
import { useStored } from "@/state/use-stored";
import { getUserFirstName } from "@/state/user/selectors";
import { hero, matchPages, type PageProps } from "../pages";
import { SupportPage } from "../support-page";
import { introMessages as messages } from "./messages";
import { pictures } from "./pictures";

/**
 * A component rather than a plain function, since it reads the first name through a hook.
 */
function Support(page: PageProps) {
  const firstName = useStored(getUserFirstName);
  return <SupportPage {...page} values={{ firstName }} />;
}

const pages = {
  GET_STARTED: hero({
    picture: pictures.sensor,
    title: messages.getStartedTitle,
    content: [messages.getStartedContent],
    buttons: [
      { text: messages.getStarted, event: "NEXT" },
      { text: messages.learnMore, link: "help:petFriendlyHelpUrl", isSecondary: true },
    ],
  }),
  POWER_ON: hero({
    animatedImages: [pictures.strip, pictures.light],
    title: messages.powerTitle,
    content: [messages.powerContent],
    buttons: [
      { text: messages.amberLightFlashing, event: "NEXT" },
      { text: messages.noLight, event: "SUPPORT", isSecondary: true },
    ],
  }),
  SUPPORT: (page: PageProps) => <Support {...page} />,
};

/**
 * A state that fits none of the rows shows the welcome page instead of nothing.
 */
export const petFriendlySensorMatchComponents = matchPages(pages, "GET_STARTED");
