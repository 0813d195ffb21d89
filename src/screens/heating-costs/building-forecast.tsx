import { ScrollView, StyleSheet } from "react-native";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import { ProgressIcon } from "@/components/progress/progress-icon";
import { Screen } from "@/components/screen/screen";
import { Spacer } from "@/components/screen/spacer";
import { WidthContainer } from "@/components/screen/width-container";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { forecastMessages as messages } from "@/parts/heating/cost-messages";
import { useZone } from "@/parts/heating-costs/use-zone";
import { TextMedium5Center, TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";

interface BuildingForecastProps {
  /** The heating product. */
  id?: string;
  /** Leaves the header to the page that it stands on. */
  isJustContent?: boolean;
}

function Content({ id }: { id: string }) {
  useTrackView("heating.buildingForecast");
  const discover = () => void corvelNavigate.push(screenIds.heatingCostTrackerBestNextAction, { id });
  return (
    <ScrollView contentContainerStyle={styles.page} showsVerticalScrollIndicator={false}>
      <WidthContainer style={styles.column}>
        <Spacer size={10} />
        <ProgressIcon iconType="SAVINGS" />
        <Spacer size={8} />
        <TextMedium5Center role="heading">{messages.title}</TextMedium5Center>
        <Spacer size={6} />
        <TextRegular3Center>{messages.body}</TextRegular3Center>
        <Spacer size={8} />
      </WidthContainer>
      <WidthContainer style={styles.button}>
        <Button.Secondary message={messages.cta} onPress={discover} hasNoMargin />
        <Spacer size={8} />
      </WidthContainer>
    </ScrollView>
  );
}

/** Says that the service still gets to know how the home is heated, and what there is to do meanwhile. */
export function BuildingForecast({ id: given, isJustContent = false }: BuildingForecastProps) {
  const id = useZone(given);
  if (isJustContent) return <Content id={id} />;
  return (
    <Screen
      title={messages.feature}
      hideSettings
      contentAlignment="stretch"
      qaName="screen.heating-cost-tracker-onboarding.building-forecast"
    >
      <Content id={id} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  column: { flexGrow: 1, alignItems: "center", paddingHorizontal: size.ss8 },
  button: { paddingHorizontal: size.ss8 },
});
