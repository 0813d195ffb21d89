import type { ComponentProps } from "react";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { TextWithLink } from "@/components/text/formatted-text";
import type { StepButton } from "@/parts/install/step-buttons";
import { StepPage } from "@/parts/install/step-page";
import type { MessageDescriptor } from "@/texts/messages";
import type { StageProps } from "./stage-props";

interface StepRow extends Omit<ComponentProps<typeof StepPage>, "buttons" | "backAction"> {
  /** Without a name of its own, an event is called "NEXT". */
  buttons?: readonly (Omit<StepButton, "onPress"> & { event?: string })[];
  hasNoWayBack?: boolean;
  /** A line that leads to help. */
  help?: MessageDescriptor;
}

type Describe = (isOutdoor: boolean) => StepRow;

function Step({ send, isOutdoor, describe }: StageProps & { describe: Describe }) {
  const { buttons = [], hasNoWayBack = false, help, children, ...page } = describe(isOutdoor);
  return (
    <StepPage
      {...page}
      buttons={buttons.map(({ event = "NEXT", ...button }) => ({ ...button, onPress: () => send(event) }))}
      backAction={hasNoWayBack ? undefined : () => send("BACK")}
    >
      {children}
      {help && (
        <TextWithLink
          message={help}
          a11yHint={a11yMessages.a11yDoubleTapActivate}
          onPress={() => send("HELP")}
        />
      )}
    </StepPage>
  );
}

/** The page of a step, from what stands on it. All that is pressed there goes to the journey. */
export const step = (describe: Describe) => (props: StageProps) => <Step {...props} describe={describe} />;
