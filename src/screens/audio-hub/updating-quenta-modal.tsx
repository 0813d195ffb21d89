import { DevicePicture } from "@/parts/device-settings/device-picture";
import { formatMessage } from "@/texts/format-message";
import { messages } from "./messages";
import { UpdatingModal } from "./updating-modal";

/** The audio hub loads new firmware. */
export const UpdatingQuentaModal = ({ backAction }: { backAction?: () => void }) => (
  <UpdatingModal
    title={formatMessage(messages.updatingTitle)}
    content={formatMessage(messages.updatingContent)}
    warning={formatMessage(messages.updatingWarning)}
    updatingImage={<DevicePicture name="hub-quenta" size={160} />}
    titleFailed={formatMessage(messages.updatingFailedTitle)}
    contentFailed={formatMessage(messages.updatingFailedContent)}
    contact={formatMessage(messages.updatingFailedContact)}
    updatingFailedImage={<DevicePicture name="hub-connected" size={160} />}
    backAction={backAction}
  />
);
