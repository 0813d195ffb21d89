import { useCallback, useRef } from "react";
import { useStore } from "react-redux";
import { joinUrl } from "@/api/platform";
import { contactOptions, getContact } from "@/parts/support/contact";
import { liveChatUnavailableMessages as messages } from "@/parts/support/contact-messages";
import { isWorkingHours } from "@/parts/support/office-hours";
import { ask } from "@/parts/support/use-live-chat";
import { openLink } from "@/phone/open-link";
import type { RootState } from "@/state/root-reducer";
import { type ChatOptions, launchLiveChat } from "@/state/support/launch-live-chat";
import { formatMessage } from "@/texts/format-message";
import { messages as general } from "@/texts/general";

interface RunnerOptions {
  /** A page of the community site that helps while the desk doesn't. */
  communityUrl?: string;
}
export type RunLiveChat = (chatCase: ChatOptions, options?: RunnerOptions) => void;

/** For a journey whose last step is a talk with an agent. It stays the same as long as its screen. */
export function useLiveChatRunner(): [RunLiveChat] {
  const { getState } = useStore<RootState>();
  /** Once nobody was free, the screen doesn't try again. */
  const isDeskBusy = useRef(false);

  const start = useCallback<RunLiveChat>(
    (chatCase, { communityUrl: article = "" } = {}) => {
      const contact = getContact(getState(), { contactOptions: [contactOptions.LIVE_CHAT] });
      const { user, officeHours, communityEnabled, communityUrl } = contact;

      const tellBusy = () => {
        isDeskBusy.current = true;
        void ask(undefined, formatMessage(messages.notAvailable), [general.cancel]);
      };
      if (isWorkingHours(user, officeHours) && !isDeskBusy.current) {
        const launch = () => launchLiveChat(chatCase, user, tellBusy);
        const question = formatMessage(messages.confirmationPopup);
        void ask(undefined, question, [general.cancel], [messages.launch, launch]);
        return;
      }

      const hasArticle = communityEnabled && communityUrl !== "" && article !== "";
      const closed = hasArticle ? messages.outOfHoursCommunity : messages.outOfHoursMessage;
      const text = formatMessage(officeHours ? closed : messages.body, {
        workingTime: officeHours?.message ?? "",
      });
      const read = () => void openLink(joinUrl(communityUrl, article));
      void (hasArticle
        ? ask(messages.outOfHours, text, [general.cancel], [messages.community, read])
        : ask(messages.outOfHours, text, [general.dismiss]));
    },
    [getState],
  );
  return [start];
}
