/*
 * Turns the name of a step into text for the page, filling in values from the stored config. Links
 * are written into the text as markup first and made pressable afterwards, so formatting has to
 * come before formatLinks.
 */
import { type ReactNode, useCallback } from "react";
import { formatLinks } from "@/components/text/links";
import { openLink } from "@/phone/open-link";
import { getConfigText } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { defineMessages } from "@/texts/messages";
import { theme } from "@/theme/theme";
import type { StepTable } from "./offline-steps";

const messages = defineMessages({
  defaultLabel: { id: "manage-device.default", defaultMessage: "Unknown status" },
  hubGuideLinkText: { id: "manage-device.hub-guide-link-text", defaultMessage: "here" },
});

/** Gives the text of a step by its name, with links that can be pressed. */
export function useFormatItem(steps: StepTable): (key: string) => ReactNode {
  const guide = useStored(getConfigText, "help:hubPlacementGuide");
  const deviceOfflineSupportNumber = useStored(getConfigText, "troubleshooting:deviceOfflineSupportNumber");
  return useCallback(
    (key) => {
      const label = formatMessage(messages.hubGuideLinkText);
      // Each step gets all values, whether its text uses them or not. Without a guide, "here"
      // stays as plain words.
      const values = {
        break: "\n",
        link: guide ? `<a href='${guide}'>${label}</a>` : label,
        deviceOfflineSupportNumber,
      };
      // A name that isn't in the table gives "Unknown status" instead of failing.
      const text = formatMessage(steps[key] ?? messages.defaultLabel, values);
      return formatLinks(text, openLink, theme.colors.darkOrange);
    },
    [steps, guide, deviceOfflineSupportNumber],
  );
}
