/*
 * Renders installation pages in phone-sized boxes, each in a `Sample` card whose caption names the
 * file the page comes from. The messages and button lists at the top are plain constants that the
 * pages share. `devicePages` holds elements that are built once, while the module loads, so the
 * constants they use have to stand above it; `styles` can stand last because it is read only when
 * the section renders. The section lays out some pages by hand, then maps over statuses,
 * `devicePages` and the two button layouts of `Question`. Entries of `devicePages` take their
 * React key from the component's function name, so a component listed twice there would give two
 * equal keys.
 */
import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { TextContent } from "@/components/hero/text-content";
import { CtaBox } from "@/components/text/content-styles";
import { CellSelectionList } from "@/parts/install/cell-selection-list";
import { phonePicture } from "@/parts/install/connection-pictures";
import { DefaultScreen } from "@/parts/install/default-screen";
import { FormScreen } from "@/parts/install/form-screen";
import { ImageList } from "@/parts/install/image-list";
import { InstallScreen } from "@/parts/install/install-screen";
import { InstallScreenWrapper } from "@/parts/install/install-screen-wrapper";
import { Question } from "@/parts/install/question";
import { SectionListScreen } from "@/parts/install/section-list-screen";
import { Test, TestConfirm } from "@/parts/install/siren-test";
import { StatusScreen } from "@/parts/install/status-screen";
import { StepPage } from "@/parts/install/step-page";
import { WifiIncorrectPassword } from "@/parts/install/wifi-failures";
import { SetupComplete } from "@/parts/install-ev-charger/complete-pages";
import { picture, pictureAgain } from "./pictures";
import { Sample } from "./sample";

/**
 * Builds a message object whose id comes from the wording itself: `text("Next")` gives the id
 * `kit.Next` with the default message `Next`. Equal wordings therefore share an id and different
 * wordings never do, so no ids need to be kept by hand. A whole sentence becomes its id too, with
 * its spaces and asterisks.
 */
const text = (defaultMessage: string) => ({ id: `kit.${defaultMessage}`, defaultMessage });
/**
 * Stands in for the handlers of the pages, so a press on a sample leaves the state of the kit as
 * it was.
 */
const nothing = () => undefined;

const TITLE = text("Place the sensor");
/**
 * Pages that need one paragraph take a slice, which keeps the array shape they are given:
 * `slice(0, 1)` is the first paragraph alone and `slice(1)` the second alone. A third paragraph
 * added here would also appear wherever `slice(1)` is used.
 */
const PARAGRAPHS = [
  text("Choose a spot **at least two metres** above the floor, with a clear view of the room."),
  text("Press the button on its back until the light blinks."),
];
/**
 * Entries carry their wording under `text`, the shape handed to `ImageList`, `StepPage`,
 * `DefaultScreen` and `StatusScreen`. The second one sets `isSecondary`, so both kinds of button
 * are on show.
 */
const BUTTONS = [
  { text: text("Next"), onPress: nothing },
  { text: text("I need help"), onPress: nothing, isSecondary: true },
];
/**
 * For `Question` alone, whose buttons have their wording under `message` and mark the main one
 * with `isPrimary`; this list and `BUTTONS` can't be swapped.
 */
const ANSWERS = [
  { message: text("Yes"), onPress: nothing, isPrimary: true },
  { message: text("No"), onPress: nothing },
];

