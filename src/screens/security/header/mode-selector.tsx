import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { Fade } from "@/components/fade/fade";
import { GuideElement } from "@/components/guide/guide-element";
import { useBackControl } from "@/components/screen/back-handler";
import { setFocus } from "@/components/screen/focus-on-open";
import { isArmed, SECURITY_MODES, type SecurityState } from "@/nodes/alarm/security-state";
import { targets } from "@/state/guide/guides";
import { getIsOnline } from "@/state/network/selectors";
import { getMissingRight } from "@/state/permissions/closed-reason";
import type { RootState } from "@/state/root-reducer";
import { getSecuritySystemOnline } from "@/state/security/selectors";
import { generic } from "@/texts/feedback";
import { size } from "@/theme/theme";
import { headerMessages as messages, stateMessages } from "../messages";
import { findModeObject, type ModeObject, selectableModes } from "../modes";
import type { HeaderProps } from "./header";
import { ModeButton } from "./mode-button";
import { SlideHorizontal } from "./slide-horizontal";

/** How long the modes take to unfold, in milliseconds. */
const ANIMATION_DURATION = 300;

const stayHere = () => {};

/** Where a mode begins to unfold: the outer ones come from the middle. */
function getFromX(entry: ModeObject): number {
  if (entry === selectableModes[0]) return 16;
  return entry === selectableModes.at(-1) ? -16 : 0;
}

/** Why the state of the alarm isn't known. The phone's own network comes first, since it says nothing of the hub. */
function getObstacle(state: RootState) {
  if (!getIsOnline(state)) return generic.NETWORK_ERROR;
  return getSecuritySystemOnline(state) ? messages.notLoaded : messages.hubOfflineStatus;
}

function getStateMessage(alarm: SecurityState) {
  if (alarm.mode === SECURITY_MODES.unarmed) return stateMessages.unarmed;
  return isArmed(alarm) ? stateMessages.armed : stateMessages.quiet;
}

/** Moves the focus to the modes as they unfold, and back, for users of a screen reader or a keyboard. */
function useFocusAfterFolding(isExpanded: boolean) {
  const folded = useRef<View>(null);
  const first = useRef<View>(null);
  const wasExpanded = useRef(isExpanded);
  useEffect(() => {
    if (wasExpanded.current === isExpanded) return;
    wasExpanded.current = isExpanded;
    const timer = setTimeout(setFocus, ANIMATION_DURATION, isExpanded ? first : folded);
    return () => clearTimeout(timer);
  }, [isExpanded]);
  return { folded, first };
}

type ModeSelectorProps = { alarm: SecurityState; isOnline: boolean } & Pick<
  HeaderProps,
  | "modeSelectorExpanded"
  | "onUnfoldModeSelector"
  | "onFoldModeSelector"
  | "onSelectMode"
  | "onOpenHubTroubleshooting"
>;

/** The current mode. A press on it unfolds all of them. */
export function ModeSelector(props: ModeSelectorProps) {
  const { alarm, isOnline, onFoldModeSelector, onSelectMode, onOpenHubTroubleshooting } = props;
  const isExpanded = props.modeSelectorExpanded && isOnline;
  const obstacle = useSelector(getObstacle);
  const openHelp = obstacle === messages.hubOfflineStatus ? onOpenHubTroubleshooting : undefined;
  const closedReason = useSelector(getMissingRight);
  const { folded, first } = useFocusAfterFolding(isExpanded);
  useBackControl(onFoldModeSelector, isExpanded);
  // A disarmed home is shown as one where somebody is in.
  const current = findModeObject(alarm.mode === SECURITY_MODES.unarmed ? SECURITY_MODES.home : alarm.mode);
  return (
    <View style={styles.layers}>
      <Fade isVisible={!isExpanded} duration={ANIMATION_DURATION}>
        <GuideElement id={targets.modeChange} placement="bottom" onClose={stayHere}>
          {isOnline ? (
            <ModeButton
              ref={folded}
              isLarge
              isActive
              icon={current.icon}
              title={current.message}
              subtitle={getStateMessage(alarm)}
              hint={messages.changeHint}
              closedReason={closedReason}
              onPress={props.onUnfoldModeSelector}
              qaName="current"
            />
          ) : (
            <ModeButton
              isLarge
              icon="WIFI_OFF"
              title={obstacle}
              subtitle={openHelp && messages.hubOfflineStatusSubtitle}
              onPress={openHelp}
              qaName="hub-offline"
            />
          )}
        </GuideElement>
      </Fade>
      <View style={styles.row}>
        {selectableModes.map((entry, place) => {
          const isCurrent = entry.mode === alarm.mode;
          return (
            <Fade key={entry.message.id} isVisible={isExpanded} duration={ANIMATION_DURATION}>
              <SlideHorizontal hasSlid={isExpanded} fromX={getFromX(entry)} duration={ANIMATION_DURATION}>
                <ModeButton
                  ref={place === 0 ? first : undefined}
                  icon={entry.icon}
                  title={entry.message}
                  isActive={isCurrent}
                  hint={isCurrent ? messages.keepHint : messages.chooseHint}
                  onPress={() => (isCurrent ? onFoldModeSelector() : onSelectMode(entry.mode))}
                  qaName={entry.mode}
                />
              </SlideHorizontal>
            </Fade>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layers: { width: "100%", alignItems: "center", justifyContent: "center" },
  row: {
    position: "absolute",
    inset: 0,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss4,
    pointerEvents: "box-none",
  },
});
