import type { ChatAnswer, ChatItem } from "@/state/troubleshooting/chat-items";
import type { MessageDescriptor } from "@/texts/messages";
import { theme } from "@/theme/theme";
import { type StepName, TRANSITIONS } from "./constants";
import type { Devices } from "./context";
import { getIsHubTavikV25 } from "./hub-revision";
import { answerMessages, hubMessages, lightMessages, zoneMessages } from "./messages";
import * as pictures from "./pictures";

// What the steps show. Texts and pictures follow the models of the devices.

const { emerald, cranberry, amber, white, stone } = theme.colors;
const PINK = "#F08FB0";

const { YES, NO, NEXT, PERFORM_SYSTEM_CHECK, NO_LIGHT, GREEN_LIGHT, OTHER_LIGHT } = TRANSITIONS;
const yesOrNo: ChatAnswer[] = [
  { message: answerMessages.yes, transition: YES },
  { message: answerMessages.no, transition: NO },
];
const done: ChatAnswer[] = [{ message: answerMessages.done, transition: NEXT }];
const doneAndCheck: ChatAnswer[] = [{ message: answerMessages.done, transition: PERFORM_SYSTEM_CHECK }];

/** The lights that a hub of the second generation can show. */
const hubLights: ChatAnswer[] = [
  { message: lightMessages.solidGreen, color: emerald },
  { message: lightMessages.flashingGreen, slowFlashingColor: emerald },
  { message: lightMessages.solidRed, color: cranberry },
  { message: lightMessages.redAndGreen, color: cranberry, border: emerald },
  { message: lightMessages.redAndAmber, color: cranberry, border: amber },
  { message: lightMessages.flashingTogether, flashingColor: cranberry },
  { message: lightMessages.flashingInTurn, slowFlashingColor: cranberry },
].map((answer) => ({ ...answer, transition: NEXT }));

const receiverLights: ChatAnswer[] = [
  { message: lightMessages.none, transition: NO_LIGHT },
  { message: lightMessages.green, transition: GREEN_LIGHT, color: emerald },
  { message: lightMessages.amber, transition: OTHER_LIGHT, color: amber },
  { message: lightMessages.white, transition: OTHER_LIGHT, color: white, border: stone },
  { message: lightMessages.pink, transition: OTHER_LIGHT, color: PINK },
];

const picture = (image: ReturnType<typeof pictures.hubPower>) => ({ image, isFullScreen: true });
const instruction = (text: MessageDescriptor): ChatItem => ({ text, answers: done });

const thermostatReset: Partial<Record<string, MessageDescriptor>> = {
  QPX2: zoneMessages.resetThermostatQpx2,
  QPX6: zoneMessages.resetThermostatQpx6,
};

export function describeSteps({ hub, receiver, thermostat }: Devices): Partial<Record<StepName, ChatItem>> {
  const [hubModel, receiverModel = "", thermostatModel = ""] = [hub, receiver, thermostat].map(
    (device) => device?.props.model,
  );
  const isV25 = getIsHubTavikV25(hub?.props.macAddress);
  const receiverLight: ChatItem = {
    text: zoneMessages.receiverLight,
    tooltip: picture(pictures.receiverPart(receiverModel, "light")),
    answers: receiverLights,
    listAnswers: true,
  };
  return {
    H1_CHECK_LIGHT: {
      text: hubMessages.checkLight,
      tooltip: picture(pictures.hubLight(hubModel, isV25)),
      answers: yesOrNo,
    },
    H2_CHECK_POWER: { ...instruction(hubMessages.checkPower), tooltip: picture(pictures.hubPower(hubModel)) },
    H3_CHECK_CABLE: { ...instruction(hubMessages.checkCable), tooltip: picture(pictures.hubCable(hubModel)) },
    H4_CHECK_STATUS_LIGHTS: { text: hubMessages.checkStatusLights, answers: hubLights, listAnswers: true },
    H5_RESTART: { ...instruction(hubMessages.restart), tooltip: picture(pictures.hubPower(hubModel)) },
    H6_WAIT_FOR_HUB: { text: hubMessages.wait, showProgress: true },
    H55_NETWORK_RESTART_STEP_1: {
      text: hubMessages.network1,
      answers: [{ message: answerMessages.next, transition: NEXT }],
    },
    H55_NETWORK_RESTART_STEP_2: {
      ...instruction(hubMessages.network2),
      tooltip: picture(pictures.hubPower(hubModel)),
    },
    H55_NETWORK_RESTART_STEP_3: instruction(hubMessages.network3),
    H55_NETWORK_RESTART_STEP_4: instruction(hubMessages.network4),
    H55_NETWORK_RESTART_STEP_5: instruction(hubMessages.network5),
    H55_NETWORK_RESTART_STEP_6: instruction(hubMessages.network6),
    H55_NETWORK_RESTART_STEP_7: { text: hubMessages.network7, answers: doneAndCheck },

    R1_CHECK_STATUS_LIGHTS_ZDW1: receiverLight,
    R1_CHECK_STATUS_LIGHTS_ZDW2: receiverLight,
    R2_FUSE_SWITCH: {
      text: zoneMessages.fuseSwitch,
      tooltip: picture(pictures.fuseSwitch),
      answers: doneAndCheck,
    },
    T1_CHECK_DISPLAY: {
      text: zoneMessages.display,
      tooltip: picture(pictures.thermostatDisplay(thermostatModel)),
      answers: yesOrNo,
    },
    T2_NEW_BATTERIES: {
      text: zoneMessages.batteries,
      tooltip: picture(pictures.thermostatBatteries(thermostatModel)),
      answers: doneAndCheck,
    },
    RESET_AND_REPAIR: {
      text: [
        ...(receiver ? [zoneMessages.resetReceiver] : []),
        ...(thermostat ? [thermostatReset[thermostatModel.slice(0, 4)] ?? zoneMessages.resetThermostat] : []),
        zoneMessages.resetWait,
      ],
      tooltip: picture(
        thermostat
          ? pictures.thermostatButtons(thermostatModel)
          : pictures.receiverPart(receiverModel, "button"),
      ),
      showProgress: true,
    },
    PERFORM_SYSTEM_CHECK: { text: zoneMessages.systemCheck, showProgress: true },
  };
}
