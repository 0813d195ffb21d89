/*
 * Runs the fitting guide as a journey of its own, opened from the camera's settings.
 * CameraFittingGuidePage turns the id it gets into a serial number, and CameraFittingGuideSetting
 * starts the chart at the overview and shows the page that componentMap holds for the current
 * stage. Each page reports the user's choice through send, and the chart answers with the next
 * stage or by closing the screen.
 */
import mapValues from "lodash/mapValues";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { getDeviceSerialNumber } from "@/state/devices/field-selectors";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { type GuideStage, toGuideWays } from "@/state/install-camera/guide";
import { cameraInstallStages as stages } from "@/state/install-camera/stages";
import type { Chart, JourneyContext, Transitions } from "@/state/journeys/chart";
import { useJourney } from "@/state/journeys/use-journey";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { componentMap } from "./guide-pages";

/**
 * The arrow delays the pop until the transition is taken; a direct call here would navigate as
 * soon as the module loads.
 */
const leave = { actions: () => void corvelNavigate.pop() };

/**
 * mapValues keeps the stage names as keys and wraps the transitions of each one, so a stage with
 * the transitions t becomes { on: t }.
 */
const chart: Chart<JourneyContext> = {
  id: "cameraFittingGuide",
  initial: stages.FITTING_GUIDE,
  context: { dispatch: null },
  states: mapValues(toGuideWays<Transitions<JourneyContext>>(leave, stages.FITTING_GUIDE), (on) => ({ on })),
};

interface CameraFittingGuideSettingProps {
  hardwareIdentifier: string;
  componentId: string;
}

/** The guide of the set-up, to be read again. Its end leads back to its overview. */
export function CameraFittingGuideSetting(props: CameraFittingGuideSettingProps) {
  const { state, send } = useJourney(chart);
  // The cast hides a missing page from the type check: each stage of the chart needs an entry in
  // componentMap, or Page is undefined and React throws when it renders.
  const Page = componentMap[state.name as GuideStage];
  return <Page {...props} send={send} />;
}

/**
 * This takes two lookups, because the serial number is read from the linked device and not from
 * the id that the page was given.
 */
const readSerialNumber = (state: RootState, id: string) =>
  getDeviceSerialNumber(state, { id: getLinkedDeviceId(state, { id }) });

export const CameraFittingGuidePage = ({ id, componentId }: { id: string; componentId: string }) => (
  <CameraFittingGuideSetting hardwareIdentifier={useStored(readSerialNumber, id)} componentId={componentId} />
);
