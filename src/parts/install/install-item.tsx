import { useSelector } from "react-redux";
import { PictureRow } from "@/components/cell/picture-row";
import { deviceImageName } from "@/parts/device-settings/device-image-name";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { getCountry } from "@/state/user/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import type { PageText } from "./page-text";

interface InstallItemProps {
  /** Both choose the picture. */
  deviceType: string;
  deviceModel?: string;
  message: PageText;
  subtext?: MessageDescriptor;
  onPress: () => void;
}

/** A row of a menu of things to add. */
export function InstallItem({ deviceType, deviceModel, message, subtext, onPress }: InstallItemProps) {
  const country = useSelector(getCountry);
  return (
    <PictureRow
      picture={
        <DevicePicture name={deviceImageName(deviceType, deviceModel, undefined, country)} size={64} />
      }
      title={message}
      description={subtext}
      qa={["install-item", typeof message === "string" ? message : message.id]}
      onPress={onPress}
    />
  );
}
