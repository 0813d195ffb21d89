/*
 * Draws the round status display of a charger in two layers. The circle behind holds a ring or 32
 * dots and is hidden from screen readers; the content in front holds the icon, the status text and
 * what the charge has added, and speaks for both. Status strings are sorted by lists, separately
 * for the two layers, so a new status has to be considered in each of them.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { Canvas } from "@/icons/canvas";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { chargerStatuses } from "@/state/ev-charger/constants";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { styledBox, styledText } from "@/theme/styled";
import { TextMedium4Center, TextMedium5Center, type TextProps } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { controlMessages, statusMessages } from "./messages";

export const CIRCLE_SIZE = 210;
export const SMALL_CIRCLE_SIZE = 8;
const RADIUS = CIRCLE_SIZE / 2;
const STROKE = 9;
const DOTS = 32;

/** The top left corners of the dots, clockwise from the top. */
const dots = Array.from({ length: DOTS }, (_, dot) => {
  const angle = (2 * Math.PI * dot) / DOTS;
  // 105 - 4 = 101, which keeps the dots inside the box. The first dot gets left 101 and top 0; the
  // ninth, a quarter turn on, gets left 202 and top 101, and its 8 points of width end exactly at
  // 210.
  const radius = RADIUS - SMALL_CIRCLE_SIZE / 2;
  return { left: radius + radius * Math.sin(angle), top: radius - radius * Math.cos(angle) };
});

const { chalk, sapphire, stone, cranberry, slate } = theme.colors;
const { CHARGING, COMPLETED, READY } = chargerStatuses;

/** A charge is planned or waits for something. */
const waiting: readonly string[] = [
  "FINISHING",
  "WAITING_TO_RESUME",
  "WAITING_FOR_CHARGER",
  "PAUSED",
  "WAITING_TO_START",
  "OPTIMISED",
  "SCHEDULED",
  "WAITING_FOR_VEHICLE_NOT_CHARGING",
  "WAITING_FOR_VEHICLE",
  READY,
];

interface EVChargerCircleProps {
  status?: string;
  isSecureChargingEnabled: boolean;
}

/** Tells what the charger does from afar: a ring, or dots, which pulse while the car charges. */
export function EVChargerCircle({ status, isSecureChargingEnabled }: EVChargerCircleProps) {
  // READY is among the waiting statuses, but with secure charging it waits for the user, so it
  // gets the ring instead of dots.
  const isToApprove = isSecureChargingEnabled && status === READY;
  const isCharging = status === CHARGING;
  // An unlisted or missing status has no dots and falls back to the ring.
  const hasDots = isCharging || (!isToApprove && status !== undefined && waiting.includes(status));
  // Half of the stroke, 4.5, lies outside the radius. The viewBox therefore starts at -4.5 and is
  // 219 wide, or the ring would be cut off at the edges.
  const ring = { cx: RADIUS, cy: RADIUS, r: RADIUS, fill: "none", strokeWidth: STROKE };
  // The pale ring is drawn first, so that the sapphire one of a finished or missing status covers
  // it. On the dots, the pulsing style comes last and replaces their grey with sapphire.
  return (
    <View aria-hidden style={styles.circle}>
      <Canvas
        size={CIRCLE_SIZE}
        viewBox={`${-STROKE / 2} ${-STROKE / 2} ${CIRCLE_SIZE + STROKE} ${CIRCLE_SIZE + STROKE}`}
      >
        {!hasDots && <circle {...ring} stroke={chalk} />}
        {(status === undefined || status === COMPLETED) && <circle {...ring} stroke={sapphire} />}
      </Canvas>
      {hasDots &&
        dots.map((place) => (
          <View
            key={`${place.left} ${place.top}`}
            style={[styles.dot, place, isCharging && styles.pulsing]}
          />
        ))}
    </View>
  );
}

/**
 * The colour is set after the props are spread, so a `style` from the caller is replaced as a
 * whole.
 */
export const StatusText = ({ isWarning = false, ...props }: TextProps & { isWarning?: boolean }) => (
  <TextMedium4Center {...props} style={{ color: isWarning ? cranberry : sapphire }} />
);

/**
 * Both lists lead to the exclamation mark and the cranberry text, but only these two also colour
 * the icon.
 */
