/*
 * Holds the texts for choosing a Wi-Fi network, entering its password and confirming an unsecured
 * one. The list page and the form share one set, while the question about an open network has its
 * own, as both have a key called title.
 */
import { defineMessages } from "@/texts/messages";

/**
 * Some texts are only the beginning of a line. The form puts the network after enterPasswordTitle,
 * as in "Enter password for Home", and the list page puts a colon and the address after
 * macAddress, so a translation has to make sense with the value at the end. The two camera
 * subtitles carry their step numbers, 2 and 3, which must follow any change in the order of steps.
 * Tests find headings and buttons by default wordings such as "Refresh" and "Advanced", so
 * rewording those means changing the tests as well.
 */
export const messages = defineMessages({
  titleCurrentNetwork: { id: "wifi.form.titleCurrentNetwork", defaultMessage: "Join network" },
  titleAnotherNetwork: { id: "wifi.form.titleAnotherNetwork", defaultMessage: "Join another network" },
  titleAdvanced: { id: "wifi.form.titleAdvanced", defaultMessage: "Advanced Wi-Fi connect" },
  enterPasswordTitle: { id: "wifi.form.enterPasswordTitle", defaultMessage: "Enter password for" },
  networkName: { id: "wifi.form.networkName", defaultMessage: "Network name" },
  networkPassword: { id: "wifi.form.networkPassword", defaultMessage: "Password" },
  leakNetworkCompatibility: {
    id: "wifi.form.networkCompatibility",
    defaultMessage: "The Corvel Leak sensor only works with 2.4GHz Wi-Fi networks.",
  },
  changeNetwork: { id: "wifi.form.changeNetwork", defaultMessage: "Change network" },
  connect: { id: "wifi.form.connect", defaultMessage: "Connect" },
  title: { id: "wifi.list.title", defaultMessage: "Device setup" },
  subtitle: { id: "wifi.list.subtitle", defaultMessage: "Connect" },
  indoorCameraSubtitle: { id: "wifi.list.indoor-subtitle", defaultMessage: "2. Wi-Fi" },
  outdoorCameraSubtitle: { id: "wifi.list.outdoor-subtitle", defaultMessage: "3. Wi-Fi" },
  chooseWifi: { id: "wifi.list.chooseWifi", defaultMessage: "Choose your Wi-Fi from the list below" },
  searchingWifi: { id: "wifi.list.searchingWifi", defaultMessage: "Searching for networks..." },
  selectWifi: { id: "wifi.list.selectWifi", defaultMessage: "Select network" },
  noNetworksFound: {
    id: "wifi.list.noNetworksFound",
    defaultMessage: "No networks found, please try refresh",
  },
  noNetworksFoundBody: {
    id: "wifi.list.noNetworksFoundBody",
    defaultMessage: "Make sure your internet connection is working and please try refresh.",
  },
  macAddress: { id: "wifi.list.macAddress", defaultMessage: "MAC address" },
  refreshNetworkList: { id: "wifi.list.refreshNetworkList", defaultMessage: "Refresh" },
  joinAnotherNetwork: { id: "wifi.list.joinAnotherNetwork", defaultMessage: "Join another network" },
  advancedOptions: { id: "wifi.list.advanced", defaultMessage: "Advanced" },
  a11yEnterPasswordTitle: {
    id: "a11y.wifi.form.enterPasswordTitle",
    defaultMessage: "Enter the password to connect to Wi-Fi",
  },
  a11yRefreshNetworkList: {
    id: "a11y.refresh-network-list",
    defaultMessage: "Double tap to refresh the network list",
  },
});

/** Asks before a device joins a network that anybody can listen to. */
export const installMessages = defineMessages({
  title: { id: "install-camera.unsecured-wifi-network.title", defaultMessage: "Unsecured Wi-Fi Network" },
  content: {
    id: "install-camera.unsecured-wifi-network.content",
    defaultMessage: "This Wi-Fi network is unsecured, are you sure you want to connect to it?",
  },
  buttonConnect: { id: "install-camera.unsecured-wifi-network.button-connect", defaultMessage: "Connect" },
  buttonDontConnect: {
    id: "install-camera.unsecured-wifi-network.button-dont-connect",
    defaultMessage: "Don't connect",
  },
});
