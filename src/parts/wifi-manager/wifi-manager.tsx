/*
 * Shows the networks in range and lets the user pick one, search again or type one in. WifiManager
 * reads the results and two progress flags from the store, and WifiManagerComponent draws them.
 * The search is left to the parent through onNetworkDiscovery, its outcome comes back by way of
 * the store, and the choice leaves through onShowWifiForm.
 */
import { useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { DualButtons } from "@/components/button/button";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { BodyText, Title } from "@/components/text/content-styles";
import { PlaceholderList } from "@/parts/install/placeholder-list";
import type { NetworkEntry } from "@/state/network/actions";
import { getHasMoreToDiscover, getIsSearching, getNetworksInRange } from "@/state/network/selectors";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { size, theme } from "@/theme/theme";
import { messages } from "./messages";
import { type NetworkChoice, WifiList } from "./wifi-list";

interface WifiManagerProps {
  /** The device that looks for networks. */
  deviceId?: string;
  onNetworkDiscovery: (deviceId?: string) => void;
  onShowWifiForm: (choice: NetworkChoice) => void;
  macAddress?: string;
  title?: MessageDescriptor;
  subtitle?: MessageDescriptor;
}

interface WifiManagerComponentProps extends WifiManagerProps {
  networksInRange: readonly NetworkEntry[];
  /**
   * While true, placeholders stand in for the list and Refresh is disabled.
   */
  isSearching: boolean;
  /**
   * Can still be true once isSearching is false. The list then lies under a half transparent cover
   * with a spinner, and Advanced stays disabled.
   */
  hasMoreToDiscover: boolean;
}

/** Lets the user choose the network that a new device is to join, among those that it has found. */
export function WifiManagerComponent(props: WifiManagerComponentProps) {
  const { deviceId, onShowWifiForm, macAddress, title = messages.selectWifi, subtitle } = props;
  const { networksInRange, isSearching, hasMoreToDiscover } = props;
  // Shared by the first search and the Refresh button, so both ask for the same device.
  const search = () => props.onNetworkDiscovery(deviceId);
  // An effect event sees the latest props without being a dependency, so the effect below can have
  // an empty list and search once per mount. With search itself as a dependency, a new function on
  // each render, every redraw would start another search.
  const begin = useEffectEvent(search);
  useEffect(() => {
    begin();
  }, []);

  // Leaves hasMoreToDiscover aside, so an empty first result is reported as such even while more
  // may follow.
  const isEmpty = !isSearching && networksInRange.length === 0;
  // A title from the parent shows only above found networks, since searching and an empty result
  // have headings of their own.
  const found = isEmpty ? messages.noNetworksFound : title;
  // Would end in "undefined" without an address, which is why it is drawn only when macAddress is
  // given.
  const address = `${formatMessage(messages.macAddress)}: ${macAddress}`;
  return (
    <View style={styles.page}>
      {isSearching && <IndeterminateCircularIndicator />}
      <Title role="heading" aria-live="polite">
        {isSearching ? messages.searchingWifi : found}
      </Title>
      {subtitle && <BodyText>{subtitle}</BodyText>}
      {isEmpty && <BodyText>{messages.noNetworksFoundBody}</BodyText>}
      {macAddress && <BodyText>{address}</BodyText>}
      <View style={[styles.list, isEmpty && styles.noList]}>
        {isSearching ? (
          <PlaceholderList numberOfItems={5} iconType="CIRCLE_FILLED" noHorizontalPadding />
        ) : (
          <WifiList networksInRange={networksInRange} onItemPress={onShowWifiForm} />
        )}
        {!isSearching && hasMoreToDiscover && (
          <View style={styles.cover}>
            <IndeterminateCircularIndicator />
          </View>
        )}
      </View>
      <DualButtons
        firstButtonProps={{
          message: messages.advancedOptions,
          // Without a name the form asks for one, and isSecure brings up the password field, which
          // may stay empty for a typed network.
          onPress: () => onShowWifiForm({ isSecure: true }),
          isDisabled: hasMoreToDiscover,
          isXtraSmall: true,
        }}
        secondButtonProps={{
          message: messages.refreshNetworkList,
          onPress: search,
          isDisabled: isSearching,
          isXtraSmall: true,
          a11yHint: messages.a11yRefreshNetworkList,
        }}
      />
    </View>
  );
}

/**
 * The store's values are spread after the props, so they win over any of the same name.
 */
export function WifiManager(props: WifiManagerProps) {
  const networksInRange = useSelector(getNetworksInRange);
  const isSearching = useSelector(getIsSearching);
  const hasMoreToDiscover = useSelector(getHasMoreToDiscover);
  return <WifiManagerComponent {...props} {...{ networksInRange, isSearching, hasMoreToDiscover }} />;
}

/**
 * The cover is positioned absolutely and fills the list around it. The list keeps a height of at
 * least 160, except when it is empty and noList takes that away.
 */
const styles = StyleSheet.create({
  // On a low screen all of it scrolls, with the buttons.
  page: {
    flex: 1,
    minHeight: 0,
    gap: size.ss4,
    paddingBottom: size.ss8,
    ...css({ overflow: "auto" }),
    // The touch areas of the buttons reach beyond it.
    overflowX: "hidden",
  },
  list: { flex: 1, minHeight: 160, overflow: "hidden" },
  noList: { minHeight: 0 },
  cover: {
    position: "absolute",
    inset: 0,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: theme.colors.semiTransparentWhite,
  },
});