/** What new devices of the alarm are asked about, and how they are fitted. */
const devicePages = [
  {
    of: CellSelectionList,
    page: (
      <CellSelectionList
        title={TITLE}
        options={[
          { text: text("Hallway"), onPress: nothing },
          { text: text("Garage"), onPress: nothing, imageSource: picture },
        ]}
      />
    ),
  },
  {
    of: FormScreen,
    page: <FormScreen title={TITLE} inputs={[{ id: "place" }]} save={nothing} buttonText={text("Next")} />,
  },
  {
    of: ImageList,
    page: (
      <ImageList
        title={TITLE}
        content={PARAGRAPHS.slice(1)}
        options={[{ text: text("Sensor"), image: picture }]}
        buttons={BUTTONS}
      />
    ),
  },
  {
    of: SectionListScreen,
    page: (
      <SectionListScreen
        content={[{ title: TITLE, image: picture, description: PARAGRAPHS.slice(0, 1), tip: PARAGRAPHS }]}
        buttonText={text("Done")}
        done={nothing}
      />
    ),
  },
  { of: Test, page: <Test send={nothing} /> },
  { of: TestConfirm, page: <TestConfirm send={nothing} /> },
  { of: SetupComplete, page: <SetupComplete /> },
];

/** Set-up pages, each as large as a phone's screen. */
export const SetUpsSection = () => (
  <>
    <Sample of={InstallScreen}>
      <View style={styles.phone}>
        <InstallScreen backAction={nothing} imageSource={picture}>
          <TextContent title={TITLE} body={PARAGRAPHS.slice(1)} />
          <CtaBox>
            <Button message={text("Next")} />
          </CtaBox>
        </InstallScreen>
      </View>
    </Sample>
    <Sample of={StepPage}>
      <View style={styles.phone}>
        <StepPage
          picture={phonePicture}
          subtitle={text("1. Bluetooth")}
          title={TITLE}
          body={PARAGRAPHS.slice(1)}
          buttons={BUTTONS}
          backAction={nothing}
        />
      </View>
    </Sample>
    <Sample of={WifiIncorrectPassword}>
      <View style={styles.phone}>
        <WifiIncorrectPassword networkID="Marsh Home" backAction={nothing} onReenterPassword={nothing} />
      </View>
    </Sample>
    <Sample of={DefaultScreen}>
      <View style={styles.phone}>
        <InstallScreenWrapper back={nothing} showCloseIcon>
          <DefaultScreen image={picture} title={TITLE} content={PARAGRAPHS} buttons={BUTTONS} />
        </InstallScreenWrapper>
      </View>
    </Sample>
    <Sample of={DefaultScreen} title="With pictures in turn">
      <View style={styles.phone}>
        <InstallScreenWrapper back={nothing} rightIcon="INFO" onPressRightIcon={nothing}>
          <DefaultScreen animatedImages={[picture, pictureAgain]} title={TITLE} content={PARAGRAPHS} />
        </InstallScreenWrapper>
      </View>
    </Sample>
    {(["LOADING", "SUCCESS", "ERROR", "BLUETOOTH"] as const).map((status) => (
      <Sample key={status} of={StatusScreen} title={status}>
        <View style={styles.phone}>
          <InstallScreenWrapper>
            <StatusScreen status={status} title={TITLE} content={PARAGRAPHS.slice(1)} buttons={BUTTONS} />
          </InstallScreenWrapper>
        </View>
      </Sample>
    ))}
    {devicePages.map(({ of, page }) => (
      <Sample key={of.name} of={of}>
        <View style={styles.phone}>{page}</View>
      </Sample>
    ))}
    {[false, true].map((isRow) => (
      <Sample key={String(isRow)} of={Question} title={isRow ? "Answers side by side" : undefined}>
        <View style={styles.phone}>
          <Question
            question={text("Does the light blink?")}
            content={[{ message: text("It is on the front, above the button.") }]}
            buttons={ANSWERS}
            hasHorizontalButtons={isRow}
            back={nothing}
          />
        </View>
      </Sample>
    ))}
  </>
);

/**
 * The fixed height gives pages that stretch to fill their parent something definite to fill, as
 * the card around them grows with its content. Whatever reaches beyond 358 by 700 is cut off
 * rather than drawn over the caption. The width stays below the 390 that a card measures at most.
 */
const styles = StyleSheet.create({ phone: { width: 358, height: 700, overflow: "hidden" } });
