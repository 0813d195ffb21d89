import type { MouseEvent, SVGProps } from "react";
import { unpainted } from "./press-props";

interface TapAreaProps extends Pick<SVGProps<SVGRectElement>, "x" | "y" | "width" | "height"> {
  onTap: (event: MouseEvent<SVGElement>) => void;
}
/** For fingers and the mouse alone. Keys have ways of their own. */
export const TapArea = ({ onTap, ...area }: TapAreaProps) => (
  <rect {...area} {...unpainted} {...{ onClick: onTap }} />
);
