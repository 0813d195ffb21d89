import { Component } from "react";
import { StyleSheet, View } from "react-native";
import { Canvas } from "@/icons/canvas";
import { now } from "@/phone/clock";
import { TextMedium7 } from "@/theme/text";
import { theme } from "@/theme/theme";
import { formatDuration } from "./format-duration";

const LINE = 3;
/** Between the outer edge of the ring and the disc inside of it. */
const DISC_MARGIN = 6;
/** The display changes no more often than that. */
const PACE = 100;

/** The length of the dash that makes up the moving ring. */
const getInitialValue = (diameter: number) => diameter * Math.PI;

const geometry = (diameter: number) => {
  const radius = (diameter - LINE) / 2;
  return { radius, centre: radius + LINE / 2 };
};

interface Countdown {
  /** The moment at which it ends. */
  to: number;
  /** Its full length. */
  duration: number;
}

interface AnimatedCircleProps extends Countdown {
  diameter: number;
  /** The milliseconds that are left. */
  counter: number;
  animationDuration: number;
}

/** Grows clockwise from the top as the time runs out, and is whole when it has. */
function AnimatedCircle({ diameter, counter, animationDuration, duration }: AnimatedCircleProps) {
  const { radius, centre } = geometry(diameter);
  const length = getInitialValue(diameter);
  const hasMoved = animationDuration > 0;
  const share = Math.max(counter, 0) / duration;
  return (
    <circle
      cx={centre}
      cy={centre}
      r={radius}
      fill="none"
      stroke={theme.colors.white}
      strokeWidth={LINE}
      strokeLinecap="round"
      strokeDasharray={length}
      strokeDashoffset={hasMoved || counter <= 0 ? length * share : length}
      transform={`rotate(270 ${centre} ${centre})`}
      style={{
        transitionProperty: "stroke-dashoffset",
        transitionTimingFunction: "linear",
        transitionDuration: `${counter > 0 ? animationDuration : PACE}ms`,
      }}
    />
  );
}

interface CountDownTimerProps extends Countdown {
  running: boolean;
  onFinish?: () => void;
  diameter: number;
}

interface CountDownTimerState {
  counter: number;
  /** How long the display had stood at its last change. */
  animationDuration: number;
}

const timeLeft = ({ to, duration }: Countdown) => Math.min(to - now(), duration);

/** Counts down to a moment. What is left always comes from the clock, so that no pause of the page puts it out. */
export class CountDownTimer extends Component<CountDownTimerProps, CountDownTimerState> {
  override state: CountDownTimerState = { counter: timeLeft(this.props), animationDuration: 0 };
  private frame?: number;
  /** When the display changed last. Frames know nothing of a clock that is set. */
  private lastCheck = 0;
  private isOver = false;

  override componentDidMount() {
    if (this.props.running) this.start();
  }

  override componentDidUpdate(before: CountDownTimerProps) {
    const { running, to, duration } = this.props;
    const isOther = before.to !== to || before.duration !== duration;
    if (before.running === running && !isOther) return;
    if (running) this.start();
    else this.stop();
  }

  override componentWillUnmount() {
    this.stop();
  }

  start() {
    this.stop();
    this.lastCheck = performance.now();
    this.isOver = false;
    this.frame = requestAnimationFrame(this.tick);
  }

  stop() {
    if (this.frame !== undefined) cancelAnimationFrame(this.frame);
    this.frame = undefined;
  }

  tick = (time: number) => {
    this.frame = requestAnimationFrame(this.tick);
    const elapsed = time - this.lastCheck;
    if (elapsed < PACE) return;
    this.lastCheck = time;
    const counter = timeLeft(this.props);
    const isOver = counter <= 0;
    // If the time was wrong, the countdown goes on once it is right.
    if (isOver && this.isOver) return;
    this.isOver = isOver;
    this.setState({ counter, animationDuration: elapsed });
    if (isOver) this.props.onFinish?.();
  };

  override render() {
    const { diameter, to, duration } = this.props;
    const { counter, animationDuration } = this.state;
    const { radius, centre } = geometry(diameter);
    return (
      <View role="timer" style={[styles.timer, { width: diameter, height: diameter }]}>
        <View style={styles.rings}>
          <Canvas size={diameter} viewBox={`0 0 ${diameter} ${diameter}`}>
            <circle
              cx={centre}
              cy={centre}
              r={radius}
              fill="none"
              stroke={theme.colors.transparentWhite}
              strokeWidth={LINE}
            />
            <circle
              cx={centre}
              cy={centre}
              r={diameter / 2 - DISC_MARGIN}
              fill={theme.colors.ultraTransparentWhite}
            />
            <AnimatedCircle
              key={diameter}
              diameter={diameter}
              counter={counter}
              animationDuration={animationDuration}
              to={to}
              duration={duration}
            />
          </Canvas>
        </View>
        <TextMedium7 allowResize={false} style={styles.label}>
          {formatDuration(Math.max(counter, 0))}
        </TextMedium7>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  timer: { alignItems: "center", justifyContent: "center" },
  rings: { position: "absolute" },
  label: { color: theme.colors.white, fontVariant: ["tabular-nums"] },
});
