import { StyleSheet, View } from "react-native";
import type { IconType } from "@/icons/glyphs";
import { batteryMap, signalMap } from "@/icons/level-icons";
import { powerSourceTypes } from "@/nodes/vocabulary";
import { formatMessage } from "@/texts/format-message";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { StyledIcon } from "./device-cell";

const messages = defineMessages({
  noMains: { id: "device-connection.no-mains", defaultMessage: "No mains power" },
  mains: { id: "device-connection.mains", defaultMessage: "Mains power" },
  battery: { id: "device-connection.battery", defaultMessage: "Battery {level}%" },
  noSignal: { id: "device-connection.no-signal", defaultMessage: "No signal" },
  signal: { id: "device-connection.signal", defaultMessage: "Signal: {bars} of 4 bars" },
});

/** What a device tells of its power and its signal. */
export interface Connection {
  /** In per cent. */
  battery?: number;
  power?: string;
  /** What the device runs on now. */
  powerSupplyType?: string;
  /** Nothing for a device that is online and doesn't tell of its signal. */
  signalStrengthBarCount?: number;
  isSirenLight?: boolean;
}

interface ConnectionIcon {
  type: IconType;
  spoken: MessageDescriptor;
  isDisconnected?: boolean;
}

/** How a device is powered; nothing where it doesn't tell. The light of a siren has the siren's battery. */
export function choosePowerIcon(connection: Connection): ConnectionIcon | undefined {
  const { battery = 0, power, powerSupplyType, isSirenLight = false } = connection;
  const runsOnBattery = powerSupplyType === powerSourceTypes.BATTERY;
  if (isSirenLight && runsOnBattery) {
    return { type: "DISCONNECTED", spoken: messages.noMains, isDisconnected: true };
  }
  if (!isSirenLight && (power === powerSourceTypes.BATTERY || runsOnBattery)) {
    const type = batteryMap[Math.floor(battery / 20)] ?? "BATTERY_EMPTY";
    return { type, spoken: { ...messages.battery, values: { level: battery } } };
  }
  return power === powerSourceTypes.MAINS ? { type: "CONNECTED", spoken: messages.mains } : undefined;
}

export function chooseSignalIcon({ signalStrengthBarCount: bars }: Connection): ConnectionIcon | undefined {
  if (bars === undefined) return undefined;
  const type = signalMap[bars];
  return type
    ? { type, spoken: { ...messages.signal, values: { bars } } }
    : { type: "DISCONNECTED", spoken: messages.noSignal };
}

/** The icons under the picture of a device. */
export function DeviceConnection(connection: Connection) {
  const power = choosePowerIcon(connection);
  const signal = chooseSignalIcon(connection);
  return (
    <View style={styles.icons}>
      {power && (
        <View style={styles.power} role="img" aria-label={formatMessage(power.spoken)}>
          <StyledIcon type={power.type} isDisconnected={power.isDisconnected} />
        </View>
      )}
      {signal && (
        <View role="img" aria-label={formatMessage(signal.spoken)}>
          <StyledIcon type={signal.type} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  icons: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  power: { width: 35, alignItems: "center" },
});
