import { Screen } from "@/components/screen/screen";
import { LoadingActivity } from "@/components/status/loading-activity";
import type { MessageDescriptor } from "@/texts/messages";
import { theme } from "@/theme/theme";

/** Nothing can be done but wait. */
export const Waiting = ({ message, qaName }: { message: MessageDescriptor; qaName: string }) => (
  <Screen hideBackButton hideSettings qaName={qaName}>
    <LoadingActivity loaderColor={theme.colors.sapphire} message={message} />
  </Screen>
);
