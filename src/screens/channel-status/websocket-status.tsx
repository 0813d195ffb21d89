/*
 * Reduces the read of the nodes and the state of the channel to one of four statuses, and shows
 * its icon beside its text. Both inputs come from the store, so the line changes without any
 * action here.
 */
import { StyleSheet, View } from "react-native";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { Icon } from "@/icons/icon";
import { useStored } from "@/state/use-stored";
import { TextMedium3Center, useLines } from "@/theme/text";
import { size } from "@/theme/theme";
import { channelMessages as messages } from "./messages";
import { useNodesQuery } from "./use-nodes-query";

/**
 * The icons are created once, when the module loads, and reused by each render. The keys are the
 * names that WebsocketStatus picks from.
 */
const statuses = {
  failed: { icon: <Icon type="EXCLAMATION" />, text: messages.nodesError },
  loading: { icon: <IndeterminateCircularIndicator size={size.ss8} />, text: messages.loadingNodes },
  connected: { icon: <Icon type="TICK_GREEN" />, text: messages.connected },
  connecting: { icon: <IndeterminateCircularIndicator size={size.ss8} />, text: messages.connecting },
};

/** Says in one line whether changes arrive by themselves. */
export function WebsocketStatus() {
  const { isError, isLoading } = useNodesQuery();
  const isConnected = useStored((state) => state.channel.isConnected);
  // The order is a ranking: a failed read hides everything else, and a first read still under way
  // hides the channel. With the channel up and the read failed, the line says "Couldn't load your
  // nodes!".
  const status = isError ? "failed" : isLoading ? "loading" : isConnected ? "connected" : "connecting";
  const { icon, text } = statuses[status];
  return (
    <View style={styles.line} role="status">
      {icon}
      <TextMedium3Center numberOfLines={useLines(1)} style={styles.text}>
        {text}
      </TextMedium3Center>
    </View>
  );
}

/**
 * The text may shrink, so a long translation gives way instead of pushing the icon out of the
 * line.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss4,
    padding: size.ss6,
  },
  text: { flexShrink: 1 },
});
