/*
 * Builds the page on which a camera gets its Siri phrase: a prompt, and below it a button that
 * records or edits the phrase. The button takes its state from the store, and the result of a
 * recording goes back there as an action, so the button follows what was recorded.
 */
import { useDispatch } from "react-redux";
import { BodyText } from "@/components/text/content-styles";
import { AddQuickActionToSiriButton } from "@/parts/voice-shortcuts/add-to-siri-button";
import { hasSiriShortcutCapability } from "@/phone/has-siri-shortcuts";
import { getDeviceName } from "@/state/devices/field-selectors";
import { onEditCameraShortcutCallback } from "@/state/siri-shortcuts/actions";
import { messages } from "@/state/siri-shortcuts/messages";
import {
  getCurrentOrCandidateCameraNSUAIdx,
  hasCameraIdVoiceShortcut,
} from "@/state/siri-shortcuts/selectors";
import { useStored } from "@/state/use-stored";
import { PhrasePage } from "./phrase-page";

function CameraSiriShortcutButton({ camera }: { camera: { id: string; name: string } }) {
  const dispatch = useDispatch();
  // The place the camera holds, or the one it would take: with place 0 held by another camera, a
  // new one gets 1.
  const idx = useStored(getCurrentOrCandidateCameraNSUAIdx, camera.id);
  const isRecorded = useStored(hasCameraIdVoiceShortcut, camera.id);
  // Stands after the hooks, because React needs them in the same order on each render.
  if (!hasSiriShortcutCapability()) return null;
  return (
    <AddQuickActionToSiriButton
      camera={camera}
      idx={idx}
      isRecorded={isRecorded}
      onDoneCallback={(result) => dispatch(onEditCameraShortcutCallback(result))}
    />
  );
}

/** The phrase that opens a camera's live picture. */
export const CameraSiriShortcutsSetting = ({ id }: { id: string }) => (
  <PhrasePage bottom={<CameraSiriShortcutButton camera={{ id, name: useStored(getDeviceName, { id }) }} />}>
    <BodyText>{messages.NSUAcameraPrompt}</BodyText>
  </PhrasePage>
);
