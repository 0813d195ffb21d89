/*
 * Describes the screens that lead a user from the first look at a siren to its fitting on the
 * wall. Pages are keyed by journey state and leave by sending events; the journey decides what
 * follows, for instance when the fitting guide is skipped. Most pages are plain data for `hero` or
 * `guide`, while the box contents and the tools have components of their own. The pictures, `g`
 * and `step` are used while `pages` is being built, so they must be declared above it.
 */
import { StyleSheet, View } from "react-native";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { TextWithLink } from "@/components/text/formatted-text";
import { DefaultScreen } from "@/parts/install/default-screen";
import {
  Adaptor,
  Arrow,
  Batteries,
  Cable,
  Device,
  Drawing,
  House,
  Ladder,
  Marker,
  Plate,
  PowerDrill,
  Screwdriver,
  Socket,
  SpiritLevel,
  screws,
  Wall,
  Wire,
  wallPlugs,
} from "@/parts/install/drawings";
import { SingleLineImage } from "@/parts/install/image-list";
import { CallUsModal } from "@/parts/support/call-us-modal";
import { size } from "@/theme/theme";
import { Frame, guide, hero, matchPages, type PageProps } from "../pages";
import { ToolsPage } from "../tools-page";
import { guideMessages, introMessages as messages } from "./messages";

/**
 * Pictures for the seven illustrated steps, without a `Drawing` around them because `step` adds
 * it. Shapes listed later are painted over earlier ones, so the wall has to come first. In `fit`,
 * for example, the siren at x 30, the arrow at 61 and the plate at 88 read from left to right as
 * one movement.
 */
const steps = {
  position: (
    <>
      <Wall />
      <Plate isRound y={62} />
      <SpiritLevel y={16} scale={0.7} />
      <Marker x={92} y={76} turn={60} scale={0.6} />
    </>
  ),
  drill: (
    <>
      <Wall />
      <Plate isRound x={38} scale={0.9} />
      <PowerDrill x={90} y={54} scale={0.6} />
    </>
  ),
  thread: (
    <>
      <Wall />
      <Plate isRound />
      <Wire path="M60 60c0 24 22 12 22 40" />
    </>
  ),
  plate: (
    <>
      <Wall />
      <Plate isRound x={42} scale={0.9} />
      <Screwdriver x={86} y={44} turn={90} scale={0.7} />
    </>
  ),
  battery: (
    <>
      <Plate isRound scale={1.4} />
      <Batteries />
    </>
  ),
  fit: (
    <>
      <Wall />
      <Plate isRound x={88} scale={0.7} />
      <Device name="siren" x={30} scale={0.5} />
      <Arrow x={61} scale={0.6} />
    </>
  ),
  tidy: (
    <>
      <Wall />
      <Wire path="M20 14v60a10 10 0 0 0 10 10h46" />
      <Socket x={92} y={84} />
    </>
  ),
};

/**
 * The list is shown in this order. Its images are bare as well and get their smaller `Drawing`
 * where the list is rendered.
 */
const box = [
  { text: messages.siren, image: <Device name="siren" /> },
  { text: messages.wallMount, image: <Plate isRound scale={1.3} /> },
  { text: messages.powerAdaptor, image: <Adaptor scale={1.2} /> },
  { text: messages.cable, image: <Cable /> },
  { text: messages.screws, image: screws },
  { text: messages.wallPlug, image: wallPlugs },
];

/**
 * Lists the contents of the box and offers a call if something is missing. The call modal stands
 * beside the screen inside the frame, so opening it leaves the page and the journey where they
 * are; only the button sends NEXT.
 */
function WhatsInBox({ send }: PageProps) {
  // Starts closed. The link in the help text opens it, and the modal closes itself through
  // `call.close`.
  const call = useModalVisible(false);
  return (
    <Frame send={send}>
      <DefaultScreen
        title={messages.whatsInBoxTitle}
        buttons={[{ text: messages.whatsInBoxButton, onPress: () => send("NEXT") }]}
      >
        {box.map(({ text, image }) => (
          <SingleLineImage key={text.id} text={text} image={<Drawing size={72}>{image}</Drawing>} />
        ))}
        <View style={styles.help}>
          <TextWithLink message={messages.whatsInBoxContent} onPress={call.open} isButton />
        </View>
      </DefaultScreen>
      <CallUsModal isModalVisible={call.isVisible} close={call.close} />
    </Frame>
  );
}

