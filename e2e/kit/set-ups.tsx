import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { TextContent } from "@/components/hero/text-content";
import { CtaBox } from "@/components/text/content-styles";
import { DefaultScreen } from "@/parts/install/default-screen";
import { InstallScreen } from "@/parts/install/install-screen";
import { InstallScreenWrapper } from "@/parts/install/install-screen-wrapper";
import { Question } from "@/parts/install/question";
import { StatusScreen } from "@/parts/install/status-screen";
import { picture, pictureAgain } from "./pictures";
import { Sample } from "./sample";

const text = (defaultMessage: string) => ({ id: `kit.${defaultMessage}`, defaultMessage });
const nothing = () => undefined;

const TITLE = text("Place the sensor");
const PARAGRAPHS = [
  text("Choose a spot **at least two metres** above the floor, with a clear view of the room."),
  text("Press the button on its back until the light blinks."),
];
const BUTTONS = [
  { text: text("Next"), onPress: nothing },
  { text: text("I need help"), onPress: nothing, isSecondary: true },
];
const ANSWERS = [
  { message: text("Yes"), onPress: nothing, isPrimary: true },
  { message: text("No"), onPress: nothing },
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

const styles = StyleSheet.create({ phone: { width: 358, height: 700, overflow: "hidden" } });
