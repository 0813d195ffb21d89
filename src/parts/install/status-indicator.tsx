import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { theme } from "@/theme/theme";
import { StatusWrapper } from "./page-styles";

export const statuses = {
  LOADING: "LOADING",
  SUCCESS: "SUCCESS",
  ERROR: "ERROR",
  BLUETOOTH: "BLUETOOTH",
} as const;

/** Stands above the title of a page that shows how a step goes on. */
export const StatusIndicator = ({ status }: { status: keyof typeof statuses }) => (
  <StatusWrapper>
    {status === statuses.LOADING ? (
      <IndeterminateCircularIndicator size={50} color={theme.colors.sapphire} />
    ) : (
      status in statuses && <StatusCircle type={status} />
    )}
  </StatusWrapper>
);