const failing = ["FAULTED", "OFFLINE"];
const warning = ["UNAVAILABLE", "UNKNOWN", "NO_NETWORK", "FETCH_NODE_ERROR"];
/**
 * Typed as partial, because a status is any string and may have no text. The lookup then has to
 * provide a fallback.
 */
const messages: Partial<Record<string, MessageDescriptor>> = statusMessages;

function iconOf(status: string): IconType {
  if (failing.includes(status) || warning.includes(status)) return "EXCLAMATION";
  if (status === COMPLETED) return "TICK_SIMPLE";
  return status === CHARGING ? "CHARGING" : "EV_CHARGER2";
}

const PLUS = "+";

/**
 * The content is memoised and its props are compared by identity, so an `added` that is built anew
 * at each draw makes it draw again.
 */
interface ContentProps {
  status: string;
  /** The charge waits for the user. */
  isToApprove: boolean;
  /** What this charge has added, with its unit. */
  added?: MessageDescriptor;
}

/** What stands within the ring. */
export const EVChargerCircleContent = memo(function EVChargerCircleContent({
  status,
  isToApprove,
  added,
}: ContentProps) {
  const isError = failing.includes(status);
  // Approval goes before the text of the status, and a status without a text reads as unknown.
  const text = isToApprove ? controlMessages.approveCharge : (messages[status] ?? statusMessages.UNKNOWN);
  // The plus sign and the value are hidden from screen readers one by one and read as a single
  // label instead, such as "+ 5 kWh" for a value of 5 kWh.
  return (
    <State>
      <IconWrapper>
        <StyledIcon type={iconOf(status)} isError={isError} />
      </IconWrapper>
      <StatusText role="status" isWarning={isError || warning.includes(status)}>
        {text}
      </StatusText>
      {added && (
        <PlusWrapper role="img" aria-label={`${PLUS} ${formatMessage(added, added.values)}`}>
          <Plus aria-hidden>{PLUS}</Plus>
          <ChargeValue aria-hidden>{added}</ChargeValue>
        </PlusWrapper>
      )}
    </State>
  );
});

const StyledIcon = ({ type, isError }: { type: IconType; isError: boolean }) => (
  <Icon type={type} size="LARGE" colour={isError ? cranberry : slate} />
);

/**
 * The keyframes divide 2400 ms: 41.67% is 1000 ms at full size, 70.83% is 1700 ms, so shrinking
 * and growing back take 700 ms each. `state` has only a minimum height, which lets it grow with
 * larger text.
 */
const styles = StyleSheet.create({
  circle: { position: "absolute", width: CIRCLE_SIZE, height: CIRCLE_SIZE },
  dot: {
    position: "absolute",
    width: SMALL_CIRCLE_SIZE,
    height: SMALL_CIRCLE_SIZE,
    borderRadius: SMALL_CIRCLE_SIZE / 2,
    backgroundColor: stone,
  },
  /** A second at full size, then gone and back again. */
  pulsing: {
    backgroundColor: sapphire,
    animationKeyframes: [
      {
        "0%": { transform: "scale(1)" },
        "41.67%": { transform: "scale(1)" },
        "70.83%": { transform: "scale(0)" },
        "100%": { transform: "scale(1)" },
      },
    ],
    animationDuration: "2400ms",
    animationTimingFunction: "linear",
    animationIterationCount: "infinite",
  },
  state: {
    width: CIRCLE_SIZE,
    minHeight: CIRCLE_SIZE,
    borderRadius: RADIUS,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: size.ss9,
  },
  icon: { marginBottom: size.ss4 },
  plusWrapper: { flexDirection: "row", alignItems: "flex-start" },
  plus: { lineHeight: 28 },
  value: { marginTop: size.ss1, color: slate },
});

/**
 * These run as the module loads and read `styles`, so they have to stay below it. The components
 * above use them only when they draw.
 */
export const State = styledBox(styles.state);
const IconWrapper = styledBox(styles.icon);
const PlusWrapper = styledBox(styles.plusWrapper);
const Plus = styledText(TextMedium4Center, styles.plus);
const ChargeValue = styledText(TextMedium5Center, styles.value);
