/*
 * Draws what the user sees while a device is searched for and set up: a waiting screen, a success
 * screen, two failures, the end of the set-up and the wait for saving. The device kind picks the
 * picture and, on several screens, the words. Buttons hold no navigation of their own but send
 * events into the journey, whose state decides what comes next. The two failures share one layout
 * and differ in words and in the event that leads back. The end of a set-up also reports to
 * analytics when it mounts.
 */
import { useEffect, useEffectEvent } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { typeNames } from "@/nodes/profile";
import { InstallScreenWrapper } from "@/parts/install/install-screen-wrapper";
import { searchFailures } from "@/parts/install/search-failures";
import { StatusScreen } from "@/parts/install/status-screen";
import { useTask } from "@/parts/security/use-task";
import { CallUsModal } from "@/parts/support/call-us-modal";
import { trackAction } from "@/state/analytics/actions";
import { getIsHubQuenta } from "@/state/devices/selectors";
import { toSearchFailure } from "@/state/install/hub-search";
import { eventActions, eventScreens, keepwardInstallationType } from "@/state/install-security/tracking";
import {
  type DeviceKind,
  type doneTransitions,
  errorTransitions,
  findFor,
  pairedTransitions,
  timeoutTransitions,
} from "@/state/install-security/vocabulary";
import type { Send } from "@/state/journeys/chart";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { getDeviceImages, getDeviceQuentaImages } from "./device-pictures";
import { doneMessages, kindMessages, messages } from "./messages";

// How the search for a device goes and ends, and how its set-up does.

interface OutcomeProps extends DeviceKind {
  send: Send;
}

/** A text about the device by its name. */
function about(message: MessageDescriptor, kind: DeviceKind): MessageDescriptor {
  // The name is turned into plain text first, because it is put into another message as a value. A
  // kind without a name leaves that value empty. The message is copied, so the shared descriptor
  // stays as it is.
  const name = findFor(kindMessages, kind);
  return { ...message, values: { device: name ? formatMessage(name) : "" } };
}

/**
 * What remains of the props after send is the device kind, which serves both the picture and the
 * title. With overrideBackButton the phone's back button sends BACK too, instead of closing the
 * journey.
 */
export const Pairing = ({ send, ...kind }: OutcomeProps) => (
  <InstallScreenWrapper back={() => send("BACK")} overrideBackButton>
    <StatusScreen
      image={getDeviceImages(kind)}
      status="LOADING"
      title={about(messages.pairing, kind)}
      content={[messages.pairingContent]}
    />
  </InstallScreenWrapper>
);

/**
 * No way back is passed here: the one button sends the NEXT transition.
 */
export function Paired({ send, ...kind }: OutcomeProps) {
  // Chooses the function that finds the picture, not the picture itself. The selector runs on each
  // render, so the answer follows the store.
  const getImages = useSelector(getIsHubQuenta) ? getDeviceQuentaImages : getDeviceImages;
  return (
    <InstallScreenWrapper>
      <StatusScreen
        image={getImages(kind)}
        status="SUCCESS"
        title={about(messages.successTitle, kind)}
        buttons={[{ text: messages.successButton1, onPress: () => send(pairedTransitions.NEXT) }]}
      />
    </InstallScreenWrapper>
  );
}

/**
 * Looked up by journey type, without regard to the model. A type that has no row yields undefined,
 * and the timeout screen then shows its title without advice. Both kinds of sensor share one text.
 */
const advice: Readonly<Partial<Record<string, MessageDescriptor>>> = {
  [typeNames.SIREN]: messages.timeoutSiren,
  [typeNames.KEYPAD]: messages.timeoutKeypad,
  [typeNames.MOTION_SENSOR]: messages.timeoutSensor,
  [typeNames.CONTACT_SENSOR]: messages.timeoutSensor,
  [typeNames.SIGNAL_BOOSTER]: messages.timeoutBooster,
  [typeNames.BULB]: messages.timeoutBulb,
  [typeNames.SMART_PLUG]: messages.timeoutPlug,
};

interface NotFoundProps extends OutcomeProps {
  /**
   * The name of an event, not a callback. It is sent by the back button and by the button to try
   * again, so both lead to the same state.
   */
  back: string;
  /**
   * The words on the second button, which opens the offer of a call whatever they say.
   */
  help: MessageDescriptor;
  title: MessageDescriptor;
  text?: MessageDescriptor;
}

/**
 * Takes its words from the caller: the error screen spreads in the row that fits the failure, the
 * timeout passes its own. Whether the call is offered is kept here, so opening or closing it tells
 * the journey nothing.
 */
