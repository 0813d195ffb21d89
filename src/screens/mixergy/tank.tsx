/*
 * Draws a water tank with a slider that sets how much of its water is to be hot, a bubble that
 * tells the level while the user moves the thumb, and a scale in per cent. The level from the
 * props counts; a level chosen here stands in for it until the promise of onChangeBoost is
 * fulfilled or a new prop comes. The slider reports a start, then changes, then completion or
 * cancellation, and that order decides when the bubble shows and what it says. Heights are in the
 * units of the tank's drawing, where 360 is full.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { ChartText } from "@/components/charts/chart-text";
import { smallAxisText } from "@/components/charts/chart-types";
import { Closable } from "@/components/permissions/closable";
import { Canvas } from "@/icons/canvas";
import { getIsUpdating } from "@/state/mixergy/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import { fonts } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { controlMessages as messages } from "./messages";
import { VerticalSlider } from "./vertical-slider";
import { getLevelHeight, HEIGHT } from "./water";
import { WaterGraph } from "./water-graph";

const { chalk, slate, graphite } = theme.colors;

const BUBBLE = { width: 60, box: 50, height: 40, radius: 7, pointer: 8 };

/** A bubble that points to the right. */
export function Tooltip({ text }: { text: string }) {
  // The box takes 50 of the 60 units in width and the pointer the rest. Its triangle runs from
  // (50, 12) to the tip at (60, 20) and back to (50, 28).
  const { width, box, height, radius, pointer } = BUBBLE;
  const middle = height / 2;
  return (
    <Canvas width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
      <g aria-hidden>
        <rect width={box} height={height} rx={radius} fill={chalk} />
        <path d={`M${box} ${middle - pointer}L${width} ${middle}L${box} ${middle + pointer}Z`} fill={chalk} />
        <text
          x={box / 2}
          y={middle}
          textAnchor="middle"
          dominantBaseline="central"
          fill={slate}
          fontFamily={fonts.regular}
          fontSize={18}
        >
          {text}
        </text>
      </g>
    </Canvas>
  );
}

/**
 * Ten more than the tank's 360, so that the marks for 0 and 100 per cent keep 5 units clear of the
 * edges.
 */
const SCALE_HEIGHT = 370;
const SCALE_WIDTH = 50;
/** In per cent. Some are named. */
const marks = Array.from({ length: 11 }, (_, place) => ({
  level: 10 * place,
  label: place % 5 === 0 ? `${10 * place}%` : undefined,
}));

/** Says how full the tank is at each height. */
export const ScaleGraph = ({ height }: { height: number }) => (
  <Canvas width={SCALE_WIDTH} height={height} viewBox={`0 0 ${SCALE_WIDTH} ${height}`} style={unclipped}>
    <g aria-hidden>
      {marks.map(({ level, label }) => {
        // Centres the 360 units of the tank in this canvas. At a height of 370, level 0 lands at
        // 365, level 50 at 185 and level 100 at 5, which lines up with the water because the row
        // centres both.
        const y = (height + HEIGHT) / 2 - getLevelHeight(level);
        return (
          <g key={level}>
            <line x1={0} x2={label ? 10 : 5} y1={y} y2={y} stroke={graphite} strokeLinecap="round" />
            {label && (
              <ChartText {...smallAxisText} x={14} y={y} dy=".35em">
                {label}
              </ChartText>
            )}
          </g>
        );
      })}
    </g>
  </Canvas>
);
const unclipped = { overflow: "visible" } as const;

const TRACK = 5;
/** From the line of the water to the lower edge of the bubble. */
const BUBBLE_BELOW = 18;

interface TankProps {
  /** In per cent: the hot water, and what the tank heats towards. */
  warmWaterLevel: number;
  boostWaterLevel: number;
  /** Why the user can't heat more now; nothing when they can. */
  closedReason?: MessageDescriptor;
  /** Gets the level that the user has chosen. Until its end, the slider stays there. */
  onChangeBoost: (level: number) => Promise<void>;
}

/** The water in the tank, beside a slider for how much of it is to be hot. */
export function Tank({ warmWaterLevel, boostWaterLevel, closedReason, onChangeBoost }: TankProps) {
  const isUpdating = useSelector(getIsUpdating);
  const [isDragging, setIsDragging] = useState(false);
  const [tooltipLevel, setTooltipLevel] = useState(boostWaterLevel);
  /** What the tank hasn't taken yet. */
  const [chosen, setChosen] = useState<number>();
  const [known, setKnown] = useState(boostWaterLevel);
  // Set during render, so that React starts over with the new level before it draws the children.
  // A new level from outside ends the wait for the chosen one, but the text of a bubble in use is
  // left alone.
  if (known !== boostWaterLevel) {
    setKnown(boostWaterLevel);
    setChosen(undefined);
    if (!isDragging) setTooltipLevel(boostWaterLevel);
  }
  const complete = async (level: number) => {
    setIsDragging(false);
    setChosen(level);
    await onChangeBoost(level);
    // Another level may have been chosen during the wait. If 60 was sent and then 70, the end of
    // 60 leaves 70 in place.
    setChosen((latest) => (latest === level ? undefined : latest));
  };
  const boostWaterHeight = getLevelHeight(boostWaterLevel);
  return (
    <View style={styles.row}>
      <View style={styles.tooltips}>
        {isDragging && (
          <View style={[styles.tooltip, { bottom: boostWaterHeight - BUBBLE_BELOW }]}>
            <Tooltip text={`${tooltipLevel}%`} />
          </View>
        )}
      </View>
      <WaterGraph warmWaterHeight={getLevelHeight(warmWaterLevel)} boostWaterHeight={boostWaterHeight} />
      <Closable reason={closedReason} name={messages.slider}>
        <VerticalSlider
          name={messages.slider}
          value={chosen ?? boostWaterLevel}
          width={TRACK}
          height={HEIGHT}
          min={0}
          max={100}
          minSelectable={warmWaterLevel}
          disabled={isUpdating}
          onStart={() => {
            // The slider lifts its thumb to the hot water, so the bubble has to open with the same
            // figure: with a target of 40 and hot water at 55 it says 55.
            setTooltipLevel(Math.max(chosen ?? boostWaterLevel, warmWaterLevel));
            setIsDragging(true);
          }}
          onChange={setTooltipLevel}
          onComplete={(level) => void complete(level)}
          onCancel={() => setIsDragging(false)}
        />
      </Closable>
      <ScaleGraph height={SCALE_HEIGHT} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    width: "100%",
    height: 366,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss5,
  },
  tooltips: { width: BUBBLE.width, height: "100%" },
  tooltip: { position: "absolute" },
});
