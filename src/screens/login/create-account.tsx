import { WebViewScreen } from "@/components/web-view/web-view-screen";
import { getConfigText } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { messages } from "./messages";

/** New accounts are made on the service's own page. */
export function CreateAccount() {
  const site = useStored(getConfigText, "webAccount");
  return (
    <WebViewScreen url={`${site}/create-account`} title={messages.createAccount} qaName="create-account" />
  );
}
