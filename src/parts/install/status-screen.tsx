import type { MessageDescriptor } from "@/texts/messages";
import type { PageText } from "./page-text";
import type { SetUpPicture } from "./picture";
import { PictureLayout } from "./picture-layout";
import type { statuses } from "./status-indicator";
import type { StepButton } from "./step-buttons";
import { StepContent } from "./step-content";

interface StatusScreenProps {
  status?: keyof typeof statuses;
  image?: SetUpPicture;
  imageHeight?: number;
  title?: MessageDescriptor;
  content?: readonly PageText[];
  buttons?: readonly StepButton[];
}

/** A page that shows how a step goes on, or how it has ended, in a frame of its caller's. */
export const StatusScreen = (props: StatusScreenProps) => (
  <PictureLayout picture={props.image} height={props.imageHeight}>
    <StepContent
      status={props.status}
      title={props.title}
      body={props.content}
      buttons={props.buttons}
      isLower={!props.image}
    />
  </PictureLayout>
);