const g = guideMessages;
/**
 * Builds one entry of the guide from three keys: "fittingGuideSubtitle3", "fittingGuideContent3"
 * and "drill" give "Drill the holes", its text and the drill picture at size 180. A misspelt key
 * fails the type check, but a title paired with the wrong text or picture does not, since any key
 * of the right table is accepted.
 */
const step = (title: keyof typeof g, text: keyof typeof g, picture: keyof typeof steps) => ({
  title: g[title],
  description: [g[text]],
  image: <Drawing size={180}>{steps[picture]}</Drawing>,
});

/**
 * The guide opens with an entry that has tips instead of a text and a picture, which is why it is
 * written out and the seven after it use `step`. Their order in the list is the order of the work.
 */
const pages = {
  GET_STARTED: hero({
    picture: (
      <Drawing>
        <Device name="siren" />
      </Drawing>
    ),
    imageResizeMode: "contain",
    title: messages.introTitle,
    content: [messages.introContent],
    buttons: [
      { text: messages.introButton1, event: "NEXT" },
      { text: messages.introButton2, link: "help:keepwardHomeUrl", isSecondary: true },
      { text: messages.introButton3, video: "installingYourCorvelSiren", isSecondary: true },
    ],
  }),
  PLACEMENT_INSTRUCTIONS: hero({
    picture: (
      <Drawing>
        <House />
        <Device name="siren" y={64} scale={0.2} />
      </Drawing>
    ),
    title: messages.placementTitle,
    content: [messages.placementContent],
    buttons: [{ text: messages.placementButton, event: "NEXT" }],
  }),
  FITTING_INTRO: hero({
    picture: (
      <Drawing>
        <Wall />
        <Device name="siren" x={44} y={40} scale={0.45} />
        <Ladder x={86} y={56} turn={10} />
      </Drawing>
    ),
    title: messages.fittingIntroTitle,
    content: [messages.fittingIntroContent],
    buttons: [
      { text: messages.fittingIntroButton1, event: "NEXT" },
      { text: messages.fittingIntroButton2, event: "SKIP", isSecondary: true },
    ],
  }),
  // Rendered as an element and not called as a function, so that the modal's hook belongs to a
  // component of its own.
  WHATS_IN_BOX: (page: PageProps) => <WhatsInBox {...page} />,
  // The siren goes high up on an outside wall, so the tools page is told to include a ladder.
  TOOLS: (page: PageProps) => <ToolsPage {...page} needsLadder />,
  FITTING_GUIDE: guide({
    content: [
      { title: g.fittingGuideSubtitle1, tip: [g.fittingGuideTip1, g.fittingGuideTip2, g.fittingGuideTip3] },
      step("fittingGuideSubtitle2", "fittingGuideContent2", "position"),
      step("fittingGuideSubtitle3", "fittingGuideContent3", "drill"),
      step("fittingGuideSubtitle4", "fittingGuideContent4", "thread"),
      step("fittingGuideSubtitle5", "fittingGuideContent5", "plate"),
      step("fittingGuideSubtitle6", "fittingGuideContent6", "battery"),
      step("fittingGuideSubtitle7", "fittingGuideContent7", "fit"),
      step("fittingGuideSubtitle8", "fittingGuideContent8", "tidy"),
    ],
    buttonText: g.fittingGuideComplete,
  }),
};

export const sirenMatchComponents = matchPages(pages, "GET_STARTED");

/**
 * Declared below `WhatsInBox`, which works because the styles are read only when it renders, after
 * the module has loaded. Using them while `pages` is built would throw.
 */
const styles = StyleSheet.create({ help: { marginTop: size.ss6 } });
