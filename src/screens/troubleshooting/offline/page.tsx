import type { StepButton } from "@/parts/install/step-buttons";
import { StepPage } from "@/parts/install/step-page";
import type { MessageDescriptor } from "@/texts/messages";
import { JourneyPicture, type ShownDevice } from "./device-picture";

interface PageProps extends ShownDevice {
  title: MessageDescriptor;
  text: MessageDescriptor;
  back: () => void;
  buttons: readonly StepButton[];
}

/** A page before or after the questions: the device, what there is to say of it, and what can be done. */
export const Page = ({ title, text, back, buttons, ...device }: PageProps) => (
  <StepPage
    picture={<JourneyPicture {...device} />}
    title={title}
    body={[text]}
    buttons={buttons}
    backAction={back}
    isCancel
  />
);
