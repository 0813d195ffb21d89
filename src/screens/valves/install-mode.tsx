/*
 * Handles valves in install mode in two ways. A banner serves valves that are controlled together
 * with others and leaves the rest of the page usable, whereas the wrapper replaces its children
 * with a page whose main button ends the mode. Both use the same operation to leave it and disable
 * their button if the user lacks the right. After a successful exit the wrapper shows its children
 * again, with a toast above them.
 */
import { type ReactNode, useState } from "react";
import { ScrollView } from "react-native";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { Closable } from "@/components/permissions/closable";
import { Toast } from "@/components/toast/toast";
import { Icon } from "@/icons/icon";
import { getDeviceName } from "@/state/devices/field-selectors";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import { useLeaveMountingMode } from "@/state/valves/operations";
import { getTrvMountingModeActive } from "@/state/valves/selectors";
import { CtaBanner } from "./cta-banner";
import { PageText, Status } from "./layout";
import { installModeMessages as messages } from "./messages";

interface InstallModeProps {
  deviceId: string;
  /**
   * Not rendered at all while the mode is active, so local state inside them is lost when the page
   * for install mode takes their place.
   */
  children: ReactNode;
}

/** For a valve that is controlled with others, which heat. */
export function InstallModeBanner({ deviceId }: { deviceId: string }) {
  const name = useStored(getDeviceName, { id: deviceId });
  const { leaveMountingMode, isLoading } = useLeaveMountingMode(deviceId);
  // Serves both as the text of the banner and as the name that Closable gets, so the two can't
  // differ.
  const text = { ...messages.ofGroup, values: { name } };
  return (
    <Closable reason={useStored(getMissingRight)} name={text}>
      <CtaBanner
        textMessage={text}
        buttonMessage={messages.button}
        isLoading={isLoading}
        onPress={() => void leaveMountingMode()}
      />
    </Closable>
  );
}

/** While a valve is about to be put on its radiator or taken off, it can't be controlled, only told that this is over. */
export function InstallMode({ deviceId, children }: InstallModeProps) {
  const isActive = useStored(getTrvMountingModeActive, { id: deviceId });
  const { leaveMountingMode, isLoading } = useLeaveMountingMode(deviceId);
  const missingRight = useStored(getMissingRight);
  // Lives in the wrapper, because the button that sets it disappears with the page while the toast
  // appears beside the children. It goes back to false when the toast hides, so the toast shows
  // once for each exit.
  const [hasLeft, setHasLeft] = useState(false);
  // The change shows at once, but nothing can be controlled before the home has taken it.
  if (!isActive && !isLoading) {
    return (
      <>
        {hasLeft && <Toast message={messages.toast} isHappy onHide={() => setHasLeft(false)} />}
        {children}
      </>
    );
  }
  // Also reached when the mode is already off in the store but the request is still running:
  // isActive false with isLoading true keeps this page, with its button loading. The result of the
  // request then decides about the toast, so an exit that returns false shows none.
  return (
    <>
      <Alert />
      <ScrollView contentContainerStyle={{ flexGrow: 1 }}>
        <Status
          icon={<Icon type="TRV" size="XLARGE" />}
          title={messages.title}
          buttons={
            <Closable reason={missingRight} name={messages.button}>
              <Button
                message={messages.button}
                isLoading={isLoading}
                onPress={async () => setHasLeft(await leaveMountingMode())}
                hasNoMargin
              />
            </Closable>
          }
        >
          <PageText>{messages.body1}</PageText>
          <PageText>{messages.body2}</PageText>
        </Status>
      </ScrollView>
    </>
  );
}
