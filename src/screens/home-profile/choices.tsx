import mapValues from "lodash/mapValues";
import { useState } from "react";
import { Image, ScrollView, StyleSheet, View } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import { Button } from "@/components/button/button";
import { SingleLineCheck } from "@/components/cell/choice-rows";
import { CtaBox } from "@/components/text/content-styles";
import { Icon } from "@/icons/icon";
import type { HomeProfilePageType } from "@/state/home-profile/page-types";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import bungalow from "./bungalow.svg";
import detached from "./detached.svg";
import endTerrace from "./end-terrace.svg";
import flat from "./flat.svg";
import midTerrace from "./mid-terrace.svg";
import { questions } from "./questions";
import semiDetached from "./semi-detached.svg";

const pictures: Readonly<Record<string, string>> = {
  FLAT: flat,
  DETACHED: detached,
  SEMI_DETACHED: semiDetached,
  MID_TERRACE: midTerrace,
  END_TERRACE: endTerrace,
  BUNGALOW: bungalow,
};

interface RadioElement {
  title?: MessageDescriptor;
  value: string;
  image?: string;
}

/** What can be answered to each question. */
const elementsOf = mapValues(questions, ({ choices, translate }, type): RadioElement[] =>
  choices.map((value) => ({
    title: translate(value),
    value,
    image: type === "TYPE_OF_HOME" ? pictures[value] : undefined,
  })),
);

interface ChoiceProps extends RadioElement {
  isSelected: boolean;
  onSelect: () => void;
}

const HomeTile = ({ title, image, isSelected, onSelect }: ChoiceProps) => (
  <Touchable
    a11y={{ label: title, role: "radio", accessibilityState: { checked: isSelected } }}
    onPress={onSelect}
    style={[styles.tile, isSelected && styles.selected]}
  >
    <View>
      <Image source={{ uri: image }} style={styles.picture} />
      {isSelected && (
        <View style={styles.tick}>
          <Icon type="TICK_GREEN" size="SNORMAL" />
        </View>
      )}
    </View>
    <TextMedium4 style={styles.title}>{title}</TextMedium4>
  </Touchable>
);

/** A choice can be replaced, but not taken back. */
const RadioRow = ({ title, isSelected, onSelect }: ChoiceProps) => (
  <SingleLineCheck
    text={title}
    isCheckBoxActive={isSelected}
    onValueChange={onSelect}
    a11yHint={isSelected ? "" : undefined}
  />
);

interface RadioGroupProps {
  elements: readonly RadioElement[];
  value?: string;
  onChange: (value: string) => void;
}

export function RadioGroup({ elements, value, onChange }: RadioGroupProps) {
  const isOfPictures = elements.some(({ image }) => image);
  const Row = isOfPictures ? HomeTile : RadioRow;
  return (
    <ScrollView style={styles.list}>
      <View role={isOfPictures ? "radiogroup" : "group"}>
        {elements.map((element) => (
          <Row
            key={element.value}
            {...element}
            isSelected={element.value === value}
            onSelect={() => onChange(element.value)}
          />
        ))}
      </View>
    </ScrollView>
  );
}

interface RadioGroupWrapperProps {
  pageType: HomeProfilePageType;
  /** Stands until the user chooses. */
  value?: string;
  button: MessageDescriptor;
  /** There is no way on without an answer. */
  isRequired?: boolean;
  onConfirm: (value?: string) => void;
}

/** The answers to a question, and the button that hands the chosen one in. */
export function RadioGroupWrapper(props: RadioGroupWrapperProps) {
  const { pageType, value, button, isRequired = false, onConfirm } = props;
  const [chosen, setChosen] = useState<string>();
  const selection = chosen ?? value;
  return (
    <>
      <RadioGroup elements={elementsOf[pageType]} value={selection} onChange={setChosen} />
      <CtaBox>
        <Button
          message={button}
          onPress={() => onConfirm(selection)}
          isDisabled={isRequired && selection === undefined}
          hasNoMargin
        />
      </CtaBox>
    </>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  tile: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 96,
    paddingVertical: size.ss3,
    paddingHorizontal: size.ss8,
    backgroundColor: theme.colors.white,
  },
  selected: { backgroundColor: theme.colors.chalk },
  picture: { width: 96, height: 96 },
  tick: { position: "absolute", right: size.ss3, bottom: size.ss3 },
  title: { flex: 1, marginLeft: size.ss6 },
});
