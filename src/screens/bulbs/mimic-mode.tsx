/*
 * Adds mimic mode to the page of a light or a group: the modal that explains it and, while the
 * product is in that mode, a pulsing badge with a button to stop it. A press dispatches an action,
 * and the store reports back through two selectors, one for the progress of stopping and one for
 * the mode itself. The badge goes away when the second turns false, not at the press.
 */
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { Closable } from "@/components/permissions/closable";
import { PulsingCircles } from "@/components/status/pulsing-circles";
import { Icon } from "@/icons/icon";
import { calculateContainerSize } from "@/parts/product-control/container-size";
import { stopMimicMode } from "@/state/mimic-mode/actions";
import { getIsMimicStopping, getIsProductInMimicMode } from "@/state/mimic-mode/selectors";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import { TextMedium3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { mimicModeMessages as messages } from "./messages";
import { MimicModeModal } from "./mimic-mode-modal";

/**
 * React Native counts the border as part of the width, so the ring takes its room from inside the
 * circle.
 */
const RING_WIDTH = 6;
/** The room that the rings around the badge grow into. */
const RING_ROOM = 64;

interface MimicModeActiveProps {
  isStoppingMimic: boolean;
  onStopMimicMode: () => void;
}

/** Stands for the controls of a light that mimic mode switches, and gives them back. */
export function MimicModeActive({ isStoppingMimic, onStopMimicMode }: MimicModeActiveProps) {
  const diameter = calculateContainerSize();
  // Half the diameter as radius makes the square a circle: 240 wide gives a radius of 120, in a
  // container of 240 + 64 = 304.
  const circle = { width: diameter, height: diameter, borderRadius: diameter / 2 };
  // Closable wraps the button alone, so a missing right doesn't touch the badge.
  return (
    <View style={styles.page}>
      <PulsingCircles
        containerSize={diameter + RING_ROOM}
        childrenSize={diameter}
        color={theme.colors.orange}
        animate
      >
        <View style={[styles.circle, circle]}>
          <Icon type="MIMIC" size="LARGE" colour={theme.colors.slate} />
          <TextMedium3Center>{messages.active}</TextMedium3Center>
        </View>
      </PulsingCircles>
      <Closable reason={useStored(getMissingRight)} name={messages.stopMimicMode} style={styles.button}>
        <Button.Secondary
          message={messages.stopMimicMode}
          a11yMessage={messages.stopMimicMode}
          a11yHint={messages.a11yHintStopMimicMode}
          isLoading={isStoppingMimic}
          onPress={onStopMimicMode}
        />
      </Closable>
    </View>
  );
}

/** What the page of a light or a group has of mimic mode. */
export function MimicMode({ id }: { id: string }) {
  const dispatch = useDispatch();
  // Takes no id, unlike the mode below, so the button shows as loading on the page of whichever
  // light is open. The stop action names no light either.
  const isStoppingMimic = useSelector(getIsMimicStopping);
  const showMimicMode = useStored(getIsProductInMimicMode, { id });
  // The modal stands outside the condition because it decides for itself whether to open, also for
  // a light that isn't in mimic mode.
  return (
    <>
      <MimicModeModal />
      {showMimicMode && (
        <MimicModeActive
          isStoppingMimic={isStoppingMimic}
          onStopMimicMode={() => dispatch(stopMimicMode())}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss9,
    padding: size.ss6,
  },
  circle: {
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss4,
    borderWidth: RING_WIDTH,
    borderColor: theme.colors.orange,
    backgroundColor: theme.colors.white,
  },
  button: { width: "100%", maxWidth: 320 },
});
