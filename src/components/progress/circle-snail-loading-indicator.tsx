import { IndeterminateCircularIndicator } from "./indeterminate-circular-indicator";

interface CircleSnailProps {
  color?: string;
  strokeWidth?: number;
  size?: number;
}

/** The spinner of small cards. */
export const CircleSnailLoadingIndicator = ({ strokeWidth, ...props }: CircleSnailProps) => (
  <IndeterminateCircularIndicator {...props} thickness={strokeWidth} />
);
