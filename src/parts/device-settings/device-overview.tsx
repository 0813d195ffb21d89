/*
 * Shows the head of a device's settings: its picture, and below it the icons for power and signal.
 * The state is read in one function that returns finished props, and a component without any
 * access to the store draws them.
 */
import { StyleSheet, View } from "react-native";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { getGroupById } from "@/state/groups/selectors";
import type { RootState } from "@/state/root-reducer";
import { getIsSirenLight } from "@/state/security/place-selectors";
import { useStored } from "@/state/use-stored";
import { size } from "@/theme/theme";
import { type Connection, DeviceConnection } from "./device-connection";
import { DevicePicture } from "./device-picture";
import { getConnection, getImage, getName } from "./selectors";

interface DeviceOverviewProps extends Connection {
  name: string;
  /** Of the picture. */
  image: string;
  /** A group has neither power nor signal of its own. */
  isGroup: boolean;
}

/**
 * What remains after the named props are taken out is exactly the connection, which is handed on
 * whole.
 */
export const DeviceOverviewComponent = ({ name, image, isGroup, ...connection }: DeviceOverviewProps) => (
  <View style={styles.overview}>
    <DevicePicture name={image} label={name} />
    {!isGroup && <DeviceConnection {...connection} />}
  </View>
);

function readOverview(state: RootState, id: string): DeviceOverviewProps {
  // Name, picture and connection are read from the linked device, but the siren light check below
  // needs the id as it came in.
  const deviceId = getLinkedDeviceId(state, { id });
  // Decides two things: whether the icons are left out, and which picture serves when the device
  // has none of its own.
  const group = getGroupById(state, { id: deviceId });
  return {
    name: getName(state, { id: deviceId }),
    image: getImage(state, { id: deviceId }) ?? (group ? "light-group" : "default"),
    isGroup: group !== undefined,
    isSirenLight: getIsSirenLight(state, { id }),
    ...getConnection(state, { id: deviceId }),
  };
}

/** Pictures a device, with its power and its signal. */
export const DeviceOverview = ({ id }: { id: string }) => (
  <DeviceOverviewComponent {...useStored(readOverview, id)} />
);

const styles = StyleSheet.create({
  overview: { alignItems: "center", gap: size.ss5, paddingTop: size.ss7, paddingBottom: size.ss9 },
});
