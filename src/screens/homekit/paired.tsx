import { useSelector } from "react-redux";
import { useBackControl } from "@/components/screen/back-handler";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { StepPage } from "@/parts/install/step-page";
import { getIsLoading } from "@/state/homekit/selectors";
import { hero } from "./layout";
import { messages } from "./messages";

const finish = () => void corvelNavigate.popToRoot();

/** The hub has joined the phone's Home app. */
export function HomeKitPaired() {
  const isLoading = useSelector(getIsLoading);
  // There is no way back into the set-up.
  useBackControl(finish);
  if (isLoading) return <StepPage picture={hero} status="LOADING" title={messages.loading} />;
  return (
    <StepPage
      picture={hero}
      title={messages.pairedTitle}
      body={[messages.pairedBody]}
      buttons={[{ text: messages.done, onPress: finish }]}
    />
  );
}
