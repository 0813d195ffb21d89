import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Screen } from "@/components/screen/screen";
import { Switch } from "@/components/switch/switch";
import { HeldFirst } from "@/parts/read-first/held-first";
import { getCarbonSavingsData } from "@/state/carbon-savings/actions";
import { getAreSavingsKnown, getCarbonSavings, getIsLoadingData } from "@/state/carbon-savings/selectors";
import { size } from "@/theme/theme";
import { CommunityImpact, YourImpact } from "./impact";
import { carbonSavingsMessages as messages } from "./messages";

const tabs = [messages.yourImpact, messages.community];
const views = [YourImpact, CommunityImpact];

/** Shows how much carbon the home, and all others, have saved by heating less. */
export function CarbonSavings() {
  const dispatch = useDispatch();
  const [index, setIndex] = useState(0);
  const isLoading = useSelector(getIsLoadingData);
  const { hasFailed = false } = useSelector(getCarbonSavings);
  const isHeld = useSelector(getAreSavingsKnown);
  const Impact = views[index] ?? YourImpact;
  return (
    <Screen title={messages.title} hideSettings a11yFocusOnTitle contentAlignment="stretch">
      <HeldFirst
        isHeld={isHeld}
        hasFailed={hasFailed}
        read={() => dispatch(getCarbonSavingsData())}
        failure={messages.notRead}
      >
        <View style={styles.switch}>
          <Switch
            tabs={tabs}
            selectedIndex={index}
            onTabChange={(chosen) => setIndex(chosen)}
            isDisabled={isLoading}
            isSmall
          />
        </View>
        <Impact key={index} />
      </HeldFirst>
    </Screen>
  );
}

const styles = StyleSheet.create({
  switch: { alignSelf: "center", marginBottom: size.ss6 },
});
