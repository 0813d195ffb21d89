import { useState } from "react";
import { useSelector } from "react-redux";
import { showDialog } from "@/phone/dialogs";
import { launchLiveChat } from "@/state/support/launch-live-chat";
import { getUser } from "@/state/user/selectors";
import { formatMessage } from "@/texts/format-message";
import { messages as generalMessages } from "@/texts/general";
import { liveChatUnavailableMessages } from "./contact-messages";

interface InstallLiveChat {
  talk: () => void;
  /** Nobody was free. The screen doesn't try again. */
  isUnavailable: boolean;
}

interface Options {
  /** What stands on the button below the news that nobody is free, and what follows it. */
  cancel?: typeof generalMessages.cancel;
  onCancel?: () => void;
}

/** Opens a live chat about a device that is being set up, by its type. */
export function useInstallLiveChat(type: string, options: Options = {}): InstallLiveChat {
  const { cancel = generalMessages.cancel, onCancel } = options;
  const user = useSelector(getUser);
  const [isUnavailable, setIsUnavailable] = useState(false);
  const tellUnavailable = async () => {
    setIsUnavailable(true);
    const message = formatMessage(liveChatUnavailableMessages.notAvailable);
    await showDialog({ title: "", message, buttons: [formatMessage(cancel)] });
    onCancel?.();
  };
  const talk = () => {
    if (!isUnavailable) launchLiveChat({ type }, user, () => void tellUnavailable());
  };
  return { talk, isUnavailable };
}
