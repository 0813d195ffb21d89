import type { ReactElement } from "react";
import type { StepButton } from "./step-buttons";
import { StepPage } from "./step-page";
import { thermostatMessages as messages } from "./thermostat-messages";

interface ThermostatCompleteProps {
  picture: ReactElement;
  onFinish: () => void;
  /** Besides the one that ends the set-up. */
  buttons?: readonly StepButton[];
}

/** Tells that a new thermostat is ready. */
export const ThermostatComplete = ({ picture, onFinish, buttons = [] }: ThermostatCompleteProps) => (
  <StepPage
    picture={picture}
    status="SUCCESS"
    title={messages.completeTitle}
    body={[messages.completeText]}
    buttons={[{ text: messages.completeButton, onPress: onFinish }, ...buttons]}
  />
);
