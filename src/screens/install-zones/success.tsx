import { useSelector } from "react-redux";
import type { DeviceItem } from "@/nodes/types";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { ThermostatComplete } from "@/parts/install/thermostat-complete";
import { zones } from "@/state/install-zones/journey";
import { getThermostatsToRename } from "@/state/install-zones/selectors";
import { useSend } from "@/state/journeys/use-journey";
import { messages } from "./messages";

/** The picture of the newest model among the new thermostats. */
function findCompletionPicture(thermostats: readonly Pick<DeviceItem, "props">[]): string {
  const has = (...models: string[]) => thermostats.some(({ props }) => models.includes(props.model ?? ""));
  if (has("QPX6", "QPX6b")) return "thermostat-qpx6";
  return has("QPX3") ? "thermostat-qpx3" : "thermostat";
}

export function Success() {
  const send = useSend(zones);
  const picture = findCompletionPicture(useSelector(getThermostatsToRename));
  return (
    <ThermostatComplete
      picture={<DevicePicture name={picture} />}
      onFinish={() => send("FINISH")}
      buttons={[{ text: messages.addAnother, onPress: () => send("RESTART"), isSecondary: true }]}
    />
  );
}
