import { rgb } from "d3-color";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { toggleHintMessage } from "@/components/accessibility/a11y-messages";
import { Closable } from "@/components/permissions/closable";
import { productTypeToIcon } from "@/icons/icon-choice";
import { typeNames } from "@/nodes/profile";
import { ControlLayout } from "@/parts/product-control/control-layout";
import { messages as control } from "@/parts/product-control/messages";
import { ModeSwitch } from "@/parts/product-control/mode-switch";
import { getMappedModes } from "@/parts/product-control/modes";
import { NextSchedule } from "@/parts/product-control/next-schedule";
import { triggerHapticFeedback } from "@/phone/haptics";
import { getIsOn } from "@/state/bulbs/selectors";
import { useToggle } from "@/state/bulbs/use-toggle";
import { getIconLocaleSuffix } from "@/state/config/selectors";
import { getClosedReason } from "@/state/permissions/closed-reason";
import { getPowerConsumption } from "@/state/power-consumption/actions";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { theme } from "@/theme/theme";
import { ControlButton } from "./control-button";
import { EstimatedCostModal } from "./estimated-cost-modal";
import { messages } from "./messages";
import { PowerUsageBox } from "./power-usage-box";

const modes = getMappedModes({ modes: ["MANUAL", "SCHEDULE"] });
const { r, g, b } = rgb(theme.colors.orange);
const ON_COLOUR = [r, g, b].join(", ");

/** Whether a plug is on, what its appliance draws, and everything to change that. */
export function PlugControlTab({ id }: { id: string }) {
  const dispatch = useDispatch();
  const isOn = useStored(getIsOn, id);
  const { toggle } = useToggle(id);
  const localeSuffix = useSelector(getIconLocaleSuffix);
  const closedReason = useStored(getClosedReason, id);
  useEffect(() => void dispatch(getPowerConsumption()), [dispatch]);
  const press = () => {
    triggerHapticFeedback("impactLight");
    toggle(!isOn);
  };
  const status = {
    ...messages.voiceoverStatus,
    values: { status: formatMessage(isOn ? control.on : control.off) },
  };
  return (
    <>
      <ControlLayout
        main={
          <Closable reason={closedReason} name={status}>
            <ControlButton
              iconType={productTypeToIcon({ type: typeNames.ACTIVE_PLUG, localeSuffix })}
              isOff={!isOn}
              rgb={ON_COLOUR}
              onPress={press}
              a11yMessage={status}
              a11yHint={toggleHintMessage(isOn)}
            />
          </Closable>
        }
      >
        <View style={styles.column}>
          <Closable reason={closedReason} name={messages.modeSelectorPurpose} style={styles.column}>
            <ModeSwitch id={id} modes={modes} purpose={messages.modeSelectorPurpose} />
          </Closable>
          <View style={styles.schedule}>
            <NextSchedule id={id} isOn={isOn} />
          </View>
          <View style={styles.powerUsage}>
            <PowerUsageBox id={id} />
          </View>
        </View>
      </ControlLayout>
      <EstimatedCostModal />
    </>
  );
}

const styles = StyleSheet.create({
  column: { width: "100%", alignItems: "center" },
  schedule: { minHeight: 40 },
  /** Keeps the page in its place while the plug is off. */
  powerUsage: { width: "100%", minHeight: 126, alignItems: "center" },
});
