import { type ReactNode, useEffect, useId, useState } from "react";
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useDispatch } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { CorvelSafeView } from "@/components/layout/safe-view";
import { OverlayModal } from "@/components/modal/overlay-modal";
import { NO_SURFACE } from "@/components/modal/use-surface-tap";
import { MAX_WIDTH } from "@/components/screen/width-container";
import { Icon } from "@/icons/icon";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { phoneProfile } from "@/phone/profile";
import { modalActionSheetDismissed, modalActionSheetShown } from "@/state/modal-action-sheet/actions";
import { css } from "@/theme/browser-styles";
import { size, theme } from "@/theme/theme";
import { useDragToClose } from "./use-drag-to-close";

interface PanelProps {
  isOpen: boolean;
  /** The user closes it: by a drag, a tap beside it, its close button or the phone's back control. */
  onClose?: () => void;
  hideA11yCloseBtn?: boolean;
  panelStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Scrolls what doesn't fit, and follows the finger from wherever nothing scrolls. */
function Panel({ isOpen, onClose, hideA11yCloseBtn, panelStyle, children }: PanelProps) {
  const { gestures, position } = useDragToClose(isOpen, onClose);
  const [room, setRoom] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  return (
    <View
      {...gestures}
      {...NO_SURFACE}
      style={[styles.panel, isTablet && styles.tabletPanel, panelStyle, position]}
    >
      <View style={styles.handleArea}>
        <View style={styles.handle} />
      </View>
      <ScrollView
        style={styles.scroll}
        scrollEnabled={contentHeight > room + 1}
        keyboardShouldPersistTaps="handled"
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
        onContentSizeChange={(_, height) => setContentHeight(height)}
      >
        <CorvelSafeView edges={isTablet ? NO_EDGES : BOTTOM} style={styles.content}>
          {children}
        </CorvelSafeView>
      </ScrollView>
      {!hideA11yCloseBtn && (
        <Touchable
          a11y={{ label: a11yMessages.a11yClose, hint: a11yMessages.a11yDoubleTapClose, role: "button" }}
          qa={["sheet", "button", "close"]}
          onPress={onClose}
          style={styles.close}
        >
          <Icon type="CLOSE" />
        </Touchable>
      )}
    </View>
  );
}

/** Lets the rest of the app know that a sheet covers the screen. */
function useSheetRecord(isShown: boolean): void {
  const id = useId();
  const dispatch = useDispatch();
  useEffect(() => {
    if (!isShown) return;
    dispatch(modalActionSheetShown(id));
    return () => void dispatch(modalActionSheetDismissed(id));
  }, [dispatch, id, isShown]);
}

/** A panel that rises from the bottom of the screen; on a tablet it stands in the middle. */
export function Sheet(panel: PanelProps) {
  useSheetRecord(useIsScreenVisible() && panel.isOpen);
  return (
    <OverlayModal isModalOpen={panel.isOpen} onRequestClose={panel.onClose}>
      <View style={[styles.wrapper, isTablet && styles.tabletWrapper]}>
        <Panel {...panel} />
      </View>
    </OverlayModal>
  );
}

const { isTablet } = phoneProfile.get();
const BOTTOM = ["bottom"] as const;
const NO_EDGES = [] as const;

const styles = StyleSheet.create({
  wrapper: { flex: 1, width: "100%", alignItems: "center", justifyContent: "flex-end" },
  tabletWrapper: { maxWidth: 400, alignSelf: "center", justifyContent: "center" },
  panel: {
    width: "100%",
    maxWidth: MAX_WIDTH,
    maxHeight: "80%",
    backgroundColor: theme.colors.white,
    borderTopLeftRadius: size.ss8,
    borderTopRightRadius: size.ss8,
    touchAction: "none",
    // A browser would take a drag of marked text for its own.
    userSelect: "none",
  },
  tabletPanel: { borderRadius: size.ss8 },
  handleArea: {
    position: "absolute",
    top: 0,
    width: "100%",
    alignItems: "center",
    paddingTop: size.ss4,
    paddingHorizontal: size.ss8,
    paddingBottom: size.ss9,
    ...css({ cursor: "grab" }),
  },
  handle: {
    width: size.ss9,
    height: 4,
    borderWidth: size.ss2,
    borderRadius: size.ss2,
    borderColor: theme.colors.stone,
  },
  /** Room for the handle. */
  scroll: { marginTop: size.ss10, flexGrow: 0 },
  content: { paddingBottom: size.ss8 },
  /** Beside the handle. On the backdrop it would lie over the buttons of the page behind. */
  close: {
    position: "absolute",
    top: 0,
    right: size.ss4,
    width: size.ss10,
    height: size.ss10,
    alignItems: "center",
    justifyContent: "center",
  },
});
