import { useState } from "react";
import { useSelector } from "react-redux";
import { typeNames } from "@/nodes/profile";
import { liveChatUnavailableMessages } from "@/parts/support/contact-messages";
import { showDialog } from "@/phone/dialogs";
import { launchLiveChat } from "@/state/support/launch-live-chat";
import { getUser } from "@/state/user/selectors";
import { formatMessage } from "@/texts/format-message";
import { messages as generalMessages } from "@/texts/general";

/** Opens a live chat about the valve. Once nobody was free, the screen doesn't try again. */
export function useInstallLiveChat(): () => void {
  const user = useSelector(getUser);
  const [isUnavailable, setIsUnavailable] = useState(false);
  const tellUnavailable = () => {
    setIsUnavailable(true);
    const message = formatMessage(liveChatUnavailableMessages.notAvailable);
    void showDialog({ title: "", message, buttons: [formatMessage(generalMessages.cancel)] });
  };
  return () => {
    if (!isUnavailable) launchLiveChat({ type: typeNames.TRV }, user, tellUnavailable);
  };
}