function NotFound({ send, back, help, title, text, ...kind }: NotFoundProps) {
  const call = useModalVisible(false);
  const tryAgain = () => send(back);
  return (
    <InstallScreenWrapper back={tryAgain} overrideBackButton>
      <StatusScreen
        image={getDeviceImages(kind)}
        status="ERROR"
        title={title}
        content={text && [text]}
        buttons={[
          { text: messages.tryAgain, onPress: tryAgain },
          { text: help, onPress: call.open, isSecondary: true },
        ]}
      />
      <CallUsModal isModalVisible={call.isVisible} close={call.close} />
    </InstallScreenWrapper>
  );
}
/** The home couldn't be asked, or its hub doesn't search. */
export const ErrorScreen = ({ error, ...props }: OutcomeProps & { error: unknown }) => (
  <NotFound
    {...props}
    {...searchFailures[toSearchFailure(error)]}
    back={errorTransitions.BACK}
    help={messages.help}
  />
);
/** Nothing has joined. */
export const Timeout = (props: OutcomeProps) => (
  <NotFound
    {...props}
    title={messages.timeoutTitle}
    text={advice[props.journeyType]}
    back={timeoutTransitions.BACK}
    help={messages.callSupport}
  />
);

interface DoneProps {
  send: Send;
  deviceId: string;
  journeyType: string;
  deviceModel?: string;
  /** Others have joined that are still to be set up. */
  hasMoreDevices: boolean;
  /**
   * Changes the screen and type that analytics hear of, and the words on the button that sends
   * INSTALL.
   */
  isExistingDevice: boolean;
  /** How many have been set up one after the other. */
  installedDevices: number;
}

export function Done(props: DoneProps) {
  const { send, journeyType, deviceModel: model, hasMoreDevices, isExistingDevice, installedDevices } = props;
  const dispatch = useDispatch();
  // May yield nothing. If there is a task, its text becomes the content and its button comes
  // first.
  const task = useTask(props.deviceId);
  // An effect event reads the current props without being a dependency, so the effect below can
  // run on mount alone and still report current values.
  const track = useEffectEvent(() => {
    const { existingDevicesList, devicesList } = eventScreens;
    const screen = isExistingDevice ? existingDevicesList : devicesList;
    const type = keepwardInstallationType[isExistingDevice ? "EXISTING" : "NEW"];
    const keepwardInstallAttributes = { type, product: journeyType };
    dispatch(trackAction(screen, eventActions.keepwardProductInstalled, { keepwardInstallAttributes }));
    // The end is reported only when no device waits. With installedDevices at 3 and none waiting,
    // both events go out, the second with 3; with one waiting, the first goes out alone.
    if (hasMoreDevices) return;
    const searchAttributes = { numberOfDevicesInstalled: installedDevices };
    dispatch(trackAction(screen, eventActions.finishSetUp, { searchAttributes }));
  });
  // The empty list keeps later renders from reporting the same installation again. New props on a
  // mounted screen aren't reported either.
  useEffect(() => track(), []);

  const { installAnotherDevice, setupAnotherDevice, exitKeepwardSetup } = messages;
  // Typing the event by the keys of the transitions lets the compiler reject a name that the
  // journey's end doesn't know.
  const button = (text: MessageDescriptor, event: keyof typeof doneTransitions) => ({
    text,
    onPress: () => send(event),
  });
  const kind = { journeyType, model };
  // While others wait, the list of them is the one way on, and leaving for the dashboard isn't
  // offered.
  const waysOn = hasMoreDevices
    ? [button(installAnotherDevice, "PAIRING_LIST")]
    : [
        button(isExistingDevice ? setupAnotherDevice : installAnotherDevice, "INSTALL"),
        button(exitKeepwardSetup, "DASHBOARD"),
      ];
  // Order decides the look, since every button after the first is drawn as secondary. With a task
  // and no device waiting there are three: the task stands out, INSTALL and DASHBOARD step back.
  // Without a task INSTALL stands out.
  const buttons = [...(task ? [task.choose] : []), ...waysOn];
  return (
    <InstallScreenWrapper>
      <StatusScreen
        image={getDeviceImages(kind)}
        status="SUCCESS"
        title={findFor(doneMessages, kind) ?? messages.otherDone}
        content={task && [task.text]}
        buttons={buttons.map((way, place) => ({ ...way, isSecondary: place > 0 }))}
      />
    </InstallScreenWrapper>
  );
}

/** While the home still saves what was chosen. */
export const Saving = (kind: DeviceKind) => (
  <InstallScreenWrapper>
    <StatusScreen image={getDeviceImages(kind)} status="LOADING" title={messages.saving} />
  </InstallScreenWrapper>
);
