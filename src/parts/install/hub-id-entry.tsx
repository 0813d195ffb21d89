import { PinInput } from "@/components/pin-input/pin-input";
import { MAX_HUB_CODE_LENGTH, readHubCode } from "@/state/install-hub/hub-code";
import { defineMessages } from "@/texts/messages";

const messages = defineMessages({
  a11yHubIDTextInputMessage: { id: "install-hub.a11y.hub-id", defaultMessage: "Hub ID" },
  a11yHubIDTextInputHint: {
    id: "install-hub.a11y.hub-id-hint",
    defaultMessage: "Three letters or digits, then three digits",
  },
});

interface HubIDEntryProps {
  /** Given, the owner holds the ID. */
  value?: string;
  /** Gets all that was typed so far, without the hyphen. */
  onValueChange: (code: string) => void;
  isDisabled?: boolean;
}

/** Takes the ID that stands on a hub. */
export const HubIDEntry = ({ value, onValueChange, isDisabled }: HubIDEntryProps) => (
  <PinInput
    inputFields={MAX_HUB_CODE_LENGTH}
    separator={{ after: MAX_HUB_CODE_LENGTH / 2, text: "-" }}
    read={readHubCode}
    value={value}
    onChange={onValueChange}
    isDisabled={isDisabled}
    a11yMessage={messages.a11yHubIDTextInputMessage}
    a11yHint={messages.a11yHubIDTextInputHint}
    qaName="hub-id"
  />
);
