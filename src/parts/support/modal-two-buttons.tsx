/*
 * Turns a flat set of props into the list of two buttons that IconTextActionSheet takes, and
 * passes the rest on under the sheet's own names. It keeps no state: the parent owns
 * isModalVisible, so a handler that should end the sheet has to change it there.
 */
import type { ComponentProps } from "react";
import { IconTextActionSheet } from "@/components/action-sheet/icon-text-action-sheet";
import { Button } from "@/components/button/button";
import type { IconType } from "@/icons/glyphs";
import type { PageText } from "@/parts/install/page-text";

interface ModalTwoButtonsProps {
  isModalVisible: boolean;
  onClose: () => void;
  iconType: IconType;
  title: PageText;
  subtitle: PageText;
  button1Text: PageText;
  button1PressHandler: () => void;
  /**
   * Only the first button has this choice. Left out, no Component is named and the look is up to
   * the sheet; the second button is secondary in either case.
   */
  isButton1Secondary?: boolean;
  button2Text: PageText;
  button2PressHandler: () => void;
}

/**
 * Taken from the sheet's own props, so that a change to them shows here as a type error.
 */
type Buttons = ComponentProps<typeof IconTextActionSheet>["buttons"];

/** Offers something, and a way to do without. Neither button closes the sheet by itself. */
export function ModalTwoButtons(props: ModalTwoButtonsProps) {
  const { button1Text, button1PressHandler, isButton1Secondary, button2Text, button2PressHandler } = props;
  const buttons: Buttons = [
    {
      title: button1Text,
      action: button1PressHandler,
      Component: isButton1Secondary ? Button.Secondary : undefined,
    },
    { title: button2Text, action: button2PressHandler, Component: Button.Secondary },
  ];
  return (
    <IconTextActionSheet
      isVisible={props.isModalVisible}
      onClose={props.onClose}
      icon={props.iconType}
      title={props.title}
      body={props.subtitle}
      buttons={buttons}
    />
  );
}
