import { type KeyboardEvent, type PointerEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useBox } from "@/components/layout-aware/layout-aware";
import { formatMessage } from "@/texts/format-message";
import { css } from "@/theme/browser-styles";
import { theme } from "@/theme/theme";
import { controlMessages as messages } from "./messages";

export interface SeekBarProps {
  /** As they are shown. */
  timeElapsed: string;
  totalTime: string;
  /** The share of the recording that has been played. So are the shares below, which may lie beyond its ends. */
  progress: number;
  onSeekStart: () => void;
  onSeek: (share: number) => void;
  onSeekEnd: (share: number) => void;
}

/** What a press on an arrow key skips. */
const KEY_STEP = 0.05;
const KNOB = 10;
/** By how much the area in which the knob takes touches is larger on each side. */
const REACH = 16;

const limit = (share: number) => Math.min(Math.max(share, 0), 1);

/** Shows how far a recording is, and lets the user drag it elsewhere. */
export function SeekBar(props: SeekBarProps) {
  const { timeElapsed, totalTime, progress, onSeekStart, onSeek, onSeekEnd } = props;
  const { layout, box } = useBox();
  /** Where the user has dragged the knob to. */
  const [seekProgress, setSeekProgress] = useState<number>();
  const start = useRef<{ x: number; progress: number }>(undefined);
  const shown = limit(seekProgress ?? progress);

  const shareAt = (x: number) => {
    if (!start.current || layout.width === 0) return 0;
    return start.current.progress + (x - start.current.x) / layout.width;
  };
  const release = (share: number) => {
    start.current = undefined;
    setSeekProgress(undefined);
    onSeekEnd(share);
  };
  const drag = {
    onPointerDown(event: PointerEvent) {
      event.currentTarget.setPointerCapture(event.pointerId);
      // Neither the picture nor the page moves with it.
      event.stopPropagation();
      start.current = { x: event.clientX, progress };
      setSeekProgress(progress);
      onSeekStart();
    },
    onPointerMove({ clientX }: PointerEvent) {
      if (!start.current) return;
      const share = shareAt(clientX);
      setSeekProgress(share);
      onSeek(share);
    },
    onPointerUp: ({ clientX }: PointerEvent) => start.current && release(shareAt(clientX)),
    onPointerCancel: () => start.current && release(start.current.progress),
  };
  const skipByKey = (event: KeyboardEvent) => {
    const targets: Record<string, number | undefined> = {
      ArrowRight: progress + KEY_STEP,
      ArrowUp: progress + KEY_STEP,
      ArrowLeft: progress - KEY_STEP,
      ArrowDown: progress - KEY_STEP,
      Home: 0,
      End: 1,
    };
    const target = targets[event.key];
    if (target === undefined) return;
    event.preventDefault();
    onSeekStart();
    onSeekEnd(limit(target));
  };
  const spoken = {
    role: "slider",
    tabIndex: 0,
    "aria-label": formatMessage(messages.seekBar),
    "aria-valuemin": 0,
    "aria-valuemax": 100,
    "aria-valuenow": Math.round(100 * shown),
    "aria-valuetext": formatMessage(messages.elapsed, { elapsed: timeElapsed, total: totalTime }),
  };
  return (
    <View {...box} style={styles.container}>
      <View style={styles.bar}>
        <View style={[styles.progress, { width: `${100 * shown}%` }]} />
      </View>
      <View
        {...(spoken as object)}
        {...(drag as object)}
        {...({ onKeyDown: skipByKey } as object)}
        style={[styles.knob, css({ left: `calc(${100 * shown}%)` })]}
      >
        <View style={styles.reach} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, alignSelf: "stretch", justifyContent: "center" },
  bar: {
    height: 4,
    borderRadius: 3,
    overflow: "hidden",
    backgroundColor: theme.colors.transparentWhite,
  },
  progress: { height: "100%", backgroundColor: theme.colors.white },
  knob: {
    position: "absolute",
    width: KNOB,
    height: KNOB,
    borderRadius: KNOB / 2,
    backgroundColor: theme.colors.white,
    touchAction: "none",
    pointerEvents: "auto",
  },
  reach: { position: "absolute", inset: -REACH },
});
