import { useSelector } from "react-redux";
import { thermostatMessages } from "@/parts/install/thermostat-messages";
import { ThermostatTroubleshooting } from "@/parts/install/thermostat-troubleshooting";
import { zones } from "@/state/install-zones/journey";
import { getErrors } from "@/state/install-zones/selectors";
import { useSend } from "@/state/journeys/use-journey";
import { messages } from "./messages";

export function NotFound() {
  const send = useSend(zones);
  return (
    <ThermostatTroubleshooting
      title={thermostatMessages.noThermostatTitle}
      backAction={() => send("BACK")}
      retryAction={() => send("RETRY")}
    />
  );
}

const steps = [
  { title: messages.networkErrorLimitLabel1, subtitle: messages.networkErrorLimitText1 },
  { title: thermostatMessages.noThermostatLabel3, subtitle: thermostatMessages.noThermostatText3 },
];

export function ErrorLimit() {
  const send = useSend(zones);
  const failure = useSelector(getErrors)[0]?.failure;
  return (
    <ThermostatTroubleshooting
      title={messages.networkErrorLimitTitle}
      textListItems={steps}
      failure={failure === "HOME" ? undefined : failure}
      backAction={() => send("BACK")}
      retryAction={() => send("RETRY")}
    />
  );
}
