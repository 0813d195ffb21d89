import { WarningBox } from "@/components/warning-box/warning-box";
import type { SetUpPicture } from "./picture";
import { StepPage } from "./step-page";

interface UpdatingProps {
  title: string;
  content: string;
  warning: string;
  imageSource: SetUpPicture;
  backAction?: () => void;
}

/** Something happens to a hub that takes its time. */
export const UpdatingComponent = ({ title, content, warning, imageSource, backAction }: UpdatingProps) => (
  <StepPage picture={imageSource} status="LOADING" title={title} body={[content]} backAction={backAction}>
    <WarningBox text={warning} />
  </StepPage>
);
