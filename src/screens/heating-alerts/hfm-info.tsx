import { scaleLinear } from "d3-scale";
import { DateTime } from "luxon";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import { XAxis, YAxis } from "@/components/charts/axes";
import { LineChart } from "@/components/charts/line-chart";
import { useBox } from "@/components/layout-aware/layout-aware";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { LoadingActivity } from "@/components/status/loading-activity";
import { CtaBox } from "@/components/text/content-styles";
import { TextWithBold } from "@/components/text/text-with-bold";
import { Canvas } from "@/icons/canvas";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { messages as readMessages } from "@/parts/read-first/messages";
import { NotRead } from "@/parts/read-first/not-read";
import { trackAction } from "@/state/analytics/actions";
import { getHeatingEfficiency } from "@/state/heating-history/actions";
import { hfmEventActions, hfmEventScreens } from "@/state/heating-history/constants";
import { getHeatingEfficiencyPeriod, getIsHeatingEfficiencyRead } from "@/state/heating-history/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import { getHeatingZoneIds } from "@/state/products/zone-selectors";
import type { RootState } from "@/state/root-reducer";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";
import { formatDay, formatTime } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { TextBold2, TextMedium2, TextMedium3, TextMedium5, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { infoMessages as messages } from "./hfm-messages";
import { WarmHousePicture } from "./hfm-pictures";

const HEIGHT = 160;
const LABEL_WIDTH = 44;
const EDGE = 16;

interface GraphProps {
  /** In °C, by seconds. */
  temperature: Readonly<Record<string, number>>;
  zone: string;
}

/** How the room got warmer. */
function Graph({ temperature, zone }: GraphProps) {
  const { layout, box } = useBox();
  const points = Object.entries(temperature).map(([second, value]) => ({ x: value, y: Number(second) }));
  const [first, last] = [points[0], points.at(-1)];
  if (!first || !last || points.length < 2) return <TextRegular2>{messages.noData}</TextRegular2>;
  const degrees = points.map(({ x }) => x);
  const [lowest, highest] = [Math.floor(Math.min(...degrees)), Math.ceil(Math.max(...degrees) + 0.1)];
  const xScale = scaleLinear([first.y, last.y], [LABEL_WIDTH, layout.width - EDGE]);
  const yScale = scaleLinear([lowest, highest], [HEIGHT - 2 * EDGE, EDGE]);
  const timeOf = (second: number) => formatTime(DateTime.fromSeconds(second, { zone }));
  const label = formatMessage(messages.a11yGraph, {
    first: first.x,
    start: timeOf(first.y),
    last: last.x,
    end: timeOf(last.y),
  });
  const times = [first.y, (first.y + last.y) / 2].map((value) => ({ value, label: timeOf(value) }));
  return (
    <View {...box} style={styles.graph}>
      {layout.width > 0 && (
        <Canvas width={layout.width} height={HEIGHT} viewBox={`0 0 ${layout.width} ${HEIGHT}`} label={label}>
          <YAxis
            ticks={[lowest, highest].map((value) => ({ value, label: `${value}°` }))}
            yScale={yScale}
            x={0}
          />
          <XAxis ticks={times} xScale={(value) => xScale(value) + EDGE} y={HEIGHT - 4} />
          <LineChart
            data={points}
            x={LABEL_WIDTH}
            y={0}
            xScale={xScale}
            yScale={yScale}
            width={layout.width}
            height={HEIGHT}
          />
        </Canvas>
      )}
    </View>
  );
}

function Figures({ id, onRetry }: { id: string; onRetry: () => void }) {
  const zone = useSelector(getHomeZone);
  const { period, failure } = useStored(getHeatingEfficiencyPeriod, { id });
  if (!period && failure) return <NotRead text={readMessages.figuresNotRead} onRetry={onRetry} />;
  if (!period) return <TextMedium3>{messages.noData}</TextMedium3>;
  const { from, warmerAfterMinutes, expectedWithinMinutes, temperature = {} } = period;
  const date = formatDay(DateTime.fromSeconds(from, { zone }));
  return (
    <>
      <View>
        <TextMedium2>{messages.lastPeriod}</TextMedium2>
        <TextMedium3 style={styles.time}>{formatMessage(messages.lastPeriodTime, { date })}</TextMedium3>
      </View>
      <Graph temperature={temperature} zone={zone} />
      <TextMedium5>
        {warmerAfterMinutes === undefined
          ? messages.noData
          : formatMessage(messages.heatingTime, { value: warmerAfterMinutes })}
      </TextMedium5>
      {expectedWithinMinutes !== undefined && (
        <TextWithBold
          message={messages.heatingTimeBody}
          values={{ value: expectedWithinMinutes }}
          baseText={TextRegular2}
          activeText={TextBold2}
        />
      )}
    </>
  );
}

interface HFMInfoProps {
  /** Of the heating product. */
  id?: string;
  /** The day from which it was opened, in milliseconds. */
  currentPeriod?: number;
}

/** Says how soon the home gets warm, and how that is judged. */
export function HFMInfo({ id: given }: HFMInfoProps) {
  const dispatch = useDispatch();
  // A link names no zone.
  const [firstZone = ""] = useSelector(getHeatingZoneIds);
  const id = given ?? firstZone;
  const isRead = useStored(getIsHeatingEfficiencyRead, { id });
  useTrackView(hfmEventScreens.HFM_INFO);
  const read = () => {
    if (id) dispatch(getHeatingEfficiency({ id }));
  };
  const { failure } = useSelector((state: RootState) => getHeatingEfficiencyPeriod(state, { id }));
  useFresh(read, { subject: id, failure });
  const learnMore = () => {
    dispatch(trackAction(hfmEventScreens.HFM_INFO, hfmEventActions.HEATING_EFFICIENCY_LEARN_MORE));
    void corvelNavigate.push(screenIds.hfmLearnMore);
  };
  return (
    <Screen hideSettings contentAlignment="stretch" qaName="screen.hfm-info">
      <ScrollView showsVerticalScrollIndicator={false}>
        <WidthContainer style={styles.content}>
          <View style={styles.picture}>
            <WarmHousePicture />
          </View>
          <TextMedium5 role="heading">{messages.title}</TextMedium5>
          <TextRegular2>{messages.body}</TextRegular2>
          {isRead || !id ? <Figures id={id} onRetry={read} /> : <LoadingActivity isOverlay={false} />}
        </WidthContainer>
      </ScrollView>
      <CtaBox>
        <Button message={messages.learnMore} onPress={learnMore} hasNoMargin />
      </CtaBox>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { gap: size.ss6, paddingHorizontal: size.ss8, paddingBottom: size.ss8 },
  picture: { alignItems: "center" },
  time: { color: theme.colors.sapphire },
  graph: { width: "100%", minHeight: HEIGHT },
});
