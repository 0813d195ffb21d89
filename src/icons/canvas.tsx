import { type CSSProperties, type ReactNode, useId } from "react";
import { pressProps } from "@/components/charts/press-props";

interface CanvasProps {
  /** The side of a square, in place of `width` and `height`. What it shows is left unspoken unless it has a label. */
  size?: number;
  width?: number;
  height?: number;
  viewBox?: string;
  /** What a screen reader says in place of the drawing. */
  label?: string;
  testID?: string;
  style?: CSSProperties;
  onPress?: () => void;
  /**
   * The shapes. The whole page shares the ids of gradients and clip paths, covered screens included: a function gets
   * `ownId`, which turns a name into an id of this canvas alone.
   */
  children?: ReactNode | ((ownId: (name: string) => string) => ReactNode);
}

const KEEPS_SIZE = { flexShrink: 0 };

/** The one way to draw shapes, by default on a grid of 24 by 24 units. */
export function Canvas(props: CanvasProps) {
  const {
    size,
    width = size,
    height = size,
    viewBox = "0 0 24 24",
    label,
    testID,
    onPress,
    children,
  } = props;
  const id = useId();
  return (
    <svg
      width={width}
      height={height}
      viewBox={viewBox}
      // Without a name it is no picture for a reader, though its shapes may have names of their own.
      role={label ? "img" : "none"}
      aria-label={label}
      aria-hidden={(size !== undefined && !label && !onPress) || undefined}
      data-testid={testID}
      style={props.style ? { ...KEEPS_SIZE, ...props.style } : KEEPS_SIZE}
      {...pressProps(onPress, label)}
    >
      {typeof children === "function" ? children((name) => `${name}${id}`) : children}
    </svg>
  );
}
