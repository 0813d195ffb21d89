/*
 * Lists the networks that a device has found and turns a tap into a NetworkChoice. A secure
 * network is handed on at once, while an open one is confirmed in a dialog first. The signal level
 * is brought to bars, whichever scale it comes in, and the bars pick the icon.
 */
import { FlatList } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Cell } from "@/components/cell/cell";
import type { IconType } from "@/icons/glyphs";
import { showDialog } from "@/phone/dialogs";
import type { NetworkEntry } from "@/state/network/actions";
import { formatMessage } from "@/texts/format-message";
import { installMessages } from "./messages";

/** What the user has chosen. Without a name one is typed in. */
export interface NetworkChoice {
  name?: string;
  isSecure: boolean;
}

/**
 * Indexed by the rounded number of bars. Place 0 is undefined and falls back to WIFI_OFF, and 3
 * and 4 bars share an icon.
 */
const ICONS: readonly (IconType | undefined)[] = [
  undefined,
  "WIFI_1_BARS",
  "WIFI_2_BARS",
  "WIFI_3_BARS",
  "WIFI_3_BARS",
];

/** Some devices tell the bars themselves, from 1 to 4, some a share of 100, and some a loss in dBm, which is below 0. */
function toBars(level: number): number {
  // Comes first, so 1 to 4 are taken as bars and not as a share. A loss of -75 becomes a share of
  // 50, and so 2 bars.
  if (level >= 1 && level <= 4) return level;
  const share = level < 0 ? Math.min(2 * (level + 100), 100) : level;
  return (share / 100) * 4;
}

/**
 * A missing level counts as 0. At -120 the index is -2, which has no entry, so that gives WIFI_OFF
 * too.
 */
export const signalIcon = (level = 0): IconType => ICONS[Math.round(toBars(level))] ?? "WIFI_OFF";

/**
 * The place of the connect button in the dialog's list of buttons. Both have to change together,
 * or a refusal would count as consent.
 */
const CONNECT = 1;

interface WifiItemProps {
  SSID: string;
  isOpen: boolean;
  signalStrength?: number;
  onPress: (choice: NetworkChoice) => void;
}

export function WifiItem({ SSID: name, isOpen, signalStrength, onPress }: WifiItemProps) {
  const warn = async () => {
    const { title, content, buttonDontConnect, buttonConnect } = installMessages;
    const answer = await showDialog({
      title: formatMessage(title),
      message: formatMessage(content),
      buttons: [formatMessage(buttonDontConnect), formatMessage(buttonConnect)],
      isCancellable: true,
    });
    if (answer === CONNECT) onPress({ name, isSecure: false });
  };
  return (
    <Cell
      onPress={() => (isOpen ? void warn() : onPress({ name, isSecure: true }))}
      a11yMessage={name}
      a11yHint={a11yMessages.a11yButtonConnect}
      noHorizontalPadding
    >
      <Cell.Text text={name} withIcon />
      <Cell.Icon type={signalIcon(signalStrength)} paddingRight={!isOpen} />
      {!isOpen && <Cell.Icon type="LOCK_CLOSED" />}
    </Cell>
  );
}

interface WifiListProps {
  networksInRange: readonly NetworkEntry[];
  onItemPress: (choice: NetworkChoice) => void;
}

/**
 * Keys come from the place in the list, so two networks with the same SSID don't clash.
 */
export const WifiList = ({ networksInRange, onItemPress }: WifiListProps) => (
  <FlatList
    data={networksInRange}
    keyExtractor={(_, place) => `wifi-network-${place}`}
    renderItem={({ item: { SSID, isSecure, level } }) => (
      <WifiItem SSID={SSID} isOpen={!isSecure} signalStrength={level} onPress={onItemPress} />
    )}
  />
);
