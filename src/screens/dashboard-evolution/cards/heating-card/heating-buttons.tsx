import { useChangeMode, useSetBoost } from "@/state/heating-control/operations";
import { DashCardButton } from "../../card-parts/dash-card-button";
import type { HeatingCardActionType } from "./heating-card-config";
import { messages } from "./messages";
import { useHeatingTracking } from "./use-heating-tracking";

export interface HeatingButtonProps {
  id: string;
  /** Opens what the card asks before it acts. */
  invokeOverlay: (actionType: HeatingCardActionType) => void;
}

export function HeatingTurnOnButton({ id }: Pick<HeatingButtonProps, "id">) {
  const { changeMode } = useChangeMode(id);
  const track = useHeatingTracking();
  const turnOn = () => {
    void changeMode("PREV");
    track("tapTurnOn");
  };
  return <DashCardButton text={messages.buttonOn} icon="ON_OFF" onPress={turnOn} />;
}

export function HeatingStopBoostButton({ id }: Pick<HeatingButtonProps, "id">) {
  const { stopBoost } = useSetBoost(id);
  const track = useHeatingTracking();
  const stop = () => {
    track("tapStopBoost");
    void stopBoost();
  };
  return (
    <DashCardButton
      text={messages.buttonStopBoost}
      icon="BOOST"
      textColor="cranberry"
      activeTextColor="white"
      onPress={stop}
    />
  );
}

const overlayButtons = {
  OFF: { text: messages.buttonOff, icon: "ON_OFF", event: "tapTurnOff" },
  BOOST: { text: messages.buttonBoost, icon: "BOOST", event: "tapBoost" },
  SKIP: { text: messages.buttonSkip, icon: "ARROW_RIGHT_DOUBLE", event: "tapSkip" },
} as const;

const overlayButton =
  (actionType: keyof typeof overlayButtons) =>
  ({ invokeOverlay }: Pick<HeatingButtonProps, "invokeOverlay">) => {
    const { event, ...look } = overlayButtons[actionType];
    const track = useHeatingTracking();
    const open = () => {
      track(event);
      invokeOverlay(actionType);
    };
    return <DashCardButton {...look} onPress={open} />;
  };

export const HeatingTurnOffButton = overlayButton("OFF");
export const HeatingBoostButton = overlayButton("BOOST");
export const HeatingSkipButton = overlayButton("SKIP");
