import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useStore } from "react-redux";
import { DefaultScreen } from "@/parts/install/default-screen";
import { InstallItem } from "@/parts/install/install-item";
import { InstallScreenWrapper } from "@/parts/install/install-screen-wrapper";
import { useNewPage } from "@/parts/install/use-new-page";
import {
  type DeviceJourneyContext,
  type DeviceJourneyProps,
  getDevicesLeft,
  machineServices,
  openDeviceJourney,
} from "@/state/install-security/device-journey";
import {
  type ByDevice,
  type DeviceKind,
  findFor,
  getJourneyType,
  pairingListTransitions,
} from "@/state/install-security/vocabulary";
import type { Send } from "@/state/journeys/chart";
import type { JourneyState } from "@/state/journeys/run-chart";
import { useJourney } from "@/state/journeys/use-journey";
import type { RootState } from "@/state/root-reducer";
import { getUserId } from "@/state/user/selectors";
import { lightMatchComponents as bulbCompletion } from "./bulb/completion";
import { lightMatchComponents } from "./bulb/intro";
import { contactSensorMatchComponents as contactSensorCompletion } from "./contact-sensor/completion";
import { contactSensorMatchComponents } from "./contact-sensor/intro";
import { keypadMatchComponents as keypadCompletion } from "./keypad/completion";
import { keypadMatchComponents } from "./keypad/intro";
import { kindMessages, messages } from "./messages";
import { motionSensorMatchComponents as motionSensorCompletion } from "./motion-sensor/completion";
import { motionSensorMatchComponents } from "./motion-sensor/intro";
import { Done, ErrorScreen, Paired, Pairing, Saving, Timeout } from "./outcomes";
import type { MatchPages } from "./pages";
import { petFriendlySensorMatchComponents as petFriendlySensorCompletion } from "./pet-friendly-sensor/completion";
import { petFriendlySensorMatchComponents } from "./pet-friendly-sensor/intro";
import { plugMatchComponents as plugCompletion } from "./plug/completion";
import { plugMatchComponents } from "./plug/intro";
import { signalBoosterMatchComponents as signalBoosterCompletion } from "./signal-booster/completion";
import { signalBoosterMatchComponents } from "./signal-booster/intro";
import { sirenMatchComponents as sirenCompletion } from "./siren/completion";
import { sirenMatchComponents } from "./siren/intro";

const introComponents: Partial<ByDevice<MatchPages>> = {
  bulb: lightMatchComponents,
  contactSensor: contactSensorMatchComponents,
  keypad: keypadMatchComponents,
  motionSensor: motionSensorMatchComponents,
  plug: plugMatchComponents,
  signalBooster: signalBoosterMatchComponents,
  petFriendlySensor: petFriendlySensorMatchComponents,
  siren: sirenMatchComponents,
};
const completionComponents: Partial<ByDevice<MatchPages>> = {
  bulb: bulbCompletion,
  contactSensor: contactSensorCompletion,
  keypad: keypadCompletion,
  motionSensor: motionSensorCompletion,
  plug: plugCompletion,
  signalBooster: signalBoosterCompletion,
  petFriendlySensor: petFriendlySensorCompletion,
  siren: sirenCompletion,
};
export const getDeviceIntroComponents = (kind: DeviceKind) => findFor(introComponents, kind);

interface FoundDevicesProps {
  send: Send;
  context: DeviceJourneyContext;
}

/** Of several devices, each is set up by itself. */
const FoundDevices = ({ send, context }: FoundDevicesProps) => (
  <InstallScreenWrapper back={() => send(pairingListTransitions.BACK)} overrideBackButton>
    <DefaultScreen title={messages.foundTitle} content={[messages.foundContent]}>
      {getDevicesLeft(context).map((device) => {
        const { id, type, props } = device;
        const kind = { journeyType: getJourneyType(type), model: props.model };
        const name = findFor(kindMessages, kind);
        return (
          name && (
            <InstallItem
              key={id}
              deviceType={type}
              deviceModel={props.model}
              message={name}
              onPress={() => send(pairingListTransitions.SELECT_DEVICE, { device })}
            />
          )
        );
      })}
    </DefaultScreen>
  </InstallScreenWrapper>
);

/** What shows a state of the journey. An introduction or completion has pages of its own. */
function drawState({ name, context, children }: JourneyState<DeviceJourneyContext>, send: Send): ReactNode {
  const { selectedJourneyType: journeyType, model, selectedDevice, installed, isSaving } = context;
  const kind = { journeyType, model };
  const drawChild = (id: string, match: MatchPages | undefined) => {
    const child = children[id];
    return child && match?.(child.state, child.send)();
  };
  switch (name) {
    case "INTRO":
      return drawChild("INTRO", getDeviceIntroComponents(kind));
    case "PAIRING":
      return <Pairing {...kind} send={send} />;
    case "ERROR":
      return <ErrorScreen {...kind} send={send} error={context.error} />;
    case "TIMEOUT":
      return <Timeout {...kind} send={send} />;
    case "PAIRED":
      return <Paired {...kind} send={send} />;
    case "PAIRING_LIST":
      return <FoundDevices context={context} send={send} />;
    case "COMPLETION":
      return drawChild("COMPLETION", findFor(completionComponents, kind));
    default:
      return isSaving || name === "JOIN" ? (
        <Saving {...kind} />
      ) : (
        <Done
          send={send}
          deviceId={selectedDevice?.id ?? ""}
          journeyType={journeyType}
          deviceModel={model}
          hasMoreDevices={getDevicesLeft(context).length > 0}
          isExistingDevice={context.existingDevice}
          installedDevices={installed.length}
        />
      );
  }
}

/** Sets a device up for the alarm: one of a kind that is new, or one that the home has already. */
export function InstallSecurityDevices(props: DeviceJourneyProps) {
  const { getState } = useStore<RootState>();
  const [chart] = useState(() => openDeviceJourney(props));
  const { state, send } = useJourney(chart, {
    context: { getState, userId: getUserId(getState()) },
    implementations: machineServices,
  });
  const child = state.children[state.name]?.state.value.split(".")[0] ?? "";
  const frame = useNewPage(`${state.name} ${child} ${state.context.isSaving}`);
  return (
    <View ref={frame} style={styles.page}>
      {drawState(state, send)}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: "stretch", minHeight: 0 },
});
