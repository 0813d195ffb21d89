import { useSelector } from "react-redux";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { DefaultScreen } from "@/parts/install/default-screen";
import { InstallItems } from "@/parts/install/install-items";
import { InstallScreenWrapper } from "@/parts/install/install-screen-wrapper";
import { getShowCorvelHub } from "@/state/install/selectors";
import { heatingMessages, messages } from "./messages";
import { heatingOptions, hubOptions } from "./options";

/** What can be added to the heating. It takes a hub, so a home without one begins there. */
export function InstallCorvelHeating() {
  const lacksHub = useSelector(getShowCorvelHub);
  return (
    <InstallScreenWrapper back={() => void corvelNavigate.pop()}>
      <DefaultScreen title={lacksHub ? messages.selectHubTitle : heatingMessages.instruction}>
        <InstallItems options={lacksHub ? hubOptions : heatingOptions} empty={heatingMessages.nothing} />
      </DefaultScreen>
    </InstallScreenWrapper>
  );
}
