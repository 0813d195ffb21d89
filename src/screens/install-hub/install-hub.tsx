import { type ComponentType, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { useNewPage } from "@/parts/install/use-new-page";
import * as actions from "@/state/install-hub/actions";
import { getInstallStage } from "@/state/install-hub/selectors";
import { getHasProducts } from "@/state/products/selectors";
import { toggleActionSheet } from "@/state/ui/actions";
import { useStored } from "@/state/use-stored";
import { Connect, InstallHubSetup, Instructions, Introduction, type StageProps } from "./stages";

/** Leads to what the user can do next: with the products that came along, or in the menu of devices to add. */
function ExitInstallJourney() {
  const hasProducts = useStored(getHasProducts);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it goes by what is there when the journey ends
  useEffect(() => {
    const goal = hasProducts ? screenIds.postAuth : screenIds.install;
    if (corvelNavigate.isScreenInStack(goal)) void corvelNavigate.pushOrPopToRoute(goal);
    else void corvelNavigate.dismissModal();
  }, []);
  return null;
}

const screens: Readonly<Record<string, ComponentType<StageProps>>> = {
  [actions.INSTALL_HUB_STAGES_INTRODUCTION]: Introduction,
  [actions.INSTALL_HUB_STAGES_INSTRUCTIONS]: Instructions,
  [actions.INSTALL_HUB_STAGES_CONNECT]: Connect,
  [actions.INSTALL_HUB_STAGES_INSTALL]: InstallHubSetup,
  [actions.INSTALL_HUB_STAGES_COMPLETE]: ExitInstallJourney,
  [actions.INSTALL_HUB_STAGES_COMPLETE_WITH_DEVICES]: ExitInstallJourney,
  [actions.INSTALL_HUB_STAGES_FAILED]: ExitInstallJourney,
};

/** How the screens of the stages move on. */
function useStages() {
  const dispatch = useDispatch();
  return (stage: string) => void dispatch(actions.progressInstallStage(stage));
}

/** Takes a new hub from its box to the user's account. */
export function InstallHub() {
  const dispatch = useDispatch();
  const onNext = useStages();
  const stage = useSelector(getInstallStage);
  const Stage = screens[stage] ?? Introduction;
  const frame = useNewPage(stage);
  useEffect(
    () => () => {
      dispatch(actions.progressInstallStage(actions.INSTALL_HUB_STAGES_INTRODUCTION));
      dispatch(toggleActionSheet(false));
    },
    [dispatch],
  );
  return (
    <View ref={frame} style={styles.page}>
      <Stage onNext={onNext} navigateToInstallDevices={() => void corvelNavigate.dismissModal()} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, alignSelf: "stretch", minHeight: 0 } });

/** A stage as a screen of its own. */
const alone = (Stage: ComponentType<StageProps>) => () => (
  <Stage onNext={useStages()} navigateToInstallDevices={() => void corvelNavigate.pop()} />
);
export const InstallHubIntro = alone(Introduction);
export const InstallHubInstructions = alone(Instructions);
export const InstallHubConnect = alone(Connect);
export const InstallHubIdScreen = alone(InstallHubSetup);
