/*
 * Draws the pages from choosing a spot for the camera to the end of the set-up. They report
 * choices as events through send and leave the next stage to the receiver. The naming page saves
 * the name on the way, both fitting pages can end through the same dialog, and the completion page
 * waits for a firmware check whose state is in the store. Where a page needs the device itself, it
 * looks it up in the store by the hardware identifier.
 */
import { useLayoutEffect } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { usePhoneDialog } from "@/components/modal/use-phone-dialog";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { CorvelBackHandler } from "@/components/screen/back-handler";
import { Screen } from "@/components/screen/screen";
import { TextInput } from "@/components/text-input/text-input";
import { MAX_DEVICE_NAME_LENGTH } from "@/parts/device-settings/name-rule";
import { messages as renameMessages, useNameField } from "@/parts/device-settings/rename-form";
import { getNodesOfName } from "@/parts/device-settings/shared-name";
import { StepPage } from "@/parts/install/step-page";
import { useNaming } from "@/parts/install/use-naming";
import { openLink } from "@/phone/open-link";
import { getConfigText } from "@/state/config/selectors";
import { getDeviceName } from "@/state/devices/field-selectors";
import { setCheckingForFirmwareUpdate } from "@/state/install-camera/actions";
import { getCameraDevice } from "@/state/install-camera/find-camera";
import * as selectors from "@/state/install-camera/selectors";
import type { RootState } from "@/state/root-reducer";
import { getIsDeviceInSecurity } from "@/state/security/selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { theme } from "@/theme/theme";
import {
  completeMessages,
  fittingMessages,
  goodSpotMessages,
  helpFittingMessages,
  nameMessages,
  securityMessages,
  zoneMessages,
} from "./finish-messages";
import { fittingPicture, goodSpotPicture, picturesOf, zonesPicture } from "./pictures";
import type { StageProps } from "./stage-props";
import { step } from "./step";
import { stepMessages } from "./step-messages";

// What comes once the home has the camera.

export const FindAGoodSpot = step(() => ({
  picture: goodSpotPicture,
  subtitle: goodSpotMessages.subtitle,
  title: goodSpotMessages.title,
  body: [goodSpotMessages.content1, goodSpotMessages.content2],
  buttons: [{ text: goodSpotMessages.buttonNext }],
  hasNoWayBack: true,
}));

const readCamera = (state: RootState, uuid: string) => {
  // The device may not be in the store. The id is then empty, the name falls back to an empty
  // text, and the nodes are not looked up at all, so the page can still be drawn.
  const id = getCameraDevice(state, { uuid })?.id ?? "";
  return { name: getDeviceName(state, { id }) ?? "", nodeIds: id ? getNodesOfName(state, { id }) : [] };
};

export function NameYourCamera({ send, isOutdoor, hardwareIdentifier = "" }: StageProps) {
  const { name, nodeIds } = useStored(readCamera, hardwareIdentifier);
  // The Next button doesn't send NEXT itself. It calls save of the name field, whose onSave passes
  // the wanted name to naming.save, and the step onward is left to useNaming through goOn.
  const naming = useNaming({ goOn: () => send("NEXT") });
  const texts = nameMessages[isOutdoor ? "outdoor" : "indoor"];
  // The entry to be saved is known by the hardware identifier, not by the device's id in the
  // store. The error is asked for under the same value below, so the two uses must stay alike or a
  // failure would not show at the field.
  const id = hardwareIdentifier;
  const { save, field } = useNameField({
    name,
    isSaving: naming.isSaving,
    // The save takes a list, here with a single camera. It gets the present name beside the wanted
    // one, and the nodes found with the device.
    onSave: (wanted) => void naming.save([{ id, present: name, wanted, nodeIds }]),
  });
  // An error of the field itself comes first; the error from saving is asked for only when the
  // field has none. The buttons in wayOn are added after Next as useNaming supplies them.
  return (
    <StepPage
      picture={picturesOf(isOutdoor).intro}
      title={texts.title}
      body={[texts.content1, texts.content2]}
      buttons={[
        { text: stepMessages.buttonNext, onPress: save, isLoading: naming.isSaving },
        ...naming.wayOn,
      ]}
    >
      <TextInput
        {...field}
        error={field.error ?? naming.getError(id)}
        label={renameMessages.description}
        maxLength={MAX_DEVICE_NAME_LENGTH}
        showCharacterCount
      />
    </StepPage>
  );
}

/** Tells where the guide can be found later, and ends the set-up. */
function useFinish({ send }: StageProps) {
  const show = usePhoneDialog();
  // The answer is compared with the place of the pressed button in the list. There is one button,
  // so 0 means that it was pressed. With any other answer nothing is sent and the user stays on
  // the page.
  return async () => {
    const { alertTitle, alertDescription, alertButton } = fittingMessages;
    const answer = await show({
      title: formatMessage(alertTitle),
      message: formatMessage(alertDescription),
      buttons: [formatMessage(alertButton)],
    });
    if (answer === 0) send("FINISH");
  };
}

