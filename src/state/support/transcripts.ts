import { getSalesForceDeviceModel } from "./desk-words";

/** What a journey has found out. */
interface Findings {
  hub?: { props: { model?: string } };
  thermostat?: { props: { model?: string } };
  receiver?: { props: { model?: string } };
  /** The way that the user has taken through the journey. */
  branch?: string;
}

// For the agent, by the step of the journey that leads to them. They are read where not everything came back to stay.

/** One line for each thing, since some of them aren't known. */
const fileOf = (outcome: string) =>
  [outcome, "Lights: $branch", "Hub: $hub", "Thermostat: $thermostat", "Receiver: $receiver"].join("\n");

export const hubTranscript = {
  H55: fileOf("Still offline after a restart of the hub and of the home network."),
};
export const tsTranscripts = {
  Q28: fileOf("Not everything is back online after a restart of the hub or a reset of the devices."),
};
export const rcTranscripts = {
  R14: fileOf("Not everything is back online after a reset of receiver and thermostat."),
};

/** Gives the text that tells an agent what a journey has found out. What isn't known stays empty. */
export const getTranscriptByTemplate =
  (template: string) =>
  ({ hub, thermostat, receiver, branch = "" }: Findings): string => {
    const names: Record<string, string> = {
      $hub: getSalesForceDeviceModel(hub?.props.model),
      $thermostat: getSalesForceDeviceModel(thermostat?.props.model),
      $receiver: getSalesForceDeviceModel(receiver?.props.model),
      $branch: branch,
    };
    return template.replace(/\$(hub|thermostat|receiver|branch)/g, (name) => names[name] ?? "");
  };
