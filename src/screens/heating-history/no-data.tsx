import { View } from "react-native";
import { useSelector } from "react-redux";
import { LoadingActivity } from "@/components/status/loading-activity";
import { getIsLoadingUsageOrCosts } from "@/state/heating-history/selectors";
import { TextRegular2 } from "@/theme/text";
import { historyMessages as messages } from "./messages";
import { pageStyles } from "./page-styles";

/** Stands in place of a chart of which there is nothing, or nothing yet. */
export function NoData({ isRead }: { isRead: boolean }) {
  const isLoading = useSelector(getIsLoadingUsageOrCosts);
  return (
    <View style={pageStyles.noData}>
      {isLoading && !isRead ? (
        <LoadingActivity isTransparent message={messages.loading} />
      ) : (
        <TextRegular2 style={pageStyles.noDataText}>{messages.noDataAvailable}</TextRegular2>
      )}
    </View>
  );
}
