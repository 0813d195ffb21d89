import { createContext, useContext, useState } from "react";
import { View } from "react-native";
import { useSelector } from "react-redux";
import { LoadingActivity } from "@/components/status/loading-activity";
import { messages as readMessages } from "@/parts/read-first/messages";
import { NotRead } from "@/parts/read-first/not-read";
import { getIsLoadingUsageOrCosts } from "@/state/heating-history/selectors";
import { TextRegular2 } from "@/theme/text";
import { historyMessages as messages } from "./messages";
import { pageStyles } from "./page-styles";
import type { ReadAgain } from "./use-readings";

/** Asks once more for what a page lacks. */
export const ReadAgainContext = createContext<ReadAgain>(undefined);

/** Stands in place of a chart of which there is nothing, or nothing yet. */
export function NoData({ isRead }: { isRead: boolean }) {
  const readAgain = useContext(ReadAgainContext);
  const isLoading = useSelector(getIsLoadingUsageOrCosts);
  // Before it is asked for, nothing has failed.
  const [wasAsked, setWasAsked] = useState(isLoading);
  if (isLoading && !wasAsked) setWasAsked(true);
  const isAwaited = isLoading || (readAgain && !wasAsked);
  return (
    <View style={pageStyles.noData}>
      {!isRead && isAwaited ? (
        <LoadingActivity isTransparent message={messages.loading} />
      ) : !isRead && readAgain ? (
        <NotRead text={readMessages.figuresNotRead} isTold onRetry={readAgain} />
      ) : (
        <TextRegular2 style={pageStyles.noDataText}>{messages.noDataAvailable}</TextRegular2>
      )}
    </View>
  );
}
