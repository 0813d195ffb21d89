import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Closable } from "@/components/permissions/closable";
import { ModeSwitch } from "@/parts/product-control/mode-switch";
import { NextSchedule } from "@/parts/product-control/next-schedule";
import type { RefreshLocks } from "@/parts/product-control/pull-to-refresh";
import { useLightSwitch } from "@/parts/product-control/use-light-switch";
import { triggerHapticFeedback } from "@/phone/haptics";
import { toggleLightbulb } from "@/state/bulbs/actions";
import { getIsBulbOrBulbsGroupItselfOn } from "@/state/bulbs/selectors";
import { getClosedReason } from "@/state/permissions/closed-reason";
import { getNameForProduct } from "@/state/products/selectors";
import { getIsUserInSecurityMode } from "@/state/security/selectors";
import { useStored } from "@/state/use-stored";
import { BulbControl } from "./bulb-control";
import { messages } from "./messages";
import { getModes, getShowBaseSchedule } from "./selectors";

/** The name under which analytics know the page while the user is busy with the alarm. */
const SECURITY_VIEW = "security.light.control";

interface ControlScreenProps extends RefreshLocks {
  /** Of the light or of a group. */
  id: string;
  /** The light is built into a siren. */
  isSiren: boolean;
}

/** How a light shines, and everything to change that. */
export function ControlScreen({ id, isSiren, ...locks }: ControlScreenProps) {
  const dispatch = useDispatch();
  const isBulbOn = useStored(getIsBulbOrBulbsGroupItselfOn, id);
  const modes = useStored(getModes, { id });
  const showBaseSchedule = useStored(getShowBaseSchedule, { id });
  const { toggle, notice } = useLightSwitch(id);
  const toggleBulbOnOff = () => {
    triggerHapticFeedback("impactLight");
    dispatch(toggleLightbulb({ productId: id }));
    toggle(!isBulbOn);
  };
  useTrackView(useSelector(getIsUserInSecurityMode) ? SECURITY_VIEW : undefined);
  return (
    <Closable
      reason={useStored(getClosedReason, id)}
      name={useStored(getNameForProduct, { id }) ?? ""}
      style={styles.page}
    >
      <BulbControl
        id={id}
        isBulbOn={isBulbOn}
        isSiren={isSiren}
        toggleBulbOnOff={toggleBulbOnOff}
        disableParentScroll={locks.disableRefreshControl}
        enableParentScroll={locks.enableRefreshControl}
      >
        {modes && <ModeSwitch id={id} modes={modes} purpose={messages.modeSelectorPurpose} />}
        {modes && (
          <View style={styles.schedule}>{showBaseSchedule && <NextSchedule id={id} isOn={isBulbOn} />}</View>
        )}
      </BulbControl>
      {notice}
    </Closable>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  /** Keeps the arch in its place when the light leaves its week. */
  schedule: { minHeight: 40 },
});
