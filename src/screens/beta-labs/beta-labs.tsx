import { useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { useBackControl } from "@/components/screen/back-handler";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import type { IconType } from "@/icons/glyphs";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { setAppSettings } from "@/state/app-settings/actions";
import { getBetaLabFeatures, getBetaLabsAppSettings, getToggleKey } from "@/state/beta-labs/selectors";
import { FLAGS } from "@/state/feature-flags/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import { BetaLabsHeader } from "./beta-labs-header";
import { BeatLabsItem } from "./beta-labs-item";
import { dashboardMessages } from "./messages";
import { BETA_LABS_TRACKING_SCREEN_ID } from "./tracking";

interface ItemConfig {
  icon: IconType;
  title: MessageDescriptor;
  description: MessageDescriptor;
}

/** The features that this version of the app has, by the names of their flags. */
const BetaLabFeatureItemConfig: Record<string, ItemConfig | undefined> = {
  [FLAGS.BetaLabsFeatureDashboardEvolution]: { icon: "DEVICE_PAGE", ...dashboardMessages },
};

/** Lets the user switch on what is being tried out. */
export function BetaLabs() {
  const dispatch = useDispatch();
  const features = useSelector(getBetaLabFeatures);
  const toggles = useSelector(getBetaLabsAppSettings);
  const hasChanged = useRef(false);
  useTrackView(BETA_LABS_TRACKING_SCREEN_ID);

  const toggle = (itemKey: string, newValue: boolean) => {
    dispatch(setAppSettings({ [getToggleKey(itemKey)]: newValue }));
    hasChanged.current = true;
  };
  // A change may concern the first screen, which is then made anew.
  const leave = () =>
    void (hasChanged.current ? corvelNavigate.setRoot(screenIds.postAuth) : corvelNavigate.popToRoot());
  useBackControl(leave);
  return (
    <Screen hideSettings a11yFocusOnTitle backAction={leave} qaName="beta-labs" contentAlignment="stretch">
      <ScrollView>
        <WidthContainer style={styles.list}>
          <BetaLabsHeader />
          {features.map(({ key, value }) => {
            const item = BetaLabFeatureItemConfig[key];
            if (value !== true || !item) return null;
            const isOn = toggles.some((choice) => choice.key === getToggleKey(key) && choice.value === true);
            return <BeatLabsItem key={key} itemKey={key} {...item} enabled={isOn} onToggle={toggle} />;
          })}
        </WidthContainer>
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({ list: { padding: size.ss8 } });
