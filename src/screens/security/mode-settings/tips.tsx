import type { ComponentProps, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { TipBody } from "@/components/guide/tip-body";
import { Tooltip } from "@/components/guide/tooltip";
import { Title } from "@/components/text/content-styles";
import { setAppSettings } from "@/state/app-settings/actions";
import { SEEN_FEATURE_CAMERA_SIREN, SEEN_FLASH_LIGHTS_BEFORE_ALARM } from "@/state/app-settings/keys";
import {
  getHasSeenFeatureCameraSiren,
  getHasSeenFlashLightsBeforeAlarm,
} from "@/state/security/settings-selectors";
import { messages as general } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import { lightsMessages } from "../settings-messages";
import { modeSettingsMessages } from "./messages";

interface TipProps extends Pick<ComponentProps<typeof Tooltip>, "pushIntoView"> {
  /** The app setting that says that the user knows. */
  seenKey: string;
  content: MessageDescriptor;
  button: MessageDescriptor;
}

/** Points at what follows it, until the user has put it away on whatever screen. */
function Tip({ seenKey, content, button, pushIntoView }: TipProps) {
  const dispatch = useDispatch();
  const dismiss = () => void dispatch(setAppSettings({ [seenKey]: true }));
  return (
    <Tooltip
      placement="top"
      anchorPointX={80}
      pushIntoView={pushIntoView}
      onRequestClose={dismiss}
      content={
        <TipBody content={content} close={dismiss}>
          <Button.SemiTransparent isXtraSmall inlineBlock hasNoMargin message={button} onPress={dismiss} />
        </TipBody>
      }
    >
      <View style={styles.anchor} />
    </Tooltip>
  );
}

/** Tells once that lights can flash before the alarm goes off. */
export function LightsTooltip({ children }: { children: ReactNode }) {
  const isDue = useSelector(getHasSeenFlashLightsBeforeAlarm);
  const { lightsTooltipBody, lightsTooltipCta } = lightsMessages;
  return (
    <>
      {isDue && (
        <Tip seenKey={SEEN_FLASH_LIGHTS_BEFORE_ALARM} content={lightsTooltipBody} button={lightsTooltipCta} />
      )}
      {children}
    </>
  );
}

/** Heads the cameras that can sound like a siren, and tells once that they can. */
export function SirenTooltip() {
  const isDue = useSelector(getHasSeenFeatureCameraSiren);
  const { cameraSirenTooltip } = modeSettingsMessages;
  return (
    <>
      {isDue && (
        <Tip
          seenKey={SEEN_FEATURE_CAMERA_SIREN}
          content={cameraSirenTooltip}
          button={general.done}
          pushIntoView
        />
      )}
      <Title role="heading">{general.cameraSirenTitle}</Title>
    </>
  );
}

const styles = StyleSheet.create({
  /** What the tip is about stands under it, and is in view as well. */
  anchor: { width: "100%", scrollMarginBlock: 80 },
});
