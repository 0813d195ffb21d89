import { useSelector } from "react-redux";
import { WebViewScreen } from "@/components/web-view/web-view-screen";
import { getConfig } from "@/state/config/selectors";
import type { RootState } from "@/state/root-reducer";
import { messages } from "./messages";

/** New accounts are made on the service's own page. */
export function CreateAccount() {
  const site = useSelector((state: RootState) => String(getConfig(state, "webAccount") ?? ""));
  return (
    <WebViewScreen url={`${site}/create-account`} title={messages.createAccount} qaName="create-account" />
  );
}
