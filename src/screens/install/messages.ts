/*
 * Holds the texts of the install list and of the heating page, one table for each. An entry pairs
 * an id with its English default and is handed on as a descriptor, not as a finished string. The
 * options pick their title and subtext from here, and the install page takes the title of its
 * list. None of these texts has a placeholder, so they can be shown without values.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The three heating subtexts are alternatives chosen by country: NA for US and CA, UK for GB and
 * IE, and the plain one for the rest. installDevices serves two options that exclude each other,
 * so its wording must suit both. The install tests compare several of these defaults word for
 * word, "Corvel Hub" and "Daikin" among them, and need the same change when one is reworded.
 */
export const messages = defineMessages({
  installListTitle: { id: "install-list.title", defaultMessage: "Choose from an option below" },
  installHeating: { id: "install-list.heating", defaultMessage: "Corvel Active Heating" },
  installThermostat: { id: "install-list.thermostat", defaultMessage: "Install Corvel Thermostat" },
  installHeatingNASubtext: {
    id: "install-list.heating-na-subtext",
    defaultMessage: "Control your heating and A/C",
  },
  installHeatingUKSubtext: {
    id: "install-list.heating-uk-subtext",
    defaultMessage: "Thermostats and Radiator Valves",
  },
  installHeatingSubtext: { id: "install-list.heating-subtext", defaultMessage: "Control your heating" },
  installKeepward: { id: "install-list.keepward", defaultMessage: "Install Corvel Keepward" },
  installKeepwardSubtext: { id: "install-list.keepward-subtext", defaultMessage: "Smart alarm system" },
  installCorvelLeak: { id: "install-list.corvel-leak", defaultMessage: "Install Corvel Leak" },
  installCorvelLeakSubtext: {
    id: "install-list.corvel-leak-subtext",
    defaultMessage: "Stop leaks becoming a problem",
  },
  installEVCharger: { id: "install-list.ev-charger", defaultMessage: "Install EV Charger" },
  installEVChargerSubtext: {
    id: "install-list.ev-charger-subtext",
    defaultMessage: "Charge from the comfort of your home",
  },
  installCAD: { id: "install-list.cad", defaultMessage: "Smart meter bridge" },
  installCADSubtext: { id: "install-list.cad-subtext", defaultMessage: "Track your home's energy usage" },
  installDevices: { id: "install-list.devices", defaultMessage: "Install Corvel Devices" },
  installDevicesSubtext: {
    id: "install-list.devices-subtext",
    defaultMessage: "Cameras, hubs, lights and more",
  },
  selectHubTitle: { id: "install.select-hub.title", defaultMessage: "Which hub do you have?" },
  hubOrbitTitle: { id: "install.select-hub.hubOrbit", defaultMessage: "Corvel Hub Orbit" },
  hubOrbitSubtitle: {
    id: "install.select-hub.hubOrbit.subtitle",
    defaultMessage: "The hub that looks after your home",
  },
  tavik2Title: { id: "install.select-hub.tavik2", defaultMessage: "Corvel Hub" },
  tavik2Subtitle: {
    id: "install.select-hub.tavik2.subtitle",
    defaultMessage: "The heart of your smart home",
  },
  heatPumpTitle: { id: "install-list.heat-pump.title", defaultMessage: "Daikin" },
  mixergyTitle: { id: "install-list.mixergy.title", defaultMessage: "Mixergy" },
});

/**
 * addZone is used in the install list as well as on the heating page. radiatorValve names two
 * options that differ in their screen, so the row reads the same whichever is shown; a test looks
 * for a label that begins with "Radiator valve".
 */
export const heatingMessages = defineMessages({
  instruction: { id: "install-heating.instruction", defaultMessage: "What do you want to add?" },
  nothing: {
    id: "install-heating.nothing",
    defaultMessage: "There is nothing to add to the heating of this home at the moment.",
  },
  addThermostat: { id: "install-heating.add-thermostat", defaultMessage: "Thermostat" },
  addZone: { id: "install-heating.add-zone", defaultMessage: "Another heating zone" },
  installQPXUpgrade: { id: "install-heating.upgrade-thermostat", defaultMessage: "Replace a thermostat" },
  radiatorValve: { id: "install-heating.radiator-valve", defaultMessage: "Radiator valve" },
});
