/*
 * Draws the frame around the content of a cell: in edit mode it adds the movers and, unless it is
 * hidden, the delete button. The flag that decides on the button also tells the content, through
 * CoveredTop, how much of its upper part is covered. The frame keeps no state, so its props alone
 * decide what shows.
 */
import type { ComponentProps, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { getQAProps } from "@/components/accessibility/qa-mode";
import { Touchable } from "@/components/accessibility/touchable";
import { Icon } from "@/icons/icon";
import { isIos } from "@/phone/profile";
import { size, theme } from "@/theme/theme";
import { CellMovers } from "./cell-movers";
import { DELETE_ANIMATION_DURATION } from "./constants";
import { gridMessages } from "./messages";
import { CoveredTop } from "./round-cell";

/**
 * Half of this is taken from the radius to centre the button across the cell. With a radius of 60
 * its left edge is at 45 and its middle at 60.
 */
const BUTTON_DIAMETER = 30;
/** Its lower edge is round, too. */
const BUTTON_REACH = 24;

interface DeleteButtonProps {
  name: string;
  radius: number;
  isQuickAction: boolean;
  testID: string;
  onPress: () => void;
}

/** A quick action goes for good; a product only leaves the dashboard. */
const DeleteButton = ({ name, radius, isQuickAction, testID, onPress }: DeleteButtonProps) => (
  <Touchable
    testID={testID}
    a11y={{
      label: [name, isQuickAction ? gridMessages.deleteQuickAction : gridMessages.removeFromDashboard],
      hint: a11yMessages.a11yDoubleTapDelete,
      role: "button",
    }}
    onPress={onPress}
    style={[styles.deleteButton, { left: radius - BUTTON_DIAMETER / 2, top: isIos() ? -size.ss4 : 0 }]}
  >
    <Icon type={isQuickAction ? "TRASH" : "CLEAR"} colour={theme.colors.slate} />
  </Touchable>
);

/**
 * The picked props and cellIndex are what CellMovers needs; it is given the whole props object.
 */
interface BaseCellProps
  extends Pick<ComponentProps<typeof CellMovers>, "id" | "name" | "canMove" | "onMove"> {
  cellIndex: number;
  /**
   * Together with cellIndex this makes the names for tests: group 1 and cell 3 give
   * dashboard.page1.slot3 for the frame and dashboard.delete-product-cell-1-3 for the button.
   */
  groupIndex: number;
  radius: number;
  hideDeleteButton: boolean;
  /** Of this cell: the user may not edit every kind. */
  isEditModeOn: boolean;
  isQuickAction: boolean;
  triggerDeleteAnimation: boolean;
  onDeletePress: () => void;
  children: ReactNode;
}

/** What all cells share while the dashboard is rearranged: they shrink a little and can be taken off. */
export function BaseCell(props: BaseCellProps) {
  const { cellIndex, groupIndex, radius, isEditModeOn, isQuickAction, triggerDeleteAnimation } = props;
  // The hide flag wins over edit mode. This stays true during the delete animation, when the
  // button itself is already gone, so the content keeps the same covered top while it shrinks.
  const hasButton = !props.hideDeleteButton && isEditModeOn;
  return (
    <View {...getQAProps(`dashboard.page${groupIndex}.slot${cellIndex}`)} style={styles.cell}>
      {hasButton && !triggerDeleteAnimation && (
        <DeleteButton
          name={props.name}
          testID={`dashboard.delete-product-cell-${groupIndex}-${cellIndex}`}
          radius={radius}
          isQuickAction={isQuickAction}
          onPress={props.onDeletePress}
        />
      )}
      <View style={[styles.content, isEditModeOn && styles.shrunk, triggerDeleteAnimation && styles.gone]}>
        <CoveredTop value={hasButton ? BUTTON_REACH : 0}>{props.children}</CoveredTop>
      </View>
      {isEditModeOn && <CellMovers {...props} />}
    </View>
  );
}

/**
 * The style gone stands after shrunk in the list, and the later transform replaces the earlier
 * one: a cell deleted in edit mode goes from 0.928 to 0. It also needs its own timing function,
 * since the springing curve would overshoot 0 and carry the scale below it.
 */
const styles = StyleSheet.create({
  cell: { width: "100%", height: "100%" },
  deleteButton: {
    position: "absolute",
    zIndex: 5,
    width: BUTTON_DIAMETER,
    height: BUTTON_DIAMETER,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 2,
    borderRadius: BUTTON_DIAMETER / 2,
    borderColor: theme.colors.slate,
    backgroundColor: theme.colors.white,
  },
  content: {
    width: "100%",
    height: "100%",
    transitionProperty: "transform",
    transitionDuration: `${DELETE_ANIMATION_DURATION}ms`,
    // Springs beyond its end.
    transitionTimingFunction: "cubic-bezier(0.34, 1.56, 0.64, 1)",
  },
  shrunk: { transform: [{ scale: 0.928 }] },
  gone: { transform: [{ scale: 0 }], transitionTimingFunction: "ease-in" },
});
