import { corvelNavigate } from "@/navigation/corvel-navigate";
import { DefaultScreen } from "@/parts/install/default-screen";
import { InstallItems } from "@/parts/install/install-items";
import { InstallScreenWrapper } from "@/parts/install/install-screen-wrapper";
import { deviceOptions } from "@/parts/install/security-options";
import { messages } from "./keepward/messages";

export const KeepwardDeviceList = () => <InstallItems options={deviceOptions} />;

/** Leads to hubs, cameras and other devices. */
export const InstallSecurity = () => (
  <InstallScreenWrapper back={() => void corvelNavigate.dismissModal()}>
    <DefaultScreen title={messages.instructionShort}>
      <KeepwardDeviceList />
    </DefaultScreen>
  </InstallScreenWrapper>
);
