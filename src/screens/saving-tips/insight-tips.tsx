import { useMemo } from "react";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import { TipFeedback } from "@/parts/heating-costs/tip-feedback";
import { TipButton, TipPage } from "@/parts/heating-costs/tip-page";
import { useZone } from "@/parts/heating-costs/use-zone";
import { Insights } from "@/state/heating-costs/constants";
import { goToSchedule } from "./go-to-schedule";
import reduceTemperaturePicture from "./hero-reduce-temp-tip.svg";
import setSchedulePicture from "./hero-schedule-tip.svg";
import { reduceTemperatureMessages, setScheduleMessages } from "./messages";
import { answers, SCHEDULE_TIP, TEMPERATURE_TIP } from "./tracking";

interface InsightTipProps {
  /** Of the heating product. */
  id?: string;
  /** What the service has found out about the home. */
  tipName?: string;
}

function useTrackTip(screenName: string, tipName: string): void {
  const values = useMemo(() => ({ eventAttributes: { tipName } }), [tipName]);
  useTrackView(screenName, values);
}

/** For a home that is heated without a schedule. */
export function SetScheduleTips({ id: given, tipName = Insights.NO_HEATING_SCHEDULE }: InsightTipProps) {
  const id = useZone(given);
  useTrackTip(SCHEDULE_TIP, tipName);
  return (
    <TipPage
      picture={setSchedulePicture}
      title={setScheduleMessages.title}
      body={setScheduleMessages.bodyText}
      footer={<TipFeedback screenName={SCHEDULE_TIP} tipName={tipName} {...answers} />}
    >
      <TipButton>
        <Button
          message={setScheduleMessages.setSchedule}
          onPress={() => void goToSchedule(id)}
          isXSmall
          hasNoMargin
        />
      </TipButton>
    </TipPage>
  );
}

/** For a home that is often heated more than others. */
export function ReduceTemperatureTip({
  id: given,
  tipName = Insights.HIGH_TARGET_TEMPERATURE,
}: InsightTipProps) {
  const id = useZone(given);
  useTrackTip(TEMPERATURE_TIP, tipName);
  return (
    <TipPage
      picture={reduceTemperaturePicture}
      title={reduceTemperatureMessages.title}
      body={reduceTemperatureMessages.bodyText}
    >
      <TipButton>
        <Button
          message={reduceTemperatureMessages.adjustSchedule}
          onPress={() => void goToSchedule(id)}
          isXSmall
          hasNoMargin
        />
      </TipButton>
    </TipPage>
  );
}
