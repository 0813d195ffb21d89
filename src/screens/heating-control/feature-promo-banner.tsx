import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { forecastMessages } from "@/parts/heating/cost-messages";
import { useHeatingCosts } from "@/parts/heating-costs/use-heating-costs";
import { getAppSettingsLoaded } from "@/state/app-settings/selectors";
import { getTariffs } from "@/state/energy-tariffs/actions";
import { getAreTariffsRead, getHaveTariffsFailed, getIsLoading } from "@/state/energy-tariffs/selectors";
import { getIsHeatingCostCalculatorOn } from "@/state/feature-flags/selectors";
import { getCanShowGeneratingForecastBanner } from "@/state/heating-costs/selectors";
import { getShowWarmWiseOnboarding } from "@/state/heating-onboarding/steps";
import { getIsOnline } from "@/state/network/selectors";
import type { RootState } from "@/state/root-reducer";
import { useFresh } from "@/state/use-fresh";
import { CostTrackerBar } from "./cost-tracker-bar";
import { HeatingOnboardingBanner } from "./heating-onboarding-banner";

const BuildingForecastBanner = ({ id }: { id: string }) => (
  <Button.Secondary
    message={forecastMessages.buildingForecast}
    icon="SAVINGS"
    isXtraSmall
    hasNoMargin
    onPress={() => void corvelNavigate.push(screenIds.heatingCostTrackerBuildingForecast, { id })}
  />
);

/** Tariffs that can't be had keep nobody from the costs. */
const getIsTariffReadOver = (state: RootState) => getAreTariffsRead(state) || getHaveTariffsFailed(state);

/** What was asked for without a network comes once there is one. */
const getIsReady = (state: RootState) =>
  getIsOnline(state) && getAppSettingsLoaded(state) && !getIsLoading(state);

function Slot({ productId }: { productId: string }) {
  const dispatch = useDispatch();
  // A later read takes nothing away.
  const isReadOver = useSelector(getIsTariffReadOver);
  const [wasReadOver, setWasReadOver] = useState(isReadOver);
  if (isReadOver && !wasReadOver) setWasReadOver(true);
  const isReady = useSelector(getIsReady);
  const isForecastBuilding = useSelector(getCanShowGeneratingForecastBanner);
  const isSetUpOpen = useSelector(getShowWarmWiseOnboarding);
  useHeatingCosts();
  useFresh(() => dispatch(getTariffs()), { failure: useSelector(getHaveTariffsFailed) });
  if (!isReady || !wasReadOver) return null;
  if (isForecastBuilding) return <BuildingForecastBanner id={productId} />;
  return isSetUpOpen ? <HeatingOnboardingBanner id={productId} /> : <CostTrackerBar id={productId} />;
}

interface FeaturePromoBannerProps {
  /** The heating zone. */
  productId: string;
}

/** Leads from a heating zone's controls to what its heating costs. */
export function FeaturePromoBanner(props: FeaturePromoBannerProps) {
  const isOn = useSelector(getIsHeatingCostCalculatorOn);
  return isOn ? (
    <View style={styles.slot}>
      <Slot {...props} />
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  slot: { width: "100%", alignItems: "center" },
});
