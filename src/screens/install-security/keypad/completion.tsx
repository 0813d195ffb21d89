import { type ReactNode, useCallback, useEffect } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import {
  Arrow,
  Device,
  Drawing,
  Marker,
  Plate,
  Screwdriver,
  SpiritLevel,
  StickyPads,
  screws,
  Wall,
  wallPlugs,
} from "@/parts/install/drawings";
import { PinEntry } from "@/parts/people/pin-entry";
import { useEndOf } from "@/parts/people/use-end-of";
import { HeldFirst } from "@/parts/read-first/held-first";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { screenIds } from "@/state/install-security/tracking";
import type { Send } from "@/state/journeys/chart";
import type { RootState } from "@/state/root-reducer";
import { fetchExistingPINS, setPINForUser } from "@/state/security/people-actions";
import {
  getAreExistingPINsKnown,
  getFailedReads,
  getPINError,
  getUserPins,
} from "@/state/security/people-selectors";
import { getUserFirstName, getUserId } from "@/state/user/selectors";
import { Frame, guide, hero, matchPages, namePlace, type PageProps, selectPlace, things } from "../pages";
import { ToolsPage } from "../tools-page";
import { keypadPicture as picture } from "./intro";
import { locationMessages, completionMessages as messages } from "./messages";

const drawPlaces = selectPlace({
  title: messages.locationTitle,
  options: locationMessages,
  other: messages.other,
  screenId: screenIds.keypad,
});

function useReadPins() {
  const dispatch = useDispatch();
  const homeId = useSelector(getCurrentHomeId);
  return useCallback(() => void dispatch(fetchExistingPINS({ homeId })), [dispatch, homeId]);
}

/** The pages that follow ask whether the user has a PIN already. */
function SelectLocation(page: PageProps) {
  const read = useReadPins();
  useEffect(read, [read]);
  return drawPlaces(page);
}

const drawPinIntro = hero({
  picture,
  title: messages.pinTitle,
  content: [messages.pinContent],
  buttons: [
    { text: messages.createPin, event: "NEXT" },
    { text: messages.learnAboutYourKeypad, video: "howToUseYourCorvelKeypad", isSecondary: true },
  ],
  overrideBackButton: true,
});

/** Until the PINs are known, a new one could take the place of one that the user has. */
function PinIntro(page: PageProps) {
  const read = useReadPins();
  const hasFailed = useSelector((state: RootState) => getFailedReads(state, "pins") > 0);
  if (useSelector(getAreExistingPINsKnown)) return drawPinIntro(page);
  // The first read is on its way since the place was chosen.
  const readAgain = () => hasFailed && read();
  return (
    <Frame send={page.send} overrideBackButton>
      <HeldFirst isHeld={false} hasFailed={hasFailed} read={readAgain} failure={messages.pinsNotRead}>
        {null}
      </HeldFirst>
    </Frame>
  );
}

/** The user's first one. It has to be saved before the set-up goes on. */
function EnterPin({ send }: PageProps) {
  const dispatch = useDispatch();
  const userId = useSelector(getUserId);
  const name = useSelector(getUserFirstName);
  const refusal = useSelector(getPINError);
  const isSaving = useEndOf("setPIN", () => refusal ?? send("NEXT"));
  const save = (pinText: string) => dispatch(setPINForUser({ userId, pinText, isInitial: true }));
  return (
    <Frame send={send} overrideBackButton>
      <PinEntry name={name} isSaving={isSaving} isFramed onConfirm={save} />
    </Frame>
  );
}

