import { useEffect, useState } from "react";
import { View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { Closable } from "@/components/permissions/closable";
import { Spacer } from "@/components/screen/spacer";
import { LoadingActivity } from "@/components/status/loading-activity";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { NotRead } from "@/parts/read-first/not-read";
import { getTariffs } from "@/state/energy-tariffs/actions";
import { getHaveTariffsFailed, getIsMissingGasTariff } from "@/state/energy-tariffs/selectors";
import { TIMED_OUT_ERROR } from "@/state/heating-costs/constants";
import { getCanShowGeneratingForecastBanner, getHeatingCostsFailure } from "@/state/heating-costs/selectors";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";
import { TextRegular3Center } from "@/theme/text";
import { BuildingForecast } from "./building-forecast";
import { trackerMessages as messages } from "./messages";
import { trackerStyles } from "./tracker-styles";
import { yearMessages } from "./year/messages";

/** A user waits so long for the first figures. Those that come later still show. */
const LONGEST_WAIT = 30_000;

/** Why there is nothing to show. Until then somebody may still answer. */
function useFailure(attempt: number) {
  const failure = useSelector(getHeatingCostsFailure);
  // One that is older than this attempt says nothing of it.
  const [before, setBefore] = useState({ attempt, failure });
  const [late, setLate] = useState<number>();
  if (before.attempt !== attempt) setBefore({ attempt, failure });
  useEffect(() => {
    const timer = setTimeout(() => setLate(attempt), LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, [attempt]);
  if (failure !== before.failure) return failure;
  return late === attempt ? TIMED_OUT_ERROR : undefined;
}

/** Without a gas tariff nobody can say what heating costs. */
function NoTariff() {
  return (
    <View style={trackerStyles.timedOut}>
      <TextRegular3Center>{messages.noTariff}</TextRegular3Center>
      <Spacer size={8} />
      <Closable reason={useStored(getMissingRight)} name={messages.addTariff}>
        <Button
          message={messages.addTariff}
          onPress={() => void corvelNavigate.push(screenIds.addGasTariffInfo)}
          isXSmall
          hasNoMargin
        />
      </Closable>
    </View>
  );
}

interface NoFiguresProps {
  /** The heating product. */
  id: string;
  /** Asks for the figures. */
  onRetry: () => void;
}

/** Stands in place of the months as long as there are none. */
export function NoFigures(props: NoFiguresProps) {
  const dispatch = useDispatch();
  const isMissingTariff = useSelector(getIsMissingGasTariff);
  useFresh(() => dispatch(getTariffs()), { failure: useSelector(getHaveTariffsFailed) });
  return isMissingTariff ? <NoTariff /> : <NotThereYet {...props} />;
}

function NotThereYet({ id, onRetry }: NoFiguresProps) {
  const [attempt, setAttempt] = useState(0);
  const isForecastBuilding = useSelector(getCanShowGeneratingForecastBanner);
  const failure = useFailure(attempt);
  if (isForecastBuilding) return <BuildingForecast id={id} isJustContent />;
  if (!failure) return <LoadingActivity isOverlay={false} message={yearMessages.loadingData} />;
  const retry = () => {
    setAttempt((count) => count + 1);
    onRetry();
  };
  return (
    <View style={trackerStyles.timedOut}>
      <NotRead text={messages.notLoaded} onRetry={retry} />
    </View>
  );
}