export function Fitting(props: StageProps) {
  const finish = useFinish(props);
  return (
    <StepPage
      picture={fittingPicture}
      title={fittingMessages.title}
      body={[fittingMessages.content1, fittingMessages.content2]}
      buttons={[
        { text: fittingMessages.buttonContinue, onPress: () => props.send("NEXT") },
        { text: fittingMessages.buttonFinish, onPress: () => void finish(), isFlat: true },
      ]}
      backAction={() => props.send("BACK")}
    />
  );
}

/**
 * The way back is special here: it opens the closing dialog and can finish the set-up, where the
 * fitting page sends BACK. Neither button finishes: one sends NEXT, the other opens a link and
 * leaves the stage as it is.
 */
export function HelpFitting(props: StageProps) {
  const { getState } = useStore<RootState>();
  const finish = useFinish(props);
  return (
    <StepPage
      picture={fittingPicture}
      title={helpFittingMessages.title}
      body={[helpFittingMessages.content1]}
      buttons={[
        {
          text: helpFittingMessages.buttonSeeFittingGuide,
          onPress: () => props.send("NEXT"),
        },
        {
          text: helpFittingMessages.buttonFindAnExpert,
          // The address is read from the store at the moment of the tap, so the page needs no
          // subscription to the configuration and still uses its current value.
          onPress: () => openLink(getConfigText(getState(), "help:findExpertLink")),
          isSecondary: true,
        },
      ]}
      backAction={() => void finish()}
      isCancel
    />
  );
}

/**
 * Splits the title from the paragraphs, which become the body in the order of their declaration.
 * The title is used twice, in the header and above the text.
 */
const { title: zoneTitle, ...zoneParagraphs } = zoneMessages;

/** The phone's own way back would leave a set-up that is all but done. */
export const CreateActivityZone = ({ send }: StageProps) => (
  <CorvelBackHandler backAction={() => {}}>
    <StepPage
      headerTitle={zoneTitle}
      picture={zonesPicture}
      title={zoneTitle}
      body={Object.values(zoneParagraphs)}
      buttons={[{ text: stepMessages.buttonNext, onPress: () => send("NEXT") }]}
    />
  </CorvelBackHandler>
);

/** New firmware is looked for first. */
export function Complete({ send, isOutdoor }: StageProps) {
  const dispatch = useDispatch();
  // The flag is set by the layout effect below when the page is mounted, and dispatching there
  // makes React draw again before the screen is painted. This component only sets the flag and
  // never clears it; the page behind the spinner appears once it has become false in the store.
  const isChecking = useSelector(selectors.getIsCheckingForFirmwareUpdate);
  // Read from the store at each change, so the paragraph about the update goes away if the update
  // ends while the page is open.
  const isUpdating = useSelector(selectors.getIsUpdatingFirmware);
  // Before the user sees that nothing is being checked yet.
  useLayoutEffect(() => void dispatch(setCheckingForFirmwareUpdate(true)), [dispatch]);
  // This return has to stay below all the hooks, because React needs the same hooks in the same
  // order whether the spinner or the finished page is drawn.
  if (isChecking) {
    return (
      <Screen
        hideBackButton
        hideSettings
        isCentered
        qaName="screen.install-camera.complete-checking-for-firmware-update"
      >
        <IndeterminateCircularIndicator color={theme.colors.slate} />
      </Screen>
    );
  }
  const texts = completeMessages[isOutdoor ? "outdoor" : "indoor"];
  return (
    <StepPage
      picture={picturesOf(isOutdoor).intro}
      status="SUCCESS"
      title={texts.title}
      body={isUpdating ? [texts.content1, texts.content2] : [texts.content1]}
      buttons={[{ text: texts.buttonFinish, onPress: () => send("FINISH") }]}
      isReadOut
    />
  );
}

/**
 * Goes from the hardware identifier to the device and asks about the device's id. As it is a
 * selector on the whole state, the answer follows when the camera is added to the alarm later.
 */
const isCameraInAlarm = (state: RootState, uuid: string) =>
  getIsDeviceInSecurity(state, { id: getCameraDevice(state, { uuid })?.id ?? "" });

/** The end of a set-up that belongs to that of the home alarm. */
export function CompleteSecurity({ send, isOutdoor, hardwareIdentifier = "" }: StageProps) {
  // Decides only about the note in the body, which is empty when the camera is already in the
  // alarm. The buttons are the same either way: ANOTHER goes on with a further device, FINISH
  // leaves the set-up. Unlike the ordinary completion page, this one starts no firmware check.
  const isInAlarm = useStored(isCameraInAlarm, hardwareIdentifier);
  const texts = securityMessages;
  return (
    <StepPage
      picture={picturesOf(isOutdoor).intro}
      status="SUCCESS"
      title={isOutdoor ? texts.corvelOutdoorSetupComplete : texts.corvelSetupComplete}
      body={isInAlarm ? [] : [texts.notInAlarm]}
      buttons={[
        { text: texts.installAnotherDevice, onPress: () => send("ANOTHER") },
        { text: texts.exitKeepwardSetup, onPress: () => send("FINISH"), isSecondary: true },
      ]}
    />
  );
}
