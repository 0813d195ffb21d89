import { getSalesForceDeviceModel } from "./desk-words";

/** What a journey has found out. */
interface Findings {
  hub?: { props: { model?: string } };
  thermostat?: { props: { model?: string } };
  receiver?: { props: { model?: string } };
  /** The way that the user has taken through the journey. */
  branch?: string;
}

// For the agent, by the step of the journey that leads to them.

export const hubTranscript = {
  H55: "Hub $hub still offline after a restart and a check of the home network. Lights at the hub: $branch. Thermostat: $thermostat. Receiver: $receiver.",
};
export const tsTranscripts = {
  Q28: "Hub $hub back online after a restart. Lights before that: $branch. Thermostat: $thermostat. Receiver: $receiver.",
};
export const rcTranscripts = {
  R14: "Receiver $receiver checked by its status light: $branch. Thermostat: $thermostat. Hub: $hub.",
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