const steps = {
  position: (
    <>
      <Wall />
      <Plate y={62} />
      <SpiritLevel y={14} scale={0.7} />
      <Marker x={94} y={66} turn={60} scale={0.6} />
    </>
  ),
  wallMount: (
    <>
      <Device name="keypad" x={36} scale={0.7} />
      <Arrow x={68} scale={0.7} />
      <Plate x={96} scale={0.75} />
    </>
  ),
  stickyPads: (
    <>
      <Plate scale={1.3} />
      <StickyPads />
    </>
  ),
  screws: (
    <>
      <Wall />
      <Plate x={44} />
      <Screwdriver x={86} y={34} turn={90} scale={0.7} />
    </>
  ),
  fit: (
    <>
      <Wall />
      <Plate y={72} scale={0.7} />
      <Arrow y={42} x={94} turn={90} scale={0.8} />
      <Device name="keypad" y={40} scale={0.6} />
    </>
  ),
};
const step = (name: keyof typeof steps) => <Drawing size={180}>{steps[name]}</Drawing>;
const small = (shape: ReactNode) => <Drawing size={72}>{shape}</Drawing>;

const overrideBackButton = true;
const next = messages.next;

const drawFittingIntro = hero({
  picture,
  title: messages.fittingIntroTitle,
  content: [messages.fittingIntroContent],
  buttons: [
    { text: messages.fittingIntroButton1, event: "NEXT" },
    { text: messages.fittingIntroButton2, event: "SKIP", isSecondary: true },
  ],
  overrideBackButton,
});

const drawFittingGuide = guide({
  content: [
    { title: messages.fittingGuide1, description: [messages.fittingGuide1Content] },
    {
      title: messages.fittingGuide2,
      description: [messages.fittingGuide2Content1, messages.fittingGuide2Content2],
      image: step("position"),
    },
    {
      title: messages.fittingGuide3,
      description: [messages.fittingGuide3Content1, messages.fittingGuide3Content2],
      image: step("wallMount"),
    },
    {
      title: messages.fittingGuide4,
      description: [messages.fittingGuide4Content],
      image: step("stickyPads"),
    },
    {
      title: messages.fittingGuide5,
      description: [messages.fittingGuide5Content1, messages.fittingGuide5Content2],
      image: step("screws"),
    },
    { title: messages.fittingGuide6, description: [messages.fittingGuide6Content], image: step("fit") },
  ],
  buttonText: next,
  overrideBackButton,
});

interface PinCheckProps extends PageProps {
  /** What is told when the user has no PIN yet. */
  event: string;
  draw: (page: PageProps) => ReactNode;
}

/** Whoever has a PIN already needs no other for this keypad. */
function PinCheck({ event, draw, send, current }: PinCheckProps) {
  const { getState } = useStore<RootState>();
  const sendChecked: Send = (type, payload) => {
    const hasPin = getUserPins(getState()).length > 0;
    send(type === event && hasPin ? "PIN_ALREADY_EXISTS" : type, payload);
  };
  return draw({ send: sendChecked, current });
}

export const keypadMatchComponents = matchPages({
  SELECT_LOCATION: (page) => <SelectLocation {...page} />,
  OTHER_LOCATION: namePlace({ title: messages.locationTitle, buttonText: next }),
  FITTING_INTRO: (page) => <PinCheck {...page} event="SKIP" draw={drawFittingIntro} />,
  WHATS_IN_BOX: things({
    title: messages.whatsInBox,
    content: [messages.whatsInBoxContent],
    contentPosition: "BOTTOM",
    options: [
      { text: messages.boxItem1, image: small(<Device name="keypad" />) },
      { text: messages.boxItem2, image: small(<Plate scale={1.3} />) },
      { text: messages.boxItem3, image: small(screws) },
      { text: messages.boxItem4, image: small(wallPlugs) },
    ],
    buttonText: next,
    overrideBackButton,
  }),
  TOOLS: (page) => <ToolsPage {...page} overrideBackButton />,
  FITTING_GUIDE: (page) => <PinCheck {...page} event="NEXT" draw={drawFittingGuide} />,
  PIN_INTRO: (page) => <PinIntro {...page} />,
  ENTER_PIN: (page) => <EnterPin {...page} />,
  PIN_ALREADY_EXISTS: hero({
    picture,
    title: messages.pinAlreadyExistsTitle,
    content: [messages.pinAlreadyExistsContent, messages.pinAlreadyExistsContent2],
    buttons: [{ text: messages.ok, event: "NEXT" }],
    overrideBackButton,
  }),
});
