/*
 * Draws the button for a voice phrase and runs the phone's page behind it. RNAddToSiriButton is
 * only the look, while AddQuickActionToSiriButton adds the loading state and the handling of
 * errors. A press goes through the permission check, then to the page for an action or a camera,
 * and the status returns to the caller through onDoneCallback.
 */
import { useState } from "react";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { BaseButton, type ButtonColours } from "@/components/button/base-button";
import { createEvent, log } from "@/log/log";
import { showDialog } from "@/phone/dialogs";
import { hasSiriShortcutCapability } from "@/phone/has-siri-shortcuts";
import {
  type EditResult,
  editVoiceShortcut,
  type Interaction,
  isSiriAuthorised,
  presentShortcut,
} from "@/phone/siri-shortcuts";
import { cameraToNSUAshortcut } from "@/state/siri-shortcuts/camera-shortcuts";
import { messages } from "@/state/siri-shortcuts/messages";
import { showSiriPermissionsRequiredAlert } from "@/state/siri-shortcuts/native-alerts";
import { formatMessage } from "@/texts/format-message";
import { theme } from "@/theme/theme";
import { buttonMessages } from "./messages";

/**
 * The numbers are the keys of the looks below. A new style needs an entry there too, which the
 * Record type insists on.
 */
export const SiriButtonStyles = { white: 0, whiteOutline: 1, black: 2 } as const;
type SiriButtonStyle = (typeof SiriButtonStyles)[keyof typeof SiriButtonStyles];

const { white, midnight, slate, lightGrey, stone } = theme.colors;
const looks: Record<SiriButtonStyle, ButtonColours> = {
  [SiriButtonStyles.white]: { textColor: slate, backgroundColor: white, underlayColor: lightGrey },
  [SiriButtonStyles.whiteOutline]: { textColor: slate, backgroundColor: lightGrey, underlayColor: stone },
  [SiriButtonStyles.black]: { textColor: white, backgroundColor: midnight, underlayColor: slate },
};

interface AddToSiriProps {
  buttonStyle?: SiriButtonStyle;
  /** There is a phrase already, which the button changes. */
  isRecorded: boolean;
  isLoading?: boolean;
  onPress: () => void;
}

/** The phone's own button for a phrase. Phones without the voice assistant have none. */
export const RNAddToSiriButton = ({ buttonStyle = SiriButtonStyles.black, ...props }: AddToSiriProps) =>
  hasSiriShortcutCapability() && (
    <BaseButton
      {...looks[buttonStyle]}
      icon={props.isRecorded ? "TICK_SIMPLE" : "MICROPHONE_ON"}
      message={props.isRecorded ? buttonMessages.added : buttonMessages.add}
      a11yHint={props.isRecorded ? a11yMessages.a11yDoubleTapEdit : messages.a11yFinishAddingToSiri}
      isLoading={props.isLoading}
      onPress={props.onPress}
      qaName="add-to-siri"
    />
  );

/**
 * Result adds the fields that say which shortcut was edited, so the caller gets them in one object
 * with the status.
 */
interface ButtonProps<Result> extends Pick<AddToSiriProps, "buttonStyle" | "isRecorded"> {
  onDoneCallback: (result: EditResult & Result) => void;
}

/**
 * Either an action or a camera is given, not both. The undefined counterpart in each branch lets
 * the check of props.action settle which fields the callback expects.
 */
type AddQuickActionToSiriProps =
  | (ButtonProps<{ id: string }> & { action: Interaction; camera?: undefined })
  | (ButtonProps<{ id: string; idx: number }> & {
      camera: { id: string; name: string };
      /** The place of its activity. */
      idx: number;
      action?: undefined;
    });

/** Opens the phone's page for the phrase of a shortcut, and tells how the user has left it. */
async function editPhrase(props: AddQuickActionToSiriProps): Promise<void> {
  // Without permission the user sees the alert and onDoneCallback isn't called, so the caller
  // hears of no change.
  if (!(await isSiriAuthorised())) {
    await showSiriPermissionsRequiredAlert();
    return;
  }
  if (props.action) {
    const { status } = await editVoiceShortcut(props.action);
    props.onDoneCallback({ status, id: props.action.id });
    return;
  }
  const { camera, idx } = props;
  const { status } = await presentShortcut(cameraToNSUAshortcut(camera, idx));
  props.onDoneCallback({ status, id: camera.id, idx });
}

/** Records, changes or deletes the phrase for a quick action or a camera. */
export function AddQuickActionToSiriButton(props: AddQuickActionToSiriProps) {
  const [isOpen, setIsOpen] = useState(false);
  const open = async () => {
    setIsOpen(true);
    try {
      // An error from the permission check, from the phone's page or from the callback itself ends
      // up in the catch below.
      await editPhrase(props);
    } catch (error) {
      log.event(createEvent(error, { location: "AddQuickActionToSiriButton" }));
      await showDialog({ title: formatMessage(messages.NSUAerrorDisplayingCameraTitle) });
    }
    // Runs after success and after a handled error alike, so the button doesn't stay in its
    // loading state once the dialog has been answered.
    setIsOpen(false);
  };
  const { buttonStyle, isRecorded } = props;
  return (
    <RNAddToSiriButton {...{ buttonStyle, isRecorded }} isLoading={isOpen} onPress={() => void open()} />
  );
}
