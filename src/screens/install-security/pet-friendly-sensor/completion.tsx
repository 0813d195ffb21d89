/*
 * Links each state that follows the pairing of this sensor to its page: where it is, how it is
 * fitted and whether its light shows motion. Most pages are rows given to the shared builders,
 * which send the user's answers to the journey. The question about the light has a component of
 * its own, because it also writes to the sensor through a hook.
 */
import type { ReactNode } from "react";
import { DefaultScreen } from "@/parts/install/default-screen";
import { Device, Drawing } from "@/parts/install/drawings";
import type { CompletionContext } from "@/state/install-security/completions";
import { screenIds } from "@/state/install-security/tracking";
import { useUpdateMotionSensor } from "@/state/sensors/use-update-motion-sensor";
import { otherPlaceMessages } from "../messages";
import { Frame, guide, hero, matchPages, namePlace, type PageProps, selectPlace } from "../pages";
import { Corner, padsStep, Shelf, wipeStep } from "../sensor-drawings";
import { guideMessages, locationMessages, completionMessages as messages } from "./messages";
import { pictures } from "./pictures";

interface LightProps extends Pick<PageProps, "send"> {
  id?: string;
}

/** The set-up goes on while the sensor is told. */
function MotionDetectionLight({ send, id = "" }: LightProps) {
  const { updateMotionSensor } = useUpdateMotionSensor(id);
  // Builds one of the two answers, which differ in their words and in the value written to the
  // sensor.
  const answer = (text: typeof messages.yes, sensorLedEnabled: boolean) => ({
    text,
    onPress: () => {
      // Not awaited, so a slow or failing sensor can't hold the user on this page. NEXT follows in
      // the same press, before the outcome is known.
      void updateMotionSensor({ sensorLedEnabled });
      send("NEXT");
    },
  });
  return (
    <Frame send={send} overrideBackButton>
      <DefaultScreen
        animatedImages={[pictures.sensor, pictures.light]}
        title={messages.motionDetectionLightTitle}
        content={[messages.motionDetectionLightBody]}
        buttons={[answer(messages.yes, true), { ...answer(messages.no, false), isSecondary: true }]}
      />
    </Frame>
  );
}

const overrideBackButton = true;
/**
 * Draws the guide's pictures at one size, so that the steps match.
 */
const step = (shapes: ReactNode) => <Drawing size={180}>{shapes}</Drawing>;
/**
 * One element for two steps: the sensor stays in the same spot when the shelf is added.
 */
const inCorner = <Device name="motion-sensor-pfmvx" y={50} scale={0.3} />;

/**
 * The keys must match the names of the journey's states, and the first that fits is drawn. There
 * is no fallback here, so a state without a row shows nothing.
 */
export const petFriendlySensorMatchComponents = matchPages({
  SELECT_LOCATION: selectPlace({
    title: messages.title,
    content: [messages.content],
    options: locationMessages,
    other: messages.other,
    screenId: screenIds.pfSensor,
  }),
  OTHER_LOCATION: namePlace({ title: otherPlaceMessages.title, buttonText: otherPlaceMessages.next }),
  FITTING_INTRO: hero({
    picture: pictures.sensor,
    title: messages.fittingIntroTitle,
    buttons: [
      { text: messages.fittingGuide, event: "NEXT" },
      { text: messages.skip, event: "SKIP", isSecondary: true },
    ],
    overrideBackButton,
  }),
  FITTING_GUIDE: guide({
    content: [
      { title: messages.fittingGuide, description: [guideMessages.content1] },
      {
        title: guideMessages.title2,
        description: [guideMessages.content2],
        image: step(
          <>
            <Corner />
            {inCorner}
          </>,
        ),
      },
      {
        title: guideMessages.title3,
        description: [guideMessages.content3],
        image: step(
          <>
            <Corner />
            {inCorner}
            <Shelf />
          </>,
        ),
      },
      { title: guideMessages.title4, description: [guideMessages.content4], image: wipeStep },
      { title: guideMessages.title5, description: [guideMessages.content5], image: padsStep },
    ],
    buttonText: guideMessages.complete,
    overrideBackButton,
  }),
  // The context is typed more widely, hence the cast. It may hold no device; the page is drawn
  // even so, and its buttons still lead on.
  MOTION_DETECTION_LIGHT: ({ send, current }) => (
    <MotionDetectionLight send={send} id={(current.context as CompletionContext).device?.id} />
  ),
});
