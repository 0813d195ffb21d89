import type { SearchFailure } from "@/state/install-devices/actions";
import { searchFailures, tryAgain } from "./search-failures";
import { StepPage } from "./step-page";

interface SearchFailedProps {
  failure: SearchFailure;
  onRetry: () => void;
  onBack: () => void;
}

/** Says that a search could find nothing, whatever the user does at the new device. */
export function SearchFailed({ failure, onRetry, onBack }: SearchFailedProps) {
  const { title, text } = searchFailures[failure];
  return (
    <StepPage
      status="ERROR"
      title={title}
      body={[text]}
      buttons={[{ text: tryAgain, onPress: onRetry }]}
      backAction={onBack}
    />
  );
}
