/*
 * Draws the bar at the bottom of the grid, whose buttons depend on the edit mode that the parent
 * hands in. Outside that mode it offers to edit or to add; within it, one button saves, and a
 * second one cancels once a save has failed. Saving, switching the mode on and opening the add
 * menu go through the parent's callbacks, while cancelling is dispatched from here. Whenever the
 * mode changes, the bar hands its own element to the press shield.
 */
import { useLayoutEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { HOME_DASHBOARD_CONFIG } from "@/api/rights";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Button, DualButtons } from "@/components/button/button";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import { opens } from "@/phone/launch-press";
import { shieldPresses } from "@/phone/press-shield";
import { cancelDashboardEdit } from "@/state/dashboard/actions";
import {
  getAvailableNonGroupProductsForCustomisation,
  getHasSaveFailed,
  getIsSavingEdit,
} from "@/state/dashboard/selectors";
import { getIsUserTypeOwner } from "@/state/homes/selectors";
import { getHomePermissionKey } from "@/state/permissions/selectors";
import { useStored } from "@/state/use-stored";
import { messages as general } from "@/texts/general";
import { css } from "@/theme/browser-styles";
import { size } from "@/theme/theme";
import { MENU_HEIGHT } from "./constants";
import { gridMessages } from "./messages";

/** "Done" lies where "Edit" and "Add" were: a double tap would end what it has just begun. */
function useShield(isEditModeOn: boolean) {
  const menu = useRef<View>(null);
  // Starts with the mode of the first render, so mounting shields nothing; only a later switch
  // does.
  const last = useRef(isEditModeOn);
  // A layout effect runs once the new buttons are in place but before the browser paints them, so
  // the shield is asked for before anyone can see what to press. The mode is remembered after the
  // comparison; the other way round, no change would ever be noticed.
  useLayoutEffect(() => {
    if (last.current !== isEditModeOn) shieldPresses(menu.current as unknown as HTMLElement);
    last.current = isEditModeOn;
  }, [isEditModeOn]);
  return menu;
}

interface DashboardCustomisationMenuProps {
  isEditModeOn: boolean;
  openAddMenu: () => void;
  save: () => void;
  turnOnEditMode: () => void;
}

/** The buttons that begin and end a change of the layout. */
export function DashboardCustomisationMenu(props: DashboardCustomisationMenuProps) {
  const { isEditModeOn, openAddMenu, save, turnOnEditMode } = props;
  const permission = useStored(getHomePermissionKey, HOME_DASHBOARD_CONFIG);
  const hasProductsToAdd = useStored(getAvailableNonGroupProductsForCustomisation).length > 0;
  const isSaving = useSelector(getIsSavingEdit);
  const isOwner = useSelector(getIsUserTypeOwner);
  const hasSaveFailed = useSelector(getHasSaveFailed);
  const dispatch = useDispatch();
  const menu = useShield(isEditModeOn);
  // Shared by both layouts below, so trying again after a failed save is the same press as the
  // first attempt.
  const doneButton = {
    message: general.done,
    a11yHint: a11yMessages.a11yDoubleTapSaveDashboard,
    isLoading: isSaving,
    qaName: "done-button",
    onPress: save,
  };
  const editButtons = hasSaveFailed ? (
    <DualButtons
      firstButtonType={Button.Flat}
      firstButtonProps={{ message: general.cancel, onPress: () => dispatch(cancelDashboardEdit()) }}
      secondButtonProps={doneButton}
    />
  ) : (
    <Button.Secondary {...doneButton} hasNoMargin />
  );
  // The permission disables only the edit button: adding stays possible without it, and "Done"
  // doesn't look at it, so an edit that has begun can still be ended.
  const renderButtons = (hasPermission: boolean) =>
    isEditModeOn ? (
      editButtons
    ) : (
      <View style={styles.pair}>
        <Button.Flat
          message={gridMessages.edit}
          icon="EDIT"
          a11yHint={a11yMessages.a11yDoubleTapEditDashboard}
          isXtraSmall
          isDisabled={!hasPermission}
          qaName="edit-button"
          {...opens("edit")}
          onPress={turnOnEditMode}
        />
        <Button.Flat
          message={gridMessages.add}
          icon="PLUS"
          a11yHint={a11yMessages.a11yAddAction}
          isXtraSmall
          isDotVisible={hasProductsToAdd && !isOwner}
          isReducedDot
          qaName="add-button"
          {...opens("add")}
          onPress={openAddMenu}
        />
      </View>
    );
  return (
    <View ref={menu} style={styles.menu}>
      <View style={styles.buttons}>
        <PermissionsAwareFeature permission={permission} render={renderButtons} />
      </View>
    </View>
  );
}

/**
 * The buttons are centred in a bar of fixed height, and FOOT in the grid's geometry counts on
 * both: half the bar plus half a button is what the cells keep free.
 */
const styles = StyleSheet.create({
  menu: {
    position: "absolute",
    bottom: 0,
    width: "100%",
    height: MENU_HEIGHT,
    alignItems: "center",
    justifyContent: "center",
    // Tiles can be dragged while the menu takes no presses.
    ...css({ contain: "layout" }),
  },
  buttons: { width: "100%", maxWidth: 320, paddingHorizontal: size.ss4 },
  pair: { flexDirection: "row", justifyContent: "space-around", paddingHorizontal: size.ss8 },
});
