/*
 * Builds a family of buttons from one base button. Each look is a set of colours, which withLook
 * turns into a component that passes the caller's props on to BaseButton with those colours added.
 * The looks hang on Button, so that Button itself is the primary one and Button.Flat another.
 * Pairs of buttons are put together from the same members.
 */
import { StyleSheet, View } from "react-native";
import { size, theme } from "@/theme/theme";
import { BaseButton, type ButtonColours, type ButtonProps } from "./base-button";

interface ButtonLook extends ButtonColours {
  /** What differs while the button can't be pressed. */
  disabled: Partial<ButtonColours>;
}

const { white, slate, midnight, evening, graphite, stone, lightGrey, chalk } = theme.colors;
const { sapphire, cranberry, cranberryTint, semiTransparentWhite, transparentWhite } = theme.colors;

/**
 * The order of the spreads decides: the look's colours win over colours in the props, and the
 * disabled ones win over both. Call it once per look at module level, since a call during a render
 * would make a new component type and mount the button afresh each time.
 */
const withLook =
  ({ disabled, ...colours }: ButtonLook) =>
  (props: ButtonProps) => (
    <BaseButton {...props} {...colours} {...(props.isDisabled ? disabled : undefined)} />
  );

const Primary = withLook({
  textColor: white,
  backgroundColor: slate,
  underlayColor: midnight,
  disabled: { backgroundColor: stone },
});

const Secondary = withLook({
  textColor: slate,
  backgroundColor: lightGrey,
  underlayColor: stone,
  disabled: { textColor: graphite, backgroundColor: chalk },
});

/** For what removes or stops something. */
const Destructive = withLook({
  textColor: white,
  backgroundColor: cranberry,
  underlayColor: cranberryTint,
  disabled: { backgroundColor: stone },
});

/**
 * Disabled, it changes its text colour alone and stays transparent.
 */
const Flat = withLook({
  textColor: slate,
  backgroundColor: "transparent",
  underlayColor: lightGrey,
  disabled: { textColor: graphite },
});

const Sapphire = withLook({
  textColor: white,
  backgroundColor: sapphire,
  underlayColor: midnight,
  disabled: { backgroundColor: stone },
});

/** Lies over pictures and video. */
const SemiTransparent = withLook({
  textColor: slate,
  backgroundColor: semiTransparentWhite,
  underlayColor: white,
  disabled: { textColor: evening, backgroundColor: transparentWhite },
});

export const CranberryIcon = withLook({
  textColor: white,
  backgroundColor: cranberry,
  underlayColor: cranberryTint,
  disabled: { textColor: cranberryTint },
});

/** A member of the family, for components that draw the buttons they are given. */
export type ButtonMember = typeof Primary;

interface DualButtonsProps {
  firstButtonType?: ButtonMember;
  firstButtonProps: ButtonProps;
  secondButtonType?: ButtonMember;
  secondButtonProps: ButtonProps;
}

/** Two buttons side by side, equally wide. */
export function DualButtons(props: DualButtonsProps) {
  // The defaults stand in for a type that is left out, so two plain props objects give two
  // secondary buttons.
  const { firstButtonType: First = Secondary, secondButtonType: Second = Secondary } = props;
  return (
    <View style={styles.pair}>
      <First {...props.firstButtonProps} hasNoMargin fluidWidth />
      <Second {...props.secondButtonProps} hasNoMargin fluidWidth />
    </View>
  );
}

interface SecondaryIconCranberryIconProps {
  secondaryButtonProps: ButtonProps;
  cranberryButtonProps: ButtonProps;
}

const SecondaryIconCranberryIcon = (props: SecondaryIconCranberryIconProps) => (
  <DualButtons
    firstButtonProps={props.secondaryButtonProps}
    secondButtonType={CranberryIcon}
    secondButtonProps={props.cranberryButtonProps}
  />
);

/**
 * Object.assign adds to Primary and returns it, so Button and Primary are one function.
 * SecondaryIcon is likewise the same component as Secondary.
 */
export const Button = Object.assign(Primary, {
  Secondary,
  Destructive,
  Flat,
  Sapphire,
  SemiTransparent,
  SecondaryIcon: Secondary,
  SecondaryIconCranberryIcon,
});

const styles = StyleSheet.create({ pair: { flexDirection: "row", gap: size.ss5 } });
