import { useState } from "react";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { getDeviceSerialNumber } from "@/state/devices/field-selectors";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { type CameraInstallStage, cameraInstallStages as stages } from "@/state/install-camera/stages";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { componentMap } from "./guide-pages";

const isOfGuide = (stage: CameraInstallStage): stage is keyof typeof componentMap => stage in componentMap;
const leave = () => void corvelNavigate.pop();
const doNothing = () => {};

interface CameraFittingGuideSettingProps {
  hardwareIdentifier: string;
  componentId: string;
}

/** The guide of the set-up, to be read again. Steps that aren't in it lead back to its overview. */
export function CameraFittingGuideSetting(props: CameraFittingGuideSettingProps) {
  const [stage, setStage] = useState<CameraInstallStage>(stages.FITTING_GUIDE);
  const Page = componentMap[isOfGuide(stage) ? stage : stages.FITTING_GUIDE];
  return (
    <Page
      {...props}
      updateStage={setStage}
      backAction={leave}
      isOutdoor
      setIsOutdoor={doNothing}
      cancelInstallation={doNothing}
      supportHours=""
      settingsFittingGuide
    />
  );
}

const readSerialNumber = (state: RootState, id: string) =>
  getDeviceSerialNumber(state, { id: getLinkedDeviceId(state, { id }) });

export const CameraFittingGuidePage = ({ id, componentId }: { id: string; componentId: string }) => (
  <CameraFittingGuideSetting hardwareIdentifier={useStored(readSerialNumber, id)} componentId={componentId} />
);
