import { screenIds } from "@/navigation/screen-ids";
import { typeNames } from "@/nodes/profile";
import { indoorCameraModel, outdoorCameraModel } from "@/nodes/vocabulary";
import { getConfig } from "@/state/config/selectors";
import { getShowCorvelHub, getShowOtherDevices } from "@/state/install/selectors";
import { setIsOutdoor } from "@/state/install-camera/actions";
import { getIsKeepwardInstallation } from "@/state/install-camera/selectors";
import { cameraInstallStages } from "@/state/install-camera/stages";
import type { RootState } from "@/state/root-reducer";
import { defineMessages } from "@/texts/messages";
import { type InstallOption, isOffered } from "./install-option";

export const deviceOptionMessages = defineMessages({
  corvelHubOrbit: { id: "install-security.list.hub-orbit", defaultMessage: "Corvel Hub Orbit" },
  corvelHubOrbitSubtext: {
    id: "install-security.list.hub-orbit-subtext",
    defaultMessage: "A hub that listens out for your home",
  },
  corvelTavik2: { id: "install-security.list.hub", defaultMessage: "Corvel Hub" },
  corvelTavik2Subtext: {
    id: "install-security.list.hub-subtext",
    defaultMessage: "Connects your devices to Corvel",
  },
  corvelVistel: { id: "install-security.list.indoor-camera", defaultMessage: "Corvel Vistel" },
  corvelVistelSubtext: { id: "install-security.list.indoor-camera-subtext", defaultMessage: "Indoor camera" },
  corvelVistelOutdoor: {
    id: "install-security.list.outdoor-camera",
    defaultMessage: "Corvel Vistel Outdoor",
  },
  corvelVistelOutdoorSubtext: {
    id: "install-security.list.outdoor-camera-subtext",
    defaultMessage: "Outdoor camera",
  },
  otherDevices: { id: "install-security.list.other-devices", defaultMessage: "Other devices" },
});

const messages = deviceOptionMessages;

/** The set-up of an audio hub ends in another way on the way to a home alarm. */
export const getAudioHubProps = (state: RootState) => ({
  isClassicJourney: !getIsKeepwardInstallation(state),
});

const camera = {
  deviceType: typeNames.CORVEL_CAMERA,
  screen: screenIds.installCamera,
  isModal: true,
  props: () => ({ startingInstallStage: cameraInstallStages.ONBOARDING_INTRO }),
  isShown: (state: RootState) => getConfig(state, "features:installCamera") === true,
};

/** Hubs, cameras and other devices: what a home alarm can use besides its own devices. */
export const deviceOptions: readonly InstallOption[] = [
  {
    deviceType: typeNames.HUB,
    deviceModel: "QUENTA",
    message: messages.corvelHubOrbit,
    subtext: messages.corvelHubOrbitSubtext,
    screen: screenIds.installQuenta,
    isModal: true,
    props: getAudioHubProps,
    isThroughHub: true,
  },
  {
    deviceType: typeNames.HUB,
    message: messages.corvelTavik2,
    subtext: messages.corvelTavik2Subtext,
    screen: screenIds.installHub,
    isModal: true,
    isShown: getShowCorvelHub,
  },
  {
    ...camera,
    deviceModel: indoorCameraModel,
    message: messages.corvelVistel,
    subtext: messages.corvelVistelSubtext,
    announce: () => setIsOutdoor(false),
  },
  {
    ...camera,
    deviceModel: outdoorCameraModel,
    message: messages.corvelVistelOutdoor,
    subtext: messages.corvelVistelOutdoorSubtext,
    announce: () => setIsOutdoor(true),
  },
  {
    deviceType: typeNames.PRODUCT_GROUP,
    message: messages.otherDevices,
    screen: screenIds.installDevices,
    isModal: true,
    isShown: getShowOtherDevices,
    isThroughHub: true,
  },
];

/** Whether there is more to add than one kind of thing, so that it takes a page to choose. */
export const getHasSeveralDeviceOptions = (state: RootState) =>
  deviceOptions.filter((option) => isOffered(state, option)).length > 1;
